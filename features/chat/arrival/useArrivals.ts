import { useEffect, useLayoutEffect, useState } from "react"
import { holdIdentity } from "@/core/session/session"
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
import { useUnsent } from "@/ui/useUnsent"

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
 * address, or when the chat was last left. They stand until `forgetArrivals`.
 */
export function useArrivals() {
  const params = useRawRouteParams()
  const setParams = useSetOwnRouteParams()
  const [member] = useState(holdIdentity)
  function standing(earlier: Parameters): Parameters | undefined {
    // They stand above the conversation, and end with it.
    if (!member.isCurrent()) return undefined
    const all = ARRIVAL_PARAMS.map((name) => [name, params[name] ?? earlier[name]])
    const kept = { ...Object.fromEntries(all), ...(handoff && groupHandoffChatParams(handoff)) }
    return Object.values(kept).some(Boolean) ? kept : undefined
  }
  const [before, form] = useUnsent("arrivals", NOTHING, { keeps: standing, leaves: standing })
  // Else the chat was opened for something new.
  const isForThem = params.seed === undefined
  const [landed] = useState(() => groupHandoffIntentFromParams(before))
  useLayoutEffect(() => {
    if (!isForThem && before !== NOTHING) form.set(NOTHING)
  })

  // Its request is the seed, which leaves the route once it stands in the composer.
  const arrived = groupHandoffIntentFromParams(params)
  const [handoff, setHandoff] = useState<GroupHandoffIntent | null>(arrived ?? (isForThem ? landed : null))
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
  return {
    arrivals,
    /** The relay whose question is still to be asked, or was since the reload. */
    newRelay,
    forgetArrivals() {
      setHandoff(null)
      form.set(NOTHING)
      setParams(Object.fromEntries(ARRIVAL_PARAMS.map((name) => [name, undefined])))
    },
  }
}
