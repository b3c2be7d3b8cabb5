import { courseItemKey } from "@/features/courses/record/course"
import type { CourseTies } from "../../assistant/situation"
import type { Community } from "../../community"
import { marksOn } from "../commitments/marks"
import { recordsOfCourse } from "../courseHistory/records"
import { KNOWN_COURSES } from "./knownCourses"

/** What the assistant may know of a course. A relay is not among it: that names its members only to each other. */
export const tiesToCourse = (community: Community, name: string): CourseTies => ({
  taken: recordsOfCourse(community, { name }).map(({ memberId, term, takeaway, takeawayVisibility }) => ({
    memberId,
    term,
    takeaway: takeawayVisibility === "named" ? takeaway : undefined,
  })),
  wantToTry: KNOWN_COURSES.filter((course) => course.name === name)
    .flatMap(({ id }) => marksOn(community, courseItemKey(id)))
    .map(({ memberId }) => memberId),
})
