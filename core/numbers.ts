/** The value, held within a range. `least` wins where the range is empty. */
export const clamp = (value: number, least: number, most: number): number =>
  Math.max(least, Math.min(most, value))

export const clampPercent = (percent: number): number => clamp(percent, 0, 100)

/** "07"; a longer figure stays whole. */
export const twoDigits = (figure: number): string => String(figure).padStart(2, "0")

/** "1 hour", "3 hours". */
export const counted = (count: number, one: string, several = `${one}s`): string =>
  `${count} ${count === 1 ? one : several}`

export const isFiniteNumber = (value: unknown): value is number => Number.isFinite(value)

/** A count from outside: its whole part, and 0 for what is negative or no figure. */
export const wholeCount = (value: unknown): number =>
  isFiniteNumber(value) && value > 0 ? Math.floor(value) : 0
