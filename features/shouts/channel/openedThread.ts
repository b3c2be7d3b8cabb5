import * as v from "valibot"
import { filledText } from "@/core/queries/recordFields"

const OpenedThreadSchema = v.object({ dmId: filledText })

/** The thread that a write has opened. An answer that names none fails the write. */
export const openedThread = (answer: unknown): string => v.parse(OpenedThreadSchema, answer).dmId
