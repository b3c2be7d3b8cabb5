/*
 * Schemas trim before they measure, so outer blanks don't count towards `most`.
 */
import * as v from "valibot"

export const trimmedText = (most: number) => v.pipe(v.string(), v.trim(), v.maxLength(most))

/** Blanks alone are refused. */
export const requiredText = (most: number) => v.pipe(trimmedText(most), v.nonEmpty())
