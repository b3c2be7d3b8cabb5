import type { OfflineQueueItem } from "@/core/writes/offlineQueue"
import { offlineQueueDeadReason } from "@/core/writes/offlineQueue"
import type { Language } from "@/ui/texts/pairs"

const ENGLISH_REASONS = new Map([
  [400, "Content does not meet the requirements"],
  [422, "Content does not meet the requirements"],
  [401, "Sign-in expired · sign in and send again"],
  [403, "You do not have permission to send this"],
  [404, "The recipient is no longer available"],
  [409, "Content changed · send it again"],
  [410, "This has expired"],
])

/** Why a queued write will not go out any more. */
export function deadReasonOf(
  { deadStatus, attempts }: Pick<OfflineQueueItem, "deadStatus" | "attempts">,
  language: Language,
): string {
  if (deadStatus === undefined) {
    return language === "en" ? `Failed after ${attempts} attempts` : `重试 ${attempts} 次都没成功`
  }
  if (language === "en") return ENGLISH_REASONS.get(deadStatus) ?? "Rejected by the server"
  return offlineQueueDeadReason({ statusCode: deadStatus })
}
