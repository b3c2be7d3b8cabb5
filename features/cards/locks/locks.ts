import type { UserKind } from "@/core/queries/portraitPct"

type Pair = readonly [zh: string, en: string]

/** Keeps a card back until the member's profile says enough. The first that is for the member's kind counts. */
export type Lock = {
  feature: Pair
  /** The completeness at which the card opens, in percent. */
  threshold: number
  /** Only members of this kind meet it. */
  kind?: UserKind
  /** Follows the member's next step towards a fuller profile. */
  why: Pair
}

const OPENER: Pair = ["开场白生成", "Opening lines"]
const BRIEFING: Pair = ["圈子简报", "Circle briefing"]

export const OPENER_LOCKS: readonly Lock[] = [
  {
    feature: OPENER,
    kind: "mover",
    threshold: 20,
    why: ["开场白需要知道你是谁才能替你开口，快到了。", "I have to know you to speak for you. Nearly there."],
  },
  {
    feature: OPENER,
    threshold: 40,
    why: ["开场白生成需要知道你是谁才能代你开口。", "I have to know who you are before I speak for you."],
  },
]

export const BRIEFING_LOCKS: readonly Lock[] = [
  {
    feature: BRIEFING,
    kind: "scout",
    threshold: 50,
    why: ["简报到 50% 就能帮你梳理圈子动向了。", "At 50% I can chart the circle for you."],
  },
  {
    feature: BRIEFING,
    threshold: 80,
    why: ["简报才能真正贴近你的圈子而不是通用内容。", "The briefing is to be about your circle alone."],
  },
]
