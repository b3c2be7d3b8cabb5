/*
 * Turns a course's item id into the item that a mark is kept on, with its title and an expiry
 * counted from the community's clock.
 */
import { courseItemKey } from "@/features/courses/record/course"
import type { Community } from "../../community"
import { refusal } from "../../http/context"
import { DAY_MS } from "../../time"
import type { MarkableItem } from "../commitments/marks"
import { courseOfItem } from "./knownCourses"

/** About a term. */
const MARK_LASTS_MS = 120 * DAY_MS

export function requireMarkableCourse({ clock }: Community, itemId: string): MarkableItem {
  const course = courseOfItem(itemId)
  if (!course) throw refusal(404, "没有找到这门课")
  // The key is built from the course that was found, so item ids differing only in the case of the
  // course id end up as one item.
  return { itemId: courseItemKey(course.id), title: course.name, expiresAt: clock.now() + MARK_LASTS_MS }
}
