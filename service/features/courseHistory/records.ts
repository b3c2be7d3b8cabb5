import { randomUUID } from "node:crypto"
import type { CourseSuggestion, MyCourse } from "@/features/courses/history/queries"
import { type Course, courseItemKey } from "@/features/courses/record/course"
import { type Community, defineState } from "../../community"
import { COURSES } from "../courses/catalog"

export type TakenCourse = MyCourse & { memberId: string }

/** By member and course name, the oldest first. */
export const takenCourses = defineState(() => new Map<string, TakenCourse>())

/** By member: the ids of the courses that they read about on Vexo. */
export const vexoReadings = defineState(() => new Map<string, string[]>())

/** Members type the names themselves, so case and blanks make no other course. */
const plainName = (name = "") => name.toLowerCase().replace(/\s/g, "")

const recordKey = (memberId: string, courseName?: string) => `${memberId} ${plainName(courseName)}`

/** Added again, a course keeps what the member leaves out; a takeaway's attribution changes only with its text. */
export function keepTakenCourse(
  community: Community,
  memberId: string,
  course: Omit<MyCourse, "id">,
): string {
  const key = recordKey(memberId, course.courseName)
  const before = takenCourses(community).get(key)
  const id = before?.id ?? randomUUID()
  const { takeaway, takeawayVisibility } = course.takeaway || !before ? course : before
  takenCourses(community).set(key, { ...before, ...course, takeaway, takeawayVisibility, id, memberId })
  return id
}

/** The latest first. */
export const courseHistoryOf = (community: Community, ownerId: string): MyCourse[] =>
  [...takenCourses(community).values()]
    .filter(({ memberId }) => memberId === ownerId)
    .map(({ memberId: _, ...course }) => course)
    .reverse()

/** Everybody's record of one course. Only a takeaway that is "named" may be shown beside its author. */
export const recordsOfCourse = (community: Community, { name }: Pick<Course, "name">): TakenCourse[] =>
  [...takenCourses(community).values()].filter(({ courseName }) => plainName(courseName) === plainName(name))

/** What the member read about and has not yet confirmed. */
export const courseSuggestionsFor = (community: Community, memberId: string): CourseSuggestion[] =>
  (vexoReadings(community).get(memberId) ?? [])
    .map((courseId) => ({
      itemId: courseItemKey(courseId),
      courseId,
      name: COURSES.find(({ id }) => id === courseId)?.name,
    }))
    .filter(({ name }) => !takenCourses(community).has(recordKey(memberId, name)))
