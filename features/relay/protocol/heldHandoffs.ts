import { type CourseRelayHandoff, newCourseRelayHandoff } from "@/shell/links/courseRelay"
import { vexoGoalOf } from "@/shell/links/relayItems"
import type { RelayGoal } from "./contracts"

/**
 * Gives every request for one course and goal the same hand-off, beginning with the one that the member arrived with.
 * The goals of other sources have none.
 */
export function holdHandoffs(arrivedWith: CourseRelayHandoff | undefined) {
  const held = arrivedWith ? [arrivedWith] : []
  return (itemId: string, relayGoal: RelayGoal): CourseRelayHandoff | undefined => {
    const goal = vexoGoalOf(relayGoal)
    if (!goal) return undefined
    const known = held.find(({ entity, intent }) => entity === itemId && intent === goal)
    if (known) return known
    const handoff = newCourseRelayHandoff({ itemId, goal, previous: arrivedWith })
    held.push(handoff)
    return handoff
  }
}
