import { HIGHLIGHT_LIMITS, type Highlights } from "@/core/highlights"
import type { Member } from "../../members/member"

export const NO_HIGHLIGHTS: Highlights = { headline: "", points: [], interests: [] }

/** What is done at such times is a pastime. */
const LEISURE = /周末|周[一二三四五六日]|每周|每个月|晚上|清晨|夏天|冬天|业余/

/** As many whole clauses of a sentence as fit; nothing where its first one is too long. */
function clausesWithin(sentence: string, length: number): string {
  if (sentence.length <= length) return sentence
  const end = sentence.slice(0, length + 1).search(/[，,：][^，,：]*$/)
  return end < 0 ? "" : sentence.slice(0, end)
}

const fitted = (sentences: string[], { entries, length }: { entries: number; length: number }) =>
  sentences
    .map((sentence) => clausesWithin(sentence, length))
    .filter(Boolean)
    .slice(0, entries)

/** In the member's own words, by rule where the real service asks a model. It takes a bio or a whole direction. */
export function draftHighlights({ bio, role, company, lately }: Member): Highlights {
  const [first = "", ...others] = bio
    .split(/[\n。！？；!?;]+/)
    .map((sentence) => sentence.trim())
    .filter(Boolean)
  if (!first && !(role.trim() && company.trim())) return NO_HIGHLIGHTS
  const { headline, points, interests } = HIGHLIGHT_LIMITS
  return {
    headline: clausesWithin(first, headline.length) || clausesWithin(role.trim(), headline.length),
    points: fitted([lately?.zh ?? "", ...others.filter((sentence) => !LEISURE.test(sentence))], points),
    interests: fitted(
      others.filter((sentence) => LEISURE.test(sentence)),
      interests,
    ),
  }
}
