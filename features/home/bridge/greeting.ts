/** Each with the hour at which it begins. */
const BANDS = [
  [23, "late"],
  [18, "evening"],
  [14, "afternoon"],
  [12, "lunch"],
  [9, "morning"],
  [5, "early"],
] as const

/**
 * Derived from the table, so a band added there also demands its entry in records keyed by this
 * type, such as the skies of the horizon.
 */
export type DayBand = (typeof BANDS)[number][1] | "overnight"

/**
 * Relies on the table running from the latest hour down, since the first match wins: 13 passes
 * over 23, 18 and 14 and stops at 12, "lunch". The hours 0 to 4 match nothing and become
 * "overnight".
 */
export const dayBandAt = (hour: number): DayBand => BANDS.find(([from]) => hour >= from)?.[1] ?? "overnight"

/**
 * Each band, "overnight" included, needs a main and a sub text under these keys.
 */
export function getGreetingKeys(hour: number) {
  const band = dayBandAt(hour)
  return { main: `tabs.chat.greet_${band}_main`, sub: `tabs.chat.greet_${band}_sub` } as const
}

const MONTHS = ["JAN", "FEB", "MAR", "APR", "MAY", "JUN", "JUL", "AUG", "SEP", "OCT", "NOV", "DEC"]

/**
 * getMonth counts from 0, as the array does, and both getters use the device's time zone: the
 * fourth of March gives "MAR 4".
 */
export const dateLabelOf = (day: Date): string => `${MONTHS[day.getMonth()]} ${day.getDate()}`
