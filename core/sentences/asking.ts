import { cut, type Word } from "./cut"
import type { Person } from "./names"
import { isItself, isOwner, isRefused, isTheirs, peopleAt, turnsTo } from "./whoIsAsked"
import { type AnyWord, is, isDoing, isInviting, isPlan, isTime, mayBeName, says } from "./wordKinds"

type Words = readonly AnyWord[]

/** Nobody asks for a meetup at greater length. */
const LONGEST_REQUEST = 300

/** Where a sentence asks somebody, and where it tells whom. */
type Place = { by: number; who: number }

const placesOf = (words: Words, fits: (word: AnyWord, at: number) => boolean): number[] =>
  words.flatMap((word, at) => (fits(word, at) ? [at] : []))

const LEADS_TO_ASKING = ["wish", "light", "captain", "space", "grammar", "link", "particle"] as const

/** "周屿约我" and "我室友想约苏晚晴": somebody else asks. */
function isAskedByOthers(words: Words, by: number): boolean {
  const clause = words[by]?.clause
  let before = by - 1
  while (words[before]?.clause === clause && (is(words[before], ...LEADS_TO_ASKING) || isTime(words[before])))
    before--
  if (words[before]?.clause !== clause) return false
  const isObject = is(words[before - 1], "with", "to", "title") || says(words[before - 1], "把", "让")
  const isOfMine = (word: AnyWord, at: number) =>
    is(word, "somebody") &&
    word.clause === clause &&
    at < by &&
    (is(words[at - 1], "me") || word.plain.startsWith("我"))
  return (is(words[before], "somebody", "they", "name") && !isObject) || words.some(isOfMine)
}

/** Whom "她" means: the one to whom the sentence turns, or the first one in it. */
export function firstNamed(words: Words): number | undefined {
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

/** "约周屿…", "叫上她…", "想见见刘远"; "others" where somebody else asks the member. */
function findAskingWord(words: Words, first: number | undefined): Place | "others" | undefined {
  const askings = placesOf(
    words,
    (word, at) => is(word, "ask") || (is(word, "meet") && is(words[at - 1], "wish")),
  )
  // "约周屿，不对，约许念安喝咖啡"
  const beginning = beginningOf(words)
  const latestFirst = [...askings.filter((by) => by >= beginning), ...askings.filter((by) => by < beginning)]
  for (const by of latestFirst) {
    const who = turnsTo(words, by)
    const object = words[who]
    if (isRefused(words, by)) continue
    if (isAskedByOthers(words, by)) {
      if (is(object, "me")) return "others"
      continue
    }
    if (mayBeName(object) && isItself(words, who) && !isOwner(words, who)) {
      // "让程慕远约我"
      const isForMe = words.some(
        (word, at) =>
          at > who && word.clause === object?.clause && says(word, "约") && is(words[at + 1], "me"),
      )
      return isForMe ? "others" : { by, who }
    }
    const isThing = says(words[by + 1], "个", "一个")
    const isSomebodyElse = mayBeName(object) || is(object, "unknown", "latin", "somebody", "me", "you")
    if (!is(words[by], "ask") || (isSomebodyElse && !isThing)) continue
    // "别约晚晴吃饭，约她散步"
    const mentioned = words.findIndex((word) => is(word, "name"))
    if (is(object, "they", "ordinal")) return { by, who: first ?? (mentioned < 0 ? who : mentioned) }
    // "周六看展，帮我约上"
    if (first !== undefined && /^([约叫喊拉]|yue|邀$)/.test(words[by]?.plain ?? "")) return { by, who: first }
  }
  return undefined
}

/** "想跟周屿吃个饭", "问问苏晚晴周五来不来", "跟陈一说一声" */
function findTurning(words: Words, first: number | undefined): Place | undefined {
  const isAsked = words.some((word) => is(word, "wish", "captain") || says(word, "约"))
  const isWanted = isAsked || words.some((word) => is(word, "suits", "saying", "particle") || isTime(word))
  const isPurpose = (word: AnyWord) => isDoing(word) || is(word, "captain") || isInviting(word)
  if (!isWanted || !words.some(isPurpose)) return undefined
  for (const by of placesOf(words, (word) => is(word, "with", "to", "question"))) {
    const who = turnsTo(words, by)
    const object = words[who]
    // "跟许念安一起看电影的感觉"
    const isNoun = words.some(
      (word, at) => at > who + 1 && word.clause === words[by]?.clause && says(word, "的"),
    )
    if (
      isRefused(words, by) ||
      isAskedByOthers(words, by) ||
      is(words[by - 1], "apart") ||
      (isNoun && !isAsked)
    )
      continue
    // "给" may also lead to a present or a letter.
    const isTold = words.some((word) => is(word, "saying") || says(word, "邀请", "发", "发个"))
    if (is(words[by], "to") && !isTold) continue
    if (mayBeName(object) && isItself(words, who) && !isOwner(words, who)) return { by, who }
    const isPronoun =
      (is(object, "they") && !isTheirs(words, who)) ||
      (is(words[by], "question") && (!object || is(object, "suits")))
    if (isPronoun && first !== undefined) return { by, who: first }
  }
  // "周屿他们的项目很有意思，想去他公司聊聊"
  const isWished = (word: AnyWord, at: number) =>
    is(word, "they") &&
    words.some((one, place) => place < at && one.clause === word.clause && is(one, "wish"))
  const by = words.findIndex(isWished)
  return by >= 0 && first !== undefined && words.some(isDoing) ? { by, who: first } : undefined
}

const TOGETHER = /^(一起|一块儿?|来|出来|[来去]不[来去]|有没有兴趣|要不要|想不想)$/

/** "周屿今晚打球不", "许念安，明天一起吃拉面" */
function findCalling(words: Words): Place | undefined {
  const at = words.findIndex(
    (word, here) => is(word, "name") && isItself(words, here) && !isRefused(words, here),
  )
  const next = words[at + 1]
  // "仲夏夜之梦要不要看" calls no 仲夏.
  const isWithinWord = is(next, "unknown") && (next?.plain.length ?? 0) > 1
  if (at < 0 || isWithinWord || isOwner(words, at) || is(next, "grammar", "apart", "saying", "with"))
    return undefined
  const isTogether = words.some((word, here) => here > at && TOGETHER.test(word.plain))
  const isQuestion = is(next, "mark") || words.some((word) => says(word, "吗", "不", "嘛", "呗"))
  const isForTwo = words.some((word) => isPlan(word) && !is(word, "place", "meet"))
  const isCalled = isTogether
    ? isForTwo || words.some((word) => is(word, "verb", "suits"))
    : isForTwo && isQuestion && words.some(isTime)
  return isCalled ? { by: at, who: at } : undefined
}

/** "啊不", or a "不" between commas. */
const isMend = (words: Words, at: number): boolean =>
  is(words[at], "mended") ||
  (at > 1 && says(words[at], "不") && is(words[at - 1], "mark") && is(words[at + 1], "mark"))

/** Where what counts begins: behind "啊不" and "算了", if something follows. */
export function beginningOf(words: Words): number {
  const mended = words.findLastIndex((_, at) => isMend(words, at))
  const isSaidAnew = (word: AnyWord, at: number) =>
    isTime(word) || isPlan(word) || (is(word, "ask") && is(words[turnsTo(words, at)], "name"))
  return mended >= 0 && words.some((word, at) => at > mended && isSaidAnew(word, at)) ? mended + 1 : 0
}

/** Whether the words about the asking tell that nothing is asked for, or not yet. */
function isCalledOff(words: Words, by: number): boolean {
  const clause = words[by]?.clause ?? 0
  const beginning = beginningOf(words)
  return words.some((word, at) => {
    const around = words.filter((one) => one.clause === word.clause)
    /** "聊聊怎么选课" */
    const isTopic = around.slice(0, around.indexOf(word)).some((one) => is(one, "talk"))
    const isBehind = word.clause >= clause && at >= beginning
    const isBeside = word.clause === clause
    switch (word.kind) {
      case "elsewhere":
        return true
      case "never":
        return isBehind && !isTopic
      case "mended":
        return isBehind && says(word, "算了")
      case "which":
        return isBehind && !isTopic && !around.some((one) => says(one, "都", "都行", "随便", "也", "看"))
      case "past":
      case "once":
        return isBeside && !isTopic
      default: {
        // "约陈一吃了顿饭"
        const [before, after] = [words[at - 1], words[at + 1]]
        const isDone =
          says(word, "了") && at > by && isBeside && after?.clause === clause && !is(after, "particle")
        return (
          isDone && (is(before, "talk") || (!isTopic && (isDoing(before) || is(before, "unknown", "light"))))
        )
      }
    }
  })
}

export type Asking<P> = Place & {
  words: Word<P>[]
  /** Several, where they share the name; nobody, where "她" was named before the sentence. */
  people: P[]
}

/** Whom a sentence asks for a meetup; undefined where it asks nobody. Where several can be meant, `meant` is. */
export function readAsking<P extends Person>(
  text: string,
  members: readonly P[],
  meant?: P,
): Asking<P> | undefined {
  if (text.length > LONGEST_REQUEST) return undefined
  const words = cut(text, members, meant)
  const first = firstNamed(words)
  const asking = findAskingWord(words, first)
  if (asking === "others") return undefined
  const place = asking ?? findTurning(words, first) ?? findCalling(words)
  const named = place && words[place.who]
  return named && !isCalledOff(words, place.by) ? { ...place, words, people: peopleAt(named) } : undefined
}

/** Whether a question asks for somebody without saying whom, as "帮我约一个人喝咖啡" does: the reply may know. */
export function leavesOpenWhom<P extends Person>(text: string, members: readonly P[]): boolean {
  const words = cut(text, members)
  const askings = placesOf(words, (word) => is(word, "ask"))
  const asksSomebody = (by: number) => {
    const object = words[turnsTo(words, by)]
    return mayBeName(object) || is(object, "unknown", "latin", "me")
  }
  return askings.length > 0 && !askings.some((by) => asksSomebody(by) || isCalledOff(words, by))
}
