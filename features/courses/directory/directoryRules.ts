/*
 * Holds the directory's pure rules: which list to show, how a link's item names a course, and how
 * search and school narrow the list.
 */
import { BUILTIN_COURSES } from "../record/builtinCourses"
import { COURSE_ITEM_PREFIX, type Course, isDodCourse } from "../record/course"

export type SchoolFilter = "all" | "zur" | "pku"
export type Narrowing = { search: string; school: SchoolFilter }

export const WHOLE_DIRECTORY: Narrowing = { search: "", school: "all" }

/**
 * An absent or empty answer falls back to the built-in list. Otherwise the served courses decide
 * what is listed, and a built-in entry with the same id fills in just an empty thesis or subtitle.
 */
export function directoryOf(served: readonly Course[] | undefined): readonly Course[] {
  if (!served?.length) return BUILTIN_COURSES
  return served.map((course) => {
    const builtIn = BUILTIN_COURSES.find(({ id }) => id === course.id)
    if (!builtIn) return course
    return {
      ...course,
      thesis: course.thesis || builtIn.thesis,
      subtitle: course.subtitle || builtIn.subtitle,
    }
  })
}

/**
 * With the prefix "vexo:course:", "vexo:course:Econ " gives "econ"; an item without the prefix
 * gives an empty string.
 */
export const courseIdFromItem = (item: string): string =>
  item.startsWith(COURSE_ITEM_PREFIX) ? item.slice(COURSE_ITEM_PREFIX.length).trim().toLowerCase() : ""

export const isOfSchool = (course: Course, school: SchoolFilter): boolean =>
  school === "all" || isDodCourse(course) === (school === "pku")

const searchedText = ({ name, tag, thesis, subtitle, school, program }: Course) =>
  [name, tag, thesis, subtitle, school, program].filter(Boolean).join(" ").toLowerCase()

export function visibleCourses(
  courses: readonly Course[],
  { search, school }: Narrowing,
  target?: Course,
): Course[] {
  const wanted = search.trim().toLowerCase()
  const kept = courses.filter((course) => isOfSchool(course, school) && searchedText(course).includes(wanted))
  // The target moves to the front if it passes the filters. It is compared by identity, so it must
  // be an element of `courses` itself, not an equal copy.
  return target && kept.includes(target) ? [target, ...kept.filter((course) => course !== target)] : kept
}
