import type { RelaySource } from "@/core/relaySources"

/** What each sister product hands over. The first goal is its usual one; `sourcePath` is its own page. */
export const RELAY_CONTRACTS = {
  tolva: {
    kind: "activity",
    intent: "find_companion",
    goals: ["go_together"],
    durationDays: 14,
    sourcePath: "/",
  },
  vexo: {
    kind: "course",
    intent: "find_peer",
    goals: ["study_together", "ask_course_experience", "offer_course_experience"],
    durationDays: 30,
    sourcePath: "/schedules/",
  },
  brinn: {
    kind: "community",
    intent: "find_bridge",
    goals: ["need_community_intro", "ask_community_fit", "offer_community_intro"],
    durationDays: 21,
    sourcePath: "/",
  },
} as const satisfies Record<RelaySource, object>

export type RelayGoal = (typeof RELAY_CONTRACTS)[RelaySource]["goals"][number]

export const RELAY_MODES = ["preview", "activate", "pause"] as const
export type RelayMode = (typeof RELAY_MODES)[number]

export const goalsOf = (source: RelaySource): readonly RelayGoal[] => RELAY_CONTRACTS[source].goals

/** A goal counts only for its own source. */
export const relayGoalOf = (source: RelaySource, goal: unknown): RelayGoal | undefined =>
  goalsOf(source).find((known) => known === goal)
