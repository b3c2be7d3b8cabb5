/*
 * Recognises a revision conflict and chooses the words for a failed write.
 */
import { ApiError, presentableServerText, refusalOf } from "@/core/api/errors"
import { cutText } from "@/core/cutText"

const SERVER_TEXT_LIMIT = 80

export const isRevisionConflict = (error: unknown) => error instanceof ApiError && error.statusCode === 412

export function mutationErrorMessage(error: unknown, fallback: string): string {
  if (isRevisionConflict(error)) return "另一处已经更新或撤回了这条回声。请确认最新版本后再操作。"
  const { msg, reason } = refusalOf(error)
  // A string `msg` wins over `reason`; without presentable words the caller's fallback is shown.
  const words = presentableServerText(typeof msg === "string" ? msg : reason)
  return words ? cutText(words, SERVER_TEXT_LIMIT) : fallback
}
