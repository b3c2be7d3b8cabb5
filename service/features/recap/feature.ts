/*
 * Serves a member's weekly recap and looks after the stored sister views on export and removal.
 */
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { sampleSisterViews, sisterViews } from "./sisterViews"
import { weeklyRecapOf } from "./weeklyRecap"

const router = memberRouter()

router.get("/api/recap/weekly", (c) => c.json(weeklyRecapOf(c.var.community, c.var.member)))

export const recap: Feature = {
  endpoints: [router],
  defaultSteps: [sampleSisterViews],
  exportMember: (community, { id }) => ({ sisterViews: sisterViews(community).get(id) ?? [] }),
  // Map.delete tells whether there was an entry, so this gives 1 or 0.
  forgetMember: (community, { id }) => Number(sisterViews(community).delete(id)),
}
