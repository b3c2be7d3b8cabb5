/** The value, held within a range. `least` wins where the range is empty. */
export const clamp = (value: number, least: number, most: number): number =>
  Math.max(least, Math.min(most, value))

export const clampPercent = (percent: number): number => clamp(percent, 0, 100)

/** "07"; a longer figure stays whole. */
export const twoDigits = (figure: number): string => String(figure).padStart(2, "0")
