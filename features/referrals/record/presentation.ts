import { clockOf, slashedPastDayOf } from "@/core/localTime"
import type { ReferralKind } from "./referral"

/** As members see their own posts. */
export const KIND_TEXTS = {
  offer: ["我可内推", "I can refer"],
  seek: ["我求内推", "I need a referral"],
  broker: ["帮朋友推", "For a friend"],
} as const

export const REQUEST_IS_UNSEEN = [
  "仅你能看到这条记录 · 对外只计入匿名求推人数",
  "Only you see this · to others it is one in an anonymous count",
] as const

export const WAITING_FOR_OFFER = [
  "正在等待这家公司的校友发布内推机会。",
  "Waiting for an alum at this company to post a referral.",
] as const

export const UNLISTED_REQUEST = [
  "已保存到「我的求推」· 该公司不在公开目录，不进入公开聚合",
  "Saved under “My requests” · the company isn't in the directory, so it isn't counted publicly",
] as const

export const KIND_ACCENTS: Record<ReferralKind, string> = {
  offer: "#3b5c2a",
  seek: "#5b6f91",
  broker: "#9a6a2a",
}

/**
 * "3/7", or "3/7 09:05", with the year once that is long ago; empty where there is no time. By hand, since `Intl` is slow
 * for a long list.
 */
export function referralDate(
  time: number | string | undefined,
  now: number,
  { withTime = false } = {},
): string {
  if (!time) return ""
  const day = slashedPastDayOf(time, now)
  return day && withTime ? `${day} ${clockOf(time)}` : day
}
