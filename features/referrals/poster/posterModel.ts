/*
 * Turns a post into the finished texts and vertical positions of its poster, so that the scene
 * just has to draw them. The position is inferred first, because the title, the detail rows and
 * the middle tag depend on it. The heights then follow from top to bottom: title lines and row
 * count push down the call, the tags and the publisher's card, which takes what room is left.
 * Personal fields pass through publisherOf, which empties them on other people's posts.
 */
import { characterCount, firstCharacters } from "@/core/cutText"
import { isoDayOf } from "@/core/localTime"
import { shanghaiDate } from "@/core/shanghaiTime"
import { joinFacts } from "@/core/textLine"
import type { Referral } from "../record/referral"
import { DETAIL_FONT_SIZE, type DetailRow, fitReferralDetailRow } from "./detailRows"
import { inferredReferralPositionTitle, referralPosterEntityRow, repeatsPosition } from "./position"
import { withoutContactDetails } from "./redaction"
import { cleanInlineText } from "./words"
import { fitReferralCompanyTitle, oneLine, UNTITLED } from "./wrapping"

/** Places on the poster's grid; those of texts are baselines. */
export const DETAIL_CARD_TOP = 102
export const TITLE_TOP = 151
/** The publisher's name ends before the QR square. */
export const PUBLISHER_LINE = { width: 235, fontSize: 21 }
const DETAIL_LINE_HEIGHT = 18
const LOWEST_EDGE = 551
const TAG_LENGTH = 10

/**
 * Ownership has to be stated by the caller, since it decides whether personal fields are printed;
 * apart from the id the rest may be missing.
 */
export type ReferralPosterInput = Pick<Referral, "id"> & Partial<Referral> & { isMine: boolean }

export type ReferralPosterModel = ReturnType<typeof buildReferralPosterModel>

/** The day in Shanghai; today's, for a post without a valid time. */
const formatReferralPosterDate = (at: Referral["at"]): string =>
  isoDayOf(shanghaiDate(at ?? "")) || isoDayOf(shanghaiDate(Date.now()))

function compactOpportunityTag(text: string): string {
  // Tested before the length, so a long position with this word still gets a telling tag. Other
  // texts are replaced, not cut, when they are empty or longer than ten characters.
  if (text.includes("创业伙伴")) return "创业伙伴"
  return text && characterCount(text) <= TAG_LENGTH ? text : "真实机会"
}

const compactTag = (text: string) => firstCharacters(text, TAG_LENGTH)

function detailRowsOf({ note, materialSummary }: ReferralPosterInput, company: string, position: string) {
  const entity = referralPosterEntityRow(company, position)
  const business = cleanInlineText(materialSummary?.companySummary)
  const requirements = cleanInlineText(materialSummary?.roleRequirements)
  const description = repeatsPosition(note, position) ? "" : cleanInlineText(note)
  // At most three rows: a description appears just where there are no requirements. Empty texts
  // and rows that came back null are filtered out, and the layout below counts what remains.
  return [
    entity && fitReferralDetailRow(entity.label, entity.text),
    business && fitReferralDetailRow("业务", business),
    requirements
      ? fitReferralDetailRow("要求", requirements)
      : description && fitReferralDetailRow("说明", description),
  ].filter((row): row is DetailRow => !!row)
}

/** Only the publisher may put their own name, job and year on a poster. */
function publisherOf(referral: ReferralPosterInput) {
  // The empty object lets the fallbacks below fill in for a post of someone else, with no second
  // check of ownership.
  const own: Partial<Referral> = referral.isMine ? referral : {}
  const [role, grade] = [withoutContactDetails(own.role), withoutContactDetails(own.grade)]
  const meta = joinFacts(role, grade)
  const name = withoutContactDetails(own.name)
  return {
    role,
    publisher: oneLine(name, PUBLISHER_LINE.width, PUBLISHER_LINE.fontSize) || "清北校友发布",
    publisherMeta: oneLine(meta, 220, 10) || "身份已验证 · 详情登录可见",
    gradeTag: compactTag(grade) || "清北校友",
  }
}

/**
 * A short id gives a short serial, "r-1" becoming "R1"; the word stands in where no Latin letter
 * or digit is left.
 */
const serialOf = (id: string) =>
  id
    .replace(/[^A-Za-z0-9]/g, "")
    .toUpperCase()
    .slice(-6) || "REFERRAL"

/** Every line of a post's poster, and where the cards end. The `company…` fields are those of its title. */
export function buildReferralPosterModel(referral: ReferralPosterInput) {
  const isBroker = referral.kind === "broker"
  const company = cleanInlineText(referral.company) || UNTITLED
  const position = inferredReferralPositionTitle(referral)
  // Without a position an empty text is passed on, not a bare "招聘：", and the title falls back to
  // its untitled wording.
  const title = fitReferralCompanyTitle(position && `招聘：${position}`)
  const detailRows = detailRowsOf(referral, company, position)
  const { role, publisher, publisherMeta, gradeTag } = publisherOf(referral)

  // If the last title line lies 92 below TITLE_TOP, this is 151 + 92 + 39 = 282. Three rows then
  // put the call at 282 + 36 + 25 = 343, the tags at 353 and the publisher's card at 411.
  const detailTop = TITLE_TOP + title.fontSize + (title.lines.length - 1) * title.lineHeight + 39
  const detailCtaBaseline = detailTop + (detailRows.length - 1) * DETAIL_LINE_HEIGHT + 25
  const tagsTop = detailCtaBaseline + 10
  const publisherCardTop = tagsTop + 58
  // The detail card ends 40 below tagsTop and the next card starts at 58, which leaves 18 between
  // them. The publisher's card is 172 high at most and shrinks so as not to pass LOWEST_EDGE.
  return {
    id: referral.id,
    kindLabel: isBroker ? "帮朋友牵线" : "校友可内推",
    /** Names the saved file, which travels with the picture. */
    company: withoutContactDetails(company),
    companyFontSize: title.fontSize,
    companyLineHeight: title.lineHeight,
    companyLines: title.lines,
    detailRows,
    detailFontSize: DETAIL_FONT_SIZE,
    detailLineHeight: DETAIL_LINE_HEIGHT,
    detailTop,
    detailCta: "扫码看完整详情 · 约聊发布者",
    detailCtaBaseline,
    tagsTop,
    detailCardHeight: tagsTop + 40 - DETAIL_CARD_TOP,
    publisherCardTop,
    publisherCardHeight: Math.min(172, LOWEST_EDGE - publisherCardTop),
    tags: [isBroker ? "机会牵线" : "校友内推", compactOpportunityTag(position || role), gradeTag],
    publisher,
    publisherMeta,
    date: formatReferralPosterDate(referral.at),
    serial: serialOf(referral.id),
  }
}
