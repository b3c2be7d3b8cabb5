/*
 * Ties a referral's poster model and invitation link to the shared poster export, and offers save,
 * copy and share as ready handlers. A tapped action is tracked, the picture is exported, and the
 * matching entry of `WAYS` delivers it and answers with a toast or nothing. Outcomes of the export
 * itself get their toasts afterwards.
 */
import { events } from "@/core/telemetry/events"
import { track } from "@/core/telemetry/track"
import { type ExportedPoster, usePoster } from "@/features/posters/usePoster"
import { POSTER_TOASTS, type PosterAction, type PosterActions } from "@/features/posters/usePosterActions"
import { imageDelivery } from "@/platform/imageDelivery"
import { isTouchBrowser } from "@/platform/touchBrowser"
import type { DeliveryOutcome } from "@/platform/types"
import { type LinkSender, shareRelayLink } from "@/shell/links/shareLinks"
import { referralShareText } from "@/shell/links/shareTexts"
import { useToast } from "@/ui/ToastProvider"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { buildReferralPosterModel, type ReferralPosterInput } from "./posterModel"
import { referralPosterScene } from "./posterScene"

const surface = "referral-share"
const isOnPhone = imageDelivery.savesTo === "photos"

const downloaded = () =>
  isTouchBrowser() ? POSTER_TOASTS.maybeDownloaded[0] : "分享图已下载 · 可以发给同学了"

/**
 * Built when the module loads, so the check for a touch browser in `downloaded` is made once. An
 * outcome without an entry falls to the failure text in `WAYS.save`.
 */
const SAVE_TOASTS: Partial<Record<DeliveryOutcome, string>> = {
  done: isOnPhone ? "内推分享图已保存到相册 ✓" : downloaded(),
  refused: "需要相册权限才能保存 · 请在设置里开启",
  unavailable: "当前设备暂时无法保存图片",
}
const COPIED = isOnPhone ? "分享图已复制到剪贴板" : "分享图已复制 · 直接粘贴进微信/群"
const FAILED: Record<PosterAction, string> = {
  save: "保存失败 · 稍后再试",
  copy: "复制图片暂不可用 · 可保存后转发",
  share: "分享图还在生成 · 稍等一下",
}

type Way = (image: ExportedPoster, copyLink: () => Promise<boolean>) => Promise<string | undefined>

/** Each answers with its toast, if one is still to be shown. */
const WAYS: Record<PosterAction, Way> = {
  save: async (image) => SAVE_TOASTS[await image.save()] ?? FAILED.save,
  copy: async (image) => ((await image.copy()) === "done" ? COPIED : FAILED.copy),
  share: async (image, copyLink) => {
    const outcome = await image.share("分享清北校友内推海报")
    // Three steps, each tried only if the one before fell through: the share itself, the link,
    // then the picture by way of `WAYS.copy`. A dismissed share counts as finished, so nothing is
    // copied after it. A copied link has its own text in `copyLink`, and a failed one is silent
    // there because the picture comes next.
    if (outcome === "done" || outcome === "dismissed" || (await copyLink())) return undefined
    return WAYS.copy(image, copyLink)
  },
}

/** A post's poster with the sender's invitation in its QR code, and the three ways to pass it on. */
export function useReferralPoster(referral: ReferralPosterInput, sender: LinkSender) {
  const { show } = useToast()
  const copyToClipboard = useCopyToClipboard()
  const model = buildReferralPosterModel(referral)
  const referralId = model.id
  const link = shareRelayLink("referral", referralId, sender)
  const poster = usePoster({
    name: `siltpath-referral-share-${model.serial}`,
    downloadName: `${model.company}-分享图`,
    draw: (target) => referralPosterScene(model, link, target),
    sideBySide: true,
    onRetry: (failure) =>
      track(events.posterAssetRetry, { surface, asset: failure === "qr" ? "qr" : "bundle" }),
  })

  const copyLink = () =>
    copyToClipboard(referralShareText(referralId, sender), {
      copied: "系统分享不可用 · 内推链接已复制",
      notCopied: null,
    })

  const run = (action: PosterAction) => async () => {
    track(events.posterExportAttempt, { surface, action: action === "copy" ? "copy-image" : action })
    const outcome = await poster.export(async (image) => {
      // Tracked inside the callback, so it counts only exports that produced an image, whereas the
      // attempt above counts each tap.
      track("referral_share", { referralId, via: `referral-poster-${action}` })
      const toast = await WAYS[action](image, copyLink)
      // Delivery is awaited, so the image may no longer be current by now; its toast is then
      // dropped.
      if (toast && image.isCurrent()) show(toast)
    })
    if (outcome === "notReady") show("海报素材还在装载 · 稍等一下")
    if (outcome === "failed") show(FAILED[action])
  }

  const actions: PosterActions = {
    isReady: poster.status === "ready",
    save: run("save"),
    copy: run("copy"),
    share: run("share"),
  }
  return { poster, actions }
}
