import { ApiError } from "@/core/api/errors"
import { cutText } from "@/core/cutText"
import { LETTER_LIMITS } from "../letterLimits"

/** What goes out of a typed letter or answer. */
export const contentOf = (typed: string) => cutText(typed.trim(), LETTER_LIMITS.sent)

/** The captain turns a text down with status 200, mostly with a reason. Whatever else fails is worth another try. */
export const letterFailure = (words: { refused: string; network: string }) => (error: unknown) =>
  error instanceof ApiError && error.statusCode === 200 ? error.message || words.refused : words.network
