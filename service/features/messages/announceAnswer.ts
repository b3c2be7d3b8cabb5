import type { Community } from "../../community"
import { nameOf } from "../../members/memberCard"
import { notices, sendNotice } from "../notices/notices"
import type { Conversation } from "./conversations"
import type { Invitation } from "./invitations"
import { plannedTime } from "./occasions"

/** Tells the sender of an invitation that it was accepted or declined. */
export function announceAnswer(community: Community, invitation: Invitation, createdAt?: number) {
  const { fromUserId, toUserId, kind, status, convId, meetupId } = invitation
  const name = nameOf(community, toUserId)
  const notice = { toUserId: fromUserId, actorId: toUserId, createdAt }
  return status === "accept"
    ? sendNotice(community, {
        ...notice,
        kind: "meetup_accept",
        title: `${name} 接受了你的约见`,
        body: `「${kind}」约成了，去私聊里定个时间和地点吧。`,
        payload: { dmId: convId, relayCaseId: meetupId },
      })
    : sendNotice(community, {
        ...notice,
        kind: "meetup_decline",
        title: `${name} 婉拒了你的约见`,
        body: `「${kind}」这次没约成，也许只是时间不巧。`,
      })
}

/**
 * Once a shout has brought the two together anew, the notice of an invitation that still has no plan leads to the shout's
 * meetup, as the notice of its catch does: in the invitation's own form, one would plan past the other. A relay's plan is
 * proposed and confirmed in its own form alone.
 */
export function leadToShout(community: Community, { occasions }: Conversation, shoutId: string): void {
  const unplanned = occasions.filter(
    (one) => !one.relayIntentId && plannedTime(one, community.clock.now()) === undefined,
  )
  for (const { kind, payload } of notices(community).values())
    if (kind === "meetup_accept" && unplanned.some(({ id }) => id === payload.relayCaseId))
      payload.relayCaseId = shoutId
}
