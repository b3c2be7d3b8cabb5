/*
 * Condenses one member's last seven days into counts, a daily series, tags, a line of advice and a
 * tally of sister views. Records of several features are first brought to one shape, a move with a
 * kind and a time, so that one filter and one counter serve them all. Nothing is stored:
 * everything derives from a single reading of the community's clock.
 */
import { shanghaiCalendar, shanghaiDayNumber, shanghaiInstant } from "@/core/shanghaiTime"
import type { WeeklyRecap } from "@/features/cards/weeklyRecap/weeklyRecapQuery"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { campusWeekdayOf, DAY_MS } from "../../time"
import { answersOf } from "../dailyQuestions/dailyQuestions"
import { intros } from "../intros/intros"
import { memosBy } from "../memos/memos"
import { invitationsOf } from "../messages/invitations"
import { verdictsOf } from "../mind/feature"
import { withoutBlockedPeers } from "../safety/blocks"
import { takesOf } from "../stances/stances"
import { sisterViews } from "./sisterViews"

type Counts = WeeklyRecap["counts"]
type Move = { kind: Exclude<keyof Counts, "total">; at: number; peerId?: string }

const DAYS = 7
const MOST_TAGS = 4

function movesOf(community: Community, { id }: Member): Move[] {
  const move = (kind: Move["kind"], at: number, peerId?: string): Move => ({ kind, at, peerId })
  return [
    ...memosBy(community, id).map((memo) => move("memos", memo.createdAt, memo.aboutUserId)),
    ...answersOf(community, id).map(({ answer }) => move("probes", answer.at)),
    ...invitationsOf(community, id)
      .filter(({ fromUserId, status }) => fromUserId === id && status !== "recalled")
      .map(({ createdAt, toUserId }) => move("outbox", createdAt, toUserId)),
    ...[...intros(community).values()]
      .filter(({ requesterId }) => requesterId === id)
      .map(({ createdAt, targetId }) => move("intros", createdAt, targetId)),
    ...verdictsOf(community, id).map(({ createdAt }) => move("mind", createdAt)),
    ...takesOf(community, id).map(({ at }) => move("mind", at)),
  ]
}

function count(moves: Move[]): Counts {
  const counts = { total: moves.length, memos: 0, probes: 0, outbox: 0, intros: 0, mind: 0 }
  for (const { kind } of moves) counts[kind] += 1
  return counts
}

/** What the people of the week work on, the commonest first. */
function topTags({ members }: Community, moves: Move[]): string[] {
  // A move without a peer looks up the empty id and adds no tags. Someone met in three moves adds
  // their first two tags three times, so frequent contacts weigh more.
  const tags = moves.flatMap(({ peerId }) => members.get(peerId ?? "")?.tags.slice(0, 2) ?? [])
  const times = (tag: string) => tags.filter((one) => one === tag).length
  // The sort is stable, so tags with equal counts stay in the order in which they first turned up.
  return [...new Set(tags)].sort((one, other) => times(other) - times(one)).slice(0, MOST_TAGS)
}

/**
 * The order of the cases matters: the third may speak of outreach only because the second has
 * ruled out zero. With outbox 2, intros 1 and no memos, it reports 3.
 */
function observe({ total, memos, outbox, intros }: Counts): string {
  if (total === 0) return "这七天船停在港里。不用补，下周约一个人就够。"
  if (outbox + intros === 0) return "这周想得多，见得少。挑一个想过的问题，带去问一个真人。"
  if (memos === 0) return `这周向人开了 ${outbox + intros} 次口，还没留下笔记。见完当天记一句，下次才接得上。`
  return `开了 ${outbox + intros} 次口，记了 ${memos} 笔。见人和记事接上了，下一步是把答应过的事做掉一件。`
}

/** The week as ISO 8601 counts it: its Thursday decides the year. */
function weekNumber(now: number): number {
  // Sunday comes as 0 and must count as 7, or it would fall into the following week. Monday 29
  // December 2025 gives 1 January 2026, so it belongs to week 1 of 2026.
  const thursday = now + (4 - (shanghaiCalendar(now).weekday || 7)) * DAY_MS
  const newYear = shanghaiInstant(shanghaiCalendar(thursday).year, 1, 1)
  return Math.floor((thursday - newYear) / (DAYS * DAY_MS)) + 1
}

/** Today and the six days before it, by the campuses' clocks. */
export function weeklyRecapOf(community: Community, member: Member): WeeklyRecap {
  const now = community.clock.now()
  const daysAgo = ({ at }: { at: number }) => shanghaiDayNumber(now) - shanghaiDayNumber(at)
  // Whole calendar days are compared, not spans of 24 hours. The lower bound keeps out entries
  // dated after today.
  const isThisWeek = (entry: { at: number }) => daysAgo(entry) >= 0 && daysAgo(entry) < DAYS
  const moves = movesOf(community, member).filter(isThisWeek)
  const views = sisterViews(community).get(member.id)?.filter(isThisWeek) ?? []
  const vexo = views.filter(({ product }) => product === "vexo").length
  const counts = count(moves)
  // Index 0 is today, so the list is reversed below to run from the oldest day to today.
  const pastWeek = Array.from({ length: DAYS }, (_, ago) => {
    const { memos, probes, outbox } = count(moves.filter((move) => daysAgo(move) === ago))
    const day = campusWeekdayOf(now - ago * DAY_MS)
    return { day, memos, probes, outbox }
  })
  return {
    weekNo: weekNumber(now),
    counts,
    pastWeek: pastWeek.reverse(),
    topTags: topTags(community, withoutBlockedPeers(community, member, moves)),
    observation: observe(counts),
    matrix: { total: views.length, vexo, tolva: views.length - vexo },
  }
}
