/*
 * Keeps the questions that members asked and groups them by day for the history list.
 * `noteQuestion` appends at the end, and `periodsOf` relies on that order when it reverses the
 * list to show the newest first. Sample questions go in the same way, with times in the past, so
 * they have to be listed from the oldest to the latest.
 */
import { chinesePastDayOf } from "@/core/localTime"
import { shanghaiDate, shanghaiDayNumber } from "@/core/shanghaiTime"
import type { HistoryPeriod } from "@/features/chat/history/historyQuery"
import { type Community, defineState } from "../../community"
import { LIN } from "../../members/ids"
import { campusClockOf, campusMidnight, campusWeekdayOf, DAY_MS, HOUR_MS } from "../../time"

type Asked = { q: string; at: number }

/** By member, oldest first. */
export const askedQuestions = defineState(() => new Map<string, Asked[]>())

export const questionsOf = (community: Community, memberId: string) =>
  askedQuestions(community).get(memberId) ?? []

export function noteQuestion(community: Community, memberId: string, q: string, at = community.clock.now()) {
  // Makes a new array instead of pushing, so a list that `questionsOf` returned earlier does not
  // change under its reader.
  askedQuestions(community).set(memberId, [...questionsOf(community, memberId), { q, at }])
}

const dateLabel = (at: number, now: number) => chinesePastDayOf(shanghaiDate(at), now)

/** By how many days ago. Today is left out: the app keeps that list itself. */
const PERIODS = [
  { label: "昨天", from: 1, to: 1, labelOf: campusClockOf },
  { label: "过去一周", from: 2, to: 6, labelOf: campusWeekdayOf },
  { label: "更早", from: 7, to: Number.POSITIVE_INFINITY, labelOf: dateLabel },
]

/** Newest first. A question that was repeated, as by a retry, stands once in its period. */
export function periodsOf(community: Community, memberId: string): HistoryPeriod[] {
  const now = community.clock.now()
  const today = shanghaiDayNumber(now)
  const newestFirst = [...questionsOf(community, memberId)].reverse()
  // Days are counted by the calendar in Shanghai, not by 24 hours: a question from 23:50 read at
  // 00:10 is already one day old. Repeats are dropped after the split, so the latest one stays in
  // each period, and the same words can still stand in two periods.
  return PERIODS.map(({ label, from, to, labelOf }) => ({
    label,
    items: newestFirst
      .filter(({ at }) => today - shanghaiDayNumber(at) >= from && today - shanghaiDayNumber(at) <= to)
      .filter(({ q }, index, all) => all.findIndex((other) => other.q === q) === index)
      .map(({ q, at }) => ({ q, label: labelOf(at, now) })),
  })).filter(({ items }) => items.length > 0)
}

const SAMPLES: Array<[daysAgo: number, hour: number, q: string]> = [
  [19, 21.2, "怎么发约咖啡邀请"],
  [11, 13.1, "想认识做早期投资的同学，最好看过消费品"],
  [5, 22.4, "我有个想法，帮我挑刺：给校友企业做一个实习内推的小工具"],
  [3, 8.7, "帮我看看最近有什么活动"],
  [1, 12.3, "想认识做 AI Agent 的同学"],
  [1, 20.8, "彩排一下明天的对话"],
]

export function sampleQuestions(community: Community): void {
  const now = community.clock.now()
  const midnight = campusMidnight(now)
  // Hours are decimal: 20.8 with one day ago means 20:48 on the day before `midnight`. Rounding
  // keeps the time in whole milliseconds.
  for (const [daysAgo, hour, q] of SAMPLES)
    noteQuestion(community, LIN, q, midnight - daysAgo * DAY_MS + Math.round(hour * HOUR_MS))
}
