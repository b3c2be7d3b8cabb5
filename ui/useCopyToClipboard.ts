import { clipboard } from "@/platform/clipboard"
import { useToast } from "./ToastProvider"
import { useOwnTexts } from "./texts/locale"

const TEXTS = {
  copied: ["已复制", "Copied"],
  notCopied: ["没复制成功 · 稍后再试", "Couldn't copy · try again later"],
} as const

type CopyToast = string | { text: string; ms: number }

/** In place of the usual words. */
export type CopyToasts = {
  copied?: CopyToast
  /** Null where another way follows, which says how it ends. */
  notCopied?: CopyToast | null
}

/** Puts a text on the clipboard, says how that ended, and answers whether it is there. Never rejects. */
export function useCopyToClipboard() {
  const usual = useOwnTexts(TEXTS)
  const { show } = useToast()
  return async (text: string, toasts: CopyToasts = {}): Promise<boolean> => {
    const isCopied = await clipboard.write(text).then(
      () => true,
      () => false,
    )
    const toast = { ...usual, ...toasts }[isCopied ? "copied" : "notCopied"]
    if (typeof toast === "string") show(toast)
    else if (toast) show(toast.text, toast)
    return isCopied
  }
}
