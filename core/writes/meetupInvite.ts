import { serverTextWithin } from "../api/errors"
import { failureText } from "../failureText"
import { isRecord, parseJson } from "../json"
import { requestKeyFrom } from "./clientRequestId"
import { statusCodeOf } from "./writeFailures"

/** What members meet for; the service knows the kinds by these words. */
const MEETUP_KINDS = [
  "喝咖啡",
  "吃饭",
  "喝一杯",
  "线上30分钟",
  "见面聊10分钟",
  "饭搭子",
  "学搭子",
  "逛搭子",
  "运动搭子",
  "棋牌桌游搭子",
  "音乐搭子",
  "活动同行",
  "课程互助",
] as const

export type MeetupKind = (typeof MEETUP_KINDS)[number]

/** The body of an invitation to one member. */
export type MeetupInvite = {
  toUserId: string
  kind: MeetupKind
  message: string
  clientRequestId: string
  /** Both or neither: where an invitation that was handed on comes from. */
  relayIntentId?: string
  itemId?: string
}

/** A group meets for kinds of its own, such as "饭局". */
type GroupInvitation = { kind: string; when: string; peerIds: readonly string[]; topic?: string }

export const groupMeetupRequestKey = ({ kind, when, peerIds, topic = "" }: GroupInvitation): string =>
  requestKeyFrom(["group", kind, when, ...[...peerIds].sort(), topic])

const CHANGED_MESSAGE = "这条邀约的内容变过了 · 请重新发一次"

const MEETUP_ERROR_CODE_COPY = new Map([
  ["cannot_meet_self", "不能约自己"],
  ["idempotency_conflict", CHANGED_MESSAGE],
  ["relay_pair_invalid", "这条邀约缺少有效的来源归属 · 请重新发起"],
  ["meetup_not_created", "邀约没有创建成功 · 请稍后重试"],
])

const MESSAGE_BY_STATUS = new Map([
  [400, "邀约内容不符合要求 · 请检查后重试"],
  [404, "对方还没在圈子里 · 请换一位船员"],
  [409, CHANGED_MESSAGE],
  [429, "发得太频繁了 · 每分钟最多 10 条，稍后再试"],
])

const SERVER_TEXT_MAX_LENGTH = 120
/** Markup, addresses and words that betray the service's insides. */
const UNFIT_TO_SHOW = /[<>]|https?:\/\/|\b(?:stack|sql|database|exception|undefined|null)\b/i

/** A text of the service, fit to be shown, or null. */
const safeMeetupApiMessage = (value: unknown): string | null =>
  serverTextWithin(value, { maxLength: SERVER_TEXT_MAX_LENGTH, unfit: UNFIT_TO_SHOW }) ?? null

function refusalMessage(error: unknown): string | null {
  const body = isRecord(error) && typeof error.body === "string" ? parseJson(error.body) : undefined
  if (!isRecord(body) || typeof body.error !== "string") return null
  return MEETUP_ERROR_CODE_COPY.get(body.error) ?? safeMeetupApiMessage(body.error)
}

/** Why an invitation was not sent. `keepsDraft` adds that what the member wrote is still there. */
export function meetupFailureMessage(error: unknown, { keepsDraft = false } = {}): string {
  const retry = keepsDraft ? "草稿已保留，请重试" : "请重试"
  const retryLater = keepsDraft ? "草稿已保留，请稍后重试" : "请稍后重试"
  const status = statusCodeOf(error)
  if (status === 401) return "登录已失效 · 请重新登录后再发"
  if (status === 0) return `网络连接失败 · ${retry}`
  if (status !== undefined && status >= 500) return `服务暂时不可用 · ${retryLater}`
  if (status === 200) return refusalMessage(error) ?? failureText(error, `发送失败 · ${retry}`)
  const refusal = status !== undefined && status >= 400 ? refusalMessage(error) : null
  return refusal ?? MESSAGE_BY_STATUS.get(status ?? 0) ?? `发送失败 · ${retry}`
}
