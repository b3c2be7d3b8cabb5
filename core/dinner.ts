import { shanghaiCalendar, shanghaiDayNumber, shanghaiInstant } from "./shanghaiTime"

export const DINNER_STATUSES = ["yes", "maybe", "no"] as const
export type DinnerStatus = (typeof DINNER_STATUSES)[number]

/** What a table at the annual dinner can offer a member, in the order in which it opens. */
export const DINNER_PERKS = [
  { key: "base", label: "基础排桌", desc: "一来就有桌，AI 先按你的信息安排", hint: "" },
  { key: "blindbox", label: "同桌盲盒", desc: "提前看这桌可能有谁", hint: "画像到 40% 就开" },
  {
    key: "wish",
    label: "同桌心愿",
    desc: "点名想和谁同桌，AI 优先把你俩排一起",
    hint: "发个想法 / 约个人就开",
  },
  { key: "host", label: "桌长破冰", desc: "领一桌当桌长，拿 AI 给的破冰话题包", hint: "留几次痕迹就开" },
  { key: "after", label: "晚宴后续", desc: "饭后 AI 帮你和同桌备忘、再约、互相引荐", hint: "都齐了自动开" },
] as const

export type DinnerPerkKey = (typeof DINNER_PERKS)[number]["key"]

/** The portrait's percentage from which the blind box is open. */
export const BLIND_BOX_PCT = 40

/** How far a table is prepared with these perks open. */
export function warmthWith(open: Partial<Record<DinnerPerkKey, boolean>>) {
  const perks = DINNER_PERKS.map((perk) => ({ ...perk, unlocked: open[perk.key] ?? false }))
  return { pct: Math.round((100 * perks.filter(({ unlocked }) => unlocked).length) / perks.length), perks }
}

/** The dinner whose date is settled. Every text that names its days, weekdays or place takes them from here. */
export const ANNOUNCED_DINNER = {
  startsAt: shanghaiInstant(2026, 12, 19, 19),
  /** The day on which the tables are drawn. */
  seatedAt: shanghaiInstant(2026, 12, 11),
  place: ["北京", "Beijing"],
} as const

export const ANNOUNCED_DINNER_YEAR = shanghaiCalendar(ANNOUNCED_DINNER.startsAt).year

/** This year's dinner, and whether its members are asked to answer: neither before its date is settled nor afterwards. */
export function dinnerAt(now: number): { year: number; stage: "undated" | "open" | "over" } {
  const { year } = shanghaiCalendar(now)
  if (year !== ANNOUNCED_DINNER_YEAR) return { year, stage: "undated" }
  const isOver = shanghaiDayNumber(now) > shanghaiDayNumber(ANNOUNCED_DINNER.startsAt)
  return { year, stage: isOver ? "over" : "open" }
}
