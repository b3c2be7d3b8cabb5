import type { FailureWords } from "@/core/api/errors"
import { firstCharacters } from "@/core/cutText"
import { failureWords } from "@/core/failureText"
import type { TextKey, TextValues } from "@/ui/texts/locale"
import { readProfileBlock, wordsOf } from "./profileBlock"

export type ReplyError = FailureWords & { code?: number; rawBody?: string }

/** What one attempt has brought: the text so far and, if it broke off, why. */
export type ReplyAttempt = { text: string; error?: ReplyError }

const MISSING_MODEL_KEY = /ANTHROPIC|DEEPSEEK|api[_-]?key/i
const SHOWN_MESSAGE_LENGTH = 80

const lacksModelKey = ({ rawBody = "" }: ReplyError) => MISSING_MODEL_KEY.test(rawBody)

/** A second attempt helps only against a passing failure, and only before any text has arrived. */
export const isWorthRepeating = ({ text, error }: ReplyAttempt): boolean =>
  error !== undefined && text === "" && error.code !== 401 && error.code !== 500 && !lacksModelKey(error)

const saysNothing = (text: string) => wordsOf(text) === "" && !readProfileBlock(text)

type Failure = { text: [key: TextKey, values?: TextValues]; mayRetry: boolean }

/** How a failed attempt is told to the member, or undefined for a whole reply. */
export function replyFailure({ text, error }: ReplyAttempt): Failure | undefined {
  if (!error) return saysNothing(text) ? { text: ["tabs.chat.fail_ai_empty"], mayRetry: false } : undefined
  if (error.code === 401) return { text: ["tabs.chat.fail_unauth"], mayRetry: false }
  if (lacksModelKey(error)) return { text: ["tabs.chat.fail_no_api_key"], mayRetry: false }
  const message = firstCharacters(failureWords(error), SHOWN_MESSAGE_LENGTH)
  return { text: ["tabs.chat.fail_ai_with_code", { code: error.code ?? "", message }], mayRetry: true }
}
