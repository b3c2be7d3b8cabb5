import { useQuery } from "@tanstack/react-query"
import * as v from "valibot"
import { isRecord } from "@/core/json"
import { looseFlag, looseText, peerName, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { CourseSchema, courseItemKey } from "./course"

const FRESH_MS = 300_000

const NamedCourseSchema = v.pipe(
  CourseSchema,
  v.check(({ id, name }) => Boolean(id || name)),
)
const DirectorySchema = v.object({ courses: readableList(NamedCourseSchema) })

/** Holds the service's list alone: the built-in catalog is the reader's to show. */
export const coursesQuery = () =>
  serverQuery({
    key: ["courses"],
    path: "/api/courses",
    schema: DirectorySchema,
    staleTime: FRESH_MS,
    retry: 1,
    keptOnDevice: true,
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
      keptOnDevice: true,
    }),
  )
  return data && data.count > 0 ? data.count : undefined
}

export const courseQuery = (id: string) =>
  serverQuery({
    key: ["course", id],
    path: () => `/api/course?${new URLSearchParams({ id })}`,
    schema: v.pipe(
      v.unknown(),
      v.check((answer) => isRecord(answer) && answer.ok === true),
      NamedCourseSchema,
    ),
    enabled: !!id,
    staleTime: FRESH_MS,
    retry: false,
    keptOnDevice: true,
  })

const CoursePeerSchema = v.object({
  /** Masked, unless the viewer and this member are connected. */
  name: peerName,
  memberNo: v.fallback(v.union([v.string(), v.number()]), ""),
  identity: looseText,
  subtitle: looseText,
  instructor: looseText,
  term: looseText,
  /** "confirmed" for who has taken the course; anybody else looks for course-mates. */
  source: looseText,
  connected: looseFlag,
  userId: looseText,
})

export type CoursePeer = v.InferOutput<typeof CoursePeerSchema>

/** Who has taken a course or looks for company in it; nobody while that is not known. */
export function useCoursePeers(courseId: string, enabled = true): CoursePeer[] {
  const id = courseId.trim()
  const { data } = useQuery(
    serverQuery({
      key: ["course-peers", id],
      path: () => `/api/courses/peers?${new URLSearchParams({ item: courseItemKey(id) })}`,
      schema: v.object({ ok: v.literal(true), items: readableList(CoursePeerSchema) }),
      enabled: enabled && !!id,
      staleTime: 60_000,
      retry: false,
      keptOnDevice: true,
    }),
  )
  return data?.items ?? []
}
