/*
 * Carries out the poster exports and the copying of the invitation's text, and reports how they
 * end by toast, by telemetry or by both. An export picks its delivery from a table, runs it inside
 * `poster.export` and turns the answer into an ending. Attempts are counted before the result is
 * known, whereas a sent invitation is counted only for an ending with `via`. The number of exports
 * under way decides `isBusy` and, with the poster's status, `canExport`.
 */
import { useState } from "react"
import { events, track } from "@/core/telemetry/track"
import type { ExportedPoster, Poster } from "@/features/posters/usePoster"
import { POSTER_TOASTS } from "@/features/posters/usePosterActions"
import { imageDelivery } from "@/platform/imageDelivery"
import { isTouchBrowser } from "@/platform/touchBrowser"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { FLEET_CALL } from "./fleetInvitation"

const TEXTS = {
  notReady: ["海报还没生成好 · 稍后再试", "The poster isn't ready · try again shortly"],
  broken: ["海报素材装载失败 · 请点重新装载", "The poster's pictures did not load · tap reload"],
  saved: ["班级邀请海报已存入相册", "The class poster is in your photos"],
  downloaded: ["班级邀请海报已下载", "Class poster downloaded"],
  maybeDownloaded: POSTER_TOASTS.maybeDownloaded,
  refused: ["需要相册权限才能保存", "Saving needs access to your photos"],
  imageCopied: ["班级邀请海报已复制", "Class poster copied"],
  imageNotCopied: ["复制图片失败 · 可以先保存图片", "The picture was not copied · you can save it instead"],
  textCopied: ["班级邀请文案和链接已复制", "Invitation and link copied"],
  textNotCopied: ["复制失败 · 稍后再试", "Not copied · try again shortly"],
  copiedInstead: ["系统分享不可用 · 邀请文案已复制", "Sharing isn't available · the invitation is copied"],
  notShared: ["没有分享出去 · 可以先保存图片", "Not shared · you can save the picture instead"],
} as const

/**
 * Also used for the retries counted in the station, so that both kinds of event name the same
 * surface.
 */
export const FLEET_INVITE_SURFACE = "fleet-invite"

/** `via` only where the invitation really went out. */
type Ending = { toast?: keyof typeof TEXTS; via?: string }

/**
 * Where pictures go to the photo library the browser does not matter, so that case is settled
 * first.
 */
const savedToast = () => {
  if (imageDelivery.savesTo === "photos") return "saved"
  return isTouchBrowser() ? "maybeDownloaded" : "downloaded"
}

type Way = {
  /**
   * Used when `deliver` answers undefined and when the export as a whole ends as "failed".
   */
  failed: Ending
  /** `copyInstead` puts the invitation's words on the clipboard. */
  deliver: (image: ExportedPoster, copyInstead: () => Promise<boolean>) => Promise<Ending | undefined>
}

/** A delivery that answers nothing, or throws, has failed. */
const WAYS = {
  save: {
    failed: { toast: "notReady" },
    deliver: async (image) => {
      const outcome = await image.save()
      // A refusal gets its own toast and no `via`, so it is not counted as sent.
      if (outcome === "refused") return { toast: "refused" }
      if (outcome !== "done") return undefined
      return { toast: savedToast(), via: "fleet-invite-save" }
    },
  },
  "copy-image": {
    failed: { toast: "imageNotCopied" },
    deliver: async (image) =>
      (await image.copy()) === "done" ? { toast: "imageCopied", via: "fleet-invite-copy-image" } : undefined,
  },
  share: {
    failed: { toast: "notShared" },
    deliver: async (image, copyInstead) => {
      const outcome = await image.share(FLEET_CALL)
      if (outcome === "done") return { via: "fleet-invite-share-image" }
      // An empty ending stays silent and uncounted; undefined would tell a member who closed the
      // share sheet that sharing failed.
      if (outcome === "dismissed") return {}
      if (outcome !== "unavailable") return undefined
      // Copying the words shows its own toast on success, so the ending needs only `via`. If that
      // fails too, undefined leads to the "notShared" toast.
      return (await copyInstead()) ? { via: "fleet-invite-share-link" } : undefined
    },
  },
} satisfies Record<string, Way>

export type InviteActions = ReturnType<typeof useInviteActions>

/** The four ways in which the invitation leaves the screen; `text` is its wording with the link. */
export function useInviteActions(poster: Poster, text: string) {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const copyToClipboard = useCopyToClipboard()
  // A count and not a flag: with two exports overlapping, the first to finish would clear a flag
  // while the second still runs.
  const [exportsUnderWay, setExportsUnderWay] = useState(0)

  const attempt = (action: string) =>
    track(events.posterExportAttempt, { surface: FLEET_INVITE_SURFACE, action })
  const end = ({ toast, via }: Ending) => {
    if (via) track(events.inviteSend, { via })
    if (toast) show(t[toast])
  }

  const exportPoster = async (action: keyof typeof WAYS) => {
    attempt(action)
    const { deliver, failed }: Way = WAYS[action]
    setExportsUnderWay((count) => count + 1)
    const outcome = await poster.export(async (image) => {
      const ending = await deliver(image, () =>
        copyToClipboard(text, { copied: t.copiedInstead, notCopied: null }),
      )
      // An ending for an image that is no longer current is dropped, toast and count alike.
      if (image.isCurrent()) end(ending ?? failed)
    })
    setExportsUnderWay((count) => count - 1)
    if (outcome === "failed") end(failed)
    // A poster that failed to load needs a reload, so its toast says that; one still in the making
    // only asks for patience.
    if (outcome === "notReady") end({ toast: poster.status === "failed" ? "broken" : "notReady" })
  }

  const copyText = async () => {
    attempt("copy-link")
    // The clipboard helper is given both toasts, so the ending adds only the count.
    const isCopied = await copyToClipboard(text, { copied: t.textCopied, notCopied: t.textNotCopied })
    if (isCopied) end({ via: "fleet-invite-link" })
  }

  const isBusy = exportsUnderWay > 0
  // Copying the text does not enter the count and therefore never disables an export.
  return { exportPoster, copyText, isBusy, canExport: poster.status === "ready" && !isBusy }
}
