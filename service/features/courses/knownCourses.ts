/*
 * Joins the directory and the timetables into one list, and finds courses in it by id or by
 * prefixed item id.
 */
import { COURSE_ITEM_PREFIX, type Course } from "@/features/courses/record/course"
import { SCHOOLS } from "../schedule/schools"
import { COURSES } from "./catalog"

export type KnownCourse = Course & { id: string; name: string }

/**
 * Each course is copied with its school's name added, as the timetable holds that on the school.
 */
const timetabled: Course[] = SCHOOLS.flatMap(({ name: school, units }) =>
  units.flatMap(({ courses }) => courses.map((course) => ({ ...course, school }))),
)

/** Those of the directory and of both timetables. */
export const KNOWN_COURSES = [...COURSES, ...timetabled].filter(
  (course): course is KnownCourse => !!course.id && !!course.name,
)

/**
 * An empty id finds nothing, because courses without one were filtered out.
 */
export const findCourse = (id: string): KnownCourse | undefined =>
  KNOWN_COURSES.find((course) => course.id === id.toLowerCase())

export const courseOfItem = (itemId: string): KnownCourse | undefined =>
  itemId.startsWith(COURSE_ITEM_PREFIX) ? findCourse(itemId.slice(COURSE_ITEM_PREFIX.length)) : undefined
