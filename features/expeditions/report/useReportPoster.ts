/*
 * Joins one report to its poster and to the actions of saving and sharing it. The invitation's
 * link comes first, because the poster is drawn from the report and that link. Saving is left to
 * usePosterActions, while sharing is written here with its own fallbacks; both are given onImage,
 * which records the action and archives the card.
 */
import { events, track } from "@/core/telemetry/track"
import { useArchiveOnce } from "@/features/posters/useArchiveOnce"
import { usePoster } from "@/features/posters/usePoster"
import { POSTER_TOASTS, type PosterAction, usePosterActions } from "@/features/posters/usePosterActions"
import { usePosterInvite } from "@/features/posters/usePosterInvite"
import { useToast } from "@/ui/ToastProvider"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import type { ExpeditionReport } from "./expeditionReport"
import { reportScene } from "./reportScene"
import { albumCard, callText } from "./reportWords"

const surface = "expedition-report"

const TOASTS = {
  saved: "战报已保存到相册 ✓",
  downloaded: "已下载 · 发群拉同校的人",
  maybeDownloaded: POSTER_TOASTS.maybeDownloaded[0],
  refused: "需要相册权限才能保存 · 请在设置里开启",
  notReady: "海报二维码还在生成 · 稍等一下",
  failed: "保存失败 · 稍后再试",
}

const onAttempt = (action: PosterAction) => track(events.posterExportAttempt, { surface, action })

/** The report's poster and its two ways out. The first of either also hangs it in the card album. */
export function useReportPoster(report: ExpeditionReport) {
  const { show } = useToast()
  const copyToClipboard = useCopyToClipboard()
  const invite = usePosterInvite()
  const { link } = invite
  // draw stays undefined until the invitation has a link, so the scene isn't built without a
  // target for its QR code.
  const poster = usePoster({
    name: `siltpath-expedition-report-${report.id || "report"}`,
    downloadName: report.organizer ? "实景局主理人战报" : "实景局战报",
    draw: link ? () => reportScene(report, link) : undefined,
    onRetry: (failure) =>
      track(events.posterAssetRetry, { surface, asset: failure === "qr" ? "qr" : "bundle" }),
  })
  // One guard for both actions, with the two values the picture is drawn from.
  const archivePosterOnce = useArchiveOnce([link, report])

  function onImage(action: PosterAction) {
    track("expedition_report_share", { surface: "native", action, mode: report.mode || "unknown" })
    archivePosterOnce(albumCard(report))
  }

  const call = callText(report)
  const actions = usePosterActions(poster, { shareTitle: call, toasts: TOASTS, onAttempt, onImage })

  /** The share sheet; without one, the call with its link on the clipboard; without that, the saved picture. */
  async function share() {
    // usePosterActions gets onAttempt and onImage for its own actions. This function exports the
    // poster directly, so it has to call both itself.
    onAttempt("share")
    // Carries the result out of the callback, so that the save starts after this export has ended
    // and not inside it.
    let isStuck = false
    const outcome = await poster.export(async (image) => {
      onImage("share")
      const shared = await image.share(call)
      // A dismissed sheet is the member's choice, so neither the clipboard nor the save follows.
      if (shared === "done" || shared === "dismissed") return
      const toasts = { copied: "系统分享不可用 · 召集文案已复制", notCopied: null }
      isStuck = !(await copyToClipboard(`${call} → ${link}`, toasts))
    })
    if (outcome === "done" && isStuck) await actions.save()
    if (outcome === "failed") show("海报生成中 · 稍等一下")
  }

  // share comes after the spread, so it wins over an action of the same name.
  return { invite, poster, actions: { ...actions, share } }
}
