/*
 * Turns a member's invitations and meetups into the actions that they still have to take or wait
 * for. Pending invitations come straight from `invitationsOf`; for what a conversation holds,
 * `stateOf` judges each occasion at one shared moment by its plan, its time and its reviews. Both
 * paths use `actionOf` for the id, title, role and peer, then add their own state and link. An
 * occasion with no state left gives no action.
 */
import type { CurrentActionState } from "@/core/actions/currentAction"
import { meetupName } from "@/core/meetupName"
import type { Community } from "../../community"
import type { OpenAction } from "../../featureHooks"
import type { Member } from "../../members/member"
import { nameOf } from "../../members/memberCard"
import { otherEndOf, peerIdOf } from "../../records"
import { isoTime } from "../../time"
import { namedConversationsOf, type Occasion } from "./conversations"
import { invitations, invitationsOf } from "./invitations"
import { planAt, plannedTime } from "./occasions"

/** Undefined once both have said how the meetup went, and for talk in which none is planned. */
function stateOf(occasion: Occasion, memberId: string, now: number): CurrentActionState | undefined {
  const { needsPlan, reviews } = occasion
  const plan = planAt(occasion, now)
  const time = plannedTime(occasion, now)
  // The checks follow the life of a meetup, and each relies on those above it: past this line
  // there are both a plan and a time.
  if (!plan || time === undefined) return needsPlan ? "needs_plan" : undefined
  if (!plan.isAgreed)
    return plan.byUserId === memberId ? "waiting_plan_confirmation" : "needs_plan_confirmation"
  if (time > now) return "scheduled"
  // With the member's own review in, fewer than two means that the other's is still out. Asked in
  // the other order, a member who owes a review would be told to wait.
  if (!reviews.has(memberId)) return "needs_outcome"
  return reviews.size < 2 ? "waiting_outcome" : undefined
}

/** The member's meetups from the invitation, over the plan, to the review. */
export function meetupActions(community: Community, member: Member): OpenAction[] {
  const now = community.clock.now()

  type Begun = { id: string; kind: string; message: string }

  function actionOf({ id, kind, message }: Begun, peerId: string, at: number) {
    // An occasion's id need not be that of an invitation. Without an entry there is no asker, and
    // the role becomes `participant`.
    const { fromUserId } = invitations(community).get(id) ?? {}
    return {
      id: `meetup:${id}`,
      family: "relay_case",
      title: `${nameOf(community, peerId)} · ${meetupName(kind, message)}`,
      role: fromUserId === undefined ? "participant" : fromUserId === member.id ? "requester" : "target",
      at,
      peerId,
    } as const
  }

  const unanswered = invitationsOf(community, member.id)
    .filter(({ status }) => status === "pending")
    .map((invitation): OpenAction => {
      const action = actionOf(invitation, otherEndOf(invitation, member.id), invitation.createdAt)
      // These invitations come from the map itself, so the role here is either requester or
      // target.
      const state = action.role === "requester" ? "waiting_response" : "needs_response"
      return { ...action, state, href: "/inbox" }
    })

  const agreed = namedConversationsOf(community, member.id).flatMap((conversation) =>
    conversation.occasions.flatMap((occasion): OpenAction[] => {
      const state = stateOf(occasion, member.id, now)
      if (!state) return []
      const time = plannedTime(occasion, now)
      return [
        {
          ...actionOf(occasion, peerIdOf(conversation, member.id), occasion.begunAt),
          state,
          href: `/dm/${conversation.id}?relayCaseId=${occasion.id}`,
          dueAt: time === undefined ? null : isoTime(time),
        },
      ]
    }),
  )
  return [...unanswered, ...agreed]
}
