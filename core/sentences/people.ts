import { cut, type Word } from "./cut"
import { forWhom } from "./forWhom"
import { isCelebrated, isLeftOut } from "./leftOut"
import type { CardForOne } from "./nameFeatures"
import type { Person } from "./names"
import { isItself, isOwner, isRefused, peopleAt, turnsTo } from "./whoIsAsked"
import { type AnyWord, is, isPlan, isTime, mayBeName, says } from "./wordKinds"

type Words = readonly AnyWord[]

const placesOf = (words: Words, fits: (word: AnyWord, at: number) => boolean): number[] =>
  words.flatMap((word, at) => (fits(word, at) ? [at] : []))

/** Whom "她" means: the one to whom the sentence turns, or the first one in it. */
function firstNamed(words: Words): number | undefined {
  const turnedTo = placesOf(words, (word) => is(word, "with", "to", "about", "question")).map((by) =>
    turnsTo(words, by),
  )
  const fits = (at: number) => mayBeName(words[at]) && isItself(words, at) && !isRefused(words, at)
  const named = placesOf(words, (word, at) => is(word, "name") && fits(at))
  return (
    turnedTo.find((at) => fits(at) && !isOwner(words, at)) ??
    named.find((at) => !isOwner(words, at)) ??
    named[0] ??
    // "周末设计的封面太好看了，请她吃饭"
    (fits(0) ? 0 : undefined)
  )
}

/** "啊不", or a "不" between commas. */
const isMend = (words: Words, at: number): boolean =>
  is(words[at], "mended") ||
  (at > 1 && says(words[at], "不") && is(words[at - 1], "mark") && is(words[at + 1], "mark"))

/** Where what counts begins: behind "啊不" and "算了", if something follows. */
function beginningOf(words: Words): number {
  const mended = words.findLastIndex((_, at) => isMend(words, at))
  const isSaidAnew = (word: AnyWord, at: number) =>
    isTime(word) || isPlan(word) || (is(word, "ask") && is(words[turnsTo(words, at)], "name"))
  return mended >= 0 && words.some((word, at) => at > mended && isSaidAnew(word, at)) ? mended + 1 : 0
}

const isWholeName = (word?: Word<unknown>) =>
  is(word, "name") && !!word?.bearers?.isWhole && word.plain.length > 1

const everybodyAt = <P>(words: readonly Word<P>[], places: readonly number[]): P[] => [
  ...new Set(places.flatMap((at) => (words[at] ? peopleAt(words[at]) : []))),
]

/**
 * Everybody whom a text names, in its order, with all who share such a name. Only whole names count: "王伟明" doesn't name
 * 王伟, and a single character names nobody.
 */
export function namedIn<P extends Person>(text: string | undefined, members: readonly P[]): P[] {
  if (!text) return []
  const words = cut(text, members)
  return everybodyAt(
    words,
    words.flatMap((word, at) => (isWholeName(word) && isItself(words, at) ? [at] : [])),
  )
}

/**
 * Whom a question is about, the one first to whom it turns: of "苏晚晴推荐我认识周屿，帮我给周屿写条开场白" that is 周屿. Behind
 * such a word also the name that friends use counts, and one that is a word besides.
 */
export function meantIn<P extends Person>(question: string | undefined, members: readonly P[]): P[] {
  if (!question) return []
  const words = cut(question, members)
  const fits = (at: number) => mayBeName(words[at]) && isItself(words, at) && !isRefused(words, at)
  const behind = (...kinds: Parameters<typeof is>[1][]) =>
    words.flatMap((word, by) => (is(word, ...kinds) ? [turnsTo(words, by)] : [])).filter(fits)
  const whole = words.flatMap((word, at) => (isWholeName(word) && fits(at) ? [at] : []))
  // "Élodie周三有空，帮我约她"
  const first = words.some((word) => is(word, "they")) ? firstNamed(words) : undefined
  const places = [
    ...behind("to").filter((at) => !isCelebrated(words, at)),
    ...behind("about"),
    ...behind("ask", "question"),
    ...(first === undefined ? whole : [...whole, first]),
    ...behind("with"),
  ]
  // "约周屿，不对，约许念安喝咖啡"
  const beginning = beginningOf(words)
  return everybodyAt(words, [...places.filter((at) => at >= beginning), ...places])
}

/** Who is not to come: "别叫唐棣", "唐棣就别叫了". */
export function refusedIn<P extends Person>(question: string, members: readonly P[]): P[] {
  const words = cut(question, members)
  return everybodyAt(
    words,
    words.flatMap((word, at) => (is(word, "name") && isLeftOut(words, at) ? [at] : [])),
  )
}

/** A question with its reply, and whom a button has handed on with it. */
export type Exchange = {
  query?: string
  aiContent?: string
  personId?: string
  /** The card that it calls, where that is for one person. */
  card?: CardForOne
}

/** Whom an exchange is about: several, where the member has to choose, and nobody where none is named. */
export function peopleMeant<P extends Person>(
  members: readonly P[],
  { query = "", aiContent, personId, card }: Exchange,
): P[] {
  // Whoever isn't among the members any more must not turn into a namesake.
  if (personId) return members.filter(({ id }) => id === personId)
  const wanted = card && forWhom(card, query, members)
  if (wanted) return wanted
  const asked = meantIn(query, members)
  const named = asked.length > 0 ? asked : namedIn(aiContent, members)
  return named.filter(({ name }) => name === named[0]?.name)
}

/** The one whom an exchange is about; null also where several can be meant. */
export function personMeant<P extends Person>(members: readonly P[], exchange: Exchange): P | null {
  const [person = null, namesake] = peopleMeant(members, exchange)
  return namesake ? null : person
}

const OFFERED_UNNAMED = 4

/** Who share the name that was given, or else everybody who is named, or the head of the directory. */
export function offeredPeople<P extends Person>(members: readonly P[], exchange: Exchange): P[] {
  const { query = "", aiContent, personId } = exchange
  const meant = peopleMeant(members, exchange)
  if (meant.length > 1) return meant
  if (personId && meant.length === 0)
    return members.filter(({ name }) => !query.includes(name)).slice(0, OFFERED_UNNAMED)
  const named = [...new Set([...meantIn(query, members), ...namedIn(aiContent, members)])]
  return named.length > 0 ? named : members.slice(0, OFFERED_UNNAMED)
}

/** "她", "就这个" */
export function hasPronoun(text: string): boolean {
  const words = cut(text.replaceAll("吉他", "琴"), [])
  return words.some(
    (word, at) =>
      is(word, "they") ||
      (says(word, "这个", "那个") && says(words[at - 1], "就") && words[at + 1]?.clause !== word.clause),
  )
}

const PLACES = ["一1first", "二2second中间", "三3third", "四4fourth"]
/** "最上面这位", "排第一的" */
const AT_THE_TOP = /^(最[上前]面|头一|排|打头|最开始|一开始|the top)/

/** "第二食堂", "第三周" and "第一次" count something else than people. */
const countsWhatFollows = (word: AnyWord, next?: AnyWord): boolean =>
  /^第.$/.test(word.plain) && next?.clause === word.clause && is(next, "unknown", "place")

/** At which place of a list a text points, counted from 0, or -1 for the last: "第二个", but not "我的第二个项目". */
export function placeIn(text: string): number | undefined {
  const words = cut(text, []).filter((word) => !is(word, "particle", "mark", "space"))
  const pointing = words.findLast(
    (word, at) =>
      is(word, "ordinal") &&
      !countsWhatFollows(word, words[at + 1]) &&
      !says(words[at - 1], "的") &&
      !says(words[at + 1], "问题"),
  )
  // "选2", "2号"
  const [figure] =
    /^\d(?=号?$)/.exec(
      words
        .map(({ plain }) => plain)
        .join("")
        .replace("选", ""),
    ) ?? []
  if (pointing && AT_THE_TOP.test(pointing.plain)) return 0
  const said = pointing?.plain.replace(/^第|^the |^number |[个位]$| one$|[snrt][tdh]$/g, "") ?? figure
  return said === undefined ? undefined : PLACES.findIndex((one) => one.includes(said))
}

const SHORTEST_NAME = 2
const LONGEST_NAME = 8

/**
 * The name that a question seems to invite, before anybody is known by name: what can be looked up while the directory is
 * still on its way. "" where it is none.
 */
export function nameInvited(question: string): string {
  const words = cut(question, [])
  const by = words.findIndex((word) => is(word, "ask") && word.plain.startsWith("约"))
  let at = by + 1
  while (is(words[at], "space", "link")) at++
  let name = ""
  for (const word of words.slice(by < 0 ? words.length : at)) {
    const isPart =
      is(word, "unknown") ||
      (word.plain.length === 1 && !is(word, "mark", "space", "name") && name.length === 1)
    if (!isPart || !/^[\u3400-\u9fff·]+$/.test(word.text)) break
    name += word.text
  }
  const isDescribed = says(words[at + 1], "的")
  const isWhole = name.length >= SHORTEST_NAME && name.length <= LONGEST_NAME && !name.endsWith("·")
  return isWhole && !isDescribed ? name : ""
}
