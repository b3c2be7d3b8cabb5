/*
 * Serves the conversations between two members: the list, one thread with its meetup, pages of
 * messages, sending, marking as read, retracting and a suggested first line. Handlers for a single
 * conversation first get it through requireConversation, or through requireOpenConversation where
 * something new is to be written. The record helpers then shape it from the viewer's side, so the
 * same conversation gives each member a different answer. Writes change the stored conversation in
 * place, and sending and retracting then notify the other member by an event that carries only the
 * conversation's id.
 */
import * as v from "valibot"
import type { DmConversation, DmList, PeerSummary } from "@/core/queries/dmList"
import { RETRACT_SECONDS, RETRACT_WINDOW_MS } from "@/core/writes/retractWindow"
import type { DmMessage, DmMessagePage, DmOrigin, DmThreadMeta } from "@/features/messages/dm/thread"
import { draftShortOpener } from "../../assistant/drafts"
import type { Community } from "../../community"
import { memberRouter, readBody, refusal, requestedLimit } from "../../http/context"
import { requiredText } from "../../http/textFields"
import { BLANK_MEMBER } from "../../members/member"
import { peerIdOf } from "../../records"
import { isoTime } from "../../time"
import { sendEvent } from "../realtime/channels"
import { threadReturnUrl } from "../relays/receipts"
import { pinnedShoutId } from "../shouts/shouts"
import { addMessage, type Conversation, conversationsOf, type Message, type Occasion } from "./conversations"
import { messageFor } from "./invitations"
import { planAt, requestedOccasion } from "./occasions"
import { continuationRecord, handoffRecord } from "./relayFollowUps"
import { requireConversation, requireOpenConversation } from "./requireConversation"

const PAGE_SIZE = 50
const PREVIEW_LENGTH = 60

/** A plan without any place would not be shown. */
const PLACE_OPEN = "地点待定"

/** The app reads a field that is left out as null or false. */
type ThreadRecord = Partial<Omit<DmThreadMeta, "origin">> & { id: string; origin: Partial<DmOrigin> }

const MessageSchema = v.object({
  content: requiredText(2000),
})

/**
 * The other member's card. A mask wins over the member record, and since it holds just an id and a
 * name, school, grade, company and avatar then come from BLANK_MEMBER. A peer found in neither
 * place still gets a blank card under their id, so the thread stays readable.
 */
function peerRecord({ members }: Community, conversation: Conversation, viewerId: string): PeerSummary {
  const peerId = peerIdOf(conversation, viewerId)
  const known = conversation.masks?.get(peerId) ?? members.get(peerId)
  const { id, name, school, grade, company, avatarUrl } = { ...BLANK_MEMBER, id: peerId, ...known }
  return { id, name, school, grade, company, avatarUrl }
}

/**
 * Says who wrote a message by `fromMe` alone: the stored `fromUserId` is the real id, which would
 * undo a mask if it went out.
 */
const messageRecord = ({ id, fromUserId, content, createdAt }: Message, viewerId: string): DmMessage => ({
  id,
  content,
  createdAt: isoTime(createdAt),
  fromMe: fromUserId === viewerId,
})

/**
 * A conversation without messages counts from its opening, so a new one has a place in the sorted
 * list. Retracting the last message moves this time back to the one before it.
 */
const lastTime = ({ messages, openedAt }: Conversation) => messages.at(-1)?.createdAt ?? openedAt

function summary(conversation: Conversation, viewerId: string, community: Community): DmConversation {
  const { id, messages, readUntil } = conversation
  // The preview is cut by code points, not UTF-16 units, so an emoji at its end isn't split into a
  // broken half. Without messages it is an empty string.
  const last = messages.at(-1)
  // Zero for a member who has never opened the thread: all that the other wrote is then unread.
  // One's own messages are never counted.
  const readTime = readUntil.get(viewerId) ?? 0
  return {
    id,
    peer: peerRecord(community, conversation, viewerId),
    lastMsgPreview: [...(last?.content ?? "")].slice(0, PREVIEW_LENGTH).join(""),
    lastMsgFromMe: last?.fromUserId === viewerId,
    lastMsgAt: isoTime(lastTime(conversation)),
    unread: messages.filter(({ fromUserId, createdAt }) => fromUserId !== viewerId && createdAt > readTime)
      .length,
  }
}

/**
 * The meetup as the viewer sees it. The agreed fields hold what stands, the plan fields of a relay
 * what is proposed. If Friday was agreed and the other now proposes Saturday, `agreedAt` stays on
 * Friday, `planMeetingAt` says Saturday, `planStatus` is "proposed" and `canConfirm` is true. For
 * the proposer the same record has `canConfirm` false.
 */
function originRecord(community: Community, occasion: Occasion, viewerId: string): Partial<DmOrigin> {
  const { id, kind, relayIntentId, agreedPlan } = occasion
  const plan = planAt(occasion, community.clock.now())
  const isAgreed = !!plan?.isAgreed
  // Beside a proposal it is what the two have until that is confirmed.
  const agreed = isAgreed ? plan : agreedPlan
  const isMine = plan?.byUserId === viewerId
  return {
    kind,
    message: messageFor(community, occasion, viewerId),
    relayCaseId: relayIntentId ? id : null,
    agreedAt: agreed?.meetingAt ?? null,
    agreedLocation: agreed ? agreed.place || PLACE_OPEN : null,
    ...(plan && { planUgcTargetId: plan.id, planViewerIsAuthor: isMine }),
    ...(plan &&
      relayIntentId && {
        planStatus: isAgreed ? "confirmed" : "proposed",
        planMeetingAt: plan.meetingAt,
        planMeetingLocation: plan.place,
        planVersion: plan.version,
        canConfirm: !isAgreed && !isMine,
      }),
  }
}

export const dmEndpoints = memberRouter()

/** The one with the latest message first. */
dmEndpoints.get("/api/dm/list", (c) => {
  const { member, community } = c.var
  // conversationsOf builds a new array, so sorting in place leaves the stored order alone.
  const conversations = conversationsOf(community, member.id)
    .sort((one, other) => lastTime(other) - lastTime(one))
    .map((conversation) => summary(conversation, member.id, community))
  return c.json({ conversations } satisfies DmList)
})

/**
 * Who the other member is, what has brought the two together, and the plan of their meetup. `relayCaseId` names one of
 * several meetups, by its `meetupId`; without it the current one is told.
 */
dmEndpoints.get("/api/dm/:id", (c) => {
  const { member, community } = c.var
  const conversation = requireConversation(c)
  const occasion = requestedOccasion(c, conversation)
  const peerId = peerIdOf(conversation, member.id)
  // The viewer gets the content of their own review only. Of the other's they learn just that it
  // exists, through `peerReviewed`.
  const review = occasion.reviews.get(member.id)
  return c.json({
    id: conversation.id,
    peer: peerRecord(community, conversation, member.id),
    ...(conversation.masks && { undertowMasked: true }),
    meetupId: occasion.id,
    origin: {
      ...originRecord(community, occasion, member.id),
      returnUrl: threadReturnUrl(community, occasion.relayIntentId, member.id),
    },
    shoutId: pinnedShoutId(community, conversation, member.id),
    myReview: review ? { sentiment: review.sentiment, notes: review.notes ?? "" } : null,
    peerReviewed: occasion.reviews.has(peerId),
    wechatHandoff: handoffRecord(occasion, member.id),
    brinnContinuation: continuationRecord(community, occasion, member.id),
  } satisfies ThreadRecord)
})

/** The newest first. `before` is the `createdAt` of the oldest message that the app has. */
dmEndpoints.get("/api/dm/:id/messages", (c) => {
  const { messages } = requireConversation(c)
  // A missing or unreadable time parses to NaN, which becomes infinity here, so that the page
  // starts from the newest message.
  const before = Date.parse(c.req.query("before") ?? "") || Number.POSITIVE_INFINITY
  const limit = requestedLimit(c, PAGE_SIZE)
  // Of 120 messages with a limit of 50, the first page holds 71 to 120, and the next, asked for
  // before number 71, holds 21 to 70. The comparison is strict, or number 71 would come twice. The
  // result is a copy, which can be reversed below without turning the stored messages round.
  const page = messages.filter(({ createdAt }) => createdAt < before).slice(-limit)
  return c.json({
    messages: page.reverse().map((message) => messageRecord(message, c.var.member.id)),
  } satisfies DmMessagePage)
})

/** `content` has up to 2,000 characters. A block closes the conversation to both, who can still read it. */
dmEndpoints.post("/api/dm/:id/messages", async (c) => {
  const { member, community } = c.var
  const conversation = requireOpenConversation(c)
  const { content } = await readBody(c, MessageSchema)
  // The reply is built from the returned message, as its time can be later than the clock's: if
  // the last message is from 1000 and the clock still says 1000, this one gets 1001.
  const message = addMessage(conversation, member.id, content, community.clock.now())
  sendEvent(community, peerIdOf(conversation, member.id), "dm-message", { convId: conversation.id })
  return c.json({ ok: true, message: messageRecord(message, member.id) })
})

/** All messages so far are read. */
dmEndpoints.post("/api/dm/:id/read", (c) => {
  const conversation = requireConversation(c)
  // The mark is the time of the last stored message, not the clock's, so it compares exactly with
  // the `createdAt` values that summary counts by.
  conversation.readUntil.set(c.var.member.id, lastTime(conversation))
  return c.json({ ok: true })
})

/** Possible for 60 seconds, as the app says. */
dmEndpoints.post("/api/dm/:id/messages/:messageId/retract", (c) => {
  const { member, community } = c.var
  const conversation = requireConversation(c)
  const { id: convId, messages } = conversation
  const at = messages.findIndex(({ id }) => id === c.req.param("messageId"))
  const message = messages[at]
  // An unknown id gives index -1 and no message, and so ends here too, with the same answer as for
  // somebody else's message. Past this line `at` is a real index, which the splice relies on: -1
  // would remove the last message.
  if (message?.fromUserId !== member.id) throw refusal(404, "没有找到这条消息")
  // A message exactly as old as the window can still be taken back.
  if (community.clock.now() - message.createdAt > RETRACT_WINDOW_MS)
    throw refusal(409, `超过 ${RETRACT_SECONDS} 秒，不能撤回了`)
  messages.splice(at, 1)
  sendEvent(community, peerIdOf(conversation, member.id), "dm-retract", { convId })
  return c.json({ ok: true })
})

/** The language of the invitation that began the conversation. */
const languageOf = ({ message }: Occasion) =>
  /[a-z]/i.test(message) && !/\p{Script=Han}/u.test(message) ? "en" : "zh"

dmEndpoints.post("/api/dm/:id/draft-opener", (c) => {
  const { member, community } = c.var
  const conversation = requireOpenConversation(c)
  // The draft is made from the peer's member record, which could reveal who is behind the mask.
  // The refusals here are ordinary answers with a `reason` in place of `text`.
  if (conversation.masks) return c.json({ reason: "这场对话是匿名的 · 第一句得你自己来" })
  const peer = community.members.get(peerIdOf(conversation, member.id))
  if (!peer) return c.json({ reason: "对方已经不在圈子里了" })
  // The text is only returned, not stored or sent. "Coffee on Friday?" asks for English, while "喝
  // coffee" or a message without any letters asks for Chinese.
  return c.json({ text: draftShortOpener(member, peer, languageOf(requestedOccasion(c, conversation))) })
})
