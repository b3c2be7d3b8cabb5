import { useEffect, useRef } from "react"
import { events, track } from "@/core/telemetry/track"
import { openPage, returnToPage, useIsFocused, useRawRouteParams } from "@/ui/navigation"
import type { Course } from "../record/course"
import { courseDetailTarget, readCourseHandoff, singleTexts } from "../record/courseRoute"
import { courseIdFromItem } from "./directoryRules"

/** Finds the course that a Vexo link names, by its id alone, and opens it once. */
export function useRelayLanding(courses: readonly Course[]) {
  const given = singleTexts(useRawRouteParams())
  const { from = "", item = "", c = "" } = given
  const relayGoal = given.relayGoal || (c === "relay" ? "study_together" : "")
  const handoff = readCourseHandoff(given, item, relayGoal)
  const nav = { from: "courses", relayFrom: from, relayItem: item, relayC: c, relayGoal, handoff }
  const courseId = courseIdFromItem(item)
  const target = courseId ? courses.find(({ id }) => id?.toLowerCase() === courseId) : undefined
  const matched = target?.id ?? null
  const isFromVexo = from === "vexo"
  const isBrowsing = given.browse === "1"

  useEffect(() => {
    if (item) track(events.courseRelayLand, { item, from: from || null, matched })
  }, [from, item, matched])

  // A late list must not replace a page that the member has opened above this one.
  const isFocused = useIsFocused()
  const opened = useRef("")
  useEffect(() => {
    const key = `${item}:${matched}`
    if (!isFocused || !isFromVexo || isBrowsing || !target || opened.current === key) return
    opened.current = key
    // The page from which a visitor went to sign in still lies below, and must not stand twice.
    returnToPage(courseDetailTarget(target, nav))
  })

  const open = (course: Course) => openPage(courseDetailTarget(course, nav))
  return { hasItem: !!item, courseId, target, isFromVexo, isBrowsing, open }
}

export type RelayLanding = ReturnType<typeof useRelayLanding>
