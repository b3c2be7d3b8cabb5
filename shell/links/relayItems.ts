const ITEM_MAX_LENGTH = 160
const ITEM = /^[a-z0-9][a-z0-9:._~-]+$/i
const TOLVA_ITEM = /^tolva:activity:[A-Za-z0-9][A-Za-z0-9:._~/-]{0,144}$/

const VEXO_GOALS = ["study_together", "ask_course_experience", "offer_course_experience"] as const

/** What a member of the course planner looks for in a course. */
export type VexoGoal = (typeof VEXO_GOALS)[number]

export const vexoGoalOf = (goal: unknown): VexoGoal | undefined => VEXO_GOALS.find((known) => known === goal)

export const isTolvaActivity = (itemId: string): boolean => itemId.startsWith("tolva:activity:")

/** Whether a sister product can have sent this id of a thing that members get together for. */
export const isRelayItem = (itemId: string): boolean =>
  isTolvaActivity(itemId) ? TOLVA_ITEM.test(itemId) : itemId.length <= ITEM_MAX_LENGTH && ITEM.test(itemId)

export const isTolvaActivityPilotRelay = (source: unknown, itemId: unknown, goal: unknown): boolean =>
  source === "tolva" && goal === "go_together" && typeof itemId === "string" && isTolvaActivity(itemId)

export const isVexoCourseRelay = (source: unknown, itemId: unknown, goal: unknown): boolean =>
  source === "vexo" &&
  typeof itemId === "string" &&
  itemId.startsWith("vexo:course:") &&
  isRelayItem(itemId) &&
  vexoGoalOf(goal) !== undefined

/** What the doors to the sister products do on the activities page. */
export function activityStationPilotAction(source: "tolva" | "vexo" | "brinn") {
  if (source === "tolva") return { kind: "context_relay", source, goal: "go_together" } as const
  const seedKey = source === "vexo" ? "tabs.activities.vexo_seed" : "tabs.activities.brinn_seed"
  return { kind: "chat_seed", source, seedKey } as const
}
