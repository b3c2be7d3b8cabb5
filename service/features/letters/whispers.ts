import { randomUUID } from "node:crypto"
import * as v from "valibot"
import type { WhisperItem } from "@/core/queries/whispers"
import { LETTER_LIMITS } from "@/features/letters/letterLimits"
import { type Community, defineState } from "../../community"
import { memberRouter, readBody, refusal } from "../../http/context"
import { requiredText } from "../../http/textFields"
import { nameOf } from "../../members/memberCard"
import { type Addressed, involves, newestFirst, otherEndOf } from "../../records"
import { isoTime } from "../../time"
import { nameActor, sendNotice } from "../notices/notices"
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

export function addWhisper(community: Community, given: Omit<Whisper, "id">): Whisper {
  const whisper = { ...given, id: randomUUID() }
  whispers(community).set(whisper.id, whisper)
  return whisper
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

/** Opens the chat with the whisper card. */
const TO_CARD = { seed: "看看我的悄悄话", seedEn: "Show me my whispers" }

/** The recipient doesn't learn who wrote. */
const announceArrival = (community: Community, { id, fromUserId, toUserId }: Whisper) =>
  sendNotice(community, {
    toUserId,
    actorId: fromUserId,
    actorPlace: "whispers",
    itemId: id,
    kind: "touch",
    title: "有人给你写了一句悄悄话",
    body: "TA 没有署名。你们都愿意揭盖，才会知道彼此是谁。",
    payload: TO_CARD,
  })

/** Tells the other side. Only the sender knows who that is before both have agreed. */
function announceReveal(community: Community, whisper: Whisper, memberId: string): void {
  const { id, toUserId } = whisper
  const name = nameOf(community, memberId)
  const notice = { toUserId: otherEndOf(whisper, memberId), actorId: memberId, payload: TO_CARD }
  if (isUnlocked(whisper)) {
    nameActor(community, toUserId, id)
    const body = "悄悄话的两头，现在知道彼此是谁了。"
    sendNotice(community, { ...notice, kind: "touch_back", title: `${name} 也揭盖了`, body })
  } else if (memberId === toUserId) {
    const body = "你也揭盖，TA 就知道是你写的。"
    sendNotice(community, { ...notice, kind: "touch_back", title: `${name} 愿意为你的悄悄话揭盖`, body })
  } else {
    sendNotice(community, {
      ...notice,
      actorPlace: "whispers",
      itemId: id,
      kind: "touch_back",
      title: "给你写悄悄话的人愿意揭盖",
      body: "你也愿意，就会知道彼此是谁。",
    })
  }
}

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
  const whisper = addWhisper(community, {
    ...ends,
    body,
    createdAt: community.clock.now(),
    revealedBy: new Set(),
    isLost: isAcrossBlock(community, ends),
  })
  if (!whisper.isLost) announceArrival(community, whisper)
  return c.json({ ok: true, id: whisper.id })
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
    if (!whisper.isSealed) announceReveal(community, whisper, member.id)
  }
  return c.json({ ok: true, unlocked: isUnlocked(whisper) })
})
