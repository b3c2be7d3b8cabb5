/** The sister products, by the words that requests and events know them by. */
export const RELAY_SOURCES = ["tolva", "vexo", "brinn"] as const

export type RelaySource = (typeof RELAY_SOURCES)[number]
