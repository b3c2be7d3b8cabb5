/*
 * Puts the activities together: the catalog for visitors, the roster and related events for
 * members, and the marks through the commitment endpoints, which get `requireMarkableActivity` for
 * their items. The same two steps fill both the default data and the "event-goers" scene.
 */
import type { Feature } from "../../feature"
import { memberRouter, openRouter } from "../../http/context"
import { commitmentEndpoints } from "../commitments/commitmentEndpoints"
import { markedActivityActions, membersWantToTry, requireMarkableActivity } from "./activityMarks"
import { listActivities } from "./catalog"
import { eventPeers, membersSeekCompany } from "./companySeekers"
import { relatedEvents } from "./relatedEvents"

/** Visitors open the page of a single event, which takes nothing but its id from the link. */
const catalog = openRouter()

catalog.get("/api/activities", (c) => {
  // Any scope other than "past", a missing one included, gives the coming events.
  const listed = listActivities(c.var.community, c.req.query("scope") === "past" ? "past" : "now")
  return c.json({ ok: true, activities: listed.map(({ activity }) => activity) })
})

const router = memberRouter()

router.get("/api/events/peers", (c) =>
  c.json({ ok: true, items: eventPeers(c.var.community, c.req.query("item") ?? "", c.var.member) }),
)

router.get("/api/events/related", (c) => {
  const q = c.req.query("q") ?? ""
  // The question goes back with the events, as it was asked.
  return c.json({ q, events: relatedEvents(c.var.community, c.var.member, q) })
})

export const activities: Feature = {
  endpoints: [router, commitmentEndpoints("activity", requireMarkableActivity)],
  visitorEndpoints: [catalog],
  scenes: { "event-goers": { steps: [membersWantToTry, membersSeekCompany] } },
  defaultSteps: [membersWantToTry, membersSeekCompany],
  currentActions: markedActivityActions,
}
