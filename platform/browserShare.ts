import type { DeliveryOutcome } from "./types"

/** The browser's own share sheet, which many offer only for texts, and some not at all. */
export async function shareInBrowser(data: ShareData): Promise<DeliveryOutcome> {
  if (!navigator.share || (data.files && !navigator.canShare?.(data))) return "unavailable"
  try {
    await navigator.share(data)
    return "done"
  } catch (error) {
    return error instanceof Error && error.name === "AbortError" ? "dismissed" : "failed"
  }
}
