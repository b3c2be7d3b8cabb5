import { anyOf, cleanInlineText } from "./words"

const WITHOUT_TEXT = "有清北校友开放这条机会，登录后查看完整岗位说明、JD 与内推方式。"
const LINK = "链接请登录后查看"
const CONTACT = "联系方式请登录后查看"
const BULLETS = "••••"

type Rule = [found: RegExp, replacement: string]

/** A keyword together with the id or code that follows it: "微信 …", "微信号是：…", "微信 ID: …". */
const announced = (keywords: string[], id: RegExp) =>
  new RegExp(`${anyOf(...keywords)}\\s*(?:号码?|ID|id)?[是为]?\\s*[:：]?\\s*${id.source}`, "g")

const MESSENGERS = ["微信", "V信", "v信", "WeChat", "Wechat", "wechat", "VX", "vx", "WX", "wx"]

/** In this order. No replacement holds a letter or digit, so a later rule never touches an earlier one's words. */
const CONTACT_DETAILS: Rule[] = [
  [/(?:https?:\/\/|www\.)\S*/gi, LINK],
  [/[\w.+-]+@[\w.-]+\.[A-Za-z]{2,}/g, "邮箱请登录后查看"],
  // Only with a path: without one it may be a company's name.
  [/[\w.-]+\.(?:com|cn|net|org|io|me)\/\S+/g, LINK],
  // A mobile number, a landline with its area code, and one from abroad.
  [/(?:\+?86[\s-]?)?1[3-9]\d[\s.·–—-]{0,3}\d{4}[\s.·–—-]{0,3}\d{4}/g, CONTACT],
  [/[(（]?\b0\d{2,3}[\s)）-]{1,3}\d{3,4}[\s-]?\d{4}/g, CONTACT],
  [/\+\d[\d\s()-]{7,}\d/g, CONTACT],
  [announced([...MESSENGERS, "联系方式", "联系我"], /[\w-]{4,}/), CONTACT],
  [announced(["QQ", "qq", "QQ群", "电话", "手机"], /\d[\d\s-]{3,}\d/), CONTACT],
  [announced(["内推码", "推荐码", "邀请码", "code", "Code", "CODE"], /[\w-]{3,}/), "内推码请登录后查看"],
]

/** Letters mixed with digits, then anything of ten characters: either may be an id that no keyword announces. */
const MIXED_ID: Rule = [/\b(?=[\w-]*[A-Za-z])(?=[\w-]*\d)[\w-]{6,}\b/g, BULLETS]
const LONG_ID: Rule = [/\b[A-Za-z0-9][\w-]{9,}\b/g, BULLETS]
/** "Engineering", "Full-stack". */
const CAPITALISED_WORD = /^[A-Z][A-Za-z]*(?:-[A-Za-z]+)*$/

const applied = (rules: Rule[], text: string) =>
  rules.reduce((rest, [found, replacement]) => rest.replace(found, replacement), text)

/**
 * Full-width digits and invisible marks, as keyboards and address books leave them, would hide a number from the rules.
 * The mark that joins emoji into one stays.
 */
const inPlainCharacters = (text: string) =>
  text
    .replace(/(?!\u200d\p{Extended_Pictographic})\p{Cf}/gu, "")
    .replace(/[０-９Ａ-Ｚａ-ｚ＠＋－．＿]/g, (wide) => wide.normalize("NFKC"))

/** For names of people and companies, in which a long word is no id. */
export const withoutContactDetails = (text: unknown): string =>
  applied(CONTACT_DETAILS, inPlainCharacters(cleanInlineText(text)))

/** Without links, addresses, numbers and codes: a poster is seen by people who haven't signed in. */
export const redactReferralPosterSummary = (text: unknown): string =>
  applied([MIXED_ID, LONG_ID], withoutContactDetails(text)) || WITHOUT_TEXT

/** For a position and its description, in which a long word of letters alone is no id when it begins with a capital. */
export const redactedPosition = (text: unknown): string =>
  applied([MIXED_ID], withoutContactDetails(text)).replace(LONG_ID[0], (found) =>
    CAPITALISED_WORD.test(found) ? found : BULLETS,
  )
