/*
 * Builds the list of members around one course for one viewer, from course records and from relay
 * intents. It walks the members whom the viewer's roster may hold and looks each one up in both
 * sources, so a record or intent of anybody else yields no row.
 */
import { courseItemKey } from "@/features/courses/record/course"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { recordsOfCourse } from "../courseHistory/records"
import { rosterEntry, rosterMembers } from "../messages/rosterEntry"
import { activeIntentsOfOthers } from "../relays/intents"
import type { KnownCourse } from "./knownCourses"

/** Those who say that they took the course, then those who are looking for company in it; each member once. */
export function courseRoster(community: Community, course: KnownCourse, viewer: Member) {
  const records = recordsOfCourse(community, course)
  const intents = activeIntentsOfOthers(community, courseItemKey(course.id), viewer.id)
  const taken = []
  const seeking = []
  for (const member of rosterMembers(community, viewer)) {
    // The first record found decides the instructor and term, even if the member has several for
    // this course.
    const record = records.find(({ memberId }) => memberId === member.id)
    if (record) {
      const { instructor, term } = record
      // Reached only without a record: a member who took the course and also seeks company is
      // listed once, as confirmed.
      taken.push({ ...rosterEntry(community, member, viewer), instructor, term, source: "confirmed" })
    } else if (intents.some(({ memberId, goal }) => memberId === member.id && goal === "study_together")) {
      seeking.push({ ...rosterEntry(community, member, viewer), source: "intent" })
    }
  }
  return [...taken, ...seeking]
}
