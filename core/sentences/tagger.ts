import type { Word } from "./cut"
import { isItself, isRefused } from "./whoIsAsked"
import { type AnyKind, type AnyWord, is, isTime, mayBeName } from "./wordKinds"

/** What becomes of a word: it is left out, the invitation repeats it, or it says who is invited. */
export const LEFT_OUT = 0
export const REPEATED = 1
export const INVITED = 2
const TAGS = [LEFT_OUT, REPEATED, INVITED] as const
export type Tag = (typeof TAGS)[number]

/** By how much each feature speaks for the second tag, and for the third, rather than for the first. */
export type Weights = Readonly<Record<string, readonly number[]>>

/** The same words, with unknown text in single characters. */
export const inPieces = <P>(words: readonly Word<P>[]): Word<P>[] =>
  words.flatMap((word) =>
    // An emoji is alike in both.
    word.kind === "unknown"
      ? Array.from(word.text, (text, at) => ({ ...word, text, plain: Array.from(word.plain)[at] ?? text }))
      : [word],
  )

/** Every name is alike, and so is every figure: what is learnt holds for others, too. */
const textOf = (word: AnyWord) =>
  is(word, "clock", "span", "hour", "date", "length", "figure") ? "#" : word.plain

/** The kind of word that leads to each name: of "约周屿和陈一" the same for both. */
function leadsTo(words: readonly AnyWord[], names: readonly number[]): Map<number, AnyKind | undefined> {
  const leads = new Map<number, AnyKind | undefined>()
  for (const at of names) {
    let by = at - 1
    while (is(words[by], "link", "space", "captain")) by--
    const isJoined = /^([、,，&和与跟]|还有|and)$/.test(words[by]?.plain ?? "")
    // "周屿 and 陈一"
    const other = is(words[by - 1], "space") ? by - 2 : by - 1
    leads.set(at, isJoined && leads.has(other) ? leads.get(other) : words[by]?.kind)
  }
  return leads
}

const ASKS: readonly (AnyKind | undefined)[] = ["ask", "with", "to", "question"]

/** Of several names those that an asking leads to, if there are any: "约陈一去周屿家" asks 陈一 alone. */
export function withoutOthers(words: readonly AnyWord[], tags: readonly Tag[]): Tag[] {
  const names = words.flatMap((word, at) => (mayBeName(word) && tags[at] === INVITED ? [at] : []))
  const leads = leadsTo(words, names)
  const others = names.filter((at) => !ASKS.includes(leads.get(at)))
  if (others.length === names.length) return [...tags]
  const isWithin = (at: number) => tags[at - 1] === REPEATED || tags[at + 1] === REPEATED
  return tags.map((tag, at) => (others.includes(at) ? (isWithin(at) ? REPEATED : LEFT_OUT) : tag))
}

/** What parts "1月7日（周四）晚六点": not "周五？", which may be taken back. */
const isWithinTime = (word?: AnyWord) =>
  is(word, "space") || (is(word, "mark") && /^[,，、()（）]+$/.test(word?.text ?? ""))

/** A time is repeated whole: without its day, "1月7日上午十点" would be tomorrow. */
export function withWholeTimes(words: readonly AnyWord[], tags: readonly Tag[]): Tag[] {
  const whole = [...tags]
  const follow = (from: number, step: number) => {
    // Somebody may be called 周末.
    for (
      let at = from + step;
      whole[at] !== INVITED && (isTime(words[at]) || isWithinTime(words[at]));
      at += step
    )
      // With the bracket or comma between.
      if (isTime(words[at])) whole.fill(REPEATED, Math.min(from, at), Math.max(from, at) + 1)
  }
  for (const [at, word] of words.entries()) {
    if (tags[at] === REPEATED && isTime(word)) {
      follow(at, -1)
      follow(at, 1)
    }
    // "第二食堂" is one place.
    if (tags[at] === REPEATED && is(word, "place") && /^第.$/.test(words[at - 1]?.plain ?? ""))
      whole[at - 1] = REPEATED
  }
  return whole
}

const FARTHEST = 2
const LONGEST = 6

/** What a message is known by, and then what each of its words is known by. */
export function featuresOf(words: readonly AnyWord[]): [ofMessage: string[], ...ofWords: string[][]] {
  const named = words.some(mayBeName)
  // "约她喝咖啡", below a reply that named her, is as good as "约周屿喝咖啡".
  const isName = (word: AnyWord) => (named ? mayBeName(word) : is(word, "they", "ordinal", "anybody"))
  const names = words.flatMap((word, at) => (isName(word) ? [at] : []))
  const people = new Set(names.map((at) => words[at]?.bearers?.people[0]))
  // One of several names is another matter than the only one.
  const sign = people.size > 1 ? "@@" : "@"
  const nameOf = (word: AnyWord) => isName(word) && sign + (named && !is(word, "name") ? "word" : "name")
  const texts = words.map((word) => nameOf(word) || textOf(word))
  const kinds = words.map((word) => nameOf(word) || word.kind)
  const origin = words[names[0] ?? 0]?.clause ?? 0
  // How each clause begins, and whether it names and asks.
  const clauses: Array<{ begins?: string; holds: string }> = []
  for (const [at, word] of words.entries()) {
    if (is(word, "mark", "space")) continue
    const { begins = kinds[at], holds = "" } = clauses[word.clause] ?? {}
    const sign = isName(word) ? "@" : is(word, "ask") ? "a" : is(word, "with", "to", "question") ? "w" : ""
    clauses[word.clause] = { begins, holds: holds.includes(sign) ? holds : [...holds, sign].sort().join("") }
  }

  const leads = leadsTo(words, names)
  const askedFor = names.filter((at) => leads.get(at) === "ask").length

  const ofWords = words.map((word, at) => {
    const [text, kind] = [texts[at], kinds[at]]
    const [before = "^", after = "$"] = [texts[at - 1], texts[at + 1]]
    const away = Math.max(-FARTHEST, Math.min(FARTHEST, word.clause - origin))
    const { begins = "", holds = "" } = clauses[word.clause] ?? {}
    const repeats = `${kinds.indexOf(word.kind) < at ? "<" : ""}${kinds.lastIndexOf(word.kind) > at ? ">" : ""}`
    const features = [
      `t${text}`,
      `k${kind}`,
      `T${before} ${text}`,
      `K${kinds[at - 1] ?? "^"} ${kind}`,
      `d${away}${text}`,
      `D${away}${kind}`,
      `b${before}`,
      `a${after}`,
      `f${begins} ${kind}`,
      `c${kind}${holds}`,
      `r${kind}${repeats}`,
    ]
    if (!isName(word)) return features
    if (isRefused(words, at)) features.push("refused")
    if (!isItself(words, at)) features.push("other")
    if (names.length > 1) {
      const isRival = askedFor > (leads.get(at) === "ask" ? 1 : 0)
      features.push(
        at === names[0] ? "first" : at === names.at(-1) ? "last" : "between",
        `l${leads.get(at)}${isRival}`,
        `m${leads.get(at)}${isRival} ${kinds[at + 1]}`,
        `n${texts[at - 2]} ${before}`,
        `N${after} ${texts[at + 2]}`,
      )
    }
    return features
  })
  // "别…约", "约…怎么": what two words of a clause say together.
  const together = words.flatMap((word, at) =>
    is(word, "mark", "space", "unknown")
      ? []
      : words.flatMap((other, place) =>
          place <= at || other.clause !== word.clause || is(other, "mark", "space", "unknown")
            ? []
            : [`p${kinds[at]} ${kinds[place]}`, `q${texts[at]} ${texts[place]}`],
        ),
  )
  const ofMessage = [
    ...new Set(together),
    ...new Set(ofWords.flat()),
    `^${texts[0]}`,
    `$${texts.at(-1)}`,
    `$${texts.at(-2)} ${texts.at(-1)}`,
    `l${Math.min(LONGEST, Math.floor(words.length / 8))}`,
    `L${Math.min(LONGEST, words.at(-1)?.clause ?? 0)}`,
  ]
  return [ofMessage.map((feature) => `*${feature}`), ...ofWords]
}

function scoresOf(features: readonly string[], weights: Weights): [0, number, number] {
  const sums: [0, number, number] = [0, 0, 0]
  for (const feature of features) {
    const [repeated = 0, invited = 0] = weights[feature] ?? []
    sums[REPEATED] += repeated
    sums[INVITED] += invited
  }
  return sums
}

/** How much speaks for it that a message asks somebody to meet. */
export const askingScore = (ofMessage: readonly string[], weights: Weights): number =>
  scoresOf(ofMessage, weights)[INVITED]

/** A feature of a word: the tag before it. */
export const behind = (tag: Tag | undefined) => `>${tag}`

/** The best row of tags for the words of a message that asks somebody, by Viterbi's algorithm. */
export function bestTags(ofWords: readonly string[][], weights: Weights): Tag[] {
  const ways: Tag[][] = []
  const afterTag = TAGS.map((tag) => scoresOf([behind(tag)], weights))
  let sums = [0, 0, 0]
  for (const [at, features] of ofWords.entries()) {
    const scores = scoresOf(features, weights)
    const way: Tag[] = []
    sums = TAGS.map((tag) => {
      const sumsSoFar = TAGS.map(
        (before) => (sums[before] ?? 0) + (at > 0 ? (afterTag[before]?.[tag] ?? 0) : 0),
      )
      const best = Math.max(...sumsSoFar)
      way[tag] = sumsSoFar.indexOf(best) as Tag
      return best + scores[tag]
    })
    ways.push(way)
  }
  const tags: Tag[] = []
  let tag = sums.indexOf(Math.max(...sums)) as Tag
  for (let at = ways.length - 1; at >= 0; at--) {
    tags[at] = tag
    tag = ways[at]?.[tag] ?? LEFT_OUT
  }
  return tags
}
