/*
 * Holds the wording for each way a push self-test or a switch of notices can end, as pairs of
 * Chinese and English. `runPushSelfTest` turns the service's answer into a key and looks the text
 * up here. One registration gets full sentences, two get a short line each, so the same outcome is
 * worded in more than one table. Most tables are typed by their keys, so a new outcome without a
 * text fails to compile.
 */
import type { ReceiptState } from "./probePushReceipts"

/**
 * Chinese comes first and English second; swapping them would compile but show the wrong language.
 * `Text` may be a function, and then both languages take the same arguments.
 */
type Texts<Key extends string, Text = string> = Record<Key, readonly [zh: Text, en: Text]>

/** Why the service sent no test notice. */
export const REFUSALS = [
  "invalid-credentials",
  "device-not-registered",
  "no-token",
  "delivery-failed",
  "other",
] as const

/**
 * Adds the case where asking for the receipt itself failed, for instance on a malformed body. It
 * differs from "pending", where the service answered each time but nothing was decided.
 */
export type ReceiptOutcome = ReceiptState | "unverified"

/**
 * Spread into the texts of both the phone's and the browser's switch, so a change here shows in
 * both. `notOn` takes the reason for the failure; `notOff` has none to give.
 */
export const SWITCH_FAILURES = {
  notOn: [(reason: string) => `开启失败 · ${reason}`, (reason: string) => `Could not enable · ${reason}`],
  notOff: ["关闭推送失败 · 请重试", "Could not disable notifications · try again"],
} as const

/**
 * Shown by the check before a test is sent, when no registration is found, so no request goes out.
 */
export const NO_REGISTRATION = [
  "本机没有可用的推送登记 · 请关闭后重新开启",
  "This device has no local push registration · turn notifications off, then on again",
] as const

/** A test of the only registration. `label` is the service behind the relay. */
export const SINGLE = {
  waiting: [
    (label: string) => `Expo 已接单 · 正在核对 ${label} 回执`,
    () => "Expo accepted the test · checking the delivery receipt",
  ],
  unregistered: [
    "服务端没有本机推送登记 · 请关闭后重新开启",
    "This device is not registered on the server · turn notifications off, then on again",
  ],
  unanswered: ["稍后再试", "Try again later"],
} as const

/**
 * Entries that ignore the label are functions too, because the caller picks one by outcome and
 * calls it with the label without looking. With "pending" and "APNs", the English text says that
 * the APNs receipt is not ready yet.
 */
export const SINGLE_RECEIPT: Texts<ReceiptOutcome, (label: string) => string> = {
  "provider-accepted": [
    (label: string) => `${label} 已接受 · 请确认本机实际显示了通知`,
    (label: string) => `${label} accepted the test · confirm it appeared on this device`,
  ],
  "invalid-credentials": [
    (label: string) => `${label} 凭证无效 · 请检查推送凭证`,
    (label: string) => `${label} credentials are invalid · check the push credentials`,
  ],
  "device-not-registered": [
    () => "本机 token 已失效 · 请关闭推送后重新开启",
    () => "This device token is no longer registered · turn notifications off, then on again",
  ],
  "delivery-failed": [
    () => "推送服务拒绝了测试 · 请检查凭证后重试",
    () => "The push provider rejected the test · try again after checking credentials",
  ],
  pending: [
    (label: string) => `Expo 已接单，但 ${label} 回执尚未就绪 · 不能算已送达`,
    (label: string) =>
      `Expo accepted the test, but the ${label} receipt is not ready yet · do not count it as delivered`,
  ],
  unverified: [
    () => "Expo 已接单，但回执核验失败",
    () => "Expo accepted the test, but receipt verification failed",
  ],
}

/** Accepted without a receipt to wait for; `n` registrations. */
export const SINGLE_SENT: Texts<"webpush" | "jpush" | "other", (n: number) => string> = {
  webpush: [
    () => "Web Push 已接受唤醒 · 浏览器可能显示「有新动静」的中性通知",
    () => "Web Push accepted the wake-up · this browser may show the generic “new activity” notification",
  ],
  jpush: [
    () => "极光已接受本机测试 · 该通道无送达回执；请确认本机实际显示",
    () =>
      "JPush accepted this device test · no delivery receipt is available; confirm it appeared on this phone",
  ],
  other: [
    (n: number) => `推送服务已接单 · ${n} 个登记；请确认设备实际显示`,
    (n: number) => `Push provider accepted the test · ${n} registration(s); confirm it appeared`,
  ],
}

/**
 * Used when `sent` is not above zero. The keys come from `REFUSALS`, the same list that the answer
 * is parsed against, and an unknown reason is parsed as "other", so the lookup finds a text.
 */
export const SINGLE_REFUSED: Texts<(typeof REFUSALS)[number]> = {
  "invalid-credentials": [
    "推送凭证无效 · 请检查服务端凭证配置",
    "Push credentials are invalid · check the provider configuration",
  ],
  "device-not-registered": [
    "本机推送登记已失效 · 请关闭后重新开启",
    "This device registration is stale · turn notifications off, then on again",
  ],
  "no-token": ["还没开推送 token · 先点『开启推送』", "No push token yet · enable push first"],
  "delivery-failed": [
    "这台设备已登记，但推送服务暂时没送达 · 请稍后再试",
    "This device is registered, but the push service is temporarily unreachable · try again shortly",
  ],
  other: ["推送测试未完成 · 请稍后再试", "Push test did not complete · try again shortly"],
}

/**
 * Besides the outcomes of a receipt, a test can end without one: "unregistered" for a 409,
 * "unanswered" for another failed request, and "refused" when the answer gives no receipt to wait
 * for and no more telling reason.
 */
type Line = ReceiptOutcome | "refused" | "unregistered" | "unanswered"

/** The platform's line of a test of both registrations. */
export const PLATFORM_LINE: Texts<Line> = {
  "provider-accepted": ["FCM 已接受本机（请确认实际显示）", "FCM accepted this device (confirm display)"],
  "invalid-credentials": ["FCM：凭证无效", "FCM: credentials are invalid"],
  "device-not-registered": ["FCM：本机登记已失效", "FCM: this device registration is stale"],
  "delivery-failed": ["FCM：服务商拒绝本机测试", "FCM: provider rejected the test"],
  pending: [
    "Expo 已接单；FCM 回执待定（不能算送达）",
    "Expo accepted; FCM receipt pending (not delivered yet)",
  ],
  unverified: ["Expo 已接单；FCM 回执核验失败", "Expo accepted; FCM receipt verification failed"],
  refused: ["Expo/FCM：服务商未接受本机测试", "Expo/FCM: provider did not accept the test"],
  unregistered: ["FCM：登记已不属于当前账号", "FCM: no longer bound to this account"],
  unanswered: ["Expo/FCM：请求未能核验", "Expo/FCM: could not verify the request"],
}

/**
 * No receipt follows here, so the answer to the send decides alone: `sent` above zero is
 * "accepted", a stale registration keeps its own line, and other reasons, bad credentials
 * included, become "refused".
 */
export const JPUSH_LINE: Texts<
  "accepted" | "device-not-registered" | "refused" | "unregistered" | "unanswered"
> = {
  accepted: [
    "极光网关已接受本机（无送达回执；请确认显示）",
    "JPush gateway accepted this exact device (no receipt; confirm display)",
  ],
  "device-not-registered": ["极光：本机登记已失效", "JPush: this device registration is stale"],
  refused: ["极光：网关未接受本机测试", "JPush: gateway did not accept the test"],
  unregistered: ["极光：登记已不属于当前账号", "JPush: no longer bound to this account"],
  unanswered: ["极光：请求未能核验", "JPush: could not verify the request"],
}
