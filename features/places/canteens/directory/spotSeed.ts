import type { CampusId, SchoolCode } from "@/core/campuses"

export type CanteenAdvice = {
  bestFor: string
  /** A level in words; prices change faster than the app. */
  budget: string
  review: string
}

/** A canteen of the built-in directory. Its name is its key in the zones and the coordinate tables. */
export type SpotSeed = Partial<CanteenAdvice> & {
  school: SchoolCode
  /** Left out on a school's main campus. */
  campus?: CampusId
  kind: "food"
  name: string
  /** What members and the service may call it besides. */
  aliases?: readonly string[]
  scope: string
  blurb: string
  location: string
  features: string
  note: string
}
