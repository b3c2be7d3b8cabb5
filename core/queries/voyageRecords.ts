/** The member's voyage timeline, and the reports of each quarter: both name the people met on the way. */
export const VOYAGE_TIMELINE = { queryKey: ["me", "trajectory"] }
export const ALL_VOYAGE_REPORTS = { queryKey: ["voyage-report"] }
