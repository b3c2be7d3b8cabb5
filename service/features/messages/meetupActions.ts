import type { CurrentActionState } from "@/core/actions/currentAction"
import type { Community } from "../../community"
import type { OpenAction } from "../../featureHooks"
import type { Member } from "../../members/member"
import { newestFirst } from "../../records"
import type { Occasion } from "./conversations"
import { type Invitation, invitationsOf, otherSideOf } from "./invitations"
import { occasionOf } from "./occasions"

/** Undefined once both have said how the meetup went. */
function stateOf({ plan, reviews }: Occasion, memberId: string, now: number): CurrentActionState | undefined {
  if (!plan) return "needs_plan"
  if (!plan.isAgreed)
    return plan.byUserId === memberId ? "waiting_plan_confirmation" : "needs_plan_confirmation"
  if (Date.parse(plan.meetingAt) > now) return "scheduled"
  if (!reviews.has(memberId)) return "needs_outcome"
  return reviews.size < 2 ? "waiting_outcome" : undefined
}

/** The member's invitations from their sending, over the plan, to the review. */
export function meetupActions(community: Community, member: Member): OpenAction[] {
  const invitations = invitationsOf(community, member.id).sort(newestFirst)

  function actionOf(invitation: Invitation, state: CurrentActionState): OpenAction {
    const peer = otherSideOf(community, invitation, member.id)
    return {
      id: `meetup:${invitation.id}`,
      family: "relay_case",
      state,
      title: `${peer.name} · ${invitation.kind}`,
      role: invitation.fromUserId === member.id ? "requester" : "target",
      href: "/inbox",
      at: invitation.createdAt,
      peerId: peer.id,
    }
  }

  const unanswered = invitations
    .filter(({ status }) => status === "pending")
    .map((one) => actionOf(one, one.fromUserId === member.id ? "waiting_response" : "needs_response"))

  const accepted = invitations.flatMap((invitation) => {
    const occasion = occasionOf(community, invitation)
    const state = occasion && stateOf(occasion, member.id, community.clock.now())
    if (!state) return []
    return {
      ...actionOf(invitation, state),
      href: `/dm/${invitation.convId}?relayCaseId=${occasion.id}`,
      dueAt: occasion.plan?.meetingAt,
    }
  })
  return [...unanswered, ...accepted]
}
