/** The most that a field of the two forms takes, in UTF-16 units. */
export const HISTORY_LIMITS = { name: 80, instructor: 40, remark: 500 } as const
