import * as v from "valibot"
import { fnv1a } from "@/core/hashes"
import { readRecord } from "@/core/json"
import { MINUTE_MS } from "@/core/shanghaiTime"
import { KEYS } from "@/core/stores/keys"
import { firstText, type Parameters, publicText } from "../links/address"
import { createPendingStore, HALF_HOUR_MS } from "./createPendingStore"

const COURSE_ID_MAX_LENGTH = 80
const SAFE_ID = /^[A-Za-z0-9_.-]+$/

const line = (maxLength: number) =>
  v.pipe(
    v.string(),
    v.transform((text) => publicText(text, maxLength)),
  )
const id = (maxLength: number) => v.pipe(line(maxLength), v.regex(SAFE_ID))

const CourseTaskSchema = v.object({
  task: v.picklist(["alumni", "companion"]),
  courseId: id(COURSE_ID_MAX_LENGTH),
  courseName: v.pipe(line(80), v.minLength(1)),
  /** The course's record as JSON. */
  courseData: line(1_800),
  courseOrigin: v.fallback(v.picklist(["courses", "schedule"]), "courses"),
  requestId: id(120),
  relayFrom: line(24),
  relayItem: line(120),
  relayC: line(80),
})

/** People to be found for a course: those who have taken it, or those who take it now. */
export type PendingCourseTask = v.InferOutput<typeof CourseTaskSchema>
export type CourseTask = PendingCourseTask["task"]

const pending = createPendingStore({
  key: KEYS.pendingCourseTask,
  read: (record) => readRecord(CourseTaskSchema, record),
  timeField: "capturedAt",
  maxAgeMs: HALF_HOUR_MS,
  maxAheadMs: MINUTE_MS,
})

export const savePendingCourseTask = pending.put
export const consumePendingCourseTask = pending.take

export const courseTaskRelayFromParams = (parameters: Parameters): PendingCourseTask | null =>
  readRecord(CourseTaskSchema, {
    task: firstText(parameters.courseTask),
    courseId: firstText(parameters.courseId),
    courseName: firstText(parameters.courseName),
    courseData: firstText(parameters.courseData),
    courseOrigin: firstText(parameters.courseOrigin),
    requestId: firstText(parameters.requestId),
    relayFrom: firstText(parameters.courseRelayFrom),
    relayItem: firstText(parameters.courseRelayItem),
    relayC: firstText(parameters.courseRelayC),
  }) ?? null

/** Opens the course's page and leaves it to the member to start the task. */
export const nativeCourseTaskPreviewParams = (task: PendingCourseTask) => ({
  id: task.courseId,
  courseName: task.courseName,
  data: task.courseData,
  courseTask: task.task,
  from: task.courseOrigin,
  relayFrom: task.relayFrom,
  relayItem: task.relayItem,
  relayC: task.relayC,
})

/** A course's id as a task may carry it; one with other characters gets a stand-in that is always the same. */
export function courseTaskSafeId(courseId: string): string {
  const cleaned = publicText(courseId, COURSE_ID_MAX_LENGTH)
  return SAFE_ID.test(cleaned) ? cleaned : `course-${fnv1a(cleaned).toString(36)}`
}

export const courseTaskLabel = (task: string): string =>
  task === "alumni" ? "找修过这门课的人" : "找一起上课的人"

/** The question that finds these people. */
export function courseTaskSeed(task: string, courseName: string): string {
  const course = `《${courseName.trim() || "这门课"}》`
  return task === "alumni"
    ? `请根据${course}这门课，直接找 3 位修过、同方向或能提供真实经验的清北同学，并逐位说明适合向他/她请教什么。先给出人选和匹配理由，不要只给泛泛建议。`
    : `请根据${course}这门课，直接找 3 位适合一起上课、蹭课或组学习搭子的清北同学，并逐位说明为什么适合同修。先给出人选和匹配理由，不要只给泛泛建议。`
}
