import { meetupName } from "@/core/meetupName"
import type { Community } from "../../community"
import { nameOf } from "../../members/memberCard"
import { type Notice, sendNotice } from "../notices/notices"
import { storedShouts } from "../shouts/shouts"
import { conversations, type Occasion } from "./conversations"
import { GROUP_KINDS, type Invitation, invitations } from "./invitations"
import { currentOccasion, plannedTime } from "./occasions"

/** Tells the sender of an invitation that it was accepted or declined. */
export function announceAnswer(community: Community, invitation: Invitation, createdAt?: number) {
  const { fromUserId, toUserId, kind, message, status, convId, meetupId } = invitation
  const name = nameOf(community, toUserId)
  const meetup = meetupName(kind, message)
  const notice = { toUserId: fromUserId, actorId: toUserId, createdAt }
  return status === "accept"
    ? sendNotice(community, {
        ...notice,
        kind: "meetup_accept",
        title: `${name} 接受了你的约见`,
        body: `「${meetup}」约成了，去私聊里定个时间和地点吧。`,
        payload: { dmId: convId, relayCaseId: meetupId },
      })
    : sendNotice(community, {
        ...notice,
        kind: "meetup_decline",
        title: `${name} 婉拒了你的约见`,
        body: `「${meetup}」这次没约成，也许只是时间不巧。`,
      })
}

/** Whether the invited one had asked their sender for something else, before either had an answer. */
function hasCrossed(community: Community, { id, kind, relayIntentId }: Occasion, invited: Occasion): boolean {
  const [sent, other] = [invited.id, id].map((one) => invitations(community).get(one))
  const isOfGroup = GROUP_KINDS.some((group) => group === kind)
  if (!sent || !other || relayIntentId || isOfGroup) return false
  return other.fromUserId === sent.toUserId && other.createdAt < invited.begunAt
}

/**
 * The notice of an accepted invitation, as it leads on at the moment. While the invitation has no plan, and a shout or a
 * crossed invitation that has brought the two together since isn't over, that is to the later meetup, as from the notice of
 * that: in the invitation's own form, one would plan past the other. A relay's plan is proposed and confirmed in its own
 * form alone.
 */
export function leadingToPlan(community: Community, notice: Notice): Notice {
  const { kind, toUserId, payload } = notice
  const { occasions = [] } = conversations(community).get(String(payload.dmId)) ?? {}
  const now = community.clock.now()
  const at = occasions.findIndex(({ id }) => id === payload.relayCaseId)
  const invited = occasions[at]
  if (kind !== "meetup_accept" || !invited || invited.relayIntentId || plannedTime(invited, now))
    return notice

  const [later, ...others] = occasions
    .slice(at + 1)
    .filter((one) => storedShouts(community).has(one.id) || hasCrossed(community, one, invited))
    .filter((one) => (plannedTime(one, now) ?? now) >= now)
  if (!later) return notice
  const { id } = currentOccasion({ occasions: [later, ...others] }, toUserId, now)
  return { ...notice, payload: { ...payload, relayCaseId: id } }
}
