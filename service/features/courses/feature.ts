/*
 * Serves the course directory, single courses, the count of people looking at a course, and its
 * roster, and ties them to the service along with marks on courses. Opening a course or its roster
 * as a member notes a look, and the people count is read from those same looks. Visitors reach the
 * directory routes, where the member may be absent, so nothing is noted for them.
 */
import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, openRouter, refusal } from "../../http/context"
import { commitmentEndpoints } from "../commitments/commitmentEndpoints"
import { COURSES, QUOTES } from "./catalog"
import { courseLooks, noteLook } from "./courseLooks"
import { requireMarkableCourse } from "./courseMarks"
import { courseRoster } from "./courseRoster"
import { courseOfItem, findCourse } from "./knownCourses"
import { classmates } from "./scenes"

const directory = openRouter()

directory.get("/api/courses", (c) => c.json({ ok: true, courses: COURSES }))

directory.get("/api/course", (c) => {
  const { community, member } = c.var
  const course = findCourse(c.req.query("id") ?? "")
  if (!course) throw refusal(404, "没有找到这门课")
  if (member) noteLook(community, member.id, course.id)
  return c.json({ ok: true, ...course, quotes: QUOTES.get(course.id) ?? [] })
})

directory.get("/api/courses/people", (c) => {
  const { community, member } = c.var
  // For a visitor the id compared with is undefined, so nobody is left out. Without an item in the
  // query no look matches, and the count is 0.
  const others = [...courseLooks(community).values()].filter(
    ({ item, memberId }) => item === c.req.query("item") && memberId !== member?.id,
  )
  return c.json({ ok: true, count: others.length })
})

const rosters = memberRouter()

rosters.get("/api/courses/peers", (c) => {
  const { community, member } = c.var
  const course = courseOfItem(c.req.query("item") ?? "")
  // An unknown item gives an empty roster instead of a 404, and returns before any look is noted.
  if (!course) return c.json({ ok: true, items: [] })
  // The page of a timetable's course asks for its roster and never for /api/course.
  noteLook(community, member.id, course.id)
  return c.json({ ok: true, items: courseRoster(community, course, member) })
})

export const courses: Feature = {
  visitorEndpoints: [directory],
  endpoints: [rosters, commitmentEndpoints("course", requireMarkableCourse)],
  scenes: { classmates: { steps: [classmates] } },
  defaultSteps: [classmates],
  exportMember: (community, { id }) => ({
    courseLooks: [...courseLooks(community).values()].filter(({ memberId }) => memberId === id),
  }),
  forgetMember: (community, { id }) => deleteWhere(courseLooks(community), ({ memberId }) => memberId === id),
}
