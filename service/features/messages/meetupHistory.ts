/*
 * Looks back on a member's invitations and conversations and turns them into dated entries, each
 * with the peer it concerns. `meetupTrail` gives titled steps for what the member sent and for
 * conversations that opened, while `meetupMoments` gives bare moments of several kinds. Both only
 * read the state, and both join their lists without sorting them by `at`.
 */
import { meetupName } from "@/core/meetupName"
import { shanghaiCalendar } from "@/core/shanghaiTime"
import type { Community } from "../../community"
import type { TrailStep, VoyageMoment } from "../../featureHooks"
import type { Member } from "../../members/member"
import { nameOf } from "../../members/memberCard"
import { peerIdOf } from "../../records"
import { namedConversationsOf } from "./conversations"
import { hasBegunMeetup, invitationsOf, messageFor, otherSideOf } from "./invitations"

/** A conversation lives once each of the two has written so many messages. */
const LIVELY_MESSAGES = 2
/**
 * Hours of the Shanghai clock, from 23:00 to 4:59; a message at 5:00 no longer counts.
 */
const NIGHT_HOURS = [23, 0, 1, 2, 3, 4]

export function meetupTrail(community: Community, member: Member): TrailStep[] {
  const sent = invitationsOf(community, member.id)
    .filter(({ fromUserId }) => fromUserId === member.id)
    .map((invitation) => {
      const peer = otherSideOf(community, invitation, member.id)
      const { kind, message, createdAt } = invitation
      return {
        kind: "outbox",
        at: createdAt,
        peerId: peer.id,
        title: `约了${peer.name} · ${meetupName(kind, message)}`,
        detail: messageFor(community, invitation, member.id),
      }
    })
  const opened = namedConversationsOf(community, member.id).map((conversation) => {
    const peerId = peerIdOf(conversation, member.id)
    const name = nameOf(community, peerId)
    return { kind: "match", at: conversation.openedAt, peerId, title: `和${name}接上了话` }
  })
  return [...opened, ...sent]
}

export function meetupMoments(community: Community, member: Member): VoyageMoment[] {
  // As on the profile, a meetup has come about once its invitation is accepted.
  const meetups = invitationsOf(community, member.id)
    .filter(hasBegunMeetup)
    .map(
      (one): VoyageMoment => ({
        kind: "meetups",
        at: one.createdAt,
        peerId: otherSideOf(community, one, member.id).id,
      }),
    )

  const talks = namedConversationsOf(community, member.id).flatMap((conversation) => {
    const peerId = peerIdOf(conversation, member.id)
    // Takes the kind first and the time second, so that `moment(kind)` can go straight into `map`
    // over a list of times.
    const moment = (kind: VoyageMoment["kind"]) => (at: number) => ({ kind, at, peerId })
    const timesOf = (id: string) =>
      conversation.messages.filter(({ fromUserId }) => fromUserId === id).map(({ createdAt }) => createdAt)
    const [own, peers] = [timesOf(member.id), timesOf(peerId)]
    // The smaller count decides: five messages against one give 1, which is below 2, so one side
    // writing alone isn't enough.
    const isLively = Math.min(own.length, peers.length) >= LIVELY_MESSAGES
    // A lively conversation adds one moment, at the last of the member's own messages, while each
    // night message adds another. The opening counts even when nobody has written.
    return [
      moment("convStarted")(conversation.openedAt),
      ...(isLively ? own.slice(-1) : []).map(moment("convSurvived")),
      ...own.filter((at) => NIGHT_HOURS.includes(shanghaiCalendar(at).hour)).map(moment("nightReplies")),
    ]
  })
  return [...meetups, ...talks]
}
