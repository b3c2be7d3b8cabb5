import { ApiError, presentableServerText, refusalOf } from "@/core/api/errors"
import { cutText } from "@/core/cutText"
import { failureText } from "@/core/failureText"

export const isForbidden = (error: unknown) => error instanceof ApiError && error.statusCode === 403

/** Why moderation has refused a post or an answer; undefined for any other failure. */
export function blockedReason(error: unknown): string | undefined {
  const { blocked, reason } = refusalOf(error)
  if (!isForbidden(error) || !blocked) return undefined
  return presentableServerText(reason) ?? "内容未通过审核"
}

export const shortFailure = (error: unknown, length: number, otherwise: string) =>
  cutText(failureText(error, otherwise), length)
