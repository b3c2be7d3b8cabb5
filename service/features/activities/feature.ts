import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { commitmentEndpoints } from "../commitments/commitmentEndpoints"
import { markedActivityActions, membersWantToTry, requireMarkableActivity } from "./activityMarks"
import { listActivities } from "./catalog"
import { eventPeers, membersSeekCompany } from "./companySeekers"
import { relatedEvents } from "./relatedEvents"

const router = memberRouter()

router.get("/api/activities", (c) => {
  const listed = listActivities(c.var.community, c.req.query("scope") === "past" ? "past" : "now")
  return c.json({ ok: true, activities: listed.map(({ activity }) => activity) })
})

router.get("/api/events/peers", (c) =>
  c.json({ ok: true, items: eventPeers(c.var.community, c.req.query("item") ?? "", c.var.member) }),
)

router.get("/api/events/related", (c) => {
  const q = c.req.query("q") ?? ""
  return c.json({ q, events: relatedEvents(c.var.community, c.var.member, q) })
})

export const activities: Feature = {
  endpoints: [router, commitmentEndpoints("activity", requireMarkableActivity)],
  scenes: { "event-goers": { steps: [membersWantToTry, membersSeekCompany] } },
  defaultSteps: [membersWantToTry, membersSeekCompany],
  currentActions: markedActivityActions,
}
