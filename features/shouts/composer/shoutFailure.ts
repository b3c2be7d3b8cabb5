/*
 * Turns whatever a failed post threw into one Chinese line for the member. The checks run from
 * general to particular: errors that are no ApiError, a lost session and 5xx answers settle it
 * first, then the profile gate, then the service's own words, and last a text chosen by status.
 */
import { ApiError, presentableServerText, refusalOf } from "@/core/api/errors"
import { HEAVY_GATE_PCT } from "@/core/progression/gates"

const LONGEST_REASON = 120
const TECHNICAL = /[<>]|\b(?:sql|exception|undefined|null)\b/i

const NOT_SENT = "没有发出 · 草稿已保留，请重试"
const BY_STATUS = new Map([
  [0, "网络连接失败 · 草稿已保留，请重试"],
  [400, "填写内容未通过校验 · 草稿已保留，请检查后重试"],
  [403, "当前账号暂时不能发布这类请求 · 草稿已保留"],
  [429, "还有请求尚未收尾 · 草稿已保留，请先处理已有请求"],
])

function safeBusinessMessage(value: unknown): string | undefined {
  // Text of exactly 120 characters still passes; a longer one, or one with an angle bracket or a
  // word such as "undefined", is dropped so that the caller goes on looking.
  const text = presentableServerText(value)
  return text && text.length <= LONGEST_REASON && !TECHNICAL.test(text) ? text : undefined
}

export const shoutProfileRequirementMessage = (currentPct: number, requiredPct = HEAVY_GATE_PCT): string =>
  `这类请求会动用真人在校资源 · 画像达到 ${requiredPct}% 后才能发出（当前 ${currentPct}%）`

export function isShoutProfileGateError(error: unknown): boolean {
  const { gated, requiredPct } = refusalOf(error)
  return (
    error instanceof ApiError &&
    error.statusCode === 403 &&
    gated === "pct" &&
    typeof requiredPct === "number"
  )
}

/** In Chinese. `knownPct` stands in where the service's refusal doesn't tell the member's own percentage. */
export function shoutFailureMessage(error: unknown, knownPct?: number): string {
  if (!(error instanceof ApiError)) return NOT_SENT
  const { statusCode } = error
  if (statusCode === 401) return "登录已失效 · 请重新登录，草稿已保留"
  if (statusCode >= 500) return "服务暂时不可用 · 草稿已保留，请稍后重试"

  const refusal = refusalOf(error)
  if (isShoutProfileGateError(error)) {
    const pct = typeof refusal.currentPct === "number" ? refusal.currentPct : knownPct
    const current = pct === undefined ? "" : `（当前 ${pct}%）`
    return `画像达到 ${refusal.requiredPct}% 后才能发出${current} · 草稿已保留，点此继续完善`
  }
  // The first field that passes the filter wins, so an unusable `error` gives way to `reason`,
  // then `msg`.
  const reason = [refusal.error, refusal.reason, refusal.msg].map(safeBusinessMessage).find(Boolean)
  // A 429 without usable words gets its entry above; a 409 has none and ends at NOT_SENT.
  return reason ? `${reason} · 草稿已保留` : (BY_STATUS.get(statusCode) ?? NOT_SENT)
}
