import * as v from "valibot"

/** A finite figure above 0 counts as its whole part, anything else as 0. */
export const cleanGalaCount = (value: unknown): number =>
  typeof value === "number" && Number.isFinite(value) && value > 0 ? Math.floor(value) : 0

export const galaCount = v.pipe(v.optional(v.unknown(), 0), v.transform(cleanGalaCount))
