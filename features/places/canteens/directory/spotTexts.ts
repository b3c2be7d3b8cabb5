/*
 * Holds the fixed texts that are looked up by campus or by kind of spot.
 */
import type { CampusId } from "@/core/campuses"

/**
 * The counts are plain text, so a change to a campus's seeds must be carried over here by hand.
 */
export const FOOD_SOURCE_NOTE: Record<CampusId, string> = {
  ZUR: "26 处 · zu饮食服务中心与 2025 校园生活手册当前名录",
  ZUR_SIGS: "7 处 · zu深研院官方 Housing & Dining 当前名录",
  DOD: "12 处 · doza餐饮中心当前名录（昌平食堂已归回各自校区）",
  DOD_MEDICAL: "3 处 · 医学部校内餐饮公共信息",
  DOD_CHANGPING_NEW: "1 处 · 昌平新校区官方建设与服务信息",
  DOD_CHANGPING: "1 处 · 昌平200号校区公共服务信息",
  DOD_DAXING: "1 处 · 大兴校区公共服务信息",
  DOD_SHENZHEN: "2 处 · 北大深研院校园设施与大学城共享服务信息",
}

export const SPOT_KIND_LABEL = { food: "吃", study: "学", walk: "逛" } as const

export const SPOT_KIND_GLYPH = { food: "食", study: "阅", walk: "行" } as const
