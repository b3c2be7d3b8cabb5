import { isRecord, parseJson } from "../json"
import { onOneLine } from "../textLine"

/** What a member reads of a failure. The service's own words come without a translation. */
export type FailureWords = { message: string; english?: string }

const both = (message: string, english: string): FailureWords => ({ message, english })

export const API_TIMEOUT = both("请求超时，请稍后再试", "The request took too long, please try again later")
export const API_NETWORK = both(
  "网络连接不稳定，请稍后再试",
  "The connection is unstable, please try again later",
)

const UNFINISHED = both("请求没有完成，请稍后再试", "The request was not completed, please try again later")
const UNAVAILABLE = both(
  "服务暂时不可用，请稍后再试",
  "The service is unavailable for now, please try again later",
)
const SESSION_ENDED = both("登录状态已失效，请重新登录", "Your session has ended, please sign in again")
const TOO_FAST = both("操作有点快，请稍后再试", "That was a little fast, please try again later")
const INVALID = both(
  "提交内容有误，请检查后重试",
  "Something in it is not right, please check it and try again",
)

const WORDS_BY_STATUS = new Map([
  [400, INVALID],
  [422, INVALID],
  [403, both("当前操作暂不可用", "This is not available at the moment")],
  [404, both("没有找到相关内容", "Nothing was found for this")],
  [409, both("状态已经变化，请刷新后重试", "This has changed meanwhile, please refresh and try again")],
])

const SERVER_TEXT_MAX_LENGTH = 180
/** Words that betray an error page, a stack trace or the service's insides. */
const LEAKS =
  /https?:\/\/|<!doctype|<html|\bat\s+\S+\s*\(|stack|postgres|database|sqlstate|econn|cloudflare|vercel|node_modules|internal\/|\/var\/|\/users\//i

/** A failure whose `message` is written for the member. That of any other error is never shown. */
export class WordedError extends Error implements FailureWords {
  constructor(
    message = "",
    readonly english?: string,
  ) {
    super(message)
  }
}

/** The one error of every service call. */
export class ApiError extends WordedError {
  override readonly name = "ApiError"

  constructor(
    words: string | FailureWords,
    /** The HTTP status; 0 for a time-out or a lost connection. */
    readonly statusCode: number,
    readonly retryable: boolean,
    /** The response as it came; absent without a response. */
    readonly body?: string,
  ) {
    const { message, english }: FailureWords = typeof words === "string" ? { message: words } : words
    super(message, english)
  }
}

/**
 * The service did nothing, since the member for whom the request was to go out has left. Never shown: whoever
 * made the request ends without a word.
 */
export class MemberLeftError extends Error {
  override readonly name = "MemberLeftError"
}

/** What the service answered with a refusal, for its `code`, `error`, `msg` or `reason`; empty for any other failure. */
export function refusalOf(error: unknown): Record<string, unknown> {
  const answer = error instanceof ApiError ? parseJson(error.body) : undefined
  return isRecord(answer) ? answer : {}
}

const TOO_MANY_REQUESTS = 429

/** The service has answered, and would answer the same again. */
export const isRefusal = (error: unknown) =>
  error instanceof ApiError &&
  error.statusCode > 0 &&
  error.statusCode < 500 &&
  error.statusCode !== TOO_MANY_REQUESTS

/** A text of the service on one line; undefined where it is empty, too long or has something unfit in it. */
export function serverTextWithin(
  value: unknown,
  limits: { maxLength: number; unfit: RegExp },
): string | undefined {
  if (typeof value !== "string") return undefined
  const text = onOneLine(value)
  return text && text.length <= limits.maxLength && !limits.unfit.test(text) ? text : undefined
}

/** A text of the service, fit to be shown, or undefined. */
export const presentableServerText = (value: unknown): string | undefined =>
  serverTextWithin(value, { maxLength: SERVER_TEXT_MAX_LENGTH, unfit: LEAKS })

function clientMessage(body: string): string | undefined {
  const record = parseJson(body)
  if (!isRecord(record)) return undefined
  const { error, msg, reason, message } = record
  return [error, msg, reason, message].map(presentableServerText).find(Boolean)
}

export function apiErrorUserMessage(status: number, body = ""): FailureWords {
  if (status >= 500) return UNAVAILABLE
  if (status === 401) return SESSION_ENDED
  if (status === 429) return TOO_FAST
  if (status < 400) return UNFINISHED
  const message = clientMessage(body)
  return message ? { message } : (WORDS_BY_STATUS.get(status) ?? UNFINISHED)
}
