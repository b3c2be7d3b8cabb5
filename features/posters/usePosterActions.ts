import { imageDelivery } from "@/platform/imageDelivery"
import { isTouchBrowser } from "@/platform/touchBrowser"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import type { ExportedPoster, Poster } from "./usePoster"

export type PosterAction = "save" | "copy" | "share"

export const POSTER_TOASTS = {
  saved: ["海报已保存到相册 ✓", "Poster saved to Photos ✓"],
  downloaded: ["海报已下载", "Poster downloaded"],
  /** In place of it in a phone's browser: that of a chat app leaves a download out and tells nobody. */
  maybeDownloaded: [
    "若未自动保存，请长按海报并选「保存图片」",
    "If it wasn't saved, hold the poster and choose “Save image”",
  ],
  refused: ["需要相册权限才能保存 · 请在设置里开启", "Photos permission is required · enable it in Settings"],
  copied: ["已复制到剪贴板", "Copied to the clipboard"],
  copyFailed: ["长按卡片可保存", "Long-press the card to save it"],
  notReady: ["卡片生成中 · 稍等一下", "The poster is still being made · one moment"],
  failed: ["海报处理失败 · 请重试", "Poster export failed · please retry"],
} as const

/** How an action ended. "shared" and "dismissed" have no toast unless the screen gives one. */
export type PosterEnding = Exclude<keyof typeof POSTER_TOASTS, "maybeDownloaded"> | "shared" | "dismissed"

export type PosterToasts = Partial<Record<PosterEnding | "maybeDownloaded", Toast>>

type Toast = string | { text: string; ms: number }

export type PosterActionOptions = {
  /** Of the share sheet. */
  shareTitle: string
  /** In place of the usual words; as a function where they differ by action. */
  toasts?: PosterToasts | ((action: PosterAction) => PosterToasts)
  /** Where there is no share sheet the picture is copied; so it is when the sheet fails, unless this is false. */
  copiesWhenShareFails?: boolean
  /** The copy that began with the tap, for a poster that is drawn only after it. */
  begunCopy?: typeof imageDelivery.copy
  /** At every tap, before anything else. */
  onAttempt?: (action: PosterAction) => void
  /** Only at a tap that starts an export: not while the poster is unready, or busy with another. */
  onBegin?: (action: PosterAction) => void
  /** Once the picture exists, before it goes anywhere. */
  onImage?: (action: PosterAction) => void
  /**
   * For an `OffScreenPoster`: gets the picture, as a data address, in place of a toast that would send a finger to it.
   * `PictureToHold` shows it.
   */
  onPictureToHold?: (png: string) => void
  /** Not for a poster that has changed or gone meanwhile. */
  onEnd?: (ending: PosterEnding, action: PosterAction) => void
}

type Way = (image: ExportedPoster, options: PosterActionOptions) => Promise<PosterEnding>

const WAYS: Record<PosterAction, Way> = {
  save: async (image) => {
    const outcome = await image.save()
    if (outcome === "done") return imageDelivery.savesTo === "photos" ? "saved" : "downloaded"
    return outcome === "refused" ? outcome : "failed"
  },
  copy: async (image, { begunCopy }) => ((await image.copy(begunCopy)) === "done" ? "copied" : "copyFailed"),
  share: async (image, options) => {
    const outcome = await image.share(options.shareTitle)
    if (outcome === "done") return "shared"
    if (outcome === "dismissed") return outcome
    return outcome === "failed" && options.copiesWhenShareFails === false
      ? outcome
      : WAYS.copy(image, options)
  },
}

export type PosterActions = Record<PosterAction, () => Promise<void>> & { isReady: boolean }

/** Save, copy and share with their usual fallbacks and toasts. A screen with other ways calls `poster.export`. */
export function usePosterActions(poster: Poster, options: PosterActionOptions): PosterActions {
  const usual: PosterToasts = useOwnTexts(POSTER_TOASTS)
  const { show } = useToast()
  const { toasts, onAttempt, onBegin, onImage, onPictureToHold, onEnd } = options

  const run = async (action: PosterAction) => {
    const end = (ending: PosterEnding, png?: string) => {
      onEnd?.(ending, action)
      const isForFinger = isTouchBrowser() && (ending === "downloaded" || ending === "copyFailed")
      if (isForFinger && png && onPictureToHold) return onPictureToHold(png)
      const word = isForFinger && ending === "downloaded" ? "maybeDownloaded" : ending
      const toast = (typeof toasts === "function" ? toasts(action) : toasts)?.[word] ?? usual[word]
      if (typeof toast === "object") show(toast.text, { ms: toast.ms })
      else if (toast) show(toast)
    }
    onAttempt?.(action)
    const outcome = await poster.export(
      async (image) => {
        onImage?.(action)
        end(await WAYS[action](image, options), image.png)
      },
      () => onBegin?.(action),
    )
    if (outcome === "notReady" || outcome === "failed") end(outcome)
  }

  return {
    isReady: poster.status === "ready",
    save: () => run("save"),
    copy: () => run("copy"),
    share: () => run("share"),
  }
}
