/*
 * Holds the field limits and the labels for each choice. The Record types demand a label for each
 * value, and the forms offer the choices in the order written here.
 */
import type { SchoolCode } from "@/core/campuses"
import type { SpotKind, TipVisibility } from "@/core/spots"

/** The most that a field takes, in UTF-16 units. */
export const HISTORY_LIMITS = { name: 80, instructor: 40, takeaway: 500 } as const

export const ATTRIBUTION_LABELS: Record<TipVisibility, string> = {
  anon: "匿名回流",
  named: "实名回流",
  private: "仅自己",
}
export const SCHOOL_LABELS: Record<SchoolCode, string> = { ZUR: "zu", DOD: "北大" }
export const KIND_LABELS: Record<SpotKind, string> = { study: "自习", walk: "溜达", food: "吃饭" }
