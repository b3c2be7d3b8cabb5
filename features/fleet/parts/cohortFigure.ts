/** A count of the member's class as it is written: never below 0, and a dash where the service gave no number. */
export const cohortFigure = (count: number | null): string =>
  count === null ? "—" : String(Math.max(0, count))
