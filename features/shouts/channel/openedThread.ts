import * as v from "valibot"

const OpenedThreadSchema = v.object({ dmId: v.pipe(v.string(), v.nonEmpty()) })

/** The thread that a write has opened. An answer that names none fails the write. */
export const openedThread = (answer: unknown): string => v.parse(OpenedThreadSchema, answer).dmId
