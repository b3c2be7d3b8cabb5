/*
 * Turns a post into a model, hands its drawing to the shared poster hook, and offers copying the
 * image, saving it and copying the post's link. Both image actions go through `run`, which marks
 * the one under way in `busy`; their outcome comes back through `onEnd`, where it is counted. The
 * link takes a path of its own and doesn't wait for `busy`.
 */
import { useState } from "react"
import { events } from "@/core/telemetry/events"
import { track } from "@/core/telemetry/track"
import { usePoster } from "@/features/posters/usePoster"
import { POSTER_TOASTS, type PosterToasts, usePosterActions } from "@/features/posters/usePosterActions"
import { imageDelivery } from "@/platform/imageDelivery"
import { isTouchBrowser } from "@/platform/touchBrowser"
import { INVITE_BASE } from "@/shell/links/shareLinks"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { buildUndertowPosterModel, type UndertowPosterInput } from "./posterModel"
import { undertowPosterScene } from "./posterScene"

/**
 * Settled once, when the module loads. It is sent along with the image events and picks the words
 * after a copy.
 */
const surface = imageDelivery.savesTo === "photos" ? "native" : "web"

type ImageAction = "copy" | "save"

/**
 * The whole set is built for each action, because `failed` depends on it: a copy that fails points
 * to another way to keep the image, a save asks for a later try.
 */
function toastsFor(action: string, hasFailed: boolean): PosterToasts {
  const copyFailed = isTouchBrowser() ? "浏览器未允许复制 · 可长按海报保存" : "图片复制失败 · 请用保存图片"
  return {
    notReady: hasFailed ? "海报底图装载失败 · 请点重新装载" : "海报底图还在装载 · 稍等一下",
    saved: "分享卡已存相册 · 可以直接发朋友圈",
    downloaded: "分享卡已下载 · 可以直接发朋友圈",
    maybeDownloaded: POSTER_TOASTS.maybeDownloaded[0],
    copied: surface === "web" ? "图片已复制 · 可直接粘贴到微信" : "图片已复制到剪贴板",
    copyFailed,
    failed: action === "copy" ? copyFailed : "分享卡生成失败 · 稍后再试",
  }
}

/** A post's poster, and the three ways to pass it on. */
export function useUndertowPoster(post: UndertowPosterInput) {
  const copyToClipboard = useCopyToClipboard()
  const [busy, setBusy] = useState<ImageAction>()
  const { topic, kind } = post
  const model = buildUndertowPosterModel(post)
  const poster = usePoster({
    name: `siltpath-undertow-${model.issue}`,
    downloadName: `潮下-${model.issue}`,
    draw: (target) => undertowPosterScene(model, target),
    onRetry: () => track(events.posterAssetRetry, { surface: "undertow-share", asset: "background" }),
  })
  const actions = usePosterActions(poster, {
    shareTitle: "潮下",
    // The status decides whether a poster that isn't ready is said to have failed or to be still
    // loading.
    toasts: (action) => toastsFor(action, poster.status === "failed"),
    onEnd: (outcome) => {
      if (outcome === "copied") track("undertow_share_image_copy", { topic, kind, surface })
      if (outcome === "saved" || outcome === "downloaded")
        track("undertow_share_export", { topic, kind, surface, outcome })
    },
  })

  const run = (action: ImageAction) => async () => {
    if (busy) return
    setBusy(action)
    await actions[action]()
    setBusy(undefined)
  }

  async function onCopyLink() {
    // The id is escaped to stay within one segment of the path: `a/b` becomes `a%2Fb`.
    const link = `${INVITE_BASE}undertow/${encodeURIComponent(post.postId)}`
    const isCopied = await copyToClipboard(link, {
      copied: "帖子链接已复制",
      notCopied: "没复制成功 · 稍后再试",
    })
    if (isCopied) track("undertow_share_link_copy", { topic, kind })
  }

  const canExport = actions.isReady && !busy
  return { model, poster, busy, canExport, onCopyLink, onCopyImage: run("copy"), onSaveImage: run("save") }
}
