import type { Person } from "../sentences/names"
import { NO_PLAN, peopleAfter } from "./plan"
import { readMessage } from "./readMessage"

/** "第二个不要", "最后那位换掉": by their places at the table. */
const PLACES: readonly (readonly [RegExp, number])[] = [
  [/(第一|头一|最前面那?|最上面那?)[个位]|\bthe first( one)?\b/gi, 0],
  [/第二[个位]|\bthe second( one)?\b/gi, 1],
  [/第三[个位]|\bthe third( one)?\b/gi, 2],
  [/第四[个位]|\bthe fourth( one)?\b/gi, 3],
  [/最后(面)?[那一]?[个位]|\bthe last( one)?\b/gi, -1],
]
/** "乔律师", "叶同学", "老尹" */
const BY_FAMILY_NAME =
  /(\p{Script=Han})(?:律师|医生|老师|教授|同学|总|大夫|导|[学师]?[哥姐兄弟妹])(?!的?[生会姐妹])|(?<!\p{Script=Han})[老小](\p{Script=Han})(?=$|[^\p{Script=Han}]|[一上说最太也不就去来那和跟])/gu

/** "那叫上他" */
const CALLS_THEM = /([叫喊约请带拉加]上?)[他她](?![们的])/

type Rows<P> = readonly (readonly P[])[]

/** A message with the names of those whom it calls by their family name. */
export const withFullNames = (text: string, people: Rows<Person>): string =>
  text.replace(BY_FAMILY_NAME, (called, titled?: string, familiar?: string) => {
    const [one, another] = people
      .map(([first]) => first?.name ?? "")
      .filter((name) => name.startsWith(titled ?? familiar ?? "\0"))
    return one && !another && one.length > 1 ? one : called
  })

/** The same for a table's guests, whom their places tell, and for whom the talk has just been `about`. */
export function withGuestNames(text: string, seated: Rows<Person>, about?: Person): string {
  const placed = PLACES.reduce(
    (said, [words, at]) => said.replace(words, (all) => seated.at(at)?.[0]?.name ?? all),
    // "用方既明换许念安"
    text.replace(/[用拿]([^，,。换]{2,4})换(?!成|掉)([^，,。]{2,4})/, "$2换成$1"),
  )
  return about && !text.includes(about.name) ? placed.replace(CALLS_THEM, `$1${about.name}`) : placed
}

/** Who sits at a table after a message. */
export const guestsAfter = <P extends Person>(
  seated: readonly P[][],
  text: string,
  members: readonly P[],
): readonly P[][] =>
  peopleAfter<P>({ ...NO_PLAN, state: "open", people: seated }, readMessage(text, 0, members))
