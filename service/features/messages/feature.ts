/*
 * Joins the members' invitations, conversations and meetups to the rest of the service: endpoints,
 * scenes, lookups of authors, the export of a member's data and its removal. The helpers above the
 * feature object read the shared conversations from one member's point of view. They pass author
 * ids through idKnownTo, so that a mask holds outside the thread as well.
 */
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import type { Member } from "../../members/member"
import { involves, peerIdOf } from "../../records"
import { manyNotices } from "../notices/manyNotices"
import { sendEvent } from "../realtime/channels"
import { conversations, conversationsOf, idKnownTo } from "./conversations"
import { dmEndpoints } from "./dmEndpoints"
import { dmPlanEndpoints } from "./dmPlanEndpoints"
import { dmRelayEndpoints } from "./dmRelayEndpoints"
import { inboxEndpoints } from "./inboxEndpoints"
import { invitations, invitationsOf, messageFor } from "./invitations"
import { meetupActions } from "./meetupActions"
import { meetupEndpoints } from "./meetupEndpoints"
import { meetupMoments, meetupTrail } from "./meetupHistory"
import { meetupReflectionOffers } from "./meetupReflections"
import { planAt } from "./occasions"
import { followUpsOf } from "./relayFollowUps"
import { busyInbox } from "./scenes/busyInbox"
import { longInbox } from "./scenes/longInbox"
import { longThread } from "./scenes/longThread"
import { relayThread } from "./scenes/relayThread"
import { sampleThreads } from "./scenes/sampleThreads"
import { twoFriends } from "./scenes/twoFriends"

const messagesOf = (community: Community, memberId: string) =>
  conversationsOf(community, memberId).flatMap((conversation) =>
    conversation.messages.map((message) => ({
      ...message,
      fromUserId: idKnownTo(memberId, conversation, message.fromUserId),
    })),
  )

/** Of the reviews only the member's own. */
const meetupsOf = (community: Community, memberId: string) =>
  conversationsOf(community, memberId).flatMap(({ id: conversationId, occasions }) =>
    occasions.flatMap((occasion) => {
      // An occasion without a current plan is left out of the export, even if the member reviewed
      // it. The other's review isn't included.
      const { id, kind, reviews } = occasion
      const plan = planAt(occasion, community.clock.now())
      if (!plan) return []
      const { meetingAt, place } = plan
      return { id, conversationId, kind, meetingAt, place, review: reviews.get(memberId) ?? null }
    }),
  )

/**
 * Finds who made a plan, searching only the viewer's own conversations. The earlier agreement is
 * searched too, since it can still be on show beside a newer proposal. The answer is the planner's
 * mask id where there is one.
 */
function findPlanner(community: Community, id: string, viewer: Member) {
  for (const conversation of conversationsOf(community, viewer.id))
    for (const { plan, agreedPlan } of conversation.occasions)
      for (const one of [plan, agreedPlan])
        if (one?.id === id) return idKnownTo(viewer.id, conversation, one.byUserId)
  return undefined
}

/**
 * Answers only the member who received the invitation. For its sender, as for an unknown id, there
 * is no author to name.
 */
function findInviter(community: Community, id: string, viewer: Member) {
  const invitation = invitations(community).get(id)
  return invitation?.toUserId === viewer.id ? invitation.fromUserId : undefined
}

export const messages: Feature = {
  endpoints: [meetupEndpoints, inboxEndpoints, dmEndpoints, dmPlanEndpoints, dmRelayEndpoints],
  scenes: {
    invitations: { steps: [busyInbox] },
    "long-inbox": { steps: [longInbox, manyNotices] },
    "two-friends": { steps: [twoFriends] },
    "relay-thread": { steps: [relayThread] },
    "long-thread": { steps: [longThread] },
  },
  defaultSteps: [sampleThreads],
  authors: {
    inbox: findInviter,
    meetup: findInviter,
    // Going through messagesOf limits the search to the viewer's conversations and gives the
    // author's id as the viewer knows it.
    dm_message: (community, id, viewer) =>
      messagesOf(community, viewer.id).find((message) => message.id === id)?.fromUserId,
    meetup_plan: findPlanner,
  },
  currentActions: meetupActions,
  trajectory: meetupTrail,
  voyageMoments: meetupMoments,
  reflectionOffers: meetupReflectionOffers,
  // Each invitation goes out without its `bridgeId`, and with the message as messageFor words it
  // for this member. A recalled one stays in its sender's export.
  exportMember: (community, { id }) => ({
    // What its sender took back is not the receiver's to read.
    invitations: invitationsOf(community, id)
      .filter(({ status, fromUserId }) => status !== "recalled" || fromUserId === id)
      .map(({ bridgeId, message, ...invitation }) => ({
        ...invitation,
        message: messageFor(community, { message, bridgeId }, id),
      })),
    messages: messagesOf(community, id),
    meetups: meetupsOf(community, id),
    relayFollowUps: followUpsOf(community, id),
  }),
  // Removes whole conversations, so the other members lose these threads too.
  forgetMember(community, { id }) {
    // Collected before the deletion, as afterwards nothing would tell whom to notify. The events
    // follow the deletion, so an app that fetches again on receiving one no longer finds the
    // thread.
    const left = conversationsOf(community, id)
    const count =
      deleteWhere(invitations(community), involves(id)) +
      deleteWhere(conversations(community), ({ memberIds }) => memberIds.includes(id))
    // The others may be looking at the messages and at a meetup that will not take place.
    for (const conversation of left)
      for (const event of ["dm-retract", "dm-plan"])
        sendEvent(community, peerIdOf(conversation, id), event, { convId: conversation.id })
    return count
  },
}
