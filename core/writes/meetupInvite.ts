import { serverTextWithin } from "../api/errors"
import { failureText, failureWords } from "../failureText"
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

type Worded = readonly [chinese: string, english: string]

const wordsOf = ([message, english]: Worded) => failureWords({ message, english })

const CHANGED: Worded = [
  "这条邀约的内容变过了 · 请重新发一次",
  "This invitation has changed · please send it again",
]

const SIGNED_OUT: Worded = [
  "登录已失效 · 请重新登录后再发",
  "Your session has ended · please sign in again to send it",
]

const MEETUP_ERROR_CODE_COPY = new Map<string, Worded>([
  ["cannot_meet_self", ["不能约自己", "You can't invite yourself"]],
  ["idempotency_conflict", CHANGED],
  [
    "relay_pair_invalid",
    [
      "这条邀约缺少有效的来源归属 · 请重新发起",
      "Where this invitation came from is no longer known · please start it again",
    ],
  ],
  [
    "meetup_not_created",
    ["邀约没有创建成功 · 请稍后重试", "The invitation wasn't created · please try again later"],
  ],
])

const WORDED_BY_STATUS = new Map<number, Worded>([
  [
    400,
    [
      "邀约内容不符合要求 · 请检查后重试",
      "Something in the invitation isn't right · please check it and try again",
    ],
  ],
  [404, ["对方还没在圈子里 · 请换一位船员", "They aren't in the circle yet · please choose somebody else"]],
  [409, CHANGED],
  [
    429,
    [
      "发得太频繁了 · 每分钟最多 10 条，稍后再试",
      "Too many at once · 10 a minute at most, please try again later",
    ],
  ],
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
  const worded = MEETUP_ERROR_CODE_COPY.get(body.error)
  return worded ? wordsOf(worded) : safeMeetupApiMessage(body.error)
}

const RETRY: Worded = ["请重试", "please try again"]
const RETRY_LATER: Worded = ["请稍后重试", "please try again later"]

/** Why an invitation was not sent. `keepsDraft` adds that what the member wrote is still there. */
export function meetupFailureMessage(error: unknown, { keepsDraft = false } = {}): string {
  const [kept, keptEnglish] = keepsDraft ? ["草稿已保留，", "your draft is kept, "] : ["", ""]
  const andThen = ([why, whyEnglish]: Worded, [then, thenEnglish]: Worded) =>
    wordsOf([`${why} · ${kept}${then}`, `${whyEnglish} · ${keptEnglish}${thenEnglish}`])

  const status = statusCodeOf(error)
  if (status === 401) return wordsOf(SIGNED_OUT)
  if (status === 0) return andThen(["网络连接失败", "No connection"], RETRY)
  if (status !== undefined && status >= 500)
    return andThen(["服务暂时不可用", "The service is unavailable for now"], RETRY_LATER)
  const failed = andThen(["发送失败", "Sending failed"], RETRY)
  if (status === 200) return refusalMessage(error) ?? failureText(error, failed)
  const refusal = status !== undefined && status >= 400 ? refusalMessage(error) : null
  const worded = WORDED_BY_STATUS.get(status ?? 0)
  return refusal ?? (worded ? wordsOf(worded) : failed)
}
