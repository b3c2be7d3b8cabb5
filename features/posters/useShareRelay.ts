import { shareText } from "@/platform/textSharing"
import type { SharedText } from "@/platform/types"
import { type CopyToasts, useCopyToClipboard } from "@/ui/useCopyToClipboard"

/** `copyText` goes to the clipboard in place of `text`, where there is no share sheet. */
type ShareRelayContent = SharedText & { copyText?: string }

/** Offers a text and its link in the share sheet, else copies them. Closing the sheet copies nothing. */
export function useShareRelay() {
  const copyToClipboard = useCopyToClipboard()
  return async ({ copyText, ...content }: ShareRelayContent, toasts: CopyToasts): Promise<void> => {
    const { text, url } = content
    // The sheet's apps write the link behind the text.
    const outcome = await shareText(url && text.includes(url) ? { ...content, url: undefined } : content)
    if (outcome === "done" || outcome === "dismissed") return
    await copyToClipboard(copyText ?? content.text, toasts)
  }
}
