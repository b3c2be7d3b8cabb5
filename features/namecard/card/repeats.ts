// A card is small: nothing that one section says is said again by another.

import { firstCharacters } from "@/core/cutText"
import type { Me } from "@/core/queries/me"
import { withoutBlanks } from "@/core/textLine"

const LEAST_NAME_LENGTH = 2
const CITY_ENDINGS = ["", "人", "工作", "在职", "老家", "base", "base地"]

const UNIT =
  /学生会|研究生会|研会|团委|学委会|社联|社团|班委会|(?:\d{2,4})?[Pp] ?\d+|[\d一二三四五六七八九十]{1,3}/
const ROLE_WORD = /团支书|副班长|班长|书记|副主席|主席|部长|会长|队长|委员长|组长|学委|社长/
const CAMPUS_ROLE = new RegExp(`(?:(?:${UNIT.source}) ?班? ?)?(?:${ROLE_WORD.source})`, "g")

const comparable = (text: string) => text.replace(/[\s，,、。.·;；!！?？:：]/g, "")

/** A single character would be found in too many texts. */
const telling = (...names: string[]) =>
  names.map((name) => name.trim()).filter(({ length }) => length >= LEAST_NAME_LENGTH)

export const holdsEither = (one: string, other: string) =>
  withoutBlanks(one).includes(withoutBlanks(other)) || withoutBlanks(other).includes(withoutBlanks(one))

/** Without the items that name the member's company, or are nothing but their school or city. */
export function dedupePoints(items: readonly string[], { company, school, grade, city }: Me): string[] {
  const schoolAndGrade = [school.trim(), grade.trim()]
  const said = [
    ...telling(school, schoolAndGrade.join(" "), schoolAndGrade.join("")),
    ...telling(...city.split(/[\s,，、]+/)).flatMap((place) => CITY_ENDINGS.map((ending) => place + ending)),
  ]
  return items.filter((item) => {
    const text = item.trim()
    return text !== "" && !said.includes(text) && !telling(company).some((name) => text.includes(name))
  })
}

export function dedupeHeadline(headline: string, { company, school }: Me): string {
  const pieces = headline
    .split(/[，,、/]/)
    .map((piece) => piece.trim())
    .filter(Boolean)
  const kept = pieces.filter((piece) => !telling(company, school).some((name) => piece.includes(name)))
  return kept.join("，") || (pieces[0] ?? headline.trim())
}

/** An office held on campus, such as "P4班长", which moves from the points to the school line. */
export function extractSchoolRole({ bio, nickname }: Me, points: readonly string[]) {
  const role = [...points, bio]
    .flatMap((text) => text.match(CAMPUS_ROLE) ?? [])
    .map(withoutBlanks)
    .find((found) => found !== withoutBlanks(nickname))
  return { role: role ?? "", points: points.filter((point) => !role || !withoutBlanks(point).includes(role)) }
}

/** Of two texts of which one holds the other, the longer stays, in the place of the earlier. */
export function dedupeHighlights(givenHeadline: string, givenPoints: readonly string[]) {
  let headline = givenHeadline
  const points: string[] = []
  for (const point of givenPoints) {
    const form = comparable(point)
    const headlineForm = comparable(headline)
    if (form === "" || headlineForm.includes(form)) continue
    if (headlineForm !== "" && form.includes(headlineForm)) {
      headline = point
      continue
    }
    const forms = points.map(comparable)
    const twin = forms.findIndex((kept) => holdsEither(kept, form))
    if (twin < 0) points.push(point)
    else if (!forms[twin]?.includes(form)) points[twin] = point
  }
  return { headline, points }
}

/** Items that begin with the same two characters, a Chinese one among them, become one. */
export function mergeParallel(items: readonly string[]): string[] {
  const groups = new Map<string | number, string[]>()
  for (const [index, item] of items.entries()) {
    const beginning = firstCharacters(item, 2)
    const key = /[\u4e00-\u9fff]/.test(beginning) ? beginning : index
    groups.set(key, [...(groups.get(key) ?? []), item])
  }
  return [...groups.values()].map((group) => group.join(" · "))
}
