import { randomUUID } from "node:crypto"
import * as v from "valibot"
import type { WhisperItem } from "@/core/queries/whispers"
import { LETTER_LIMITS } from "@/features/letters/letterLimits"
import { type Community, defineState } from "../../community"
import { memberRouter, readBody, refusal } from "../../http/context"
import { requiredText } from "../../http/textFields"
import { type Addressed, involves, newestFirst } from "../../records"
import { isoTime } from "../../time"
import { hasBlocked, isBlockedBetween } from "../safety/blocks"

type Whisper = {
  id: string
  fromUserId: string
  toUserId: string
  body: string
  createdAt: number
  /** Those of the two who have agreed to be known. */
  revealedBy: Set<string>
  /** Sent across a block. It never arrives, and its sender isn't told: a refusal would name who has blocked them. */
  isLost?: boolean
  /** The last of the two to agree did so across a block: they never learn of each other. */
  isSealed?: boolean
}

/** By id. */
export const whispers = defineState(() => new Map<string, Whisper>())

export function addWhisper(community: Community, given: Omit<Whisper, "id">): string {
  const id = randomUUID()
  whispers(community).set(id, { ...given, id })
  return id
}

export const isUnlocked = ({ revealedBy, isSealed }: Whisper) => revealedBy.size === 2 && !isSealed

/** Sent and received, the newest first. */
export const whispersOf = (community: Community, memberId: string) =>
  [...whispers(community).values()]
    .filter(involves(memberId))
    .filter(({ fromUserId, isLost }) => !isLost || fromUserId === memberId)
    .reverse()
    .sort(newestFirst)

/**
 * Of the blocks among whispers only the recipient's own counts: the sender chose the recipient by name, and would know
 * at once who has blocked them, or whom they have.
 */
const isShutOut = (community: Community, { fromUserId, toUserId }: Addressed) =>
  hasBlocked(community, toUserId, fromUserId, "whispers")

const isAcrossBlock = (community: Community, ends: Addressed) =>
  isBlockedBetween(community, ends.fromUserId, ends.toUserId) || isShutOut(community, ends)

const whispersSeenBy = (community: Community, memberId: string) =>
  whispersOf(community, memberId).filter((whisper) => {
    const { fromUserId, toUserId } = whisper
    if (isUnlocked(whisper)) return !isBlockedBetween(community, fromUserId, toUserId)
    return fromUserId === memberId || !isShutOut(community, whisper)
  })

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
  const ends = { fromUserId: member.id, toUserId }
  const id = addWhisper(community, {
    ...ends,
    body,
    createdAt: community.clock.now(),
    revealedBy: new Set(),
    isLost: isAcrossBlock(community, ends),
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
  if (!whisper.revealedBy.has(member.id)) {
    whisper.revealedBy.add(member.id)
    whisper.isSealed = isAcrossBlock(community, whisper)
  }
  return c.json({ ok: true, unlocked: isUnlocked(whisper) })
})
