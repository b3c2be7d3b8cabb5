/*
 * Lets members list, add and remove their own course records, and suggests courses that they read
 * about. The suggestions are worked out at each request from the readings and the records, so
 * adding a course takes it off that list without a further step. Every handler passes the
 * signed-in member's id on, which keeps one member's records apart from another's.
 */
import * as v from "valibot"
import { TIP_VISIBILITIES } from "@/core/spots"
import { HISTORY_LIMITS } from "@/features/courses/history/historyRules"
import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody, refusal } from "../../http/context"
import { requiredText, trimmedText } from "../../http/textFields"
import { courseHistoryOf, courseSuggestionsFor, keepTakenCourse, takenCourses, vexoReadings } from "./records"
import { courseHistories } from "./scenes"

const PATH = "/api/me/courses"

/**
 * The visibility is filled in even when the request has none, so on its own it does not show that
 * the member chose it.
 */
const CourseSchema = v.object({
  courseName: requiredText(HISTORY_LIMITS.name),
  instructor: v.optional(trimmedText(HISTORY_LIMITS.instructor)),
  takeaway: v.optional(trimmedText(HISTORY_LIMITS.takeaway)),
  takeawayVisibility: v.optional(v.picklist(TIP_VISIBILITIES), "anon"),
  itemId: v.optional(v.string()),
})

const own = memberRouter()

own.get(PATH, (c) => c.json({ ok: true, courses: courseHistoryOf(c.var.community, c.var.member.id) }))

own.get("/api/me/course-suggestions", (c) =>
  c.json({ ok: true, suggestions: courseSuggestionsFor(c.var.community, c.var.member.id) }),
)

own.post(PATH, async (c) => {
  const { community, member } = c.var
  const { itemId, ...course } = await readBody(c, CourseSchema)
  // Looked up among the member's current suggestions only. An id that is unknown or already
  // accepted is no error: the typed name is used instead.
  const suggested = courseSuggestionsFor(community, member.id).find((one) => one.itemId === itemId)
  const courseName = suggested?.name ?? course.courseName
  return c.json({ ok: true, id: keepTakenCourse(community, member.id, { ...course, courseName }) })
})

own.delete(PATH, (c) => {
  const { community, member } = c.var
  // Both id and owner must match, so somebody else's record gets the same 404 as one that does not
  // exist.
  const removed = deleteWhere(
    takenCourses(community),
    ({ id, memberId }) => id === c.req.query("id") && memberId === member.id,
  )
  if (!removed) throw refusal(404, "没有找到这条课程记录")
  return c.json({ ok: true })
})

export const courseHistory: Feature = {
  endpoints: [own],
  scenes: { "course-histories": { steps: [courseHistories] } },
  defaultSteps: [courseHistories],
  exportMember: (community, { id }) => ({
    courseHistory: courseHistoryOf(community, id),
    vexoReadings: vexoReadings(community).get(id) ?? [],
  }),
  // The readings add 1 if the member had a list, however many ids it held, and 0 otherwise.
  forgetMember: (community, { id }) =>
    deleteWhere(takenCourses(community), ({ memberId }) => memberId === id) +
    Number(vexoReadings(community).delete(id)),
}
