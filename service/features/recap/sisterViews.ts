import { type Community, defineState } from "../../community"
import { LIN } from "../../members/ids"
import { DAY_MS } from "../../time"

/** A course looked at on Vexo, or an event on Tolva. */
type SisterView = { product: "vexo" | "tolva"; at: number }

/** By member id. The sister products would report them; none runs beside this service, so only a scene adds any. */
export const sisterViews = defineState(() => new Map<string, SisterView[]>())

const SAMPLE_VIEWS = [
  ["vexo", 1],
  ["tolva", 1],
  ["vexo", 3],
  ["tolva", 4],
  ["tolva", 5],
  ["vexo", 12],
] as const

export function sampleSisterViews(community: Community) {
  const now = community.clock.now()
  const views = SAMPLE_VIEWS.map(([product, daysAgo]) => ({ product, at: now - daysAgo * DAY_MS }))
  sisterViews(community).set(LIN, views)
}
