/** Whose turn it is, for screen readers. */
export const SPEAKERS = { member: ["你", "You"], captain: ["船长", "Captain"] } as const
