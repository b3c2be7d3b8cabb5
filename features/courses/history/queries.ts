/*
 * Describes the course data exchanged with the server and the requests for it: two queries, one
 * call to add and one to delete. Answers are checked against the schemas, from which the exported
 * types are derived, so a changed schema reaches the components through the compiler.
 */
import * as v from "valibot"
import { deleteAction, postAction } from "@/core/api/actions"
import { optionalText, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { TIP_VISIBILITIES } from "@/core/spots"

const PATH = "/api/me/courses"
const FRESH_MS = 60_000

/**
 * An unknown visibility is read as "anon" and does not make the whole course invalid.
 */
const MyCourseSchema = v.object({
  id: v.string(),
  courseName: v.string(),
  instructor: optionalText,
  term: optionalText,
  takeaway: optionalText,
  takeawayVisibility: v.fallback(v.picklist(TIP_VISIBILITIES), "anon"),
})

const SuggestionSchema = v.object({ itemId: v.string(), courseId: v.string(), name: optionalText })

export type MyCourse = v.InferOutput<typeof MyCourseSchema>
export type CourseSuggestion = v.InferOutput<typeof SuggestionSchema>
export type TypedCourse = Omit<MyCourse, "id" | "term">
/**
 * The itemId ties the new course to the suggestion it came from; a typed course has none. Both
 * shapes are posted to the same path.
 */
export type AcceptedCourse = { itemId: string; courseName: string }

/** The courses that the member has taken. */
export const myCoursesQuery = () =>
  serverQuery({
    key: ["me-courses"],
    path: PATH,
    schema: v.object({ courses: readableList(MyCourseSchema) }),
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })

/** Courses that the member read about on Vexo. They are an extra, so a failed read is not repeated. */
export const courseSuggestionsQuery = () =>
  serverQuery({
    key: ["me-course-suggestions"],
    path: "/api/me/course-suggestions",
    schema: v.object({ suggestions: readableList(SuggestionSchema) }),
    staleTime: FRESH_MS,
    retry: false,
    keptOnDevice: true,
  })

export const addMyCourse = (course: TypedCourse | AcceptedCourse) => postAction(PATH, course)

/**
 * Encoding keeps the id in one piece within the query string: "a&b" is sent as "a%26b", not cut
 * off at the ampersand.
 */
export const removeMyCourse = (id: string) => deleteAction(`${PATH}?id=${encodeURIComponent(id)}`)
