import * as v from "valibot"
import { meetupName } from "@/core/meetupName"
import type { InboxInvite, InboxPayload } from "@/core/queries/inbox"
import type { Community } from "../../community"
import { memberRouter, readBody, refusal } from "../../http/context"
import type { Member } from "../../members/member"
import { newestFirst } from "../../records"
import { isoTime } from "../../time"
import { noticeRecord, notices, noticesOf } from "../notices/notices"
import { sendEvent } from "../realtime/channels"
import { isBlockedBetween } from "../safety/blocks"
import { acceptInvitation } from "./acceptInvitation"
import { announceAnswer, leadingToPlan } from "./announceAnswer"
import { type Invitation, invitations, invitationsOf, messageFor } from "./invitations"

const AnswerSchema = v.object({ action: v.picklist(["accept", "decline"]) })
const SeenSchema = v.object({ ids: v.array(v.string()) })

/** Each side gets only the fields that describe the other. */
type InviteRecord = Pick<InboxInvite, "id"> & Partial<Omit<InboxInvite, "_localOnly">>

const recordOf = (community: Community, invitation: Invitation, viewerId: string): InviteRecord => ({
  id: invitation.id,
  kind: invitation.kind,
  kindLabel: meetupName(invitation.kind, invitation.message),
  message: messageFor(community, invitation, viewerId),
  status: invitation.status,
  convId: invitation.convId,
  relayCaseId: invitation.meetupId,
  createdAt: isoTime(invitation.createdAt),
})

const received = (community: Community, invitation: Invitation, sender?: Member): InviteRecord => ({
  ...recordOf(community, invitation, invitation.toUserId),
  ...(invitation.status === "recalled" && { message: "" }),
  read: invitation.read || invitation.status === "recalled",
  fromUserId: invitation.fromUserId,
  fromName: sender?.name,
  fromSchool: sender?.school,
  fromGrade: sender?.grade,
  fromCompany: sender?.company,
})

const sent = (community: Community, invitation: Invitation, receiver?: Member): InviteRecord => ({
  ...recordOf(community, invitation, invitation.fromUserId),
  toUserId: invitation.toUserId,
  toName: receiver?.name,
  toSchool: receiver?.school,
  toGrade: receiver?.grade,
  toCompany: receiver?.company,
})

export const inboxEndpoints = memberRouter()

/**
 * `incoming` are invitations to the member, with the `from…` fields, and `outgoing` their own, with the `to…` fields. `sys`
 * are notices. The newest come first. An invitation that was taken back leaves `outgoing`, and stays in `incoming` as read and
 * without its message. Those between two whom a block separates are left out.
 */
inboxEndpoints.get("/api/inbox", (c) => {
  const { member, community } = c.var
  const { members } = community
  for (const { sendDueNotices } of c.var.features) sendDueNotices?.(community, member)
  const visible = invitationsOf(community, member.id)
    .filter(({ fromUserId, toUserId }) => !isBlockedBetween(community, fromUserId, toUserId))
    .sort(newestFirst)
  return c.json({
    incoming: visible
      .filter(({ toUserId }) => toUserId === member.id)
      .map((invitation) => received(community, invitation, members.get(invitation.fromUserId))),
    outgoing: visible
      .filter(({ fromUserId, status }) => fromUserId === member.id && status !== "recalled")
      .map((invitation) => sent(community, invitation, members.get(invitation.toUserId))),
    sys: noticesOf(community, member.id).map((notice) => noticeRecord(leadingToPlan(community, notice))),
  } satisfies Record<keyof InboxPayload, unknown[]>)
})

/** Takes ids of invitations and of notices. */
inboxEndpoints.post("/api/inbox/read", async (c) => {
  const { member, community } = c.var
  const { ids } = await readBody(c, SeenSchema)
  for (const id of ids) {
    const entry = invitations(community).get(id) ?? notices(community).get(id)
    if (entry?.toUserId === member.id) entry.read = true
  }
  return c.json({ ok: true })
})

/**
 * Accepting opens the conversation of the two, whose id is `convId`. The sender gets a notice: `meetup_accept`, with that id
 * as `dmId` in its `payload`, or `meetup_decline`.
 */
inboxEndpoints.post("/api/inbox/:id/respond", async (c) => {
  const { member, community } = c.var
  const { action } = await readBody(c, AnswerSchema)
  const invitation = invitations(community).get(c.req.param("id"))
  if (invitation?.toUserId !== member.id) throw refusal(404, "没有找到这条约见")
  const { fromUserId } = invitation
  if (invitation.status !== "pending" || isBlockedBetween(community, fromUserId, member.id)) {
    throw refusal(409, "这条约见已经不能回应了")
  }

  invitation.status = action
  invitation.read = true
  let opened: { convId?: string; relayCaseId?: string } = {}
  if (action === "accept") {
    const { id: convId, occasions } = acceptInvitation(community, invitation)
    const hasOthers = occasions.some(
      ({ id, needsPlan, plan }) => id !== invitation.meetupId && (needsPlan || plan),
    )
    // A pair's first meetup needs no name, without which the open thread later turns to their next one.
    opened = { convId, ...(hasOthers && { relayCaseId: invitation.meetupId }) }
    for (const memberId of [fromUserId, member.id]) {
      // The new thread belongs on both lists, though nobody has written in it yet.
      sendEvent(community, memberId, "dm-message", { convId })
      // One that the two have had for long has another meetup to show.
      sendEvent(community, memberId, "dm-plan", { convId })
    }
  }
  announceAnswer(community, invitation)
  sendEvent(community, fromUserId, "meetup-resp", { id: invitation.id })
  return c.json({ ok: true, ...opened })
})
