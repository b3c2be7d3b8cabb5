import { MARITIME } from "@/ui/palette"

export const SEGMENTS = ["shouts", "idea", "bounty"] as const

/** They stand for the member's part: a possible catcher, the author, the catcher. */
export const SHOUT_TABS = ["open", "mine", "claimed-by-me"] as const

export type ShoutTab = (typeof SHOUT_TABS)[number]

export const SEGMENT_ACCENTS = { shouts: MARITIME.red, idea: MARITIME.purple, bounty: MARITIME.ink }

export const SEGMENT_TEXTS = {
  shouts: { name: ["喊一声", "Shouts"], post: ["📣 去喊一声 →", "📣 Post a shout →"] },
  idea: { name: ["想法池", "Idea pool"], post: ["💭 去丢一颗 →", "💭 Post an idea →"] },
  bounty: { name: ["悬赏", "Bounties"], post: ["☕ 去发悬赏 →", "☕ Post a bounty →"] },
} as const
