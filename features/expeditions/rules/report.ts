/**
 * Holds the rules for a settled game's report: its medal, its outcome in words, where a teammate
 * leads and the key it is cached under. The order of the medals is the ranking, as rankMedal uses
 * the rank as a position.
 */
const MEDALS = [
  { tier: "金", label: "率先夺宝", color: "#e7c56b", ring: "#b8892e" },
  { tier: "银", label: "次席登顶", color: "#cfd4d9", ring: "#9aa0a6" },
  { tier: "铜", label: "三甲抵达", color: "#d0a06a", ring: "#a06a38" },
] as const

export type RankMedal = (typeof MEDALS)[number]

/**
 * Rank 1 reads index 0. Ranks 0 and 4 fall outside the list and give undefined, and so does the
 * text "1".
 */
export const rankMedal = (rank: unknown): RankMedal | undefined =>
  typeof rank === "number" ? MEDALS[rank - 1] : undefined

export type ReportPresentation = { organizer: boolean; title: string; outcome?: string; stamp?: string }

export function expeditionReportPresentation(report: {
  organizer?: unknown
  cleared?: unknown
}): ReportPresentation {
  // Only true itself makes a host's report, while cleared goes by truthiness. The host comes
  // first, so cleared changes nothing there.
  if (report.organizer === true)
    return { organizer: true, title: "主理人战报", outcome: "已成局", stamp: "已 成 局" }
  const player = { organizer: false, title: "战报" }
  return report.cleared ? { ...player, outcome: "通关", stamp: "通 关" } : player
}

type ReportMate = {
  revealed?: boolean
  convId?: string | null
  userId?: string | null
  matchId?: string | null
}

export type ReportMateEntry =
  { target: "dm" | "profile"; id: string } | { target: "reveal"; matchId?: string }

/** Where a press on a teammate of the report leads. */
export function expeditionReportMateEntry({
  revealed,
  convId,
  userId,
  matchId,
}: ReportMate): ReportMateEntry {
  // Ids count only once the mate is revealed, and a chat goes before a profile.
  if (revealed && convId) return { target: "dm", id: convId }
  if (revealed && userId) return { target: "profile", id: userId }
  return matchId ? { target: "reveal", matchId } : { target: "reveal" }
}

/**
 * The member is part of the key, so two accounts don't share a cached report.
 */
export const expeditionReportQueryKey = (memberId: string, expeditionId: string) =>
  ["expedition-report", memberId, expeditionId] as const
