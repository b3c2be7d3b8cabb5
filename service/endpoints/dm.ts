/*
 * Serves the conversations between two members: the list, one thread with its origin, its
 * messages, and sending, reading, retracting and drafting an opener. Each `:id` route first gets
 * its conversation from `requireConversation` or, where something new is to be written,
 * `requireOpenConversation`. The handlers change that conversation in place, and `tell` lets the
 * other side know of sent and retracted messages. Records are built for one viewer, so the same
 * message or plan looks different to each side.
 */
import * as v from "valibot"
import { draftShortOpener } from "../assistant/drafts"
import type { Community } from "../community"
import { endpoints, readBody, refusal } from "../context"
import {
  addMessage,
  type Conversation,
  conversationsOf,
  type Message,
  type Occasion,
  otherOf,
} from "../conversations"
import { RETRACT_WINDOW_MS } from "../invitations"
import { NOBODY_YET } from "../members/member"
import { tell } from "../realtime"
import { requireConversation, requireOpenConversation } from "../requireConversation"

const PAGE_SIZE = 50
const PREVIEW_LENGTH = 60

const MessageSchema = v.object({
  content: v.pipe(v.string(), v.trim(), v.minLength(1), v.maxLength(2000)),
})

const isoTime = (time: number) => new Date(time).toISOString()

/**
 * When the member is gone, the fields come from `NOBODY_YET` while the id stays, so old threads
 * can still be shown.
 */
const peerOf = ({ members }: Community, id: string) => {
  const { name, school, grade, company, avatarUrl } = members.get(id) ?? NOBODY_YET
  return { id, name, school, grade, company, avatarUrl }
}

const messageRecord = ({ id, fromUserId, content, createdAt }: Message, viewerId: string) => ({
  id,
  content,
  createdAt: isoTime(createdAt),
  fromMe: fromUserId === viewerId,
})

/**
 * A thread without messages counts from its opening, so it too has a time to be sorted and shown
 * by.
 */
const lastTime = ({ messages, openedAt }: Conversation) => messages.at(-1)?.createdAt ?? openedAt

/**
 * Unread are the other's messages later than the viewer's mark: with a mark of 100 and messages at
 * 90, 100 and 120, one is unread. Without a mark the time is 0 and all of the other's messages
 * count. The preview is cut by code points, so an emoji made of two UTF-16 units isn't split.
 */
function summary(conversation: Conversation, viewerId: string, community: Community) {
  const { id, messages, readUntil } = conversation
  const last = messages.at(-1)
  const readTime = readUntil.get(viewerId) ?? 0
  return {
    id,
    peer: peerOf(community, otherOf(conversation, viewerId)),
    lastMsgPreview: [...(last?.content ?? "")].slice(0, PREVIEW_LENGTH).join(""),
    lastMsgFromMe: last?.fromUserId === viewerId,
    lastMsgAt: isoTime(lastTime(conversation)),
    unread: messages.filter(({ fromUserId, createdAt }) => fromUserId !== viewerId && createdAt > readTime)
      .length,
  }
}

/**
 * The agreed fields stay null until the plan is agreed, and the plan's status fields appear only
 * for an occasion with a `relayCaseId`. For such a plan proposed by the other side, `agreedAt` is
 * null, `planStatus` is "proposed" and `canConfirm` is true; its author sees the same with
 * `canConfirm` false.
 */
function originRecord({ kind, message, relayCaseId, plan }: Occasion, viewerId: string) {
  const agreed = plan?.isAgreed ? plan : undefined
  const isMine = plan?.byUserId === viewerId
  return {
    kind,
    message,
    relayCaseId: relayCaseId ?? null,
    agreedAt: agreed?.meetingAt ?? null,
    agreedLocation: agreed?.place ?? null,
    ...(plan && { planUgcTargetId: plan.id, planViewerIsAuthor: isMine }),
    ...(plan &&
      relayCaseId && {
        planStatus: agreed ? "confirmed" : "proposed",
        planMeetingAt: plan.meetingAt,
        planMeetingLocation: plan.place,
        planVersion: plan.version,
        canConfirm: !agreed && !isMine,
      }),
  }
}

export const dm = endpoints()

dm.get("/api/dm/list", (c) => {
  const { member, community } = c.var
  const conversations = conversationsOf(community.conversations, member.id)
    .sort((one, other) => lastTime(other) - lastTime(one))
    .map((conversation) => summary(conversation, member.id, community))
  return c.json({ conversations })
})

dm.get("/api/dm/:id", (c) => {
  const { member, community } = c.var
  const conversation = requireConversation(c)
  const { occasion } = conversation
  const peerId = otherOf(conversation, member.id)
  return c.json({
    id: conversation.id,
    peer: peerOf(community, peerId),
    origin: originRecord(occasion, member.id),
    myReview: occasion.reviews.get(member.id) ?? null,
    peerReviewed: occasion.reviews.has(peerId),
  })
})

dm.get("/api/dm/:id/messages", (c) => {
  const { messages } = requireConversation(c)
  // A missing or unreadable date parses to NaN and becomes infinity, so the request gets the
  // newest page.
  const before = Date.parse(c.req.query("before") ?? "") || Number.POSITIVE_INFINITY
  // A missing, zero or non-numeric limit falls back to the page size.
  const limit = Number(c.req.query("limit")) || PAGE_SIZE
  // Messages are kept oldest first, so the end of the slice is the newest part. With messages at 1
  // to 5, `before` 5 and a limit of 2, the page is 3 and 4, answered as 4, 3. The comparison is
  // strict, so the time of the oldest message shown can be passed for the next page. `filter` has
  // made a new array, so reversing it leaves the conversation in order.
  const page = messages.filter(({ createdAt }) => createdAt < before).slice(-limit)
  return c.json({ messages: page.reverse().map((message) => messageRecord(message, c.var.member.id)) })
})

dm.post("/api/dm/:id/messages", async (c) => {
  const { member, community } = c.var
  const conversation = requireOpenConversation(c)
  const { content } = await readBody(c, MessageSchema)
  const message = addMessage(conversation, member.id, content)
  // Only the other side is told; the sender gets the message in the answer.
  tell(community, otherOf(conversation, member.id), "dm-message", { convId: conversation.id })
  return c.json({ ok: true, message: messageRecord(message, member.id) })
})

dm.post("/api/dm/:id/read", (c) => {
  const conversation = requireConversation(c)
  // The mark is the last message's time, not the clock, because `summary` compares it with
  // `createdAt`.
  conversation.readUntil.set(c.var.member.id, lastTime(conversation))
  return c.json({ ok: true })
})

dm.post("/api/dm/:id/messages/:messageId/retract", (c) => {
  const { member, community } = c.var
  const conversation = requireConversation(c)
  const { id: convId, messages } = conversation
  // An unknown id gives -1, and `messages[-1]` is undefined, so the check below answers 404 just
  // as for a message by the other side. `splice` therefore never gets -1, which would remove the
  // last message.
  const at = messages.findIndex(({ id }) => id === c.req.param("messageId"))
  const message = messages[at]
  if (message?.fromUserId !== member.id) throw refusal(404, "没有找到这条消息")
  if (Date.now() - message.createdAt > RETRACT_WINDOW_MS) throw refusal(409, "超过 60 秒，不能撤回了")
  messages.splice(at, 1)
  tell(community, otherOf(conversation, member.id), "dm-retract", { convId })
  return c.json({ ok: true })
})

/** In the language in which the two got to know each other. */
const languageOf = ({ message }: Occasion) =>
  /[a-z]/i.test(message) && !/\p{Script=Han}/u.test(message) ? "en" : "zh"

dm.post("/api/dm/:id/draft-opener", (c) => {
  const { member, community } = c.var
  const conversation = requireOpenConversation(c)
  const peer = community.members.get(otherOf(conversation, member.id))
  if (!peer) return c.json({ reason: "对方已经不在圈子里了" })
  // The language needs Latin letters and no Han characters to be English: "Hi there" gives "en",
  // while "Hi 你好" and "123" give "zh".
  return c.json({ text: draftShortOpener(member, peer, languageOf(conversation.occasion)) })
})
