/*
 * Offers a text and its link, joined into one message, in the system's share sheet.
 */
import { Share } from "react-native"
import type { ShareText } from "./types"

export const shareText: ShareText = async ({ title, text, url = "" }) => {
  // Android's sheet has no field for a link.
  const message = [text.trim(), url.trim()].filter(Boolean).join("\n")
  try {
    const { action } = await Share.share({ title, message }, { dialogTitle: title })
    // Android reports a share even when its sheet was just closed, so "dismissed" comes from iOS
    // alone.
    return action === Share.dismissedAction ? "dismissed" : "done"
  } catch {
    return "failed"
  }
}
