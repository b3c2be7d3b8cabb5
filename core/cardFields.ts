import { cutText } from "./cutText"

/** The texts of a member's card, each with its greatest length in UTF-16 units. */
export const CARD_TEXT_LIMITS = {
  name: 40,
  nickname: 60,
  englishName: 60,
  school: 40,
  grade: 40,
  hometown: 40,
  city: 80,
  workCity: 40,
  company: 200,
  role: 200,
} as const

export type CardTextField = keyof typeof CARD_TEXT_LIMITS

export const TAG_LIMITS = { entries: 20, length: 40 } as const
/** The least length holds for a bio that isn't empty. */
export const BIO_LIMITS = { least: 10, most: 600 } as const
export const VOYAGE_TEXT_LIMIT = 80

/** The stored values, in both languages of the app. */
export const SCHOOLS = ["zu", "北大"] as const

/** One of these two stays on a card, as confirmed: by a school mail, or by a member who came by photo. */
export const isConfirmedSchool = (school: string): boolean => SCHOOLS.some((known) => known === school)

export const PROGRAMS = [
  ...["本科", "硕士", "博士", "博士后", "双学位", "交换生", "进修"],
  ...["MBA", "GMBA", "FMBA", "EMBA", "MEM", "MPA", "MPAcc", "MCFO", "数字经济", "技术转移"],
] as const

const GRADE_SEPARATOR = " · "

export const fitCardText = (field: CardTextField, text: string) =>
  cutText(text.trim(), CARD_TEXT_LIMITS[field])

export const fitBio = (text: string) => cutText(text.trim(), BIO_LIMITS.most)

export function fitTags(tags: readonly string[]): string[] {
  const fitted = tags.map((tag) => cutText(tag.trim(), TAG_LIMITS.length)).filter(Boolean)
  return [...new Set(fitted)].slice(0, TAG_LIMITS.entries)
}

export const hasTag = (tags: readonly string[], tag: string): boolean =>
  tags.some((one) => one.toLowerCase() === tag.toLowerCase())

/** The card's own tags, and behind them those of the others that it lacks, as far as there is room. */
export function joinTags(own: readonly string[], others: readonly string[]): string[] {
  const lacking = fitTags(others).filter((tag) => !hasTag(own, tag))
  return [...own, ...lacking.slice(0, Math.max(0, TAG_LIMITS.entries - own.length))]
}

export const parseTags = (text: string): string[] => fitTags(text.split(/[\s,，、]+/))

/** An untouched field still is the list that filled it: split anew, a tag with a blank would fall apart. */
export const tagsOfField = (text: string, filledFrom: readonly string[]): string[] =>
  text === filledFrom.join(" ") ? fitTags(filledFrom) : parseTags(text)

export const isClassYear = (text: string) => /^(19|20)\d\d$/.test(text)

export const joinGrade = (year: string, program: string): string =>
  fitCardText("grade", [year.trim(), program.trim()].filter(Boolean).join(GRADE_SEPARATOR))

/** A grade that doesn't begin with a year is all programme. */
export function splitGrade(grade: string): { year: string; program: string } {
  const [first = "", ...rest] = grade.split(GRADE_SEPARATOR)
  return isClassYear(first.trim())
    ? { year: first.trim(), program: rest.join(GRADE_SEPARATOR).trim() }
    : { year: "", program: grade.trim() }
}
