/*
 * Turns a report into words: its title, its rows of figures for the screen, the poster and the
 * card album, and the call that goes with a share. The figures of a member's own result pass
 * through resultOf, which blanks them for a host, and the finished entries pass through rows,
 * which drops those without a value.
 */
import { firstCharacters } from "@/core/cutText"
import type { ReportRow, ReportToArchive } from "@/core/queries/spectrumArchive"
import { expeditionReportPresentation, rankMedal } from "../rules/report"
import { fmtDuration } from "../rules/times"
import { campusLabel, modeLabel } from "../rules/vocabulary"
import type { ExpeditionReport } from "./expeditionReport"

const ALBUM_TITLE_LENGTH = 40

export const reportTitle = ({ title, mode }: ExpeditionReport) => title || modeLabel(mode)

/** A host who did not play has no result of their own, whatever the answer holds. */
const resultOf = (report: ExpeditionReport) =>
  report.organizer ? { rank: null, timeMs: null, foundCount: null } : report

/**
 * A host's rank is null here, and rankMedal takes numbers only, so a host gets no medal.
 */
export const reportMedal = (report: ExpeditionReport) => rankMedal(resultOf(report).rank)

/** A row without a value is left out. */
const rows = (...entries: [label: string, value: string | false | null | undefined][]): ReportRow[] =>
  entries.flatMap(([label, value]) => (value ? [{ label, value }] : []))

/**
 * Compares with null and not by truthiness, so a zero stays: 0 of 8 points reads "0/8". The count
 * needs both of its numbers and goes when either is null.
 */
export function screenStats(report: ExpeditionReport): ReportRow[] {
  const { rank, timeMs, foundCount } = resultOf(report)
  const { organizer, pointTotal, matesCount } = report
  return rows(
    ["名次", rank !== null && `第 ${rank}`],
    ["用时", timeMs !== null && fmtDuration(timeMs)],
    ["打卡", foundCount !== null && pointTotal !== null && `${foundCount}/${pointTotal}`],
    [organizer ? "参与者" : "认识了", matesCount !== null && `${matesCount} 位`],
  )
}

/**
 * The same figures as on the screen in fuller words. It gives four rows at most, which is what the
 * poster's fixed spacing has room for.
 */
export function posterStats(report: ExpeditionReport): ReportRow[] {
  const { rank, timeMs, foundCount } = resultOf(report)
  const { organizer, pointTotal, matesCount } = report
  return rows(
    ["名次", rank !== null && `第 ${rank} 名`],
    ["用时", timeMs !== null && fmtDuration(timeMs)],
    ["打卡", foundCount !== null && pointTotal !== null && `${foundCount} / ${pointTotal} 个点位`],
    organizer
      ? ["成局", matesCount !== null && `${matesCount} 位现场玩家`]
      : ["同行", matesCount !== null && `认识 ${matesCount} 位同校`],
  )
}

/** The report as the card album keeps it: there, a zero is not worth a row. */
export function albumCard(report: ExpeditionReport): ReportToArchive {
  // Each figure below is tested with !!, which drops null and zero alike and hands rows a false
  // instead of the number 0. A player who did not clear the game has no outcome, so that row goes
  // as well.
  const { rank, timeMs } = resultOf(report)
  const { id, title, mode, campus, organizer, pointTotal, matesCount } = report
  return {
    kind: "expedition",
    title: firstCharacters(title || `${modeLabel(mode)}战报`, ALBUM_TITLE_LENGTH),
    personaKey: id,
    rows: rows(
      ["模式", modeLabel(mode)],
      ["校区", campusLabel(campus)],
      ["结果", expeditionReportPresentation(report).outcome],
      ["用时", !!timeMs && fmtDuration(timeMs)],
      ["名次", !!rank && `#${rank}`],
      [organizer ? "参与者" : "同行队友", !!matesCount && String(matesCount)],
      ["积分", !!pointTotal && String(pointTotal)],
    ),
  }
}

/**
 * Serves as the share title, the shared text and the start of the copied text.
 */
export const callText = ({ organizer, mode }: ExpeditionReport) =>
  `${organizer ? "我刚办成一局" : "我刚跑完一局"}${modeLabel(mode)} · 来清北一起玩`
