import { useEffect, useState } from "react"
import { clipboard } from "@/platform/clipboard"
import { haptics } from "@/platform/haptics"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { OPENER_TEXTS } from "./openerTexts"

const COPIED_MS = 2_000

export function useCopyDraft(message: string) {
  const t = useOwnTexts(OPENER_TEXTS)
  const { show } = useToast()
  const [copiedAt, setCopiedAt] = useState<number>()

  useEffect(() => {
    if (copiedAt === undefined) return
    const timer = setTimeout(() => setCopiedAt(undefined), COPIED_MS)
    return () => clearTimeout(timer)
  }, [copiedAt])

  async function copy(): Promise<void> {
    if (!message) return show(t.nothingToCopy)
    try {
      await clipboard.write(message)
    } catch {
      return show(t.copyFailed)
    }
    haptics.selectionTick()
    show(t.copiedToast)
    setCopiedAt(Date.now())
  }

  return { copy, isCopied: copiedAt !== undefined }
}
