/*
 * Copies the draft and reports for two seconds that it was copied; an empty draft gets a toast
 * instead.
 */
import { useState } from "react"
import { haptics } from "@/platform/haptics"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { useTimeout } from "@/ui/useTimeout"
import { OPENER_TEXTS } from "./openerTexts"

const COPIED_MS = 2_000

export function useCopyDraft(message: string) {
  const t = useOwnTexts(OPENER_TEXTS)
  const { show } = useToast()
  const copyToClipboard = useCopyToClipboard()
  const [copiedAt, setCopiedAt] = useState<number>()

  // A time and not a flag: a second copy gives `after` a new value, where true would stay true.
  useTimeout(() => setCopiedAt(undefined), { ms: COPIED_MS, after: copiedAt })

  async function copy(): Promise<void> {
    if (!message) return show(t.nothingToCopy)
    // A failed copy has its own toast and gets neither the tick nor the mark.
    if (!(await copyToClipboard(message, { copied: t.copiedToast, notCopied: t.copyFailed }))) return
    haptics.selectionTick()
    setCopiedAt(Date.now())
  }

  return { copy, isCopied: copiedAt !== undefined }
}
