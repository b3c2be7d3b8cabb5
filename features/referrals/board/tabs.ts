/*
 * Defines the tabs, their order, and how they relate to the kinds of post.
 */
import { REFERRAL_KINDS, type ReferralKind } from "../record/referral"

export const BOARD_TABS = ["wall", "board", "mine-published", "mine-seek"] as const

export type BoardTab = (typeof BOARD_TABS)[number]
export type OwnTab = Extract<BoardTab, `mine-${string}`>

/** What can be posted from each tab. */
export const KINDS_OF_TAB: Record<BoardTab, readonly ReferralKind[]> = {
  wall: REFERRAL_KINDS,
  board: REFERRAL_KINDS,
  "mine-published": ["offer", "broker"],
  "mine-seek": ["seek", "broker"],
}

/**
 * Gives each kind one landing tab: a broker post can be started from mine-seek, yet lands in
 * mine-published.
 */
export const ownTabOf = (kind: ReferralKind): OwnTab => (kind === "seek" ? "mine-seek" : "mine-published")
