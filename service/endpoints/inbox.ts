/*
 * Shows a member the invitations they received and sent, marks them as read and takes the answer
 * to them. All routes work on the shared records in `community.invitations`, so an answer by the
 * receiver is at once visible in the sender's list. Accepting also opens a conversation and stores
 * its id in the invitation, which is how both lists lead to the thread.
 */
import * as v from "valibot"
import { areParted } from "../blocks"
import { endpoints, readBody, refusal } from "../context"
import { openConversation } from "../conversations"
import type { Invitation } from "../invitations"
import type { Member } from "../members/member"
import { tell } from "../realtime"

const AnswerSchema = v.object({ action: v.picklist(["accept", "decline"]) })
const SeenSchema = v.object({ ids: v.array(v.string()) })

/**
 * The part that both directions share; `received` and `sent` add the person on the other side,
 * whose fields are undefined once that member is gone.
 */
const recordOf = (invitation: Invitation) => ({
  id: invitation.id,
  kind: invitation.kind,
  kindLabel: invitation.kind,
  message: invitation.message,
  status: invitation.status,
  convId: invitation.convId,
  createdAt: new Date(invitation.createdAt).toISOString(),
})

/** What was taken back is no longer to be read. */
const received = (invitation: Invitation, sender: Member | undefined) => ({
  ...recordOf(invitation),
  ...(invitation.status === "recalled" && { message: "" }),
  read: invitation.read || invitation.status === "recalled",
  fromUserId: invitation.fromUserId,
  fromName: sender?.name,
  fromSchool: sender?.school,
  fromGrade: sender?.grade,
  fromCompany: sender?.company,
})

const sent = (invitation: Invitation, receiver: Member | undefined) => ({
  ...recordOf(invitation),
  toUserId: invitation.toUserId,
  toName: receiver?.name,
  toSchool: receiver?.school,
  toGrade: receiver?.grade,
  toCompany: receiver?.company,
})

export const inbox = endpoints()

inbox.get("/api/inbox", (c) => {
  const { member, community } = c.var
  const { members, invitations } = community
  // Invitations between parted members vanish from both lists but are not deleted. A recalled one
  // stays in the receiver's list, with its text emptied, and is dropped from the sender's.
  const visible = [...invitations.values()]
    .filter(({ fromUserId, toUserId }) => !areParted(community, fromUserId, toUserId))
    .sort((one, other) => other.createdAt - one.createdAt)
  return c.json({
    incoming: visible
      .filter(({ toUserId }) => toUserId === member.id)
      .map((invitation) => received(invitation, members.get(invitation.fromUserId))),
    outgoing: visible
      .filter(({ fromUserId, status }) => fromUserId === member.id && status !== "recalled")
      .map((invitation) => sent(invitation, members.get(invitation.toUserId))),
    sys: [],
  })
})

inbox.post("/api/inbox/read", async (c) => {
  const { ids } = await readBody(c, SeenSchema)
  for (const id of ids) {
    const invitation = c.var.community.invitations.get(id)
    // Ids that are unknown or belong to someone else's inbox are passed over without an error, so
    // one stale id doesn't spoil the batch.
    if (invitation?.toUserId === c.var.member.id) invitation.read = true
  }
  return c.json({ ok: true })
})

inbox.post("/api/inbox/:id/respond", async (c) => {
  const { member, community } = c.var
  const { action } = await readBody(c, AnswerSchema)
  const invitation = community.invitations.get(c.req.param("id"))
  // An unknown invitation and one addressed to another member get the same 404.
  if (invitation?.toUserId !== member.id) throw refusal(404, "没有找到这条约见")
  const { fromUserId } = invitation
  // An invitation can be answered once. The body has already been read, and nothing is awaited
  // between this check and the new status, so two simultaneous answers can't both pass. An `await`
  // in between would break that.
  if (invitation.status !== "pending" || areParted(community, fromUserId, member.id)) {
    throw refusal(409, "这条约见已经不能回应了")
  }

  // The action itself becomes the status; the landing page counts meetups by the value "accept".
  invitation.status = action
  invitation.read = true
  if (action === "accept") {
    // The invitation is handed over as the occasion of the conversation, and the id has to be
    // noted before the answer below returns it.
    const { id } = openConversation(community.conversations, [fromUserId, member.id], invitation)
    invitation.convId = id
    // The new thread belongs on both lists, though nobody has written in it yet.
    for (const memberId of [fromUserId, member.id]) tell(community, memberId, "dm-message", { convId: id })
  }
  // The sender hears of either answer. After an acceptance they get two events, "dm-message" and
  // "meetup-resp"; after a refusal only the second.
  tell(community, fromUserId, "meetup-resp", { id: invitation.id })
  return c.json({ ok: true, convId: invitation.convId })
})
