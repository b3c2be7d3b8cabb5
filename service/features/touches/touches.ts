import { type Community, defineState } from "../../community"
import { WEEK_MS } from "../../time"

const FLARES_A_WEEK = 3

export const TOUCH_KINDS = ["poke", "echo", "signal", "card", "flare"] as const

export type Touch = {
  fromId: string
  toId: string
  kind: (typeof TOUCH_KINDS)[number]
  anchor: string
  /** Where it was made again, which tells the receiver nothing new. */
  laterAnchors?: Set<string>
  at: number
  /** A wave to a masked visitor: neither knows the other, until the two have answered each other. */
  isMasked: boolean
  /** A wave across a block never arrives. Its sender isn't told, not even by a second one after the block. */
  isLost?: boolean
  isSeen: boolean
}

export const KIND_LABELS: Record<Touch["kind"], string> = {
  poke: "戳了你一下",
  echo: "和你有共鸣",
  signal: "向你打了旗语",
  card: "喜欢你的人格卡",
  flare: "向你发了一枚信号弹",
}

/** By `touchKey`: one of a kind from each member to each other. */
export const touchLog = defineState(() => new Map<string, Touch>())

type TouchOfAKind = Pick<Touch, "fromId" | "toId" | "kind"> & Partial<Pick<Touch, "isMasked">>

/**
 * A wave is a kind of its own: were it the same record as a touch by name, either of them would change with the other, and
 * tell who the masked visitor is.
 */
export const touchKey = ({ fromId, toId, kind, isMasked }: TouchOfAKind) =>
  `${fromId} ${toId} ${isMasked ? "wave" : kind}`

export const touchesFromTo = (community: Community, fromId: string, toId: string) =>
  [...touchLog(community).values()].filter(
    (touch) => touch.fromId === fromId && touch.toId === toId && !touch.isLost,
  )

export const isMutual = (community: Community, one: string, other: string) =>
  touchesFromTo(community, one, other).length > 0 && touchesFromTo(community, other, one).length > 0

/** Whether sender and receiver may know of each other. */
export const isOpen = (community: Community, { isMasked, fromId, toId }: Touch) =>
  !isMasked || isMutual(community, fromId, toId)

/** A flare counts for the seven days after it was fired. */
export function flaresLeft(community: Community, memberId: string): number {
  const since = community.clock.now() - WEEK_MS
  const fired = [...touchLog(community).values()].filter(
    ({ fromId, kind, at }) => fromId === memberId && kind === "flare" && at > since,
  )
  return Math.max(0, FLARES_A_WEEK - fired.length)
}
