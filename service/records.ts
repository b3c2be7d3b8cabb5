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
