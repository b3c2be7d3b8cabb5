import { isRecord, parseJson } from "../json"
import { onOneLine } from "../textLine"

export const API_TIMEOUT_MESSAGE = "请求超时，请稍后再试"
export const API_NETWORK_MESSAGE = "网络连接不稳定，请稍后再试"

const UNFINISHED_MESSAGE = "请求没有完成，请稍后再试"
const UNAVAILABLE_MESSAGE = "服务暂时不可用，请稍后再试"
const SESSION_ENDED_MESSAGE = "登录状态已失效，请重新登录"
const TOO_FAST_MESSAGE = "操作有点快，请稍后再试"
const INVALID_MESSAGE = "提交内容有误，请检查后重试"
const NOT_AVAILABLE_MESSAGE = "当前操作暂不可用"
const NOT_FOUND_MESSAGE = "没有找到相关内容"
const CHANGED_MESSAGE = "状态已经变化，请刷新后重试"

const MESSAGE_BY_STATUS = new Map([
  [400, INVALID_MESSAGE],
  [422, INVALID_MESSAGE],
  [403, NOT_AVAILABLE_MESSAGE],
  [404, NOT_FOUND_MESSAGE],
  [409, CHANGED_MESSAGE],
])

/** The other side of the client's own words. What the service writes is shown as it comes. */
const ENGLISH_SIDES = new Map([
  [API_TIMEOUT_MESSAGE, "The request took too long, please try again later"],
  [API_NETWORK_MESSAGE, "The connection is unstable, please try again later"],
  [UNFINISHED_MESSAGE, "The request was not completed, please try again later"],
  [UNAVAILABLE_MESSAGE, "The service is unavailable for now, please try again later"],
  [SESSION_ENDED_MESSAGE, "Your session has ended, please sign in again"],
  [TOO_FAST_MESSAGE, "That was a little fast, please try again later"],
  [INVALID_MESSAGE, "Something in it is not right, please check it and try again"],
  [NOT_AVAILABLE_MESSAGE, "This is not available at the moment"],
  [NOT_FOUND_MESSAGE, "Nothing was found for this"],
  [CHANGED_MESSAGE, "This has changed meanwhile, please refresh and try again"],
])

/** The client's own words in English; undefined for all others. */
export const englishSideOf = (message: string): string | undefined => ENGLISH_SIDES.get(message)

const SERVER_TEXT_MAX_LENGTH = 180
/** Words that betray an error page, a stack trace or the service's insides. */
const LEAKS =
  /https?:\/\/|<!doctype|<html|\bat\s+\S+\s*\(|stack|postgres|database|sqlstate|econn|cloudflare|vercel|node_modules|internal\/|\/var\/|\/users\//i

/** A failure whose `message` is written for the member. That of any other error is never shown. */
export class WordedError extends Error {
  constructor(
    message = "",
    readonly english = englishSideOf(message),
  ) {
    super(message)
  }
}

/** The one error of every service call. */
export class ApiError extends WordedError {
  override readonly name = "ApiError"

  constructor(
    message: string,
    /** The HTTP status; 0 for a time-out or a lost connection. */
    readonly statusCode: number,
    readonly retryable: boolean,
    /** The response as it came; absent without a response. */
    readonly body?: string,
  ) {
    super(message)
  }
}

/**
 * The service did nothing, because the member for whom the request was to go out has left. Never shown: whoever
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

export function apiErrorUserMessage(status: number, body = ""): string {
  if (status >= 500) return UNAVAILABLE_MESSAGE
  if (status === 401) return SESSION_ENDED_MESSAGE
  if (status === 429) return TOO_FAST_MESSAGE
  if (status < 400) return UNFINISHED_MESSAGE
  return clientMessage(body) ?? MESSAGE_BY_STATUS.get(status) ?? UNFINISHED_MESSAGE
}
