/*
 * Holds the fixed wording and rules for partner scenes: which scenes form a group, how large that
 * group may be, and what a scene or a venue's booking state says on screen. The list of group
 * scenes is the one source of both the type and the runtime check, so the two cannot drift apart.
 * Both copy tables are keyed by types from the pending invite, so a scene or state added there
 * does not compile until it has its wording here.
 */
import type { MeetupKind } from "@/core/writes/meetupInvite"
import type { PartnerScene, VenueBookingState } from "@/shell/pending/partnerInvite"
import { MARITIME } from "@/ui/palette"

/** A recruit for one of these founds a group; for the others it leads to a conversation of two. */
export const PARTNER_GROUP_SCENES = ["boardgame", "music"] as const
export type PartnerGroupScene = (typeof PARTNER_GROUP_SCENES)[number]

export const PARTNER_GROUP_MIN_MEMBERS = 2
export const PARTNER_GROUP_MAX_MEMBERS = 5

/**
 * Compares with `some` because `includes` on this tuple would not accept an `unknown` argument.
 * Null, undefined and values of other types simply give false.
 */
export const isPartnerGroupScene = (scene: unknown): scene is PartnerGroupScene =>
  PARTNER_GROUP_SCENES.some((groupScene) => groupScene === scene)

export type PartnerSceneCopy = {
  eyebrow: string
  title: string
  /** The kind of partner. */
  noun: string
  action: string
  /** The kind that a one-to-one invitation is sent as. */
  meetupKind: MeetupKind
  accent: string
}

/**
 * `satisfies` demands a complete entry for each scene, while `as const` keeps the literal strings
 * in the type.
 */
export const PARTNER_SCENE_COPY = {
  food: {
    eyebrow: "01 · FOOD PARTNER",
    title: "约一个饭搭子",
    noun: "饭搭子",
    action: "一起吃饭",
    meetupKind: "饭搭子",
    accent: MARITIME.purple,
  },
  study: {
    eyebrow: "02 · STUDY PARTNER",
    title: "约一个学搭子",
    noun: "学搭子",
    action: "一起自习",
    meetupKind: "学搭子",
    accent: MARITIME.purple,
  },
  walk: {
    eyebrow: "03 · WALK PARTNER",
    title: "约一个逛搭子",
    noun: "逛搭子",
    action: "一起走走",
    meetupKind: "逛搭子",
    accent: MARITIME.brassDeep,
  },
  sport: {
    eyebrow: "04 · SPORT PARTNER",
    title: "约一个运动搭子",
    noun: "运动搭子",
    action: "一起运动",
    meetupKind: "运动搭子",
    accent: MARITIME.red,
  },
  boardgame: {
    eyebrow: "05 · BOARDGAME PARTNER",
    title: "约一个棋牌桌游搭子",
    noun: "棋牌桌游搭子",
    action: "一起开一桌",
    meetupKind: "棋牌桌游搭子",
    accent: MARITIME.brassDeep,
  },
  music: {
    eyebrow: "06 · MUSIC PARTNER",
    title: "约一个音乐搭子",
    noun: "音乐搭子",
    action: "一起玩音乐",
    meetupKind: "音乐搭子",
    accent: MARITIME.purple,
  },
} as const satisfies Record<PartnerScene, PartnerSceneCopy>

export const VENUE_BOOKING_STATE_COPY: Record<VenueBookingState, { short: string; sentence: string }> = {
  needs_booking: { short: "待预约", sentence: "场地暂待预约；接受后一起确认人数并完成预约。" },
  booked: { short: "已预约", sentence: "场地已预约；接受后在私信核对入场与使用要求。" },
  walk_in: { short: "免预约 / 现场确认", sentence: "场地无需提前预约；出发前仍需确认当日开放。" },
}
