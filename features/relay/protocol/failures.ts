/*
 * Turns a failed relay call into a sentence for the member in the current language. A known
 * refusal code picks its own text; failing that the status decides, and last comes a general text
 * for the kind of call that failed.
 */
import { refusalOf } from "@/core/api/errors"
import { ownValue } from "@/core/ownValue"
import { statusCodeOf } from "@/core/writes/writeFailures"
import { ownTexts } from "@/ui/texts/locale"

/**
 * Each text is a pair, Chinese before English. The keys of byCode have to equal the service's
 * codes letter for letter.
 */
const TEXTS = {
  byCode: {
    adult_safety_confirmation_required: [
      "安全确认已失效，请重新确认已满 18 周岁后再开启。",
      "Your safety confirmation expired. Confirm that you are 18+ again.",
    ],
    matrix_event_companion_disabled: [
      "活动同行已暂停开放；仍可预览，已有接力仍可暂停。",
      "Event companion activation is paused. Preview and pause remain available.",
    ],
    activity_companion_not_verified: [
      "这场活动的时间、地点或准入还没完成本轮核验；你仍可先加入自己的行动。",
      "This event has not passed the current time, venue, and access check. You can still keep it as a solo action.",
    ],
    gala_ticket_required: [
      "这场活动先要在团圆会页面点亮自己的名字，再来找人同行。",
      "Light your name on the reunion page first, then look for company.",
    ],
    matrix_course_relay_disabled: [
      "课程互助已暂停开放；仍可预览，已有接力仍可暂停。",
      "Course relay activation is paused. Preview and pause remain available.",
    ],
  },
  signedOut: ["登录状态已失效，请重新登录后继续。", "Your session expired. Sign in again to continue."],
  gone: [
    "这条活动线索尚未同步、已结束或已停止同行。",
    "This event is not synced, has ended, or no longer accepts companions.",
  ],
  options: ["共同线索读取失败，请稍后重试。", "Shared context could not be loaded. Try again shortly."],
  write: [
    "这次接力没有建立，当前状态未被伪造或降级。请稍后重试。",
    "This relay was not created. No fallback match was fabricated.",
  ],
} as const

export function relayErrorCode(error: unknown): string | undefined {
  // The error field may hold something other than text. A number such as 7 gives undefined, so the
  // status decides.
  const code = refusalOf(error).error
  return typeof code === "string" ? code : undefined
}

/** The code goes before the status: a closed gate answers 403, too. */
export function relayFailureMessage(error: unknown, context: "options" | "write"): string {
  const t = ownTexts(TEXTS)
  // Only own keys count: a 403 with the code "constructor" finds nothing here and ends as
  // signedOut.
  const byCode = ownValue(t.byCode, relayErrorCode(error) ?? "")
  if (byCode) return byCode
  const status = statusCodeOf(error)
  if (status === 401 || status === 403) return t.signedOut
  return status === 404 ? t.gone : t[context]
}
