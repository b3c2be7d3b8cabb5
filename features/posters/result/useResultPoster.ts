/*
 * Turns the content read from an address into a poster that can be shown and exported. The hook
 * resolves the background and the invitation side by side, and gives `usePoster` a drawing
 * function only when both are there. The failure that comes back, together with the loading state
 * of the background, chooses the texts for the screen. A retry raises a counter that is passed to
 * the background's hook.
 */
import { useState } from "react"
import { events, track } from "@/core/telemetry/track"
import { inviteLink, shareRelayLink } from "@/shell/links/shareLinks"
import { useProfilePosterSource } from "../backgrounds/useProfilePosterSource"
import { profilePosterScene } from "../profilePosterScene"
import type { DrawScene, PictureSource } from "../scene"
import { spectrumPosterScene } from "../spectrum/spectrumPosterScene"
import { usePoster } from "../usePoster"
import { type PosterSender, usePosterInvite } from "../usePosterInvite"
import type { ResultPosterContent } from "./resultParams"

export const RESULT_SURFACE = "persona-result"

/** Where the QR code leads: to the same test, to the atlas of tests, or from a stance poster to the app. */
function linkOf({ variant, dim }: ResultPosterContent, { code, ownerId }: PosterSender): string {
  // Tested before `dim`, because a stance poster can carry a dimension as well and must still lead
  // to the app.
  if (variant === "spectrum") return inviteLink(code, ownerId)
  return dim
    ? shareRelayLink("card", dim, { code, ownerId })
    : inviteLink(code, ownerId, { path: "profile-burst" })
}

/**
 * Result, background and link are fixed first and the target comes later, so that one function can
 * draw for either painter. The stance scene is handed no background here, yet its drawing waits
 * for the template like the other.
 */
const sceneOf =
  (result: ResultPosterContent, background: PictureSource, link: string): DrawScene =>
  (target) =>
    result.variant === "spectrum"
      ? spectrumPosterScene(result.model, link, target)
      : profilePosterScene({ texts: result.texts, background, link }, target)

const downloadNameOf = (result: ResultPosterContent) =>
  result.variant === "spectrum" ? `立场海报-${result.model.title}` : `人格海报-${result.texts.title}`

/** What the screen says while the poster isn't ready. */
function statusTexts(failure: string | undefined, isTemplateLoading: boolean) {
  const usual = {
    waiting: isTemplateLoading ? "海报原图下载校验中…" : "正在准备你的专属邀请…",
    loading: "海报素材加载中…",
    reload: "素材未出现？重新装载",
  }
  if (failure === "template")
    return { ...usual, failed: "海报原图下载或校验失败 · 本次不会导出缺图海报", retry: "重新下载并校验原图" }
  if (failure === "qr")
    return { ...usual, failed: "二维码生成失败 · 本次不会导出无码海报", retry: "重新生成二维码" }
  // Also reached while nothing has failed; the texts from `usual` are the same in every case.
  return { ...usual, failed: "海报底图装载失败 · 本次不会导出缺图海报", retry: "重新装载海报素材" }
}

/** Gathers background and invitation, and draws the result's poster once it has both. */
export function useResultPoster(result: ResultPosterContent) {
  const [templateRetries, setTemplateRetries] = useState(0)
  const template = useProfilePosterSource(result.template, templateRetries)
  const invite = usePosterInvite({ link: (sender) => linkOf(result, sender) })
  const poster = usePoster({
    draw:
      template.status === "ready" && invite.link ? sceneOf(result, template.source, invite.link) : undefined,
    name: "siltpath-result",
    downloadName: downloadNameOf(result),
    missing: template.status === "error" ? "template" : undefined,
    // Every retry raises the counter, one after a failed QR code included. Only the tracked asset
    // tells the two apart.
    onRetry: (failure) => {
      track(events.posterAssetRetry, { surface: RESULT_SURFACE, asset: failure === "qr" ? "qr" : "bundle" })
      setTemplateRetries((count) => count + 1)
    },
  })
  return { poster, invite, texts: statusTexts(poster.failure, template.status === "loading") }
}
