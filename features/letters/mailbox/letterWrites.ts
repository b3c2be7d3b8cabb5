import { ApiError } from "@/core/api/errors"
import { cutText } from "@/core/cutText"
import { failureText } from "@/core/failureText"
import { LETTER_LIMITS } from "../letterLimits"

/** What goes out of a typed letter or answer. */
export const contentOf = (typed: string) => cutText(typed.trim(), LETTER_LIMITS.sent)

/**
 * The captain turns a text down with status 200, mostly with a reason, and an ended session has words of its own. Whatever
 * else fails is worth another try.
 */
export const letterFailure = (words: { refused: string; network: string }) => (error: unknown) =>
  error instanceof ApiError && [200, 401].includes(error.statusCode)
    ? failureText(error, words.refused)
    : words.network
