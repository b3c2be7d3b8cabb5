import { useEffect, useRef, useState } from "react"
import { leaveRefusedSession } from "@/core/session/leaveRefusedSession"
import { type HeldIdentity, holdIdentity } from "@/core/session/session"
import { events, track } from "@/core/telemetry/track"
import type { CourseTask } from "@/shell/pending/courseTask"
import { useIsFocused } from "@/ui/navigation"
import { makeRequestId } from "./courseTasks"
import { type FoundPeople, findCoursePeople } from "./findCoursePeople"

const FAILURES = {
  unnamed: "这门课缺少可用名称，暂时无法开始匹配。",
  refused: "这一轮没能拿到可核实的人选，请再试一次。",
  network: "网络暂时不稳，没有拿到真实人选。",
  unstructured: "这次没有找到能与真实站内档案对应的人选；文字建议没有被当作完成。",
}

export type CourseMatch =
  | { state: "idle"; task?: CourseTask }
  | { state: "loading" | "empty"; task: CourseTask }
  | ({ state: "ready"; task: CourseTask } & FoundPeople)
  | { state: "error"; task: CourseTask; error: string }

export type CourseMatchOptions = {
  courseId: string
  courseName: string
  initialTask?: CourseTask
  /** Keeps the task and opens sign-in. May be called after the workspace is gone. */
  onRequireAuth: (task: CourseTask, requestId: string) => void
}

type Run = { request: AbortController; identity: HeldIdentity; isGivenUp: boolean }

function endRun(run: Run | null): void {
  if (!run) return
  // A 401 unmounts the workspace before the run hears of it. That is not the member giving up.
  if (run.identity.isCurrent()) run.isGivenUp = true
  run.request.abort()
}

/** The search for a course's people: one run at a time, and none beyond the workspace. */
export function useCourseMatch({ courseId, courseName, initialTask, onRequireAuth }: CourseMatchOptions) {
  const [match, setMatch] = useState<CourseMatch>({ state: "idle", task: initialTask })
  const latest = useRef<Run>(null)
  useEffect(() => () => endRun(latest.current), [])
  const isFocused = useIsFocused()
  const wasFocused = useRef(isFocused)
  useEffect(() => {
    wasFocused.current = isFocused
  }, [isFocused])

  async function start(task: CourseTask): Promise<void> {
    if (!courseName) return setMatch({ state: "error", task, error: FAILURES.unnamed })
    const requestId = makeRequestId(task, courseId)
    const identity = holdIdentity()
    if (!identity.token) return onRequireAuth(task, requestId)

    endRun(latest.current)
    const run = { request: new AbortController(), identity, isGivenUp: false }
    latest.current = run
    setMatch({ state: "loading", task })
    const about = { task, courseId: courseId || null }
    track(events.courseMatchStart, { ...about, requestId })

    const outcome = await findCoursePeople({
      task,
      courseName,
      token: identity.token,
      signal: run.request.signal,
    })
    if (run.isGivenUp) return
    // This page has no way to sign out: a session that ends in front of it was refused in some other request.
    if (outcome === "unauthorized" || (wasFocused.current && !identity.isCurrent())) {
      if (await leaveRefusedSession(identity)) onRequireAuth(task, requestId)
      return
    }
    if (!identity.isCurrent()) return
    if (typeof outcome === "string") {
      setMatch({ state: "error", task, error: FAILURES[outcome] })
      track(outcome === "unstructured" ? events.courseMatchUnstructured : events.courseMatchError, about)
    } else {
      const count = outcome.people.length
      setMatch(count > 0 ? { state: "ready", task, ...outcome } : { state: "empty", task })
      track(events.courseMatchResult, { ...about, count, weak: outcome.weak })
    }
  }

  function reset(): void {
    endRun(latest.current)
    setMatch({ state: "idle" })
  }

  return { match, start, reset }
}
