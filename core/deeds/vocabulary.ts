import type { Deed, DeedCategory, DeedCrew, DeedMode, DeedRadius } from "./deed"

/** The planned size of the catalogue. */
export const DEEDS_TARGET = 100

export const CATEGORY_LABEL: Readonly<Record<DeedCategory, string>> = {
  season: "时令限定",
  ritual: "仪式",
  cross: "跨校",
  daily: "日常",
  sport: "运动",
  nearby: "校门口",
}

/** In the order in which they are offered. */
export const DEED_CATEGORIES = Object.keys(CATEGORY_LABEL) as readonly DeedCategory[]

/** Six digits each, so that two more can be appended for a tint. */
export const CATEGORY_ACCENT: Readonly<Record<DeedCategory, string>> = {
  season: "#9b1e26",
  ritual: "#5b2a67",
  cross: "#1f5673",
  daily: "#55633d",
  sport: "#8a5a2b",
  nearby: "#4a4a52",
}

export const CREW_CTA: Readonly<Record<DeedCrew, { label: string; hint: string }>> = {
  1: { label: "我完成了", hint: "记一笔真实完成，可同步到我的名片" },
  2: { label: "喊个人一起", hint: "发一条广播，48 小时内有人接就配上" },
  6: { label: "找一位共同发起人", hint: "先找到一位愿意一起发起的人，再共同确认人数与玩法" },
}

export const DEED_MODE_LABEL: Readonly<Record<DeedMode, string>> = {
  solo: "适合独自先试",
  companion: "建议约人同行",
  either: "独自或同行",
}

export const DEED_RADIUS_LABEL: Readonly<Record<DeedRadius, string>> = {
  campus: "校园内",
  campus_edge: "校门附近",
  city_half_day: "城市半日",
}

/** A deed that suits either way passes the filters for both. */
export const matchesDeedMode = ({ decision }: Pick<Deed, "decision">, filter: DeedMode | "ALL"): boolean =>
  filter === "ALL" || decision?.mode === filter || decision?.mode === "either"

/** No radius includes another. */
export const matchesDeedRadius = (
  { decision }: Pick<Deed, "decision">,
  filter: DeedRadius | "ALL",
): boolean => filter === "ALL" || decision?.radius === filter
