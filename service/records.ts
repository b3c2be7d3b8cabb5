import { isDeepStrictEqual } from "node:util"
import { MINUTE_MS } from "./time"

const REPEAT_WITHIN_MS = 10 * MINUTE_MS

/** For `sort`. */
export const newestFirst = (one: { createdAt: number }, other: { createdAt: number }) =>
  other.createdAt - one.createdAt

/** What one member has sent to another. */
export type Addressed = { fromUserId: string; toUserId: string }

export const involves =
  (memberId: string) =>
  ({ fromUserId, toUserId }: Addressed) =>
    fromUserId === memberId || toUserId === memberId

export const otherEndOf = ({ fromUserId, toUserId }: Addressed, memberId: string) =>
  fromUserId === memberId ? toUserId : fromUserId

export const peerIdOf = ({ memberIds: [one, other] }: { memberIds: [string, string] }, memberId: string) =>
  one === memberId ? other : one

/** For writes that carry no request id: the same words and choices soon after are a retry whose answer was lost. */
export const isRepeatedBy =
  ({
    createdAt,
    ...given
  }: { createdAt: number } & ({ authorId: string } | { memberId: string } | { writerId: string })) =>
  (earlier: { createdAt: number }) =>
    createdAt - earlier.createdAt < REPEAT_WITHIN_MS && isDeepStrictEqual(earlier, { ...earlier, ...given })
