import * as v from "valibot"
import type { PageStore } from "@/platform/types"
import { DAY_MS } from "../shanghaiTime"
import { PAGE_KEYS } from "../stores/keys"
import { isWithinAge, readPageRecord, removePageRecord, writePageRecord } from "./pageRecords"

export const UUID_RE = /^[0-9a-f]{8}-[0-9a-f]{4}-[1-8][0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/i
/** The signed token by which a sibling product hands over a visitor. */
export const JOURNEY_HANDOFF_RE = /^lh1\.[A-Za-z0-9_-]{16,1900}\.[A-Za-z0-9_-]{43}$/

const HANDOFF_KEY = PAGE_KEYS.journey
const CLAIM_KEY = PAGE_KEYS.journeyClaim
const MAX_AGE_MS = DAY_MS

const journeyFields = { storedAt: v.number(), visitId: v.optional(v.string()) }
const HandoffSchema = v.object({ token: v.pipe(v.string(), v.regex(JOURNEY_HANDOFF_RE)), ...journeyFields })
const ClaimSchema = v.object({ journeyId: v.pipe(v.string(), v.regex(UUID_RE)), ...journeyFields })

/** Keeps the token for the coming events; false when it has not the right form. */
export function rememberJourneyHandoff(
  store: PageStore,
  { token }: { token: string },
  storedAt = Date.now(),
): boolean {
  if (!JOURNEY_HANDOFF_RE.test(token)) return false
  writePageRecord(store, HANDOFF_KEY, { token, storedAt })
  return true
}

/** Keeps a journey's id that came without a signature; false when it has not the right form. */
export function rememberUnsignedJourneyClaim(
  store: PageStore,
  { journeyId }: { journeyId: string },
  storedAt = Date.now(),
): boolean {
  if (!UUID_RE.test(journeyId)) return false
  writePageRecord(store, CLAIM_KEY, { journeyId, storedAt })
  return true
}

export const clearJourneyHandoff = (store: PageStore): void => removePageRecord(store, HANDOFF_KEY)
export const clearUnsignedJourneyClaim = (store: PageStore): void => removePageRecord(store, CLAIM_KEY)

/**
 * The journey that led to this visit. A hand-off lasts as long as the visit; an unsigned claim is given out
 * twice, and not at all beside a hand-off.
 */
export function readJourney(
  store: PageStore,
  visitId: string,
  now: number,
): { journeyHandoff?: string; journeyClaim?: string } {
  const isOfThisVisit = (record: { storedAt: number; visitId?: string }) =>
    isWithinAge(record.storedAt, now, MAX_AGE_MS) && (record.visitId ?? visitId) === visitId

  const handoff = readPageRecord(store, HANDOFF_KEY, HandoffSchema)
  if (handoff && isOfThisVisit(handoff)) {
    if (handoff.visitId === undefined) writePageRecord(store, HANDOFF_KEY, { ...handoff, visitId })
    clearUnsignedJourneyClaim(store)
    return { journeyHandoff: handoff.token }
  }
  clearJourneyHandoff(store)

  const claim = readPageRecord(store, CLAIM_KEY, ClaimSchema)
  const isValid = claim !== undefined && isOfThisVisit(claim)
  if (isValid && claim.visitId === undefined) writePageRecord(store, CLAIM_KEY, { ...claim, visitId })
  else clearUnsignedJourneyClaim(store)
  return isValid ? { journeyClaim: claim.journeyId } : {}
}
