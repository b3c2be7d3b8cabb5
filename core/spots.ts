export const SPOT_KINDS = ["study", "walk", "food"] as const
export type SpotKind = (typeof SPOT_KINDS)[number]

/** Who may read the tip on a usual spot. */
export const TIP_VISIBILITIES = ["anon", "named", "private"] as const
export type TipVisibility = (typeof TIP_VISIBILITIES)[number]

export const TIP_LIMIT = 500
