import { useEffect, useState } from "react"
import { events, track } from "@/core/telemetry/track"
import type { Parameters } from "@/shell/links/address"
import { type BrinnRelayIntent, brinnRelayIntentFromParams } from "@/shell/pending/brinnRelay"
import type { PendingCourseTask } from "@/shell/pending/courseTask"
import {
  type GroupHandoffIntent,
  groupHandoffChatParams,
  groupHandoffIntentFromParams,
} from "@/shell/pending/groupHandoff"
import { useRawRouteParams, useSetOwnRouteParams } from "@/ui/navigation"

export type StartedCourseTask = Omit<PendingCourseTask, "courseData" | "courseOrigin" | "requestId">

/** What a member has brought along from outside the chat. */
export type Arrivals = {
  handoff: GroupHandoffIntent | null
  relay: BrinnRelayIntent | null
  courseTask: StartedCourseTask | null
}

const NOTHING: Parameters = {}

const ARRIVAL_PARAMS = [
  ...["relaySource", "relayItem", "relayGoal", "relayLabel", "relayPath"],
  ...["courseTask", "courseId", "courseName", "courseRelayFrom", "courseRelayItem", "courseRelayC"],
  ...["matrixSource", "matrixHandoff", "matrixReturn", "requestId"],
]

/** More lenient than a task that waits for sign-in: the receipt does without the course's id. */
function startedCourseTask(params: Parameters): StartedCourseTask | null {
  const text = (value: unknown) => (typeof value === "string" ? value : "")
  const task = params.courseTask
  const courseName = text(params.courseName)
  if ((task !== "alumni" && task !== "companion") || courseName === "") return null
  return {
    task,
    courseName,
    courseId: text(params.courseId),
    relayFrom: text(params.courseRelayFrom),
    relayItem: text(params.courseRelayItem),
    relayC: text(params.courseRelayC),
  }
}

/**
 * Reads the arrivals from the chat's route, and those that stood there before a reload, which takes them out of the
 * address. They stand until `forgetArrivals`.
 */
export function useArrivals(reloaded: Parameters) {
  const params = useRawRouteParams()
  const setParams = useSetOwnRouteParams()
  const [before, setBefore] = useState(reloaded)
  const [landed] = useState(() => groupHandoffIntentFromParams(reloaded))
  // The chat was opened for something else.
  if (params.seed !== undefined && before !== NOTHING) setBefore(NOTHING)

  // Its request is the seed, which leaves the route once it stands in the composer.
  const arrived = groupHandoffIntentFromParams(params)
  const [handoff, setHandoff] = useState(arrived ?? landed)
  if (arrived && (arrived.handoffId !== handoff?.handoffId || arrived.query !== handoff.query))
    setHandoff(arrived)

  const handoffId = handoff?.handoffId
  const source = handoff?.source
  useEffect(() => {
    if (!handoffId || !source || handoffId === landed?.handoffId) return
    track(events.matrixEntryStage, { stage: "group_handoff_land", source })
  }, [handoffId, source, landed])

  const newRelay = brinnRelayIntentFromParams(params)
  const arrivals: Arrivals = {
    handoff,
    relay: newRelay ?? brinnRelayIntentFromParams(before),
    courseTask: startedCourseTask(params) ?? startedCourseTask(before),
  }
  const standing = ARRIVAL_PARAMS.map((name) => [name, params[name] ?? before[name]])
  return {
    arrivals,
    /** The relay whose question is still to be asked, or was since the reload. */
    newRelay,
    /** For the next reload. */
    arrivalParams: { ...Object.fromEntries(standing), ...(handoff && groupHandoffChatParams(handoff)) },
    forgetArrivals() {
      setHandoff(null)
      setBefore(NOTHING)
      setParams(Object.fromEntries(ARRIVAL_PARAMS.map((name) => [name, undefined])))
    },
  }
}
