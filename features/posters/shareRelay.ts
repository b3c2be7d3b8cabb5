import { copyToClipboard } from "@/core/copyToClipboard"
import { shareText } from "@/platform/textSharing"
import type { SharedText } from "@/platform/types"

/** `copyText` goes to the clipboard in place of `text`, where there is no share sheet. */
export type ShareRelayContent = SharedText & { copyText?: string }

export type ShareRelayOutcome = "shared" | "dismissed" | "copied" | "failed"

export const copyRelayText = async (text: string): Promise<"copied" | "failed"> =>
  (await copyToClipboard(text)) ? "copied" : "failed"

/** Offers a text and its link in the share sheet, else copies them. Closing the sheet copies nothing. */
export async function shareRelay({ copyText, ...content }: ShareRelayContent): Promise<ShareRelayOutcome> {
  const outcome = await shareText(content)
  if (outcome === "done") return "shared"
  return outcome === "dismissed" ? outcome : copyRelayText(copyText ?? content.text)
}
