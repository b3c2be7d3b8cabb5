import { randomUUID } from "node:crypto"
import { type Community, defineState } from "../../community"
import { isBlockedBetween } from "../safety/blocks"

export type Memo = { writerId: string; aboutUserId: string; text: string; tags: string[]; createdAt: number }

/** By id, the oldest first. */
export const keptMemos = defineState(() => new Map<string, Memo>())

export const addMemo = (community: Community, memo: Memo) => void keptMemos(community).set(randomUUID(), memo)

/** The oldest first. */
export const memosBy = (community: Community, memberId: string | undefined) =>
  [...keptMemos(community).values()].filter(({ writerId }) => writerId === memberId)

/** The same, without those about somebody across a block. */
export const openMemosBy = (community: Community, memberId: string) =>
  memosBy(community, memberId).filter(
    ({ aboutUserId }) => !isBlockedBetween(community, memberId, aboutUserId),
  )
