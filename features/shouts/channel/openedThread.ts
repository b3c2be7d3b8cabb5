import * as v from "valibot"
import { filledText, textOrNull } from "@/core/queries/recordFields"
import type { ThreadPlace } from "@/ui/navigation"

const OpenedThreadSchema = v.object({ dmId: filledText, meetupId: textOrNull })

/** The thread that a write has opened. An answer that names none fails the write. */
export function openedThread(answer: unknown): ThreadPlace {
  const { dmId, meetupId } = v.parse(OpenedThreadSchema, answer)
  return { id: dmId, meetupId }
}
