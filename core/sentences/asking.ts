import { cut, type Word } from "./cut"
import type { Person } from "./names"

type AnyWord = Word<unknown>
type Kind = AnyWord["kind"]
type Kinds = ReadonlySet<Kind>
const kinds = (...list: Kind[]): Kinds => new Set(list)

const TIMES = kinds("day", "part", "feast", "englishDay", "loose", "clock", "hour", "date", "length", "evening")
const PLANS = kinds("coffee", "drink", "meal", "lunchOrDinner", "meet", "food", "liquor", "soft", "deed", "place")
/** What two do, or where they go, when they are asked for it. */
const DOINGS = kinds(...PLANS, "verb", "talk")
/** Nothing stands between these and whom they ask. */
const LINKS = kinds("link", "saying", "space", "captain")
const BEFORE_ASKING = kinds("wish", "light", "captain", "space", "grammar", "link", "particle", ...TIMES)
const SAYS_NOTHING = kinds("captain", "mark", "space", "particle", "link", "suits", "light", "wish")

/** How given names end. */
const IN_NAMES =
  "诺涵轩宇欣怡然博文思嘉晨曦明哲雅静浩天安东伟芳娜敏强磊军洋勇艳杰娟涛超秀霞平刚桂英华玉兰梅红丽云凤琴玲珍婷雪琳晓晴悦萌菲蕾薇莹佳彤妍宁馨瑶琪璇露岚颖倩蓉洁慧凡凯俊峰辉鹏飞龙斌波宏志建国庆林森海江河川山石松柏阳光亮昊晖煜炜烨铭锋钧健康乐成功达贤德仁义礼智信睿聪颜舒航帆远翔羽翼鸿燕莺莉茜芸芝蓝青紫丹彬彦恒毅坚宾豪恩惠贞芬芹莲荷菊"
const TITLES = /^(先生|女士|老师|同学|[学师][长姐兄弟妹]|医生|大夫|律师|教授|校友|前辈)$/

/** A sentence in words, with the clause in which each stands. */
type Sentence<P> = { words: readonly Word<P>[]; clauses: readonly number[] }

const is = (word: AnyWord | undefined, ...list: Kind[]): boolean => word !== undefined && list.includes(word.kind)
const isOf = (set: Kinds, word: AnyWord | undefined): boolean => word !== undefined && set.has(word.kind)

/** Blanks part Chinese clauses as marks do. */
function readSentence<P extends Person>(text: string, members: readonly P[], meant?: P): Sentence<P> {
  const words = cut(text, members, meant)
  const isLatin = (word?: AnyWord) => /[a-z]/.test(word?.plain ?? "")
  let clause = 0
  const clauses = words.map((word, at) => {
    const isBreak = is(word, "space") && !isLatin(words[at - 1]) && !isLatin(words[at + 1])
    if (is(word, "mark") || isBreak) clause++
    return clause
  })
  return { words, clauses }
}

const isName = (word?: AnyWord): boolean => word?.kind === "name"
/** Some call themselves 周末 or 学长. */
const mayBeName = (word?: AnyWord): boolean => isName(word) || word?.bearers?.isWhole === true

/** "约周屿的师妹" and "约陈一诺" are about others than 周屿 and 陈一. */
function isItself({ words, clauses }: Sentence<unknown>, at: number): boolean {
  const [word, next] = [words[at], words[at + 1]]
  if (word?.plain.length === 2 && word.bearers?.isWhole && is(next, "unknown") && IN_NAMES.includes(next?.plain ?? " "))
    return false
  if (/^[这那]样/.test((next?.plain ?? "") + (words[at + 2]?.plain ?? ""))) return false
  let isTheirs = false
  for (let here = at + 1; clauses[here] === clauses[at]; here++) {
    const one = words[here]
    if (isOf(TIMES, one) || isOf(PLANS, one) || is(one, "ask", "they")) break
    if (isTheirs && is(one, "somebody")) return false
    isTheirs ||= one?.plain === "的"
  }
  return true
}

/** Whom the word at a place asks; "约外科的王伟" and "约写代码的那个王伟" ask 王伟. */
function askedBy({ words, clauses }: Sentence<unknown>, by: number): number {
  let next = by + 1
  while (isOf(LINKS, words[next]) && clauses[next] === clauses[by]) next++
  if (clauses[next] !== clauses[by]) return -1
  for (let here = next, isDescribed = false; clauses[here] === clauses[by]; here++) {
    const one = words[here]
    if (mayBeName(one) && (here === next || (isDescribed && isName(one)))) return here
    if (isOf(TIMES, one) || isOf(PLANS, one) || is(one, "they", "me", "you", "ask")) break
    isDescribed ||= one?.plain === "的"
  }
  return next
}

/** "周屿约我" and "我室友想约苏晚晴": somebody else asks. */
function isOthers({ words, clauses }: Sentence<unknown>, by: number): boolean {
  let before = by - 1
  while (clauses[before] === clauses[by] && isOf(BEFORE_ASKING, words[before])) before--
  if (clauses[before] !== clauses[by]) return false
  const isObject = is(words[before - 1], "with", "to", "title") || /^[把让]$/.test(words[before - 1]?.plain ?? "")
  const isTheirOwn = words.some((word, at) => clauses[at] === clauses[by] && at < by && is(word, "somebody") && is(words[at - 1], "me"))
  return (is(words[before], "somebody", "they", "name") && !isObject) || isTheirOwn
}

const NOT = /^(别|不|没|不要|要不要|想不想|除了|先别)$/

type Found = { by: number; who: number }

function findAsking(sentence: Sentence<unknown>): Found | undefined {
  const { words, clauses } = sentence
  const places = (fits: (word: AnyWord, at: number) => boolean) => words.flatMap((word, at) => (fits(word, at) ? [at] : []))
  const isPerson = (at: number) => mayBeName(words[at]) && isItself(sentence, at)
  const isNegated = (at: number) => NOT.test(words[at - 1]?.plain ?? "")
  const turnedTo = places((word, at) => is(word, "with", "to") && !isNegated(at)).map((by) => ({ by, who: askedBy(sentence, by) }))
  const named = places((_, at) => isName(words[at]) && isPerson(at))
  /** Whom "她" means. */
  const first = turnedTo.find(({ who }) => isPerson(who))?.who ?? named[0] ?? places((_, at) => isPerson(at))[0]

  for (const by of places((word, at) => is(word, "ask") || (is(word, "meet") && is(words[at - 1], "wish")))) {
    const who = askedBy(sentence, by)
    const object = words[who]
    if (isNegated(by)) continue
    if (isOthers(sentence, by)) {
      if (is(object, "me")) return undefined
      continue
    }
    if (isPerson(who)) {
      // "让程慕远约我"
      const isForMe = words.some((word, at) => at > who && clauses[at] === clauses[by] && word.plain === "约" && is(words[at + 1], "me"))
      return isForMe ? undefined : { by, who }
    }
    const isNobody = mayBeName(object) || is(object, "unknown", "latin", "somebody", "me", "you")
    if (is(words[by], "ask") && !isNobody) {
      if (first !== undefined) return { by, who: first }
      if (is(object, "they", "ordinal")) return { by, who }
    }
  }

  const isPlanned = words.some((word) => isOf(DOINGS, word))
  const turn = turnedTo.find(({ who }) => isPerson(who) || (is(words[who], "they") && first !== undefined))
  if (turn && isPlanned) return { by: turn.by, who: isPerson(turn.who) ? turn.who : (first ?? turn.who) }
  const isOffered = words.some((word) => is(word, "suits") || /^(一起|一块儿?|吗|不|嘛|呗)$/.test(word.plain))
  const [called] = named
  const isCalled = called !== undefined && words.some((word) => isOf(PLANS, word) && !is(word, "place")) && isOffered
  return isCalled ? { by: called, who: called } : undefined
}

/** Where what counts begins: behind "啊不" and "算了", if something follows. */
function beginningOf({ words }: Sentence<unknown>): number {
  const mended = words.findLastIndex((word) => is(word, "mended"))
  const goesOn = words.some((word, at) => at > mended && (isOf(TIMES, word) || isOf(PLANS, word)))
  return mended >= 0 && goesOn ? mended + 1 : 0
}

/** Whether the words about the asking tell that nothing is asked for, or not yet. */
function isCalledOff(sentence: Sentence<unknown>, by: number): boolean {
  const { words, clauses } = sentence
  const clause = clauses[by] ?? 0
  const begins = beginningOf(sentence)
  return words.some((word, at) => {
    const here = clauses[at] ?? 0
    const around = words.filter((_, place) => clauses[place] === here)
    const isTopic = around.some((one) => is(one, "talk") && one.at < word.at)
    const isAfter = here >= clause && at >= begins
    if (is(word, "elsewhere")) return true
    if (is(word, "never")) return isAfter && !isTopic
    if (word.plain === "算了") return isAfter
    if (is(word, "which")) return isAfter && !isTopic && !around.some(({ plain }) => /^(都|都行|随便|也|看)$/.test(plain))
    return is(word, "past", "once") && here === clause && !isTopic
  })
}

export type Asking<P> = Sentence<P> & {
  /** The places of the word that asks, and of the one that tells whom. */
  by: number
  who: number
  /** Several, where they share the name; nobody, where "她" was named before the sentence. */
  people: readonly P[]
}

/** Whom a sentence asks for a meetup; undefined where it asks nobody. `meant` settles which name was meant. */
export function readAsking<P extends Person>(text: string, members: readonly P[], meant?: P): Asking<P> | undefined {
  const sentence = readSentence(text, members, meant)
  const found = findAsking(sentence)
  if (!found || isCalledOff(sentence, found.by)) return undefined
  const { bearers, others = [] } = sentence.words[found.who] ?? {}
  return { ...sentence, ...found, people: [...(bearers?.people ?? []), ...others] }
}

/** What an invitation repeats: without what is said to the captain, the name and the asking; "他" is "你". */
export function ownWords<P extends Person>(asking: Asking<P>): Word<P>[] {
  const { words, clauses, who, by, people } = asking
  const ids = new Set(people.map(({ id }) => id))
  const isReceiver = (at: number) => {
    const word = words[at]
    return at === who || is(word, "they") || (isName(word) && !!word?.bearers?.people.some(({ id }) => ids.has(id)))
  }
  const isIn = (at: number, clause?: number) => at >= 0 && at < words.length && clauses[at] === clause
  const inClause = (clause: number | undefined) => words.flatMap((_, at) => (clauses[at] === clause ? [at] : []))
  const dropped = new Set<number>()
  const drop = (from: number, to: number) => {
    for (let at = from; at <= to; at++) dropped.add(at)
  }

  // The asking, with what leads to it and the receiver's titles
  let asksBefore = false
  for (const [at, word] of words.entries()) {
    if (!is(word, "ask", "with", "to") && at !== by) continue
    const object = askedBy(asking, at)
    const isAsking = object >= 0 && isReceiver(object)
    if (is(word, "ask") && isName(words[object]) && !isAsking) for (const one of inClause(clauses[at])) dropped.add(one)
    if ((!isAsking && at !== by) || (word.plain === "请" && object !== who && is(words[object], "they"))) continue
    if (isAsking && /^[约叫喊]/.test(word.plain)) {
      // Who is asked twice is asked for what comes last.
      if (asksBefore) drop(0, at)
      asksBefore = true
    }
    const leads = (one?: AnyWord) => is(one, "wish", "captain", "link") || /^(就|那就|再|先|我|把)$/.test(one?.plain ?? "")
    const follows = (one?: AnyWord) => is(one, "title", "link", "saying") || TITLES.test(one?.plain ?? "")
    let from = at
    while (isIn(from - 1, clauses[at]) && leads(words[from - 1])) from--
    let to = isAsking ? object : at
    while (isIn(to + 1, clauses[at]) && follows(words[to + 1])) to++
    drop(from, to)
  }
  drop(0, beginningOf(asking) - 1)

  // What is said to the captain alone, at either end of a clause
  const isCourtesy = (at: number) => dropped.has(at) || is(words[at], "captain", "mark", "space", "particle", "link")
  for (const [at, word] of words.entries()) {
    if (!is(word, "captain")) continue
    const around = inClause(clauses[at])
    if (around.every((one) => one >= at || isCourtesy(one))) dropped.add(at)
    if (word.plain.length > 1 && around.every((one) => one <= at || isCourtesy(one))) dropped.add(at)
  }

  // What is nobody else's business
  const hushed = words.flatMap((word, at) => (words.some((one, place) => is(one, "hush") && clauses[place] === clauses[at] && place < at) && word.plain.length > 1 ? [word.plain] : []))
  for (const clause of new Set(clauses)) {
    const around = inClause(clause)
    const isPrivate = around.some((at) => is(words[at], "own", "hush") || hushed.includes(words[at]?.plain ?? ""))
    if (isPrivate) for (const at of around) if (!isOf(TIMES, words[at])) dropped.add(at)
    const isEmpty = around.some((at) => dropped.has(at)) && around.every((at) => dropped.has(at) || isOf(SAYS_NOTHING, words[at]) || words[at]?.plain === "吗")
    if (isEmpty && !around.some((at) => /[去来]/.test(words[at]?.plain ?? ""))) for (const at of around) dropped.add(at)
  }

  return words.flatMap((word, at) => {
    if (is(word, "mark", "space")) return [word]
    if (dropped.has(at)) return []
    const next = words[at + 1]
    const isLast = !next || clauses[at + 1] !== clauses[at]
    if (is(word, "particle") && isLast) return []
    if (is(word, "theirs")) return [{ ...word, text: "你们" }]
    const isTitle = isReceiver(at - 1) && isName(words[at - 1]) && TITLES.test(word.plain)
    if (isTitle) return []
    if (!isReceiver(at)) return [word]
    return is(next, "theirs") || (isName(word) && isLast) ? [] : [{ ...word, text: "你" }]
  })
}
