/** The posts of the anonymous wall that the home quotes. */
export const WALL_PEEK = { queryKey: ["undertow", "peek"] }
