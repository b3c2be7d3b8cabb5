/*
 * Holds what differs between the two kinds of report: their texts and the pages they lead to. The
 * invitation calls `startReport`, a tile calls `openArchivedPoster`, and both record an event
 * before they navigate.
 */
import type { SpectrumArchiveCard } from "@/core/queries/spectrumArchive"
import { events, track } from "@/core/telemetry/track"
import { openPage } from "@/ui/navigation"

/**
 * Compared with the `kind` of archived cards and used as a key into the texts, so the spelling
 * must match both.
 */
export type ReportKind = "expedition" | "voyage"

/**
 * Both kinds need the same keys, because the components read them through `[kind]` without knowing
 * which one they have.
 */
export const REPORT_TEXTS = {
  expedition: {
    heading: ["单局战报", "Field reports"],
    eyebrow: ["单局战报", "FIELD REPORT"],
    untitled: ["战报", "Report"],
    reopen: ["重开战报", "Reopen field report"],
    empty: {
      eyebrow: ["AFTER ACTION", "AFTER ACTION"],
      statusLabel: ["完成一局后生成", "Generated after a field session"],
      title: ["完成一局，留下单局战报", "Complete a field session and keep its report"],
      description: [
        "记录这一局的结果；成功导出后自动收入这里。",
        "Record the result; a successful export is saved here automatically.",
      ],
      actionLabel: ["去完成一局", "Start a field session"],
    },
  },
  voyage: {
    heading: ["本季航海报告", "Season voyage report"],
    eyebrow: ["航海报告", "VOYAGE REPORT"],
    untitled: ["航海报告", "Voyage report"],
    reopen: ["重开航海报告", "Reopen voyage report"],
    empty: {
      eyebrow: ["VOYAGE", "VOYAGE"],
      statusLabel: ["现在即可查看", "Available now"],
      title: ["打开本季航海报告", "Open this season’s voyage report"],
      description: [
        "汇总本季记录；成功导出后单独收入这里。",
        "Summarize this season; a successful export is saved here separately.",
      ],
      actionLabel: ["打开航海报告", "Open voyage report"],
    },
  },
} as const

/** Leads to where the first report of a kind is made. */
export function startReport(kind: ReportKind) {
  // The kind doubles as the archive's name in the event, beside "probe" from the daily questions.
  track(events.cardAlbumEmptyAction, { archive: kind })
  openPage(kind === "expedition" ? "/expedition" : "/voyage-report")
}

/**
 * Takes the whole card, since the page depends on more than its id.
 */
export function openArchivedPoster({ id, kind, personaKey }: SpectrumArchiveCard) {
  track(events.cardAlbumPosterOpen, { id, kind })
  // An expedition report is found by its `personaKey`, which travels as `id`. Cards without that
  // key, and all voyage reports, open the voyage page with the card's own id as `kept`.
  if (kind === "expedition" && personaKey)
    openPage({ pathname: "/expedition/report", params: { id: personaKey } })
  else openPage({ pathname: "/voyage-report", params: { kept: id } })
}
