import { randomUUID } from "node:crypto"
import { type Community, defineState } from "../../community"

/** A small group with a thread of its own. */
export type StoredPod = {
  id: string
  title: string
  /** The recruit that founded it. */
  shoutId: string
  /** In the order in which they joined. */
  memberIds: string[]
  createdAt: number
}

/** By id. */
export const storedPods = defineState(() => new Map<string, StoredPod>())

export const podsOf = (community: Community, memberId: string): StoredPod[] =>
  [...storedPods(community).values()].filter(({ memberIds }) => memberIds.includes(memberId))

export function foundPod(
  community: Community,
  founderId: string,
  about: Pick<StoredPod, "title" | "shoutId">,
): StoredPod {
  const pod = { id: randomUUID(), ...about, memberIds: [founderId], createdAt: community.clock.now() }
  storedPods(community).set(pod.id, pod)
  return pod
}

/** Returns how many they were. A group goes with its last member. */
export function leaveAllPods(community: Community, memberId: string): number {
  const left = podsOf(community, memberId)
  for (const pod of left) {
    pod.memberIds = pod.memberIds.filter((id) => id !== memberId)
    if (pod.memberIds.length === 0) storedPods(community).delete(pod.id)
  }
  return left.length
}
