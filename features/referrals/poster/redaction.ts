import { anyOf, cleanInlineText } from "./words"

const WITHOUT_TEXT = "有清北校友开放这条机会，登录后查看完整岗位说明、JD 与内推方式。"
const CONTACT = "联系方式请登录后查看"
const BULLETS = "••••"

/** A keyword together with the id or code that follows it. */
const announced = (keywords: string[], shortest: number) =>
  new RegExp(`${anyOf(...keywords)}\\s*[:：]?\\s*[\\w-]{${shortest},}`, "g")

/** In this order. No replacement holds a letter or digit, so a later rule never touches an earlier one's words. */
const REDACTIONS: [found: RegExp, replacement: string][] = [
  [/(?:https?:\/\/|www\.)\S*/gi, "链接请登录后查看"],
  [/[\w.+-]+@[\w.-]+\.[A-Za-z]{2,}/g, "邮箱请登录后查看"],
  [/(?:\+?86[\s-]?)?1[3-9]\d\s?\d{4}\s?\d{4}/g, CONTACT],
  [announced(["微信", "微信号", "WeChat", "wechat", "VX", "vx", "联系方式", "联系我"], 4), CONTACT],
  [announced(["内推码", "推荐码", "邀请码", "code", "Code", "CODE"], 3), "内推码请登录后查看"],
  // Letters mixed with digits, then anything of ten characters: either may be an id that no keyword announces.
  [/\b(?=[\w-]*[A-Za-z])(?=[\w-]*\d)[\w-]{6,}\b/g, BULLETS],
  [/\b[A-Za-z0-9][\w-]{9,}\b/g, BULLETS],
]

/** Without links, addresses, numbers and codes: a poster is seen by people who haven't signed in. */
export function redactReferralPosterSummary(text: unknown): string {
  const cleaned = cleanInlineText(text)
  if (!cleaned) return WITHOUT_TEXT
  return REDACTIONS.reduce((rest, [found, replacement]) => rest.replace(found, replacement), cleaned)
}
