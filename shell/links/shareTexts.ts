/*
 * Builds the messages that go out with a link to the app or to one activity, shout or referral.
 * Each text function puts a sentence together and ends it with an address from `shareLinks`. The
 * activity and shout headlines test the id with the same check that `shareRelayLink` uses, so text
 * and link fall back together: an id that can't stand in a short link gives the general closing
 * line and an invitation.
 */
import type { Language } from "@/ui/texts/pairs"
import { BRAND, BRAND_POSITION, BRAND_TAGLINE } from "./brand"
import { CAMPAIGN_CODE, inviteLink, isShareRelayId, type LinkSender, shareRelayLink } from "./shareLinks"

/**
 * Drops parts that are empty, false or undefined before joining, so a missing title or body leaves
 * no blank line.
 */
const lines = (...parts: Array<string | false | undefined>) => parts.filter(Boolean).join("\n")

export const inviteShareText = (code: string, ownerId?: string): string =>
  `我在用 ${BRAND}（${BRAND_POSITION}）——点链接进来认识有意思的人，${BRAND_TAGLINE}：${inviteLink(code, ownerId)}`

/** Without `pct`, the share of members who answered alike, the text says nothing of the others. */
export function probeShareText(
  probeNo: number,
  pct: number | undefined,
  code?: string,
  ownerId?: string,
  language: Language = "zh",
): string {
  // The owner goes along only with a code of the member's own. With no code and the owner "m9",
  // the link carries PLOVER and no `u`.
  const link = inviteLink(code || CAMPAIGN_CODE, code ? ownerId : undefined)
  // Compared with undefined and not tested for truth, so a share of 0 is still told as 0%.
  const [alike, alikeEnglish] =
    pct === undefined ? ["", ""] : [` · 全船 ${pct}% 和我想的一样`, ` · ${pct}% answered like me`]
  return language === "en"
    ? `${BRAND} · Daily Probe No. ${probeNo}${alikeEnglish} ⚓\nWhat would you choose? Answer one question → ${link}`
    : `${BRAND} · 今日一问 第 ${probeNo} 期${alike} ⚓\n你会怎么选？点进来答一题 → ${link}`
}

type SharedActivity = { id: string; title?: string; school?: string; when?: string; location?: string }

export function activityShareHeadline({ id, title, school, when, location }: SharedActivity): string {
  const closing = `在 ${BRAND} 看谁也去、顺路一起`
  if (!isShareRelayId(id)) return closing
  // Blank parts go before the join, so an activity with only a time shows no stray separator.
  const place = [school, when, location].map((part) => part?.trim()).filter(Boolean)
  return lines(title?.trim(), place.join(" · "), closing)
}

export const activityShareText = (activity: SharedActivity, sender: LinkSender): string =>
  `${activityShareHeadline(activity)}：${shareRelayLink("activity", activity.id, sender)}`

type SharedShout = { id: string; typeLabel?: string; body?: string; whenText?: string }

function shoutShareHeadline(
  { id, typeLabel, body, whenText }: SharedShout,
  language: Language = "zh",
): string {
  const isChinese = language === "zh"
  const closing = isChinese
    ? `接得住就来接，接不住帮 TA 转给对的人 —— ${BRAND}`
    : `Help if you can, or pass this to the right person — ${BRAND}`
  if (!isShareRelayId(id)) return closing
  return lines(
    typeLabel && `${isChinese ? "喊一声" : "Shout"} · ${typeLabel}`,
    body?.trim(),
    whenText && `⏱ ${whenText}`,
    closing,
  )
}

/** A shout's link never names who sends it on. */
export function shoutShareText(
  shout: SharedShout,
  { code, locale = "zh" }: { code?: string; locale?: Language } = {},
): string {
  const colon = locale === "zh" ? "：" : ": "
  return shoutShareHeadline(shout, locale) + colon + shareRelayLink("shout", shout.id, { code })
}

export const REFERRAL_SHARE_HEADLINE = `清北校友内推 · 只在同学之间。登录 ${BRAND} 看这条机会`

export const referralShareText = (referralId: string, sender: LinkSender): string =>
  `${REFERRAL_SHARE_HEADLINE}：${shareRelayLink("referral", referralId, sender)}`
