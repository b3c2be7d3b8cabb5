/*
 * Turns a labelled text of a post into one short, redacted line of the poster's detail card.
 * fitReferralDetailRow works out the width left behind the label and picks a method by label:
 * lists are split, tidied and rejoined with the items that fit, descriptions give a whole sentence
 * or clause, and names are cut to one line. Redaction comes before any shortening.
 */
import { fittingStart } from "@/core/cutText"
import type { Fits } from "@/features/posters/posterText"
import { redactedPosition, redactReferralPosterSummary, withoutContactDetails } from "./redaction"
import { anyOf } from "./words"
import { estimatedPosterTextWidth, fitsWithin, oneLine, TEXT_WIDTH } from "./wrapping"

export const DETAIL_FONT_SIZE = 10.5
const LABEL_GAP = 8

export type DetailRow = { label: "公司" | "项目" | "业务" | "要求" | "说明"; text: string }

/**
 * Applied from top to bottom, and the last entry relies on the first: "边缘计算、人工智能视觉" becomes
 * "边缘计算、AI视觉" and then "边缘AI".
 */
const SHORTER_PHRASES: [phrase: RegExp, shorter: string][] = [
  [/人工智能/g, "AI"],
  [/软硬件一体化(?:技术)?架构/g, "软硬件架构"],
  [/研发测试(?:体系|流程)/g, "研发流程"],
  [/新技术(?:研究与开发|研发)/g, "技术研发"],
  [/技术团队建设/g, "团队建设"],
  [/边缘计算[、，]\s*AI视觉/g, "边缘AI"],
]

const BUSINESS_VERB = anyOf("涉及", "涵盖", "覆盖", "聚焦", "聚焦于", "包括", "包含", "为", "是")

/** How a list is written: what leads into it, what parts its items, and what an item can do without. */
const BUSINESS = {
  leadIn: new RegExp(`^(?:公司|企业)?(?:主要)?业务(?:方向)?${BUSINESS_VERB}?[\\s:：]*`),
  separator: /[;、。，；与]|以?及/,
  filler: new RegExp(`^${anyOf("主要", "聚焦", "聚焦于", "覆盖", "包括", "包含")}`),
}
const REQUIREMENTS: typeof BUSINESS = {
  leadIn: /^(?:岗位|任职|候选人)?要求[\s:：]*/,
  separator: /[;、。，；与]|以及/,
  filler: /^(?:需要|具备|拥有|能够)/,
}

/** Requirements with these words come first, in this order: those at the end may not fit. */
const WEIGHTIEST = ["战略", "架构", "团队", "研发"]

const stripPosterSentencePunctuation = (text: string) => text.replace(/[\s!:;?、。！，：；？]+$/, "").trim()

const splitAt = (text: string, separator: RegExp) =>
  text.split(separator).map(stripPosterSentencePunctuation).filter(Boolean)

/**
 * The lead-in goes once, from the whole text, the filler from each item. An item that was nothing
 * but filler drops out.
 */
const itemsOf = (text: string, { leadIn, separator, filler }: typeof BUSINESS) =>
  splitAt(text.replace(leadIn, ""), separator)
    .map((item) => item.replace(filler, "").trim())
    .filter(Boolean)

/**
 * Three parts give "A、B与C", one part stands alone, and no parts give an empty string.
 */
const naturalPosterList = (parts: string[]) =>
  [parts.slice(0, -1).join("、"), parts.at(-1)].filter(Boolean).join("与")

/** As many of the parts as fit behind the prefix; where none does, as much of the beginning. */
function fitPosterSummaryParts(prefix: string, parts: string[], fits: Fits): string {
  const kept: string[] = []
  // A part that does not fit is skipped, not the end of the search, so a shorter one after it can
  // still get in.
  for (const part of parts) if (fits(prefix + naturalPosterList([...kept, part]))) kept.push(part)
  if (kept.length > 0) return prefix + naturalPosterList(kept)
  // With a prefix but no part that fits, the prefix stands alone without its comma: "5年以上经验，"
  // becomes "5年以上经验".
  return stripPosterSentencePunctuation(fittingStart(prefix || (parts[0] ?? ""), fits))
}

function compactRequirements(text: string, fits: Fits): string {
  const items = itemsOf(text, REQUIREMENTS).map((item) => (/^\d+年以上$/.test(item) ? `${item}经验` : item))
  const experience = items.find((item) => /年|经验/.test(item))
  const others = items.filter((item) => item !== experience)
  // An item with two of the words turns up twice here; the Set below keeps its first, weightier
  // place.
  const weighty = WEIGHTIEST.flatMap((word) => others.filter((item) => item.includes(word)))
  // "熟悉分布式系统", "团队管理" and "架构设计能力" become "负责架构设计能力", "团队管理" and "熟悉分布式系统".
  const duties = [...new Set([...weighty, ...others])].map((item, place) =>
    place > 0 || item.startsWith("负责") ? item : `负责${item}`,
  )
  return fitPosterSummaryParts(experience ? `${experience}，` : "", duties, fits)
}

function compactReferralDetailSummary(
  label: "业务" | "要求",
  text: string,
  maxWidth: number,
  fontSize: number,
): string {
  const fits = fitsWithin(maxWidth, fontSize)
  const short = SHORTER_PHRASES.reduce(
    (rest, [phrase, shorter]) => rest.replace(phrase, shorter),
    redactReferralPosterSummary(text),
  )
  if (label === "要求") return compactRequirements(short, fits)
  return fitPosterSummaryParts("", [...new Set(itemsOf(short, BUSINESS))], fits)
}

/** A whole sentence or clause, never half of one. */
function compactReferralPosterDescription(text: string, maxWidth: number, fontSize: number): string {
  // Candidates are the sentences in order, then the clauses of the first sentence; the first that
  // fits wins, however short.
  const sentences = splitAt(redactedPosition(text), /[!?。！？]/)
  const clauses = splitAt(sentences[0] ?? "", /[;，；]/)
  return [...sentences, ...clauses].find(fitsWithin(maxWidth, fontSize)) ?? "完整机会说明请登录后查看"
}

function fittedText({ label, text }: DetailRow, width: number): string {
  if (label === "说明") return compactReferralPosterDescription(text, width, DETAIL_FONT_SIZE)
  if (label === "业务" || label === "要求")
    return compactReferralDetailSummary(label, text, width, DETAIL_FONT_SIZE)
  return oneLine(withoutContactDetails(text), width, DETAIL_FONT_SIZE)
}

/** Redacted, and shortened to one line behind its label. */
export function fitReferralDetailRow(label: DetailRow["label"], text: string): DetailRow | null {
  const width = TEXT_WIDTH - estimatedPosterTextWidth(`${label}：`, DETAIL_FONT_SIZE) - LABEL_GAP
  const fitted = fittedText({ label, text }, width)
  // An empty result gives null, so the caller can drop the row and no label stands without text.
  return fitted ? { label, text: fitted } : null
}
