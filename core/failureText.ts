import { type FailureWords, WordedError } from "./api/errors"
import { getLocale } from "./language"

/** A failure's message in the member's language, where the client has written it. */
export const failureWords = ({ message, english }: FailureWords): string =>
  (getLocale() === "en" && english) || message

/** The words of a failure, or the given ones when it has none for the member. */
export const failureText = (reason: unknown, otherwise: string): string =>
  (reason instanceof WordedError && failureWords(reason)) || otherwise
