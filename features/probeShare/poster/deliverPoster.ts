import type { ExportedPoster } from "@/features/posters/usePoster"
import { POSTER_TOASTS } from "@/features/posters/usePosterActions"
import { imageDelivery } from "@/platform/imageDelivery"
import { isTouchBrowser } from "@/platform/touchBrowser"

const SHARE_TITLE = "今天这题，我已经选了。你会怎么选？"

export const POSTER_FAILED = "分享图生成失败 · 稍后再试"

/** Hands the poster to the first way out that works, and returns what to tell the member; after the share sheet, nothing. */
export async function deliverPoster(image: ExportedPoster): Promise<string | undefined> {
  const shared = await image.share(SHARE_TITLE)
  if (shared === "done") return undefined
  const downloads = imageDelivery.savesTo === "downloads"
  if (downloads || shared === "unavailable") {
    const saved = await image.save()
    if (saved === "refused") return "需要相册权限才能保存 · 请在设置里开启"
    if (saved === "done" && isTouchBrowser()) return POSTER_TOASTS.maybeDownloaded[0]
    if (saved === "done")
      return downloads ? "分享图已下载 · 可以直接发群 ⚓" : "系统分享不可用 · 分享图已存相册"
  }
  return (await image.copy()) === "done" ? "分享图已复制 · 直接粘贴发群" : POSTER_FAILED
}
