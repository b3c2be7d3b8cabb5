/*
 * Picks the hint for a profile percentage by taking the first bound in the list for the member's
 * kind that the percentage is still below.
 */
import type { UserKind } from "@/core/queries/portraitPct"
import type { TextKey } from "@/ui/texts/locale"

type Milestones = ReadonlyArray<readonly [below: number, hint: TextKey]>

const MILESTONES: Record<UserKind | "anybody", Milestones> = {
  lurker: [],
  mover: [
    [20, "tabs.chat.milestone_mover_20"],
    [40, "tabs.chat.milestone_mover_40"],
  ],
  scout: [
    [40, "tabs.chat.milestone_scout_40"],
    [50, "tabs.chat.milestone_scout_50"],
  ],
  builder: [
    [40, "tabs.chat.milestone_builder_40"],
    [60, "tabs.chat.milestone_builder_60"],
  ],
  thinker: [
    [40, "tabs.chat.milestone_thinker_40"],
    [60, "tabs.chat.milestone_thinker_60"],
  ],
  curator: [
    [40, "tabs.chat.milestone_curator_40"],
    [80, "tabs.chat.milestone_curator_80"],
  ],
  anybody: [
    [40, "tabs.chat.milestone_default_40"],
    [60, "tabs.chat.milestone_default_60"],
    [80, "tabs.chat.milestone_default_80"],
  ],
}

/**
 * Bounds are exclusive and must rise within a list, because the first match wins: a mover at 19
 * gets the 20 hint, at 20 the 40 hint, at 40 undefined. A lurker's list is empty, so no hint comes
 * out. A null kind reads the anybody list.
 */
export const getMilestoneKey = (pct: number, kind: UserKind | null): TextKey | undefined =>
  MILESTONES[kind ?? "anybody"].find(([below]) => pct < below)?.[1]
