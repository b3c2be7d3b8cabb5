/*
 * Turns an address's parameters into a course, the way the member came and a preselected task, and
 * builds targets from them again. `readCourseRoute` reads what `courseDetailTarget` writes, so the
 * parameter names of the two must stay in step. The way the member came then decides whether a
 * relay link belongs to the course and where "back" leads.
 */
import { parseJson, readRecord } from "@/core/json"
import { cleanLine, type Parameters } from "@/shell/links/address"
import {
  type CourseRelayHandoff,
  courseRelayHandoffFromParams,
  courseRelayHandoffParams,
} from "@/shell/links/courseRelay"
import { isVexoCourseRelay } from "@/shell/links/relayItems"
import type { CourseTask } from "@/shell/pending/courseTask"
import { type Course, CourseSchema, courseItemKey } from "./course"

/** How the member came to a course's page. */
export type CourseNav = {
  /**
   * "schedule" sends "back" to the timetable; anything else leads to the directory.
   */
  from?: string
  relayFrom?: string
  relayItem?: string
  relayC?: string
  relayGoal?: string
  handoff?: CourseRelayHandoff
}

/** An address only preselects the task: starting it is the member's to do. */
type CourseTaskEntry = { task?: CourseTask }

export type CourseRoute = { course: Course; nav: CourseNav; entry: CourseTaskEntry }

/** A parameter that is named twice counts as absent. */
export const singleTexts = (parameters: Parameters): Partial<Record<string, string>> =>
  Object.fromEntries(
    Object.entries(parameters).filter((entry): entry is [string, string] => typeof entry[1] === "string"),
  )

export function readCourseHandoff(
  parameters: Parameters,
  item = "",
  goal = "",
): CourseRelayHandoff | undefined {
  // The item and the goal must fit a course relay before the hand-off's own parameters are read.
  if (!isVexoCourseRelay("vexo", item, goal)) return undefined
  return courseRelayHandoffFromParams(singleTexts(parameters), item, goal) ?? undefined
}

export function readCourseRoute(parameters: Parameters): CourseRoute {
  const given = singleTexts(parameters)
  const { from, relayFrom, relayItem, relayC, relayGoal, courseTask } = given
  // If no course can be read from `data`, an empty one takes its place, which the separate
  // parameters can still fill.
  const course = readRecord(CourseSchema, parseJson(given.data)) ?? {}
  // Any other text in the address leaves the task unset.
  const task = courseTask === "alumni" || courseTask === "companion" ? courseTask : undefined
  // The course's own id and name win over the parameters. With `id=law` and data that holds only a
  // name, the course keeps that name and gets the id "law".
  return {
    course: { ...course, id: course.id || given.id, name: course.name || given.courseName },
    nav: {
      from,
      relayFrom,
      relayItem,
      relayC,
      relayGoal,
      handoff: readCourseHandoff(given, relayItem, relayGoal),
    },
    entry: { task },
  }
}

/**
 * The hand-off is an object, so it is taken out of the nav and written as parameters of its own.
 */
export const courseDetailTarget = (course: Course, { handoff, ...nav }: CourseNav) => ({
  pathname: "/course-detail" as const,
  params: { data: JSON.stringify(course), ...nav, ...courseRelayHandoffParams(handoff) },
})

/** The size-limited copy that a pending course task carries. */
export function relayCourseData(course: Course): string {
  // A value that isn't text becomes undefined, and JSON.stringify then leaves the field out.
  const cut = (value: unknown, limit: number) =>
    typeof value === "string" ? cleanLine(value, limit) : undefined
  // The fields are listed by hand: a new one reaches the task only once it is added here. `quotes`
  // are not carried.
  return JSON.stringify({
    id: cut(course.id, 80),
    name: cut(course.name, 80),
    tag: cut(course.tag, 80),
    school: cut(course.school, 40),
    program: cut(course.program, 40),
    lectures: course.lectures,
    thesis: cut(course.thesis, 300),
    subtitle: cut(course.subtitle, 180),
    color: cut(course.color, 20),
    credits: course.credits,
    level: cut(course.level, 60),
    category: cut(course.category, 80),
    slots: cut(course.slots, 180),
    teachers: cut(course.teachers, 160),
    note: cut(course.note, 240),
    code: cut(course.code, 80),
    location: cut(course.location, 160),
    desc: cut(course.desc, 420),
  })
}

/**
 * True only if the link names this very course. Letter case is ignored in the comparison, and a
 * missing goal counts as "study_together".
 */
export const isExactCourseRelay = ({ relayItem, relayGoal }: CourseNav, courseId: string): boolean =>
  !!courseId.trim() &&
  isVexoCourseRelay("vexo", relayItem, relayGoal || "study_together") &&
  relayItem?.toLowerCase() === courseItemKey(courseId).toLowerCase()

/** Where "back" leads when there is nothing to go back to. `browse` keeps the directory from reopening the course. */
export function courseDirectoryTarget(nav: CourseNav) {
  if (nav.from === "schedule") return "/schedule" as const
  // The directory knows these parameters by shorter names: `relayItem` goes out as `item`, for
  // example.
  const { relayFrom: from = "", relayItem: item = "", relayC: c = "", relayGoal = "", handoff } = nav
  return {
    pathname: "/courses" as const,
    params: { from, item, c, relayGoal, ...courseRelayHandoffParams(handoff), browse: "1" },
  }
}
