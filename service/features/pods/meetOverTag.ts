import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { visibleTo } from "../safety/blocks"
import { isInShadow } from "../safety/shadow"
import { matchOverTag } from "./matches"
import { addPodMessage, foundPod, joinPod, podStatusOf, type StoredPod, storedPods } from "./pods"

/** A tag that more members have is no longer rare. */
const MOST_OTHERS = 4

export function foundCodeRoom(
  community: Community,
  memberIds: readonly string[],
  anchor: string,
  id?: string,
): StoredPod {
  const reason = { headline: `你们都标了 #${anchor}`, sub: "整条船上只有寥寥几个人写下了这个暗号。" }
  const room = foundPod(community, memberIds, { id, kind: "tag", anchor, reason })
  // Unread for all of them, which is how they learn of the room.
  addPodMessage(room, {
    kind: "system",
    content: `暗号 #${anchor} 对上了 · 舱门已开`,
    createdAt: room.createdAt,
  })
  return room
}

/** A tag that the member has just saved makes a match with its one other bearer, or a code room with its few. */
export function meetOverTag(community: Community, member: Member, tag: string): void {
  if (!tag.trim() || isInShadow(community, member.id)) return
  const otherIds = visibleTo(member, community)
    .filter(({ id, tags }) => id !== member.id && tags.includes(tag))
    .map(({ id }) => id)
  const [firstId] = otherIds
  if (!firstId || otherIds.length > MOST_OTHERS) return
  if (otherIds.length === 1) return void matchOverTag(community, [member.id, firstId], tag)

  const room = [...storedPods(community).values()].find(
    (pod) => pod.anchor === tag && podStatusOf(community, pod) !== "archived",
  )
  if (!room) return void foundCodeRoom(community, [member.id, ...otherIds], tag)
  if (room.memberIds.includes(member.id)) return
  joinPod(room, member.id)
  addPodMessage(room, { kind: "system", content: "又有一个人对上了暗号", createdAt: community.clock.now() })
}
