/*
 * Turns a failed request into a sentence for the member. Known codes come first, then the server's
 * own text if it is presentable, then the text of the error, and last the caller's fallback.
 * Check-in failures look up their own codes before they take that same path.
 */
import { presentableServerText, refusalOf } from "@/core/api/errors"
import { failureText } from "@/core/failureText"
import { ownValue } from "@/core/ownValue"
import { EXPEDITION_ADULT_CONFIRMATION_REQUIRED } from "./safety"

/**
 * Read through ownValue, like the check-in table, so a code such as "constructor" finds no
 * inherited property.
 */
const SAFETY_REFUSALS = {
  age_confirmation_required: EXPEDITION_ADULT_CONFIRMATION_REQUIRED,
  safety_version_unsupported: "现场活动安全确认已更新 · 请刷新页面后重新确认",
}

const NOT_CONFIGURED = "这场的定位打卡配置尚未更新 · 请稍后再试"

const CHECKIN_REFUSALS = {
  gps_out_of_range: "还没进入当前地标的打卡范围 · 走近后再试",
  invalid_location: "这次定位数据无效 · 请重新定位并打卡",
  location_inaccurate: "当前位置误差超过 50 米 · 请到开阔处重新定位",
  location_stale: "这次位置读数已过期 · 请重新定位并打卡",
  implausible_speed: "两次点位间的移动状态异常 · 请在当前地标重新定位",
  out_of_order: "只能按顺序打卡 · 请回到当前已解锁地标",
  rate_limited: "刚完成一次打卡 · 请稍等片刻再继续",
  not_member: "你不在这场里，暂时不能打卡",
  not_running: "这场还没开始或已经结束",
  mode_not_ready: "当前玩法还未开放",
  checkin_conflict: "打卡状态刚刚变化 · 已为你保留进度，请重试",
  missing_factor: "这次没有收到定位信息 · 请重新定位并打卡",
  qr_fail: NOT_CONFIGURED,
  no_secret: NOT_CONFIGURED,
}

/** A status line or a bare code, which tells a member nothing. */
const NO_WORDS = /^\d{3}\s|^[a-z_]+$/

/**
 * An empty text also counts as found and ends the search.
 */
const firstText = (...values: unknown[]) => values.find((value) => typeof value === "string") ?? ""

/** The words for a refused request, and for what the phone refused before sending one. */
export function expeditionErrorMessage(error: unknown, fallback: string): string {
  const refusal = refusalOf(error)
  const words =
    ownValue(SAFETY_REFUSALS, firstText(refusal.code, refusal.error)) ??
    presentableServerText(firstText(refusal.msg, refusal.message)) ??
    failureText(error, "").trim()
  // Tested last, whatever the source: "full" and "502 Bad Gateway" both give way to the fallback.
  return words && !NO_WORDS.test(words) ? words : fallback
}

export function expeditionCheckinFailureMessage(error: unknown): string {
  // reason goes before code, so out_of_order with a code of "x" still gets the words about order.
  const refusal = refusalOf(error)
  return (
    ownValue(CHECKIN_REFUSALS, firstText(refusal.reason, refusal.code, refusal.error)) ??
    expeditionErrorMessage(error, "定位打卡没有完成 · 检查网络后重试")
  )
}
