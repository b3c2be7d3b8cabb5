/*
 * Holds the words and the kind of meeting for each goal, and makes the ids under which a goal is
 * handed to sign-in.
 */
import type { MeetupKind } from "@/core/writes/meetupInvite"
import type { CourseTask } from "@/shell/pending/courseTask"

type TaskWords = {
  eyebrow: string
  description: string
  loading: string
  kind: MeetupKind
  message: (name: string, course: string) => string
  invite: string
  /** The reason given for somebody whom the assistant only named in its prose. */
  toConfirm: (course: string) => string
}

/**
 * `kind` and `message` go out in the same invitation, so they must agree: the online 30 minutes
 * stand in both.
 */
export const COURSE_TASKS: Record<CourseTask, TaskWords> = {
  alumni: {
    eyebrow: "ASK · 请教",
    description: "找真实修课经验、课程判断和避坑建议。",
    loading: "比较课程关联、经验方向与近期行动…",
    kind: "线上30分钟",
    message: (name, course) =>
      `${name}你好，我正在了解《${course}》，想约你线上聊 30 分钟，请教真实上课体验和避坑建议。`,
    invite: "约 30 分钟请教",
    toConfirm: (course) => `先确认 TA 是否修过《${course}》，再请教真实课程体验。`,
  },
  companion: {
    eyebrow: "PAIR · 同修",
    description: "找适合一起听课、蹭课或长期学习的人。",
    loading: "比较同修意愿、方向互补与行动节奏…",
    kind: "喝咖啡",
    message: (name, course) =>
      `${name}你好，我也在关注《${course}》，想约你喝杯咖啡，看看是否适合一起上课或做学习搭子。`,
    invite: "邀请一起上课",
    toConfirm: (course) => `先确认 TA 对《${course}》的同修意愿和时间安排。`,
  },
}

/**
 * An empty course id becomes "unknown". The time in base 36 is the only varying part, so two calls
 * within one millisecond give equal ids.
 */
export const makeRequestId = (task: CourseTask, courseId: string): string =>
  `course-${task}-${courseId || "unknown"}-${Date.now().toString(36)}`
