/*
 * Stores introductions and carries out what asking and answering set off. An intro begins as
 * pending, with a notice to the bridge. Forwarding it makes an invitation from requester to target
 * and records a favour, while declining only tells the requester. The stored object is changed in
 * place, and its `invitationId` is what later lets `forgetBridge` find the invitation.
 */
import { randomUUID } from "node:crypto"
import { type Community, defineState } from "../../community"
import { nameOf } from "../../members/memberCard"
import { addInvitation, invitations, UNNAMED_BRIDGE } from "../messages/invitations"
import { occasionOf } from "../messages/occasions"
import { noticesOf, sendNotice } from "../notices/notices"
import { sendEvent } from "../realtime/channels"
import { favours } from "../standing/standing"

/** A member asks a bridge to introduce them to a target, who hears of it only once it is forwarded. */
export type Intro = {
  id: string
  requesterId: string
  bridgeId: string
  targetId: string
  /** Written to the bridge. */
  draft: string
  status: "pending" | "forwarded" | "declined"
  /** The invitation that forwarding made. */
  invitationId?: string
  createdAt: number
}

/** By id. */
export const intros = defineState(() => new Map<string, Intro>())

/**
 * The status is also copied into the notice's payload, so `answerIntro` has to keep the two in
 * step.
 */
export function requestIntro(community: Community, given: Omit<Intro, "id" | "status">): Intro {
  const intro: Intro = { ...given, id: randomUUID(), status: "pending" }
  intros(community).set(intro.id, intro)
  sendNotice(community, {
    toUserId: intro.bridgeId,
    actorId: intro.requesterId,
    aboutId: intro.targetId,
    kind: "intro_request",
    title: `${nameOf(community, intro.requesterId)} 想请你引荐 ${nameOf(community, intro.targetId)}`,
    body: intro.draft,
    payload: { introId: intro.id, introStatus: intro.status, fromUserId: intro.requesterId },
    createdAt: intro.createdAt,
  })
  return intro
}

/**
 * Callers must make sure that the intro is still pending, since that isn't checked here: a second
 * forward would make a second invitation.
 */
export function answerIntro(community: Community, intro: Intro, status: "forwarded" | "declined"): void {
  const { requesterId, bridgeId, targetId } = intro
  intro.status = status
  // The notice may be gone by now, in which case only the intro itself carries the new status.
  const request = noticesOf(community, bridgeId).find(({ payload }) => payload.introId === intro.id)
  if (request) request.payload.introStatus = status

  const bridge = nameOf(community, bridgeId)
  const target = nameOf(community, targetId)
  const toRequester = { toUserId: requesterId, actorId: bridgeId, aboutId: targetId }
  if (status === "declined") {
    const body = `${target} 不会知道这件事。可以换一位中间人再试。`
    sendNotice(community, { ...toRequester, kind: "intro_declined", title: `${bridge} 这次不方便引荐`, body })
    return
  }
  // Keyed by the intro, so one introduction can't count as more than one favour.
  favours(community).set(intro.id, { helperId: bridgeId, helpedId: requesterId, kind: "introduction" })
  // The stored message holds only a placeholder for the bridge, whose id is kept beside it.
  // Clearing that id is therefore enough to take the name away, with no text to rewrite.
  const { id } = addInvitation(community, {
    fromUserId: requesterId,
    toUserId: targetId,
    kind: "线上30分钟",
    message: `经 ${UNNAMED_BRIDGE} 引荐，想和你认识一下，聊半小时。`,
    bridgeId,
  })
  intro.invitationId = id
  sendEvent(community, targetId, "inbox-new", { id })
  const body = `你的邀约已经到了 ${target} 手里，等 TA 回应。`
  sendNotice(community, { ...toRequester, kind: "intro_forwarded", title: `${bridge} 替你转达了`, body })
}

/** An invitation belongs to its two members and stays, without the name of a bridge who has left. */
export function forgetBridge(community: Community, memberId: string): void {
  for (const { bridgeId, invitationId = "" } of intros(community).values()) {
    const invitation = invitations(community).get(invitationId)
    if (!invitation || bridgeId !== memberId) continue
    invitation.bridgeId = undefined
    // Accepted, it has become the opening line of their thread.
    const occasion = occasionOf(community, invitation)
    // Compared again, since the occasion is a record of its own and is cleared only if it names
    // the member who leaves.
    if (occasion?.bridgeId === memberId) occasion.bridgeId = undefined
  }
}
