import { randomUUID } from "node:crypto"
import type { CommitmentKind } from "@/features/commitments/commitmentList"
import { type Community, defineState } from "../../community"

/** What can be marked, and when a mark made now would lapse. */
export type MarkableItem = { itemId: string; title: string; expiresAt: number }

/** A member's "want to try". */
export type Mark = MarkableItem & { id: string; kind: CommitmentKind; memberId: string; selectedAt: number }

/** By `markKey`, lapsed ones included. */
export const marks = defineState(() => new Map<string, Mark>())

export const markKey = (memberId: string, itemId: string) => `${memberId} ${itemId}`

/** Newest first. */
const standingMarks = (community: Community): Mark[] =>
  [...marks(community).values()].filter(({ expiresAt }) => expiresAt > community.clock.now()).reverse()

export const marksOf = (community: Community, memberId: string, kind: CommitmentKind): Mark[] =>
  standingMarks(community).filter((mark) => mark.memberId === memberId && mark.kind === kind)

export const marksOn = (community: Community, itemId: string): Mark[] =>
  standingMarks(community).filter((mark) => mark.itemId === itemId)

/** A second mark on the same item takes the place of the first. */
export function keepMark(
  community: Community,
  memberId: string,
  kind: CommitmentKind,
  item: MarkableItem,
): Mark {
  const key = markKey(memberId, item.itemId)
  const mark = { ...item, id: randomUUID(), kind, memberId, selectedAt: community.clock.now() }
  marks(community).delete(key)
  marks(community).set(key, mark)
  return mark
}
