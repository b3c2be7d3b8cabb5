import type { IntentKind } from "@/core/chat/intentKinds"
import type { UserKind } from "@/core/queries/portraitPct"

type Pair = readonly [zh: string, en: string]

/** Keeps a card back until the member's profile says enough. */
export type Lock = {
  feature: Pair
  /** The completeness at which the card opens, in percent. */
  threshold: number
  /** Only members of this kind meet this lock, in place of the one for everybody. */
  kind?: UserKind
  /** Follows the member's next step towards a fuller profile. */
  why: Pair
}

const OPENER: Pair = ["开场白生成", "Opening lines"]
const BRIEFING: Pair = ["圈子简报", "Circle briefing"]

const LOCKS: ReadonlyMap<string, readonly Lock[]> = new Map<IntentKind, readonly Lock[]>([
  [
    "opener",
    [
      {
        feature: OPENER,
        kind: "mover",
        threshold: 20,
        why: [
          "开场白需要知道你是谁才能替你开口，快到了。",
          "I have to know you to speak for you. Nearly there.",
        ],
      },
      {
        feature: OPENER,
        threshold: 40,
        why: ["开场白生成需要知道你是谁才能代你开口。", "I have to know who you are before I speak for you."],
      },
    ],
  ],
  [
    "briefing",
    [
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
    ],
  ],
])

/** What still keeps this intent's card from the member, if anything. */
export function lockOn(intent: string, userKind: UserKind | null, pct: number): Lock | undefined {
  const lock = LOCKS.get(intent)?.find(({ kind }) => kind === undefined || kind === userKind)
  return lock && pct < lock.threshold ? lock : undefined
}

const CLOSED_TO_LURKERS: readonly string[] = ["fake_asleep", "silent_answer"] satisfies IntentKind[]

/** Whether this intent's card is for members of this kind; while the kind is unknown, every card is. */
export function isMeantFor(intent: string, userKind: UserKind | null): boolean {
  if (userKind === null) return true
  if (intent === "curator") return userKind === "curator"
  return userKind !== "lurker" || !CLOSED_TO_LURKERS.includes(intent)
}
