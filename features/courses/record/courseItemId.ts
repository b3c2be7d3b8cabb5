import { courseItemKey } from "./course"

const COURSE_ITEM_ID = /^vexo:course:[A-Za-z0-9][A-Za-z0-9:._~/-]{0,144}$/

export const exactCourseItemId = (text: string): string | undefined =>
  COURSE_ITEM_ID.test(text) ? text : undefined

/** The id under which a course can be marked. One with a ":" must be a whole item id already. */
export const courseItemIdFromCatalogId = (id: string): string | undefined =>
  exactCourseItemId(id.includes(":") ? id.trim() : courseItemKey(id))
