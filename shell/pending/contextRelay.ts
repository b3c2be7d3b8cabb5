/*
 * Recognises a visitor who is sent over for company and holds that request for up to a day. The
 * path of the link picks the reader, and a reader gives null unless source, item and goal fit
 * together. The store turns its saved record back into link parameters and sends them through the
 * same readers, so a stored relay meets the same rules as a fresh one.
 */
import { isRecord } from "@/core/json"
import { DAY_MS } from "@/core/shanghaiTime"
import { KEYS } from "@/core/stores/keys"
import { JOURNEY_HANDOFF_RE } from "@/core/telemetry/journey"
import { type Address, firstText, type Parameters } from "../links/address"
import { type CourseRelayHandoff, courseRelayHandoffFromParams } from "../links/courseRelay"
import {
  isRelayItem,
  isTolvaActivityPilotRelay,
  isVexoCourseRelay,
  type VexoGoal,
  vexoGoalOf,
} from "../links/relayItems"
import { createPendingStore } from "./createPendingStore"

type ActivityRelay = { source: "tolva"; itemId: string; goal: "go_together"; journeyHandoff?: string }

/** Somebody whom a sister product sends for company: to one activity, or in one course. */
export type PendingRelay =
  ActivityRelay | { source: "vexo"; itemId: string; goal: VexoGoal; handoff?: CourseRelayHandoff }

function tolvaRelay(parameters: Parameters): PendingRelay | null {
  const { relaySource, relayItem, relayGoal } = parameters
  const itemId = firstText(relayItem)
  if (!isTolvaActivityPilotRelay(firstText(relaySource), itemId, firstText(relayGoal))) return null
  if (!isRelayItem(itemId)) return null
  const journeyHandoff = firstText(parameters.journeyHandoff)
  // A journey handoff of the wrong form is left out, and the relay stands without it.
  return {
    source: "tolva",
    itemId,
    goal: "go_together",
    ...(JOURNEY_HANDOFF_RE.test(journeyHandoff) && { journeyHandoff }),
  }
}

function vexoRelay(parameters: Parameters): PendingRelay | null {
  // The first name with a non-empty value wins, so `relaySource` outranks `relayFrom`, and that
  // outranks `from`.
  const firstOf = (...names: string[]) => names.map((name) => firstText(parameters[name])).find(Boolean) ?? ""
  const itemId = firstOf("relayItem", "item")
  // Fills in only for a missing goal: `c=relay` alone means "study_together", but a goal that is
  // given and unknown still refuses the relay.
  const byDefault = firstText(parameters.c) === "relay" ? "study_together" : ""
  const goal = vexoGoalOf(firstOf("relayGoal") || byDefault)
  if (!goal || !isVexoCourseRelay(firstOf("relaySource", "relayFrom", "from"), itemId, goal)) return null
  // A handoff that is refused costs only itself; the course relay is kept.
  const handoff = courseRelayHandoffFromParams(parameters, itemId, goal)
  return { source: "vexo", itemId, goal, ...(handoff && { handoff }) }
}

const READERS = new Map([
  ["/activities", tolvaRelay],
  // Its address takes a visitor's activity along to another browser.
  ["/sign-in", tolvaRelay],
  ["/courses", vexoRelay],
  ["/course-detail", vexoRelay],
])

/** The form that `pendingRelayFromUrl` reads back. */
export const activityRelayParams = ({ itemId, goal, journeyHandoff }: ActivityRelay) => ({
  relaySource: "tolva",
  relayItem: itemId,
  relayGoal: goal,
  ...(journeyHandoff && { journeyHandoff }),
})

export const pendingRelayFromUrl = ({ path, parameters }: Address): PendingRelay | null =>
  READERS.get(path)?.(parameters) ?? null

/**
 * Both kinds of relay share one key, so a new one replaces the one that was waiting.
 */
const pending = createPendingStore({
  key: KEYS.pendingRelay,
  read({ source, itemId, goal, handoff, journeyHandoff }) {
    const parameters = { relaySource: source, relayItem: itemId, relayGoal: goal, journeyHandoff }
    if (source !== "vexo") return tolvaRelay(parameters)
    // A link has the handoff's fields side by side and its id under `handoff`, while the record
    // nests them and calls the id `id`. Spreading and renaming restores the form that `vexoRelay`
    // reads.
    return vexoRelay({ ...parameters, ...(isRecord(handoff) && { ...handoff, handoff: handoff.id }) })
  },
  timeField: "storedAt",
  maxAgeMs: DAY_MS,
  maxAheadMs: 0,
})

export const storePendingRelay = pending.put
export const consumePendingRelay = pending.take

/**
 * Only looks, so the relay stays for a later `consumePendingRelay`. A waiting course relay gives
 * undefined and stays as well.
 */
export function pendingActivityRelay(): ActivityRelay | undefined {
  const relay = pending.peek()
  return relay?.source === "tolva" ? relay : undefined
}

/** For the page that shows a relay already: it must not be opened again. */
export const clearPendingRelay = pending.clear
