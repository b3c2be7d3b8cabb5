import type { CatalogActivity } from "@/features/activities/catalog/activity"

/** Days after the catalog's first day, and the time on the campuses' clocks. */
export type ListedTime = [day: number, clock: `${number}:${number}`]

/** An event as its organiser announced it. */
export type Listing = Pick<
  CatalogActivity,
  | "id"
  | "title"
  | "school"
  | "location"
  | "speaker"
  | "org"
  | "category"
  | "tag"
  | "url"
  | "entryGuide"
  | "transitGuide"
> & {
  starts: ListedTime
  ends?: ListedTime
  /** The organiser has named the day alone; this stands in place of the hour. */
  hourToCome?: string
  /** How many days ago its page last changed, where the page tells. */
  updatedDaysAgo?: number
  /** Who may come, once that is verified together with time and place. */
  access?: "public" | "students_and_alumni" | "registered_only"
}
