import { courseItemKey } from "@/features/courses/record/course"
import { type Community, defineState } from "../../community"

/** By member and course, so that a member counts once however often they look. */
export const courseLooks = defineState(() => new Map<string, { memberId: string; item: string }>())

export function noteLook(community: Community, memberId: string, courseId: string): void {
  const item = courseItemKey(courseId)
  courseLooks(community).set(`${memberId} ${item}`, { memberId, item })
}
