/*
 * Reduces a message to what its receiver should read. Places in the message are first gathered for
 * dropping, in passes: the asking with its name, what was corrected later, what is meant for the
 * captain, and what is private. Later passes look at what earlier ones dropped, so their order
 * matters. The last step builds the new list and turns the receiver into 你.
 */
import { type Asking, beginningOf } from "./asking"
import type { Word } from "./cut"
import type { Person } from "./names"
import { isTheirs, turnsTo } from "./whoIsAsked"
import { type AnyWord, is, isInviting, isPlan, isTime, says } from "./wordKinds"

const TITLES = /^(先生|女士|老师|同学|[学师][长姐兄弟妹]|医生|大夫|律师|教授|校友|前辈)$/

const leadsToAsking = (word?: AnyWord) =>
  is(word, "wish", "captain", "link") || says(word, "就", "那就", "也", "还", "再", "先", "我", "把")
const followsName = (word?: AnyWord) => is(word, "title", "link", "saying") || TITLES.test(word?.plain ?? "")
const saysNothing = (word?: AnyWord) =>
  is(word, "captain", "mark", "space", "particle", "link", "suits", "wish") ||
  says(word, "吗", "在", "就", "那就", "一起")
/** A clause of nothing else, ahead of the asking, was for the captain: "第一个人不错，约…" */
const isAside = (word?: AnyWord) =>
  is(word, "unknown", "latin", "mark", "space", "grammar", "apart", "link", "ordinal", "figure")

/**
 * What an invitation repeats of a sentence: without what is said to the captain, the name and the asking. "他" is "你" to
 * its reader.
 */
export function ownWords<P extends Person>({ words, by, who, people }: Asking<P>): Word<P>[] {
  // The place of the name itself, any word for "they", or another name that one of the invited
  // people bears.
  const isReceiver = (at: number): boolean =>
    at === who ||
    is(words[at], "they") ||
    (is(words[at], "name") && !!words[at]?.bearers?.people.some((one) => people.includes(one)))
  const placesIn = (clause?: number) => words.flatMap((word, at) => (word.clause === clause ? [at] : []))
  // Words are marked here and not removed, so that places hold through all the passes.
  const dropped = new Set<number>()
  const drop = (places: number[]) => {
    for (const at of places) dropped.add(at)
  }
  const dropUpTo = (end: number) => drop(words.slice(0, end).map((_, at) => at))

  // Set by the first asking of the receiver, so it is the second that finds it true and drops what
  // came before.
  let isAskedAgain = false
  for (const [at, word] of words.entries()) {
    if (!is(word, "ask", "with", "to", "question") && at !== by) continue
    // "把书还给他"
    if (says(word, "给") && /^[还送带借拿交]$/.test(words[at - 1]?.plain ?? "")) continue
    const object = turnsTo(words, at)
    const isAsking = object >= 0 && isReceiver(object) && !isTheirs(words, object)
    // "跟刘远约个球"
    if (is(word, "ask") && says(words[at + 1], "个", "一个") && !isAsking) continue
    // "他不行再约David"
    if (is(word, "ask") && is(words[object], "name") && !isAsking) drop(placesIn(word.clause))
    // "请他讲讲" is polite to his face, too.
    if ((!isAsking && at !== by) || (says(word, "请") && object !== who && is(words[object], "they")))
      continue
    if (isAsking && /^[约叫喊]/.test(word.plain)) {
      // Whoever is asked twice is asked for what comes last.
      if (isAskedAgain) dropUpTo(at)
      isAskedAgain = true
    }
    // The stretch from the asking to the receiver grows over words such as 那就 ahead and a title
    // behind, as in "那就约周屿老师", but not past the clause.
    let [from, to] = [at, isAsking ? object : at]
    while (words[from - 1]?.clause === word.clause && leadsToAsking(words[from - 1])) from--
    while (words[to + 1]?.clause === word.clause && followsName(words[to + 1])) to++
    drop(placesIn(word.clause).filter((one) => one >= from && one <= to))
  }
  // "把周屿叫上"
  const isFetched = (at: number) => says(words[at - 1], "把") && isReceiver(at) && is(words[at + 1], "ask")
  drop(words.flatMap((_, at) => (isFetched(at) ? [at - 1, at] : [])))
  // Of "周六吃饭，啊不，周日" the meal stays.
  const beginning = beginningOf(words)
  const saidAnew = words.slice(beginning)
  // A time gives way to a new time, and any other word to a new plan. With nothing corrected,
  // `beginning` is 0 and nothing goes.
  const isReplaced = (word?: AnyWord) =>
    isTime(word) || is(word, "until") ? saidAnew.some(isTime) : saidAnew.some(isPlan)
  drop(words.flatMap((word, at) => (at < beginning && (at >= beginning - 1 || isReplaced(word)) ? [at] : [])))
  // "不约周屿了，约刘远吧"
  const clause = words[by]?.clause ?? 0
  if (words.some((word) => is(word, "never") && word.plain.endsWith("约") && word.clause < clause))
    dropUpTo(by)

  drop(words.flatMap((word, at) => (isInviting(word) ? [at] : [])))
  // What is said to the captain stands at either end of a clause.
  const isCourtesy = (at: number) =>
    dropped.has(at) || is(words[at], "captain", "mark", "space", "particle", "link")
  // A word for the captain goes if whatever stands before it in its clause, or after it, is
  // dropped or mere courtesy. In the midst of other words it stays, and so does a single character
  // at the end.
  for (const [at, word] of words.entries()) {
    // "请周屿帮我看看简历"
    const isHisHelp =
      word.plain.startsWith("帮") && isReceiver(at - 1) && !is(words[at + 1], "ask", "captain")
    if (!is(word, "captain") || isHisHelp) continue
    const around = placesIn(word.clause)
    const isFirst = around.every((one) => one >= at || isCourtesy(one))
    const isLast = word.plain.length > 1 && around.every((one) => one <= at || isCourtesy(one))
    if (isFirst || isLast) dropped.add(at)
  }

  // A word named in the same clause as a "hush" word, at or behind it, is hidden wherever else it
  // is said. Single characters are too common to count.
  const isHushed = (word?: AnyWord) =>
    word !== undefined &&
    word.plain.length > 1 &&
    words.some(
      (one, at) =>
        is(one, "hush") &&
        words.slice(at).some((other) => other.clause === one.clause && other.plain === word.plain),
    )
  for (let one = 0; one <= (words.at(-1)?.clause ?? 0); one++) {
    const around = placesIn(one)
    // How the member feels is nobody else's business. When they meet is.
    if (around.some((at) => is(words[at], "own", "hush") || isHushed(words[at])))
      drop(around.filter((at) => !isTime(words[at])))
    // Checked after the private words are gone, so a clause left with nothing but fillers goes
    // too, while one that still tells a time stays.
    const isEmpty = around.every((at) => dropped.has(at) || saysNothing(words[at]))
    if (isEmpty || (one < clause && around.every((at) => isAside(words[at])))) drop(around)
  }

  return words.flatMap((word, at) => {
    const next = words[at + 1]
    // "约周屿、苏晚晴吃饭"
    const isAnd = says(word, "、") && isReceiver(at - 1) && is(next, "name")
    // Marks and blanks stay even where their clause was dropped; tidy in invitation.ts joins the
    // commas that then meet.
    if (is(word, "mark", "space")) return isAnd ? [{ ...word, kind: "with", text: "和" }] : [word]
    const isLast = next?.clause !== word.clause
    const isTitle = is(words[at - 1], "name") && isReceiver(at - 1) && TITLES.test(word.plain)
    if (dropped.has(at) || isTitle || (is(word, "particle") && isLast)) return []
    if (is(word, "theirs")) return [{ ...word, text: "你们" }]
    if (!isReceiver(at)) return [word]
    // Ahead of a "theirs" word, which has become 你们, another 你 would be one too many. A name that
    // ends its clause is left out; otherwise the receiver is 你.
    return is(next, "theirs") || (is(word, "name") && isLast) ? [] : [{ ...word, text: "你" }]
  })
}
