/*
 * Turns the state of a failed write into one sentence for the member. Being overdue is looked at
 * first, then the status the write was refused with, and what remains counts as given up after its
 * attempts. Chinese refusals take their words from the shared write failures, English ones from
 * the table below.
 */
import { isRecord, parseJson } from "@/core/json"
import { joinFacts } from "@/core/textLine"
import type { OfflineQueueItem } from "@/core/writes/offlineQueue"
import { offlineQueueDeadReason } from "@/core/writes/writeFailures"
import { type Language, textsIn } from "@/ui/texts/pairs"

/**
 * A status that is not listed, such as 500, falls back to the general rejection text.
 */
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
  overdue: [
    "等了一天以上，约的时间可能已经过了",
    "Waited for more than a day, so the time in it may have passed",
  ],
  gaveUp: [(n: number) => `重试 ${n} 次都没成功`, (n: number) => `Failed after ${n} attempts`],
  refused: [
    (statusCode: number) => offlineQueueDeadReason({ statusCode }),
    (statusCode: number) => ENGLISH_REASONS.get(statusCode) ?? "Rejected by the server",
  ],
} as const

/** The words of a queued invitation. */
function quoted(body: string): string | false {
  // The body is stored as text and may belong to another kind of write, so its shape is checked
  // before use. `{"message":"Lunch?"}` gives 「Lunch?」, a body without a text message gives false.
  const fields = parseJson(body)
  return isRecord(fields) && typeof fields.message === "string" && `「${fields.message}」`
}

/** Why a queued write will not go out any more, or not by itself: its member then sees which time it names. */
export function deadReasonOf(
  { overdue, deadStatus, attempts, body }: OfflineQueueItem,
  language: Language,
): string {
  const t = textsIn(TEXTS, language)
  // Comes first, so an overdue write that also has a status is still explained by its age.
  if (overdue) return joinFacts(t.overdue, quoted(body))
  return deadStatus === undefined ? t.gaveUp(attempts) : t.refused(deadStatus)
}
