/** A counter with at least two digits. */
export const two = (count: number): string => String(Math.max(0, count)).padStart(2, "0")
