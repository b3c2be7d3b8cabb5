/*
 * Joins the quarter's report to the shared poster hooks: an invitation supplies the link, the link
 * lets the poster be drawn, and the drawn poster is handed to the export actions. The outcome of
 * an export decides whether the card is archived. Telemetry calls carry the same surface name, so
 * that retries and export attempts can be matched.
 */
import { useState } from "react"
import { events, track } from "@/core/telemetry/track"
import { useArchiveOnce } from "@/features/posters/useArchiveOnce"
import { usePoster } from "@/features/posters/usePoster"
import { usePosterActions } from "@/features/posters/usePosterActions"
import { usePosterInvite } from "@/features/posters/usePosterInvite"
import { inviteLink } from "@/shell/links/shareLinks"
import { posterMetrics, voyagePosterScene } from "./voyagePosterScene"
import { quarterTitleOf, type VoyageReport } from "./voyageReport"

const SURFACE = "voyage-report"

const TOASTS = { saved: "航海报告已保存到相册 ✓", failed: "海报还没生成好 · 稍后再试" }

/** The report's poster with the member's invitation. Its first save also hangs it in the card album. */
export function useVoyagePoster(report: VoyageReport) {
  const title = quarterTitleOf(report.quarterKey)
  const invite = usePosterInvite({
    link: ({ code, ownerId }) => inviteLink(code, ownerId, { path: "profile-burst" }),
  })
  const { link } = invite
  // Until the invitation has a link, `draw` is undefined, because the scene needs the link for its
  // QR code. Characters in the key other than letters, digits, "_" and "-" become "_" in the name,
  // so "2025/Q3" would end as "2025_Q3".
  const poster = usePoster({
    name: `siltpath-voyage-${report.quarterKey.replace(/[^\w-]/g, "_")}`,
    draw: link ? (target) => voyagePosterScene(report, link, target) : undefined,
    // Any failure other than "qr" is counted as "bundle".
    onRetry: (failure) =>
      track(events.posterAssetRetry, { surface: SURFACE, asset: failure === "qr" ? "qr" : "bundle" }),
  })

  const archiveOnce = useArchiveOnce([link, report])
  function archivePosterOnce(): void {
    // The rows come from the same `posterMetrics` as the poster's columns, so the album card and
    // the picture show the same counts. Values become text here.
    const rows = posterMetrics(report).map(({ label, value }) => ({ label, value: String(value) }))
    archiveOnce({ kind: "voyage", title, personaKey: report.quarterKey, rows })
  }

  const [isSaving, setIsSaving] = useState(false)
  const [pictureToHold, setPictureToHold] = useState<string>()
  const actions = usePosterActions(poster, {
    shareTitle: title,
    toasts: TOASTS,
    onAttempt: (action) => track(events.posterExportAttempt, { surface: SURFACE, action }),
    onBegin: () => setIsSaving(true),
    onPictureToHold: setPictureToHold,
    onEnd: (ending) => {
      // Other endings leave the album alone, so an export that failed hangs nothing there.
      if (ending === "saved" || ending === "downloaded") archivePosterOnce()
      if (ending === "failed") console.warn("[voyage-report] poster failed")
    },
  })
  // The flag is raised in `onBegin` but lowered here, so it also falls when the save rejects.
  // Without the `finally`, a rejected save would leave the poster marked as saving.
  const savePoster = () => actions.save().finally(() => setIsSaving(false))

  const closePicture = () => setPictureToHold(undefined)

  return { poster, invite, isSaving, savePoster, pictureToHold, closePicture }
}
