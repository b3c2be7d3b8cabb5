import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { commitmentEndpoints } from "../commitments/commitmentEndpoints"
import { markedActivityActions, membersWantToTry, requireMarkableActivity } from "./activityMarks"
import { listActivities } from "./catalog"

const router = memberRouter()

router.get("/api/activities", (c) => {
  const listed = listActivities(c.var.community, c.req.query("scope") === "past" ? "past" : "now")
  return c.json({ ok: true, activities: listed.map(({ activity }) => activity) })
})

export const activities: Feature = {
  endpoints: [router, commitmentEndpoints("activity", requireMarkableActivity)],
  scenes: { "activity-marks": { steps: [membersWantToTry] } },
  defaultSteps: [membersWantToTry],
  currentActions: markedActivityActions,
}
