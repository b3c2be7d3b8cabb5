import { characterCount } from "@/core/cutText"
import type { Referral } from "../record/referral"
import { redactedPosition } from "./redaction"
import { anyOf, cleanInlineText } from "./words"

// Members write the opening wherever there is room: "某科技 ｜ 招聘算法工程师" is a company as often as a note.

const RECRUITING = anyOf("寻找", "寻觅", "招募", "招聘", "诚聘", "诚邀", "寻求", "征集")
const QUANTITY = anyOf("一位", "一名", "若干", "若干名", "几位")
const POSITION = new RegExp(`${RECRUITING}[\\s:：]*(?![\\s:：])${QUANTITY}?\\s*([^[\\]|【】｜]{2,40})`, "u")
const RECRUITING_WORDS = new RegExp(`${RECRUITING}|${QUANTITY}`, "g")
const FROM_RECRUITING_ON = new RegExp(`${RECRUITING}.*$`)
const NO_POSITION = /^(?:项目)?(?:招募|招聘|人才|人员|伙伴|同学)$/
const ORGANISATION = /(?:公司|集团|研究院|实验室|中心|机构|工作室|团队)$/
const LONGEST_BARE_TITLE = 24

/** Without the brackets around it, of which the other half may stand in another piece; "远帆（北京）" keeps its own. */
function withoutBrackets(text: string): string {
  const bare = text.replace(/^[([【（]|[)\]】）]$/g, "").trim()
  return bare === text || (isBalanced(text) && !isBalanced(bare)) ? text : withoutBrackets(bare)
}

function isBalanced(text: string): boolean {
  let depth = 0
  for (const bracket of text.match(/[([【（)\]】）]/g) ?? []) {
    depth += /[([【（]/.test(bracket) ? 1 : -1
    if (depth < 0) return false
  }
  return depth === 0
}

const piecesOf = (text: string) =>
  text
    .split(/[|｜]/)
    .map((piece) => withoutBrackets(piece.trim()))
    .filter(Boolean)

const positionIn = (candidate: string) =>
  (POSITION.exec(candidate)?.[1] ?? "")
    .replace(/^(?:共同|能够|可以|愿意)\s*/, "")
    .replace(/[!:;?。！，：；？]\s*$/, "")
    .trim()

function extractRecruitmentPosition(text: unknown): string {
  const bare = withoutBrackets(cleanInlineText(text))
  if (!bare) return ""
  // Redacted before it is cut: half of a number or an address would no longer be recognised.
  const redacted = redactedPosition(bare)
  return [redacted, ...piecesOf(redacted)].map(positionIn).find((one) => one && !NO_POSITION.test(one)) ?? ""
}

type PositionSources = Partial<Pick<Referral, "company" | "note" | "materialSummary">>

/** Redacted; empty where the post names no position. */
export function inferredReferralPositionTitle({ company, note, materialSummary }: PositionSources): string {
  const summarised = cleanInlineText(materialSummary?.positionTitle)
  if (summarised) return redactedPosition(summarised)
  const extracted = extractRecruitmentPosition(company) || extractRecruitmentPosition(note)
  if (extracted) return extracted
  const bare = cleanInlineText(note)
  const isTitle = bare && characterCount(bare) <= LONGEST_BARE_TITLE && !/[。！，：；？]/.test(bare)
  return isTitle ? redactedPosition(bare) : ""
}

/** Whether the note says no more than the title, "招聘：" and the position. */
export function repeatsPosition(note: unknown, position: string): boolean {
  const others = redactedPosition(note).replace(position, "").replace(RECRUITING_WORDS, "")
  return !!position && !/[\p{L}\p{N}•]/u.test(others)
}

/** Who is hiring: the company field without the position that the title already shows. */
export function referralPosterEntityRow(company: unknown, positionTitle: string) {
  const bare = cleanInlineText(company)
  const holdsTitle = (piece: string) =>
    !!positionTitle && (piece.includes(positionTitle) || extractRecruitmentPosition(piece) === positionTitle)
  const name = piecesOf(bare)
    .map((piece) => (holdsTitle(piece) ? piece.replace(FROM_RECRUITING_ON, "").trim() : piece))
    .find(Boolean)
  const text = name?.replace(/(?:项目)?招募$/, "").trim()
  if (!text || text === positionTitle) return null
  return { label: bare.includes("项目") && !ORGANISATION.test(text) ? "项目" : "公司", text } as const
}
