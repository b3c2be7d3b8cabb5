import * as v from "valibot"
import { readJson } from "@/core/api/answerBody"
import { apiBase } from "@/core/api/origin"
import { passOver, withinTime } from "@/core/api/timedFetch"
import { readRecord } from "@/core/json"
import { looseText } from "@/core/queries/recordFields"

const TIMEOUT_MS = 8_000
const SHOUT_ID = /^[0-9a-f-]{36}$/i

const PublicShoutSchema = v.object({
  type: looseText,
  targetCampus: looseText,
  body: looseText,
  whenText: looseText,
  createdAt: looseText,
  expiresAt: looseText,
})

/** A shout as anybody may read it: nothing of its author. */
export type PublicShout = v.InferOutput<typeof PublicShoutSchema>

const AnswerSchema = v.union([
  v.object({ status: v.literal("open"), item: PublicShoutSchema }),
  v.object({ status: v.picklist(["claimed", "done", "expired", "cancelled"]) }),
])

/** "gone" is a dead link, while "error" may pass. */
export type SharedShout = v.InferOutput<typeof AnswerSchema> | { status: "gone" | "error" }

/** Asks without a token, and so past `api`: a public page must not end anybody's session. Never rejects. */
export async function readSharedShout(id: string): Promise<SharedShout> {
  if (!SHOUT_ID.test(id)) return { status: "gone" }
  const reading = withinTime(TIMEOUT_MS, async (signal): Promise<SharedShout> => {
    const response = await fetch(`${apiBase()}/api/shouts/${id}/public`, {
      headers: { accept: "application/json" },
      signal,
    })
    if (!response.ok) passOver(response)
    if (response.status === 400 || response.status === 404) return { status: "gone" }
    if (!response.ok) return { status: "error" }
    return readRecord(AnswerSchema, await readJson(response)) ?? { status: "error" }
  })
  return reading.catch(() => ({ status: "error" }))
}
