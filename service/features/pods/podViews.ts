/*
 * Turns a stored pod into what one viewer may see of it: a summary for the list, a detail page and
 * single messages. The viewer's id is passed along because names, unread counts and the roster
 * depend on who has revealed and on blocks. Nothing here changes the pod. Seat limit, scene and
 * meetup details come from the recruit that founded it, if there is one.
 */
import type { PodSummary } from "@/core/queries/pods"
import type { PodDetail, PodMeetup, PodMessage, PodRosterEntry } from "@/features/messages/pod/pod"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { isoTime } from "../../time"
import { isBlockedBetween } from "../safety/blocks"
import { expiryOf, statusOf, storedShouts } from "../shouts/shouts"
import {
  isNamedTo,
  lastActivityOf,
  lifeOf,
  messagesSeenBy,
  podStatusOf,
  type StoredPod,
  type StoredPodMessage,
} from "./pods"

/**
 * Undefined for a pod without a stored recruit and for a shout that isn't in group mode;
 * maxMembers, sceneKey and meetup are then undefined too.
 */
function recruitOf(community: Community, { shoutId = "" }: StoredPod) {
  const shout = storedShouts(community).get(shoutId)
  return shout?.groupMode ? shout : undefined
}

/**
 * memberCount covers all seats, so it can exceed the roster, which leaves out named members across
 * a block.
 */
const basicsOf = (community: Community, pod: StoredPod, viewerId: string) => ({
  kind: pod.kind,
  title: pod.title,
  anchor: pod.anchor,
  status: podStatusOf(community, pod),
  memberCount: pod.memberIds.length,
  myRevealed: pod.revealedIds.has(viewerId),
})

export function podSummary(community: Community, pod: StoredPod, viewerId: string): Partial<PodSummary> {
  const recruit = recruitOf(community, pod)
  return {
    podId: pod.id,
    ...basicsOf(community, pod, viewerId),
    unread: messagesSeenBy(community, pod, viewerId).filter(({ unreadBy }) => unreadBy.has(viewerId)).length,
    maxMembers: recruit?.maxMembers,
    sceneKey: recruit?.sceneKey,
    lastActivityAt: isoTime(lastActivityOf(pod)),
  }
}

/**
 * The viewer's own entry carries litCount from the start, but name and userId only once they have
 * revealed.
 */
function rosterEntry(community: Community, pod: StoredPod, member: Member, viewerId: string) {
  const { id, name, avatarUrl, school, portraitDimKeys } = member
  const revealed = isNamedTo(community, pod, viewerId, id)
  return {
    ref: pod.refs.get(id) ?? "",
    me: id === viewerId,
    revealed,
    // Profiles show the same figure: beside the room's tag it would tell whose a code is.
    ...((revealed || id === viewerId) && { litCount: Object.keys(portraitDimKeys).length }),
    ...(revealed && { userId: id, name, avatarUrl, school }),
  } satisfies Partial<PodRosterEntry>
}

/** The test results that at least two have, the commonest first. */
function commonResults(members: readonly Member[]) {
  // Each member adds at most one result per dim. If two have "opentrust" under "trust" and a third
  // has another key there, the counts are 2 and 1, and only "opentrust" is kept. Equal counts stay
  // in the order first met, as the sort is stable.
  const results = new Map<string, { dim: string; key: string; count: number }>()
  for (const [dim, key] of members.flatMap(({ portraitDimKeys }) => Object.entries(portraitDimKeys))) {
    const id = `${dim} ${key}`
    results.set(id, { dim, key, count: (results.get(id)?.count ?? 0) + 1 })
  }
  return [...results.values()].filter(({ count }) => count > 1).sort((one, other) => other.count - one.count)
}

function meetupOf(community: Community, pod: StoredPod): Partial<PodMeetup> | undefined {
  const recruit = recruitOf(community, pod)
  if (!recruit) return undefined
  const { maxMembers, venueId, whenText, body } = recruit
  return {
    maxMembers,
    venueId,
    whenText,
    body,
    createdAt: isoTime(recruit.createdAt),
    expiresAt: isoTime(expiryOf(recruit)),
    recruitStatus: statusOf(community, recruit),
  }
}

export function podDetail(community: Community, pod: StoredPod, viewerId: string) {
  // A hidden member stays listed across a block: a code that left at that moment would tell whose it is.
  const members = pod.memberIds
    .filter((id) => !(isNamedTo(community, pod, viewerId, id) && isBlockedBetween(community, viewerId, id)))
    .flatMap((id) => community.members.get(id) ?? [])
  // A new array, so sorting it below leaves members in joining order. The viewer's entry then
  // comes first and the others follow by code, while a meetup keeps the joining order.
  const roster = members.map((member) => rosterEntry(community, pod, member, viewerId))
  // So would the order in which they came.
  if (pod.kind !== "meetup")
    roster.sort((one, other) => Number(other.me) - Number(one.me) || one.ref.localeCompare(other.ref))
  // A few results in common fit a single profile, and a teammate's code stands beside their position.
  const compared =
    pod.kind === "expedition"
      ? members.filter(({ id }) => id === viewerId || isNamedTo(community, pod, viewerId, id))
      : members
  return {
    id: pod.id,
    ...basicsOf(community, pod, viewerId),
    roster,
    reason: pod.reason,
    common: commonResults(compared),
    life: lifeOf(community, pod),
    meetup: meetupOf(community, pod),
  } satisfies Record<keyof PodDetail, unknown>
}

/**
 * Looks at revealedIds but not at blocks, so callers must first pick the messages the viewer may
 * see, as messagesSeenBy does. The name is looked up at each view, so a reveal also puts it on the
 * author's earlier messages.
 */
export function podMessageView(
  { members }: Community,
  pod: StoredPod,
  { id, kind, content, createdAt, authorId = "" }: StoredPodMessage,
  viewerId: string,
): Partial<PodMessage> {
  const author = pod.revealedIds.has(authorId) ? members.get(authorId) : undefined
  return {
    id,
    kind,
    content,
    createdAt: isoTime(createdAt),
    fromMe: authorId === viewerId,
    ...(author ? { author: { name: author.name, school: author.school } } : { ref: pod.refs.get(authorId) }),
  }
}
