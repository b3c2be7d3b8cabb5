// How a result's texts are made to fit the persona poster.
import { cutText, wholeCharacters } from "@/core/cutText"
import { posterTextUnits, wordmarkRuns } from "./posterText"
import {
  PROFILE_POSTER_BRAND_DIVIDER,
  PROFILE_POSTER_BRAND_REVERSE_INK,
  PROFILE_POSTER_BRAND_SIGNATURE,
  PROFILE_POSTER_EXCLUSIVE_GOLD,
  PROFILE_POSTER_EXCLUSIVE_LABEL,
  PROFILE_POSTER_TYPE,
} from "./profilePosterLayout"

/** The title is never wrapped. */
export function posterTitleFontSize(title: string): number {
  const units = posterTextUnits(title)
  if (units <= 4) return PROFILE_POSTER_TYPE.title.size
  return units <= 5 ? 23 : PROFILE_POSTER_TYPE.title.minSize
}

const CLOSING_MARK = /[，。！？；：、,.!?;:]/

/** Lines of about equal length, none of which begins with a closing mark. The last takes whatever is left. */
export function wrapPosterLines(text: string, unitsPerLine: number, maxLines: number): string[] {
  const trimmed = text.trim()
  const total = posterTextUnits(trimmed)
  const count = Math.min(maxLines, Math.max(1, Math.ceil(total / unitsPerLine)))
  const target = count === 1 ? unitsPerLine : Math.min(unitsPerLine, Math.ceil((total / count) * 10) / 10)

  const lines: string[][] = []
  let width = 0
  for (const character of wholeCharacters(trimmed)) {
    const units = posterTextUnits(character)
    const line = lines.at(-1)
    const fits = width + units <= target
    if (line && (fits || CLOSING_MARK.test(character) || lines.length >= maxLines)) {
      line.push(character)
      if (fits) width += units
    } else {
      lines.push([character])
      width = units
    }
  }

  // A single character is not left alone on the last line.
  const [beforeLast, last] = lines.slice(-2)
  if (beforeLast && last && posterTextUnits(last.join("")) <= 1) last.unshift(...beforeLast.splice(-1))
  return lines.map((line) => line.join(""))
}

/** For Latin words: one line, or two that part at the blank nearest the middle. */
export function wrapPosterWords(text: string, unitsPerLine: number): string[] {
  const trimmed = text.trim()
  const offMiddle = (at: number) => Math.abs(at - (trimmed.length - 1) / 2)
  const [blank] = [...trimmed.matchAll(/ /g)]
    .map(({ index }) => index)
    .sort((a, b) => offMiddle(a) - offMiddle(b))
  if (blank === undefined || posterTextUnits(trimmed) <= unitsPerLine)
    return wrapPosterLines(trimmed, unitsPerLine, 2)
  return [trimmed.slice(0, blank), trimmed.slice(blank + 1)]
}

export const SHORT_TAGS = new Map([
  ["分场景的几拨", "分场景"],
  ["只告验证过的", "验证过"],
  ["看状态脑子好", "看状态"],
  ["在意自己满意", "自己满意"],
  ["理思路出方案", "理思路"],
  ["什么都自己扛", "自己扛"],
  ["别人先开口", "等开口"],
  ["对方先证明", "先证明"],
  ["单点深聊型", "单点深聊"],
  ["关系高密度", "高密度"],
])

export const compactPosterTag = (tag: string): string =>
  SHORT_TAGS.get(tag) ?? (tag.length <= 5 ? tag : cutText(tag.replace(/[的了着过]/g, ""), 4))

/** The tags of the four plaques: the result's own, then two fixed ones. */
export const filledPosterTags = (tags: readonly string[]): string[] =>
  [...new Set([...tags, "人格航图", "清北同频"])].slice(0, 4)

export const DEFAULT_POSTER_KICKER = "你 是"

const bareWords = (text: string) => text.replace(/[\s，。！？、,.!?]/g, "")

/** A kicker that only repeats the subtitle gives way. */
export const dedupePosterKicker = (kicker: string, subtitle: string): string =>
  bareWords(kicker) && bareWords(kicker) === bareWords(subtitle) ? DEFAULT_POSTER_KICKER : kicker

export type BrandSegment = { text: string; color: string; role: "wordmark" | "exclusive" }

/** The footer line in its colours. Only the brand's signature has more than one. */
export function profilePosterBrandSegments(text: string): BrandSegment[] {
  const [ink, bar] = [PROFILE_POSTER_BRAND_REVERSE_INK, PROFILE_POSTER_BRAND_DIVIDER]
  if (text !== PROFILE_POSTER_BRAND_SIGNATURE) return [{ text, color: ink, role: "wordmark" }]
  const wordmark = [...wordmarkRuns({ ink, bar }), { text: " · ", color: bar }]
  return [
    ...wordmark.map((run): BrandSegment => ({ ...run, role: "wordmark" })),
    { text: PROFILE_POSTER_EXCLUSIVE_LABEL, color: PROFILE_POSTER_EXCLUSIVE_GOLD, role: "exclusive" },
  ]
}
