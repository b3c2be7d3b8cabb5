import { randomUUID } from "node:crypto"
import * as v from "valibot"
import { LETTER_LIMITS } from "@/features/letters/letterLimits"
import { type Community, defineState } from "../../community"
import { memberRouter, readBody, refusal } from "../../http/context"
import { isoTime } from "../../time"
import { isBlockedBetween } from "../safety/blocks"

type Whisper = { id: string; fromUserId: string; toUserId: string; body: string; createdAt: number }

/** By id. */
export const whispers = defineState(() => new Map<string, Whisper>())

/** Only the sender, who chose the recipient, is told who is at the other end. */
export const whisperRecords = (community: Community, memberId: string) =>
  [...whispers(community).values()]
    .filter(({ fromUserId, toUserId }) => [fromUserId, toUserId].includes(memberId))
    .map(({ id, fromUserId, toUserId, body, createdAt }) => ({
      id,
      body,
      createdAt: isoTime(createdAt),
      ...(fromUserId === memberId ? { direction: "out", toUserId } : { direction: "in" }),
    }))

const WhisperSchema = v.object({
  toUserId: v.string(),
  body: v.pipe(v.string(), v.trim(), v.minLength(1), v.maxLength(LETTER_LIMITS.whisper)),
})

export const whisperEndpoints = memberRouter()

whisperEndpoints.post("/api/whisper", async (c) => {
  const { community, member } = c.var
  const { toUserId, body } = await readBody(c, WhisperSchema)
  if (toUserId === member.id) throw refusal(400, "悄悄话要说给别人听")
  if (!community.members.has(toUserId)) throw refusal(404, "没有找到这位同学")
  if (isBlockedBetween(community, member.id, toUserId)) throw refusal(403, "暂时不能给这位同学发悄悄话")
  const id = randomUUID()
  whispers(community).set(id, { id, fromUserId: member.id, toUserId, body, createdAt: community.clock.now() })
  return c.json({ ok: true, id })
})
