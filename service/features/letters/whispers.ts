import { randomUUID } from "node:crypto"
import * as v from "valibot"
import type { WhisperItem } from "@/core/queries/whispers"
import { LETTER_LIMITS } from "@/features/letters/letterLimits"
import { type Community, defineState } from "../../community"
import { memberRouter, readBody, refusal } from "../../http/context"
import { requiredText } from "../../http/textFields"
import { involves, newestFirst } from "../../records"
import { isoTime } from "../../time"
import { isBlockedBetween } from "../safety/blocks"

type Whisper = {
  id: string
  fromUserId: string
  toUserId: string
  body: string
  createdAt: number
  /** Those of the two who have agreed to be known. */
  revealedBy: Set<string>
}

/** By id. */
export const whispers = defineState(() => new Map<string, Whisper>())

export function addWhisper(community: Community, given: Omit<Whisper, "id">): string {
  const id = randomUUID()
  whispers(community).set(id, { ...given, id })
  return id
}

export const isUnlocked = ({ revealedBy }: Whisper) => revealedBy.size === 2

/** Sent and received, the newest first. */
export const whispersOf = (community: Community, memberId: string) =>
  [...whispers(community).values()].filter(involves(memberId)).reverse().sort(newestFirst)

const whispersSeenBy = (community: Community, memberId: string) =>
  whispersOf(community, memberId).filter(
    ({ fromUserId, toUserId }) => !isBlockedBetween(community, fromUserId, toUserId),
  )

/** The sender knows whom they chose; the recipient is told who wrote only once both have revealed. */
export function whisperRecord(community: Community, whisper: Whisper, viewerId: string): WhisperItem {
  const isOwn = whisper.fromUserId === viewerId
  const unlocked = isUnlocked(whisper)
  const peer = community.members.get(isOwn ? whisper.toUserId : whisper.fromUserId)
  return {
    id: whisper.id,
    direction: isOwn ? "out" : "in",
    body: whisper.body,
    createdAt: isoTime(whisper.createdAt),
    unlocked,
    myUnlocked: whisper.revealedBy.has(viewerId),
    peer: peer && (isOwn || unlocked) ? { userId: peer.id, name: peer.name, school: peer.school } : undefined,
  }
}

const WhisperSchema = v.object({
  toUserId: v.string(),
  body: requiredText(LETTER_LIMITS.whisper),
})

export const whisperEndpoints = memberRouter()

whisperEndpoints.post("/api/whisper", async (c) => {
  const { community, member } = c.var
  const { toUserId, body } = await readBody(c, WhisperSchema)
  if (toUserId === member.id) throw refusal(400, "悄悄话要说给别人听")
  if (!community.members.has(toUserId)) throw refusal(404, "没有找到这位同学")
  if (isBlockedBetween(community, member.id, toUserId)) throw refusal(403, "暂时不能给这位同学发悄悄话")
  const createdAt = community.clock.now()
  const id = addWhisper(community, {
    fromUserId: member.id,
    toUserId,
    body,
    createdAt,
    revealedBy: new Set(),
  })
  return c.json({ ok: true, id })
})

whisperEndpoints.get("/api/whisper", (c) => {
  const { community, member } = c.var
  const items = whispersSeenBy(community, member.id).map((whisper) =>
    whisperRecord(community, whisper, member.id),
  )
  return c.json({ items })
})

whisperEndpoints.put("/api/whisper", async (c) => {
  const { community, member } = c.var
  const { id } = await readBody(c, v.object({ id: v.string() }))
  const whisper = whispersSeenBy(community, member.id).find((one) => one.id === id)
  if (!whisper) throw refusal(404, "这条悄悄话已经不在了")
  whisper.revealedBy.add(member.id)
  return c.json({ ok: true, unlocked: isUnlocked(whisper) })
})
