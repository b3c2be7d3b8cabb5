/*
 * Serves letters that go to a reader picked by the service instead of the writer. Sending checks
 * the text, has `chooseReader` find somebody and stores the letter. The reader can then reply,
 * report it or, for one of the gala, send it drifting on, and the writer can adopt it once
 * answered. These later steps look the letter up with `requireBottle`, which ties each of them to
 * one end of it. Letters and replies across a block are accepted but kept as lost.
 */
import * as v from "valibot"
import type { BottleInbox, BottleLetter } from "@/features/letters/bottleLetters"
import { LETTER_LIMITS } from "@/features/letters/letterLimits"
import { rankByWish } from "../../assistant/matchPeople"
import { ANYBODY, readWish } from "../../assistant/wish"
import type { Community } from "../../community"
import { holdsContactData } from "../../contactData"
import { type MemberContext, memberRouter, readBody, refusal, requireKnownMember } from "../../http/context"
import { BLANK_MEMBER, type Member } from "../../members/member"
import { otherEndOf } from "../../records"
import { litTickets, ticketOf } from "../gala/tickets"
import { isBlockedBetween, outOfShadow } from "../safety/blocks"
import {
  addBottle,
  adoptBottle,
  answerBottle,
  type Bottle,
  bottles,
  bottlesOf,
  isLetterShownTo,
  passBottleOn,
} from "./bottles"

const STRANGER = { name: "一位清北同窗", grade: "" }
const NO_CONTACT_DATA = "漾信里不能留联系方式或链接 · 回应之后可以私聊"

/**
 * Trims before measuring, so spaces at either end don't help a short text over the minimum.
 */
const textFrom = (least: number) =>
  v.pipe(v.string(), v.trim(), v.minLength(least), v.maxLength(LETTER_LIMITS.sent))

const SendSchema = v.object({
  content: v.pipe(v.string(), v.trim()),
  context: v.optional(v.object({ type: v.string(), id: v.string() })),
})
const TargetSchema = v.object({ bottleId: v.string() })
const ReplySchema = v.object({ ...TargetSchema.entries, content: textFrom(LETTER_LIMITS.leastReply) })

/** Says nothing of the other member until the letter is answered. */
function letterRecord({ members }: Community, bottle: Bottle, viewerId: string): BottleLetter {
  const { id, content, context, reply, isAdopted = false } = bottle
  // An account that no longer exists is replaced by a blank member, so the letter can still be
  // shown.
  const { name, grade } = members.get(otherEndOf(bottle, viewerId)) ?? BLANK_MEMBER
  const isSender = bottle.fromUserId === viewerId
  // A lost reply is visible to the reader who wrote it and to nobody else. That reader sees the
  // letter as replied, while the writer still sees it as delivered. `revealed` and `dmId` depend
  // on a real reply, so they stay false and null for both.
  const answer = reply?.content ?? (isSender ? undefined : bottle.lostReply)
  return {
    id,
    content,
    context,
    status: answer ? "replied" : "delivered",
    replyContent: answer ?? "",
    dmId: reply?.dmId ?? null,
    revealed: !!reply,
    adopted: isAdopted,
    ...(isSender ? { to: reply && { name } } : { from: reply ? { name, grade } : STRANGER }),
  }
}

/**
 * Only sorts the letters into received and sent. Callers must already have removed those which the
 * member may not see.
 */
export function inboxOf(community: Community, memberId: string, letters: Bottle[]): BottleInbox {
  const record = (bottle: Bottle) => letterRecord(community, bottle, memberId)
  return {
    received: letters.filter(({ toUserId }) => toUserId === memberId).map(record),
    sent: letters.filter(({ fromUserId }) => fromUserId === memberId).map(record),
  }
}

type Drifting = Pick<Bottle, "content" | "context" | "passedBy">

const isOfGala = ({ context }: Drifting) => context?.type === "gala"

/**
 * Whom the words fit best, else who is closest to the writer; nobody who still owes the writer an answer. A letter of the
 * gala stays among its guests. Blocks don't count here: a letter that went to the next best instead would tell that one
 * whom the writer has blocked. It is lost on its way to a reader across a block.
 */
function chooseReader(community: Community, writer: Member, letter: Drifting) {
  const { content, passedBy = [] } = letter
  // While no ticket is lit this list is empty, and a letter of the gala finds no reader.
  const guestIds = litTickets(community).map(({ lighting }) => lighting.memberId)
  // A lost reply isn't a `reply`, so its author still counts as owing an answer and isn't picked
  // again. When a letter is passed on, this also rules out the member who holds it now, who isn't
  // in `passedBy` yet.
  const waiting = bottlesOf(community, writer.id).filter(({ reply }) => !reply)
  const free = outOfShadow(writer, community)
    .filter(({ id }) => !waiting.some(({ toUserId }) => toUserId === id))
    .filter(({ id }) => !passedBy.includes(id) && (!isOfGala(letter) || guestIds.includes(id)))
  // The ranking by the wish read from the words comes first and the one for ANYBODY after it.
  // Taking the first entry of both together means that the second matters only when the first is
  // empty.
  const [best] = [readWish(content, writer, free), ANYBODY].flatMap((wish) =>
    rankByWish(writer, free, wish, community.clock.now()),
  )
  if (!best) return undefined
  const toUserId = best.member.id
  // Judged only after the reader is chosen. Either kind of block, the general one or the one for
  // letters, makes the letter lost.
  const isLost =
    isBlockedBetween(community, writer.id, toUserId) ||
    isBlockedBetween(community, writer.id, toUserId, "letters")
  return { toUserId, isLost }
}

/** A letter of which the member is the given end; any other, and one across a block, is refused with 404. */
function requireBottle(c: MemberContext, id: string, end: "fromUserId" | "toUserId"): Bottle {
  const { community, member } = c.var
  const bottle = bottles(community).get(id)
  // An unknown id gives undefined, which can't equal the member's id, so it meets the same 404 as
  // somebody else's letter.
  if (bottle?.[end] !== member.id || !isLetterShownTo(community, member.id, bottle))
    throw refusal(404, "没有找到这封漾信")
  return bottle
}

export const bottleEndpoints = memberRouter()

bottleEndpoints.get("/api/bottle/inbox", (c) => {
  const { community, member } = c.var
  const { contextType, contextId } = c.req.query()
  // A reported letter disappears for its reader only, and the writer goes on seeing it. With
  // `contextType` given, the id has to match as well, so a type alone finds nothing.
  const shown = bottlesOf(community, member.id)
    .filter((bottle) => isLetterShownTo(community, member.id, bottle))
    .filter(({ isReported, toUserId }) => !(isReported && toUserId === member.id))
    .filter(({ context }) => !contextType || (context?.type === contextType && context.id === contextId))
  return c.json(inboxOf(community, member.id, shown))
})

bottleEndpoints.post("/api/bottle/send", async (c) => {
  const { community, member } = c.var
  const letter = await readBody(c, SendSchema)
  // In words, since the chat home's form takes a text of any length.
  if (!v.is(textFrom(LETTER_LIMITS.leastLetter), letter.content))
    throw refusal(400, `一封漾信要写 ${LETTER_LIMITS.leastLetter} 到 ${LETTER_LIMITS.sent} 个字`)
  // Refusals from here on are ordinary answers with `ok: false` and a reason to show, not error
  // statuses like the one for length.
  if (holdsContactData(letter.content)) return c.json({ ok: false, reason: NO_CONTACT_DATA })
  if (isOfGala(letter) && !ticketOf(community, member.id))
    return c.json({ ok: false, reason: "先点亮自己的名字，再投瓶子" })
  const reader = chooseReader(community, member, letter)
  if (!reader) return c.json({ ok: false, reason: "暂时没有合适的收信人 · 等之前的漾信有了回应再投" })
  // `reader` brings both the recipient and whether the letter is lost. The writer gets the same
  // answer either way.
  addBottle(community, {
    ...letter,
    ...reader,
    fromUserId: member.id,
    createdAt: community.clock.now(),
  })
  return c.json({ ok: true })
})

bottleEndpoints.post("/api/bottle/reply", async (c) => {
  const { community } = c.var
  const { bottleId, content } = await readBody(c, ReplySchema)
  const bottle = requireBottle(c, bottleId, "toUserId")
  // A lost reply counts as an answer here, so a second attempt is turned down just like one after
  // a real reply.
  if (bottle.reply || bottle.lostReply) return c.json({ ok: false, reason: "这封漾信你已经回应过了" })
  if (holdsContactData(content)) return c.json({ ok: false, reason: NO_CONTACT_DATA })
  // Comes after the other checks, so that a text with contact data is turned down across a block
  // too. The reply is kept for its author's own view, and no conversation is opened, hence no
  // `dmId`.
  if (isBlockedBetween(community, bottle.fromUserId, bottle.toUserId)) {
    bottle.lostReply = content
    return c.json({ ok: true })
  }
  const dmId = answerBottle(community, bottle, content, community.clock.now())
  return c.json({ ok: true, dmId })
})

bottleEndpoints.post("/api/bottle/return", async (c) => {
  const { community, member } = c.var
  const { bottleId } = await readBody(c, TargetSchema)
  // The first answer may have been lost.
  if (bottles(community).get(bottleId)?.passedBy?.includes(member.id)) return c.json({ ok: true })
  const bottle = requireBottle(c, bottleId, "toUserId")
  // Only an unanswered letter of the gala can drift on.
  if (bottle.reply || bottle.lostReply || !isOfGala(bottle))
    return c.json({ ok: false, reason: "这只瓶子不能再漂了" })
  // The new reader is chosen for the original writer, not for the member who passes the letter on,
  // so the writer's threads, wish and blocks are the ones that count.
  const reader = chooseReader(community, requireKnownMember(community, bottle.fromUserId), bottle)
  if (!reader) return c.json({ ok: false, reason: "船上暂时没有别人能接住它" })
  passBottleOn(community, bottle, reader)
  return c.json({ ok: true })
})

bottleEndpoints.post("/api/bottle/adopt", async (c) => {
  const bottle = requireBottle(c, (await readBody(c, TargetSchema)).bottleId, "fromUserId")
  // A lost reply doesn't count here: to the writer, the letter still looks unanswered.
  if (!bottle.reply) throw refusal(409, "这封漾信还没有回应")
  adoptBottle(c.var.community, bottle)
  return c.json({ ok: true })
})

bottleEndpoints.post("/api/bottle/report", async (c) => {
  // Sets a mark on the stored letter, so reporting it twice does no more than once. The inbox uses
  // the mark to hide it from the reader.
  requireBottle(c, (await readBody(c, TargetSchema)).bottleId, "toUserId").isReported = true
  return c.json({ ok: true })
})
