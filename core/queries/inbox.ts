import * as v from "valibot"
import { looseFlag, orUndefined, readableList, looseText as text } from "./recordFields"
import { serverQuery } from "./serverQuery"

export const InboxInviteSchema = v.object({
  id: v.string(),
  fromUserId: text,
  /** Colours the avatar where `fromUserId` is missing. */
  outboxId: text,
  fromName: text,
  fromSchool: text,
  fromGrade: text,
  fromCompany: text,
  toUserId: text,
  toName: text,
  toSchool: text,
  toGrade: text,
  toCompany: text,
  /** The kind of meeting, a Chinese label, and the one to show in its place. */
  kind: text,
  kindLabel: text,
  message: text,
  /** "pending", "accept", "decline", "recalled" or "closed"; anything else is shown as it comes. */
  status: text,
  /** The conversation that an accepted invitation opened. */
  convId: text,
  /** Its meetup, among those that the two have in the conversation. */
  relayCaseId: text,
  read: looseFlag,
  createdAt: text,
})

/** An invitation to meet: the `from…` fields are filled for the receiver, the `to…` fields for the sender. */
export type InboxInvite = v.InferOutput<typeof InboxInviteSchema> & {
  /** Just sent from this browser and not yet in the service's list. */
  _localOnly?: boolean
}

export const InboxNoticeSchema = v.object({
  id: v.string(),
  kind: text,
  /** Both in Chinese. */
  title: text,
  body: text,
  createdAt: text,
  read: looseFlag,
  /**
   * Where its buttons lead: `dmId` to a conversation, and `relayCaseId` to one of its meetups, `peerId` to a member, `href` to
   * a page, and `seed` to the chat with that question. Some kinds need fields of their own.
   */
  payload: v.fallback(v.nullish(v.record(v.string(), v.unknown())), undefined),
  /** What a member wrote that stands behind it. */
  ugcTargetType: text,
  ugcTargetId: text,
  viewerIsAuthor: orUndefined(v.boolean()),
})

export type InboxNotice = v.InferOutput<typeof InboxNoticeSchema>

const InboxPayloadSchema = v.object({
  /** Invitations that the member received, and sent. */
  incoming: readableList<InboxInvite>(InboxInviteSchema),
  outgoing: readableList<InboxInvite>(InboxInviteSchema),
  sys: readableList(InboxNoticeSchema),
})

export type InboxPayload = v.InferOutput<typeof InboxPayloadSchema>

export const inboxQuery = () =>
  serverQuery({ key: ["inbox"], path: "/api/inbox", schema: InboxPayloadSchema, keptOnDevice: true })
