export const MINUTE_MS = 60_000
export const HOUR_MS = 60 * MINUTE_MS
export const DAY_MS = 24 * HOUR_MS

export const isoTime = (time: number) => new Date(time).toISOString()

/** A date whose UTC fields tell the time on the campuses, eight hours ahead. */
export const onCampusClock = (time: number) => new Date(time + 8 * HOUR_MS)
