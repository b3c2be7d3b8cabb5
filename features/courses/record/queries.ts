import { useQuery } from "@tanstack/react-query"
import * as v from "valibot"
import { readableList } from "@/core/queries/readableList"
import { serverQuery } from "@/core/queries/serverQuery"
import { CourseSchema, courseItemKey } from "./course"

const FRESH_MS = 300_000

const DirectorySchema = v.fallback(v.object({ courses: readableList(CourseSchema) }), { courses: [] })

/** Holds the service's list alone: the built-in catalog is the reader's to show. */
export const coursesQuery = () =>
  serverQuery({
    key: ["courses"],
    path: "/api/courses",
    schema: DirectorySchema,
    staleTime: FRESH_MS,
    retry: 1,
  })

/** How many members looked at a course; none for nobody, and while it is not known. */
export function useCoursePeopleCount(courseId: string, enabled = true): number | undefined {
  const id = courseId.trim()
  const { data } = useQuery(
    serverQuery({
      key: ["course-people", id],
      path: () => `/api/courses/people?${new URLSearchParams({ item: courseItemKey(id) })}`,
      schema: v.object({ ok: v.literal(true), count: v.number() }),
      enabled: enabled && !!id,
      staleTime: FRESH_MS,
      retry: false,
    }),
  )
  return data && data.count > 0 ? data.count : undefined
}
