import { courseItemKey } from "@/features/courses/record/course"
import { defineState, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { openRouter, refusal } from "../../http/context"
import { COURSES, QUOTES } from "./catalog"
import { findCourse } from "./knownCourses"

/** By member and course, so that a member counts once however often they look. */
const courseLooks = defineState(() => new Map<string, { memberId: string; item: string }>())

const directory = openRouter()

directory.get("/api/courses", (c) => c.json({ ok: true, courses: COURSES }))

directory.get("/api/course", (c) => {
  const { community, member } = c.var
  const id = c.req.query("id") ?? ""
  const course = findCourse(id)
  if (!course) throw refusal(404, "没有找到这门课")
  const item = courseItemKey(id)
  if (member) courseLooks(community).set(`${member.id} ${item}`, { memberId: member.id, item })
  return c.json({ ok: true, ...course, quotes: QUOTES.get(id) ?? [] })
})

directory.get("/api/courses/people", (c) => {
  const looks = [...courseLooks(c.var.community).values()].filter(({ item }) => item === c.req.query("item"))
  return c.json({ ok: true, count: looks.length })
})

export const courses: Feature = {
  visitorEndpoints: [directory],
  exportMember: (community, { id }) => ({
    courseLooks: [...courseLooks(community).values()].filter(({ memberId }) => memberId === id),
  }),
  forgetMember: (community, { id }) => deleteWhere(courseLooks(community), ({ memberId }) => memberId === id),
}
