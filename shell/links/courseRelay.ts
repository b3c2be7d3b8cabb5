/*
 * Turns the hand-off of a course relay into route parameters and back. What comes in with a route
 * is checked against the item and goal that the caller already has, and is refused as a whole with
 * null. A hand-off that the app makes itself gets a fresh id and keeps the way back of the one
 * before. In both cases `sourcePath` is worked out from the checked `returnUrl`, so the two agree.
 */
import { parseUrl } from "@/core/parseUrl"
import { DEFAULT_VEXO_RETURN_URL, safeVexoReturnUrl } from "@/core/vexoReturn"
import { randomness } from "@/platform/randomness"
import { cleanLine, firstText, type Parameters } from "./address"
import type { VexoGoal } from "./relayItems"

const LABEL_MAX_LENGTH = 64
const HANDOFF_ID = /^[0-9a-f]{8}-[0-9a-f]{4}-[1-5][0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/

/** Ties a course relay to the page of the planner that it began on. */
export type CourseRelayHandoff = {
  id: string
  /** The course. */
  entity: string
  school?: string
  term?: string
  intent: string
  sourceProduct: "vexo"
  /** The path of `returnUrl`. */
  sourcePath: string
  returnUrl: string
}

const pathOf = (address: string) => parseUrl(address)?.pathname ?? ""

/**
 * An empty label adds no key: spreading "" gives nothing, so no blank `school` or `term` gets into
 * the parameters.
 */
function labels(parameters: Parameters): Pick<CourseRelayHandoff, "school" | "term"> {
  const school = cleanLine(firstText(parameters.school), LABEL_MAX_LENGTH)
  const term = cleanLine(firstText(parameters.term), LABEL_MAX_LENGTH)
  return { ...(school && { school }), ...(term && { term }) }
}

export function courseRelayHandoffFromParams(
  parameters: Parameters,
  itemId: string,
  intent: string,
): CourseRelayHandoff | null {
  // `HANDOFF_ID` knows only small letters, so an id in capitals has to be lowered before the test.
  const id = firstText(parameters.handoff).toLowerCase()
  const returnUrl = safeVexoReturnUrl(firstText(parameters.returnUrl))
  if (!returnUrl || !HANDOFF_ID.test(id)) return null
  const sourcePath = pathOf(returnUrl)
  // A missing `sourcePath` passes, but one that differs from the path of `returnUrl` doesn't.
  const isOfThisRelay =
    firstText(parameters.entity) === itemId &&
    firstText(parameters.intent) === intent &&
    firstText(parameters.sourceProduct) === "vexo" &&
    (firstText(parameters.sourcePath) || sourcePath) === sourcePath
  if (!isOfThisRelay) return null
  return { id, entity: itemId, ...labels(parameters), intent, sourceProduct: "vexo", sourcePath, returnUrl }
}

/** The form that `courseRelayHandoffFromParams` reads back; nothing without a hand-off. */
export function courseRelayHandoffParams(handoff: CourseRelayHandoff | undefined): Record<string, string> {
  if (!handoff) return {}
  const { id, ...rest } = handoff
  return { handoff: id, ...rest }
}

/** A hand-off for another course or goal; the way back stays that of the one before. */
export function newCourseRelayHandoff({
  itemId,
  goal,
  previous,
}: {
  itemId: string
  goal: VexoGoal
  previous?: CourseRelayHandoff
}): CourseRelayHandoff {
  const returnUrl = safeVexoReturnUrl(previous?.returnUrl) ?? DEFAULT_VEXO_RETURN_URL
  return {
    id: randomness.randomUUID(),
    entity: itemId,
    ...labels(previous ?? {}),
    intent: goal,
    sourceProduct: "vexo",
    sourcePath: pathOf(returnUrl),
    returnUrl,
  }
}
