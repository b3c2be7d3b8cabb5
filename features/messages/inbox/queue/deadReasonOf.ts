import type { OfflineQueueItem } from "@/core/writes/offlineQueue"
import { offlineQueueDeadReason } from "@/core/writes/writeFailures"
import { type Language, textsIn } from "@/ui/texts/pairs"

const ENGLISH_REASONS = new Map([
  [400, "Content does not meet the requirements"],
  [422, "Content does not meet the requirements"],
  [401, "Sign-in expired · sign in and send again"],
  [403, "You do not have permission to send this"],
  [404, "The recipient is no longer available"],
  [409, "Content changed · send it again"],
  [410, "This has expired"],
])

const TEXTS = {
  gaveUp: [(n: number) => `重试 ${n} 次都没成功`, (n: number) => `Failed after ${n} attempts`],
  refused: [
    (statusCode: number) => offlineQueueDeadReason({ statusCode }),
    (statusCode: number) => ENGLISH_REASONS.get(statusCode) ?? "Rejected by the server",
  ],
} as const

/** Why a queued write will not go out any more. */
export function deadReasonOf(
  { deadStatus, attempts }: Pick<OfflineQueueItem, "deadStatus" | "attempts">,
  language: Language,
): string {
  const t = textsIn(TEXTS, language)
  return deadStatus === undefined ? t.gaveUp(attempts) : t.refused(deadStatus)
}
