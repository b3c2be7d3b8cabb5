/*
 * Keeps the ids that tie events together: the visitor in the lasting store, the visit with its
 * event counter in the tab's. Each call reads both records, renews what is missing or too old,
 * writes the visit back and adds the journey data for that visit. Where nothing can be stored,
 * calls still answer, but with fresh ids and number 1.
 */
import * as v from "valibot"
import type { PageStore } from "@/platform/types"
import { DAY_MS } from "../shanghaiTime"
import { PAGE_KEYS } from "../stores/keys"
import { clearJourneyHandoff, clearUnsignedJourneyClaim, readJourney, UUID_RE } from "./journey"
import { isWithinAge, readPageRecord, removePageRecord, writePageRecord } from "./pageRecords"

const VISITOR_KEY = PAGE_KEYS.telemetryVisitor
const VISITOR_MAX_AGE_MS = 30 * DAY_MS
const VISIT_KEY = PAGE_KEYS.telemetryVisit
const VISIT_MAX_PAUSE_MS = 30 * 60 * 1000

const UuidSchema = v.pipe(v.string(), v.regex(UUID_RE))
const VisitorSchema = v.object({ id: UuidSchema, createdAt: v.number() })
const VisitSchema = v.object({
  id: UuidSchema,
  lastActivityAt: v.number(),
  eventSeq: v.pipe(v.number(), v.integer(), v.minValue(0)),
})

export type TelemetryStores = {
  persistent: PageStore
  /** Ends with the browser's tab. */
  session: PageStore
}

/** Who is visiting, in which visit, and the number of the next event in it. Every call counts as an event. */
export function nextTelemetryContext({
  persistent,
  session,
  now,
  randomUUID,
}: TelemetryStores & { now: number; randomUUID: () => string }) {
  let visitor = readPageRecord(persistent, VISITOR_KEY, VisitorSchema)
  // The age counts from the visitor's creation and use doesn't extend it, so even a daily visitor
  // gets a new id after 30 days. A creation time in the future is refused too.
  if (!visitor || !isWithinAge(visitor.createdAt, now, VISITOR_MAX_AGE_MS)) {
    visitor = { id: randomUUID(), createdAt: now }
    writePageRecord(persistent, VISITOR_KEY, visitor)
  }

  const lastVisit = readPageRecord(session, VISIT_KEY, VisitSchema)
  const goesOn = lastVisit !== undefined && isWithinAge(lastVisit.lastActivityAt, now, VISIT_MAX_PAUSE_MS)
  const visitId = goesOn ? lastVisit.id : randomUUID()
  const eventSeq = goesOn ? lastVisit.eventSeq + 1 : 1
  // Every event moves the activity time, so the 30 minutes limit the pause since the last event
  // and not the visit's length: after 31 quiet minutes the numbers start again at 1.
  writePageRecord(session, VISIT_KEY, { id: visitId, lastActivityAt: now, eventSeq })

  return { visitorId: visitor.id, visitId, eventSeq, ...readJourney(session, visitId, now) }
}

/** The next event comes from a visitor never seen before. */
export function forgetTelemetryContext({ persistent, session }: TelemetryStores): void {
  removePageRecord(persistent, VISITOR_KEY)
  removePageRecord(session, VISIT_KEY)
  clearJourneyHandoff(session)
  clearUnsignedJourneyClaim(session)
}
