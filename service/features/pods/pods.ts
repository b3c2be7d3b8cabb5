import { randomInt, randomUUID } from "node:crypto"
import { POD_ACTIVE_DAYS, POD_DORMANT_DAYS } from "@/features/messages/pod/podLife"
import { type Community, defineState } from "../../community"
import { DAY_MS } from "../../time"
import { hasBlocked, isBlockedBetween } from "../safety/blocks"

/** With this many days left, an active pod is fading. */
const FADING_DAYS = 3

type PodAbout = {
  /** In a "meetup" the members go by their names from the start; in any other kind by a code, until they reveal. */
  kind: string
  title?: string
  /** The tag that a code room formed around. */
  anchor?: string
  /** Why these members were put together. */
  reason?: { headline: string; sub: string }
  /** The recruit that founded it. */
  shoutId?: string
}

export type StoredPodMessage = {
  id: string
  kind: "text" | "outcome" | "system"
  /** A notice of the pod itself has none. */
  authorId?: string
  content: string
  createdAt: number
  unreadBy: Set<string>
}

/** A small group with a thread of its own. */
export type StoredPod = PodAbout & {
  id: string
  /** In the order in which they joined. */
  memberIds: string[]
  /** Each member's code. Drawn by lot, so that it links to no other pod. */
  refs: Map<string, string>
  revealedIds: Set<string>
  /** The oldest first. */
  messages: StoredPodMessage[]
  createdAt: number
}

/** By id. */
export const storedPods = defineState(() => new Map<string, StoredPod>())

export const podsOf = (community: Community, memberId: string): StoredPod[] =>
  [...storedPods(community).values()].filter(({ memberIds }) => memberIds.includes(memberId))

/** Founds a pod of any kind with its first members. A scene may choose its id. */
export function foundPod(
  community: Community,
  memberIds: readonly string[],
  about: PodAbout & { id?: string },
): StoredPod {
  const pod: StoredPod = {
    ...about,
    id: about.id ?? randomUUID(),
    memberIds: [],
    refs: new Map(),
    revealedIds: new Set(),
    messages: [],
    createdAt: community.clock.now(),
  }
  for (const memberId of memberIds) joinPod(pod, memberId)
  storedPods(community).set(pod.id, pod)
  return pod
}

const SEA_CREATURES = ["海獭", "座头鲸", "飞鱼", "信天翁", "寄居蟹", "水母", "海豚", "鹦鹉螺"]

function freeRef({ refs }: StoredPod): string {
  const taken = new Set(refs.values())
  for (;;) {
    const ref = `${SEA_CREATURES[randomInt(SEA_CREATURES.length)]}${randomInt(10, 100)}`
    if (!taken.has(ref)) return ref
  }
}

export function joinPod(pod: StoredPod, memberId: string): void {
  if (pod.memberIds.includes(memberId)) return
  pod.memberIds.push(memberId)
  pod.refs.set(memberId, freeRef(pod))
  if (pod.kind === "meetup") pod.revealedIds.add(memberId)
}

export function addPodMessage(
  pod: StoredPod,
  given: Omit<StoredPodMessage, "id" | "unreadBy">,
): StoredPodMessage {
  const message = {
    ...given,
    id: randomUUID(),
    unreadBy: new Set(pod.memberIds.filter((id) => id !== given.authorId)),
  }
  pod.messages.push(message)
  return message
}

/** Whether the viewer has blocked another's code. The other isn't told: who is left in a small pod would be known. */
const hasBlockedCode = (community: Community, { id }: StoredPod, viewerId: string, otherId: string) =>
  hasBlocked(community, viewerId, otherId, `pod ${id}`)

/** Whether the viewer sees a name in place of another's code. */
export const isNamedTo = (community: Community, pod: StoredPod, viewerId: string, otherId: string) =>
  pod.revealedIds.has(otherId) && !hasBlockedCode(community, pod, viewerId, otherId)

/** While a member goes by a code, a block by name takes nothing of theirs away: it would tell whose code it is. */
export const isHiddenInPod = (community: Community, pod: StoredPod, viewerId: string, otherId: string) =>
  isNamedTo(community, pod, viewerId, otherId)
    ? isBlockedBetween(community, viewerId, otherId)
    : hasBlockedCode(community, pod, viewerId, otherId)

/** The code is one in a team of theirs: the report of its game shows it beside their match, so this tells nothing new. */
export const isBlockedByNameOrCode = (community: Community, one: string, other: string) =>
  isBlockedBetween(community, one, other) ||
  podsOf(community, one).some(
    ({ id, kind }) => kind === "expedition" && isBlockedBetween(community, one, other, `pod ${id}`),
  )

/** The oldest first; none from across a block. */
export const messagesSeenBy = (community: Community, pod: StoredPod, viewerId: string) =>
  pod.messages.filter(({ authorId }) => !authorId || !isHiddenInPod(community, pod, viewerId, authorId))

export const lastActivityOf = ({ messages, createdAt }: StoredPod) => messages.at(-1)?.createdAt ?? createdAt

/** A silent pod fades, falls dormant and is archived at last; until then any message wakes it. */
export function lifeOf({ clock }: Community, pod: StoredPod) {
  const silentDays = Math.max(0, Math.floor((clock.now() - lastActivityOf(pod)) / DAY_MS))
  const activeDays = POD_ACTIVE_DAYS - silentDays
  if (activeDays > 0) return { stage: activeDays > FADING_DAYS ? "active" : "fading", daysLeft: activeDays }
  const daysLeft = Math.max(0, activeDays + POD_DORMANT_DAYS)
  return { stage: daysLeft > 0 ? "dormant" : "archived", daysLeft }
}

export function podStatusOf(community: Community, pod: StoredPod): string {
  const { stage } = lifeOf(community, pod)
  return stage === "fading" ? "active" : stage
}

/** Returns how many seats and messages went. A pod goes with its last member. */
export function leaveAllPods(community: Community, memberId: string): number {
  let count = 0
  for (const pod of podsOf(community, memberId)) {
    const others = pod.messages.filter(({ authorId }) => authorId !== memberId)
    count += 1 + pod.messages.length - others.length
    pod.messages = others
    for (const { unreadBy } of others) unreadBy.delete(memberId)
    pod.memberIds = pod.memberIds.filter((id) => id !== memberId)
    pod.refs.delete(memberId)
    pod.revealedIds.delete(memberId)
    if (pod.memberIds.length === 0) storedPods(community).delete(pod.id)
  }
  return count
}
