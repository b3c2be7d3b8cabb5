import { asksAbout } from "./asksAbout"
import { cut, type Word } from "./cut"
import { isOfOtherFamily } from "./familyNames"
import { DONT } from "./keptBack"
import { askingWeights } from "./learnt"
import type { Person } from "./names"
import { readPlainly } from "./plainAsking"
import { remembered } from "./remembered"
import { saysWho } from "./saysWho"
import {
  askingScore,
  bestTags,
  featuresOf,
  INVITED,
  inPieces,
  LEFT_OUT,
  REPEATED,
  type Tag,
  withoutOthers,
  withWholeTimes,
} from "./tagger"
import { isItself, mayGoOn, peopleAt } from "./whoIsAsked"
import { wishWithin } from "./wishWithin"
import { type AnyWord, is, isDoing, isPlan, isTime, mayBeName, says } from "./wordKinds"

/** Nobody asks for a meetup at greater length. */
const LONGEST_REQUEST = 300

/** "…，不知道会不会太打扰": who has doubts about a wish has it still. */
const OWN_DOUBT =
  /(?<![”"」』])[，,。.；;？?！!\s]+(?![^，,。；;]*(?:问|告诉|约|请|见))[^，,。；;]*(?:(会|是|合|介|愿|想|有|能|行|来)[不没]\1)[^，,。；;]*$/

/** "ask 林舟 how he got into robotics", "could 程牧远 introduce me to someone?" */
const ASKS_IN_ENGLISH =
  /^(?:(?:please|captain|hey|hi|and|(?:can|could|would) you)[\s,]*)*(?:ask|tell|text|message|write to|remind|can|could|would)$/
/** "could 周屿 be a fraud?", "can 周屿 see my profile?" */
const WONDERS =
  /^\s*(?:be (?!up|free|open|willing|interested|around|able|ok|keen|down)|(?:really |even |ever )?(?:like me|see|have|know|think|hate|mind|lie|find|read my profile)\b)/i
const asksInEnglish = (words: readonly AnyWord[]): boolean => {
  const by = words.findIndex(mayBeName)
  const lead = words.slice(0, by).map(({ plain }) => plain)
  const isWondered =
    /^(?:can|could|would)$/.test(lead.join("").trim()) &&
    WONDERS.test(
      words
        .slice(by + 1)
        .map(({ plain }) => plain)
        .join(""),
    )
  return by > 0 && !isWondered && ASKS_IN_ENGLISH.test(lead.join("").trim())
}

/** "帮我约邵一鸣喝咖啡，想聊聊怎么转行" asks, whatever follows. */
const ASKS = /^(船长[，,\s]*)?(请|麻烦)?(你)?(帮我|我?想)约(一下)?$/
const isAsked = (words: readonly AnyWord[]): boolean => {
  const by = words.findIndex((word) => is(word, "ask"))
  const lead = words.slice(0, by + 1).map(({ plain }) => plain)
  const isDoubt = words.some((word) => /[?？]/.test(word.text) || says(word, "吗", "么"))
  return !isDoubt && ASKS.test(lead.join("")) && is(words[by + 1], "name") && isDoing(words[by + 2])
}

const GREETING = /^((船长|[你您]好|在吗|嗨|哈喽|hello|hi|hey)(好|[你您]好)?[啊呀]?[～~，,。.！!？?\s]+)+/i

/** The more of it, the fewer messages count as an asking. */
const DOUBT = 30

export type Asking<P> = {
  /** Who is asked, in the sentence's order: several in one place share the name. Empty where "她" was named before. */
  invited: P[][]
  /** They are named, or pointed at as "她" and "第二位"; "约个人" may mean anybody. */
  isForSomebody: boolean
  /** What the invitation repeats. */
  ownWords: Word<P>[]
  /** "约周屿…" with nobody else and nothing unknown in it. */
  isPlain: boolean
  /** Nothing that was said can belong to a longer name, of somebody who isn't known yet. */
  isSettled: boolean
}

const isMark = (word?: Word<unknown>) => is(word, "mark", "space")

/** What the invitation repeats, in its reader's eyes: "请他吃饭" is "请你吃饭", and "他挑地方" "你挑地方". */
function repeatedWords<P>(words: readonly Word<P>[], tags: readonly Tag[]): Word<P>[] {
  const isRepeated = (at: number) => tags[at] === REPEATED
  const isAddressed = (at: number) => {
    const [before, after] = [words[at - 1], words[at + 1]]
    if (tags[at] !== INVITED || tags[at - 1] === INVITED) return false
    if (isRepeated(at - 1) && !isMark(before)) return !isTime(before)
    const begins = !before || isMark(before)
    return is(words[at], "they", "you") && begins && isRepeated(at + 1) && !isMark(after)
  }
  // "想请温如也来讲急救", which would else be an order.
  const isBegged = (at: number) =>
    is(words[at], "name") &&
    tags[at] === INVITED &&
    words[at - 1]?.plain === "请" &&
    isRepeated(at + 1) &&
    !isMark(words[at + 1]) &&
    !isTime(words[at + 1])
  // "谢谢她借我相机", which would else be asked for.
  const isThanked = (at: number) =>
    says(words[at], "谢谢", "多谢") &&
    is(words[at + 1], "name", "they") &&
    isRepeated(at + 2) &&
    !isMark(words[at + 2])
  const repeated: Word<P>[] = []
  let isParted = false
  for (const [at, word] of words.entries()) {
    // "聊聊 AI 落地"
    const isBetween = is(word, "space") && isRepeated(at - 1) && isRepeated(at + 1)
    const said =
      isRepeated(at) || isBetween
        ? word
        : isAddressed(at)
          ? { ...word, text: "你" }
          : isBegged(at)
            ? { ...word, kind: "you" as const, text: "想请你", plain: "你" }
            : isThanked(at)
              ? { ...word, kind: "you" as const, text: isRepeated(at + 1) ? "谢谢" : "谢谢你", plain: "你" }
              : undefined
    if (!said) {
      isParted ||= isMark(word)
      continue
    }
    const last = repeated.at(-1)
    if (isParted && last) repeated.push({ kind: "mark", text: "，", plain: "，", clause: word.clause })
    isParted = false
    // Unknown text in one piece again.
    if (last?.kind === "unknown" && said.kind === "unknown" && isRepeated(at - 1))
      repeated[repeated.length - 1] = { ...last, text: last.text + said.text, plain: last.plain + said.plain }
    else repeated.push(said)
  }
  return repeated
}

const isSaidToHim = (word: AnyWord) =>
  is(word, "particle", "suits", "captain", "mark", "space") || says(word, "吗", "么")

/** "先别让她知道我在哪家公司", "一人发一份" */
const KEPT_SECRET = new RegExp(`${DONT}再?(跟[^，]{1,3})?(说|提|讲|写|告诉|让[^，]{1,4}知道)|一人发?一份`)

const A_DAY = ["day", "englishDay", "date", "part", "clock", "hour", "span", "evening"] as const

/** Nobody reads half a clause: most of "他做的游戏我特别喜欢" is repeated, and so the rest is, too; of "看着挺好相处的" nothing is. */
function withWholeClauses(words: readonly AnyWord[], tags: readonly Tag[]): Tag[] {
  const whole = [...tags]
  for (let clause = 0; clause <= (words.at(-1)?.clause ?? -1); clause++) {
    const places = words.flatMap((word, at) => (word.clause === clause && !isSaidToHim(word) ? [at] : []))
    const said = places.map((at) => words[at]?.plain).join("")
    const isAsking = (at: number) =>
      is(words[at], "ask") || says(words[at], "让", "叫") || (tags[at] === INVITED && !is(words[at], "they"))
    const quoted = places.filter((at) => tags[at] === REPEATED && !isTime(words[at]) && !isPlan(words[at]))
    const from = quoted[0] ?? 0
    const left = places.filter((at) => tags[at] === LEFT_OUT)
    if (KEPT_SECRET.test(said)) for (const at of places) whole[at] = LEFT_OUT
    else if (quoted.length > 0 && !places.some(isAsking)) {
      const rest = left.filter((at) => at > from && !(says(words[at], "是") && at === places.at(-1)))
      if (rest.length > 0 && quoted.length > rest.length)
        whole.fill(REPEATED, from, (places.at(-1) ?? from) + 1)
      if (quoted.length <= left.length && rest.length === 0)
        for (const at of places) if (!is(words[at], ...A_DAY)) whole[at] = LEFT_OUT
    }
  }
  return whole
}

function readAnew<P extends Person>(text: string, members: readonly P[], meant?: P): Asking<P> | undefined {
  if (text.length > LONGEST_REQUEST) return undefined
  const whole = cut(text, members, meant)
  const plain = readPlainly(whole)
  if (plain) {
    const { person, who, ownWords } = plain
    const isSettled = !mayGoOn(whole, who)
    return { invited: [[person]], isForSomebody: true, ownWords, isPlain: true, isSettled }
  }

  if (asksAbout(text, members)) return undefined
  const words = inPieces(whole)
  const [ofMessage, ...ofWords] = featuresOf(words)
  const isInEnglish = asksInEnglish(words)
  if (!isInEnglish && askingScore(ofMessage, askingWeights()) <= DOUBT && !isAsked(words)) {
    const wish = text.replace(OWN_DOUBT, "").replace(GREETING, "")
    const within = wishWithin(text, members)
    const asking =
      (wish === text ? undefined : readAsking(wish, members, meant)) ??
      (within && within !== text ? readAsking(within, members, meant) : undefined)
    // Who still asks whether they should sees it first.
    return asking && { ...asking, isPlain: false }
  }
  const isWho = saysWho(words)
  const tags = withWholeTimes(words, withoutOthers(words, bestTags(ofWords, askingWeights()))).map(
    (tag, at) => (isWho[at] ? LEFT_OUT : tag),
  )
  const ownWords = repeatedWords(words, withWholeClauses(words, tags))
  const places = words.flatMap((_, at) => (tags[at] === INVITED ? [at] : []))
  const named = places.filter((at) => mayBeName(words[at]))
  const invited: P[][] = []
  for (const at of named) {
    const isMember = isItself(words, at) && !isOfOtherFamily(words, at)
    const people = isMember && words[at] ? peopleAt(words[at]) : []
    // "张伟David", "约刘远，就刘远"
    const isNew = !invited.flat().some((one) => people.includes(one))
    if (people.length > 0 && isNew) invited.push(people)
  }
  // "周屿怎么样" and "多介绍一下第二个" ask for no meetup.
  const isPointedAt = named.length === 0 && places.length > 0
  const isForMeeting = (word: AnyWord) =>
    is(word, "ask") ||
    /邀请$/.test(word.plain) ||
    isPlan(word) ||
    (!isPointedAt && (isTime(word) || isDoing(word)))
  if (!(isInEnglish || words.some(isForMeeting)) || (invited.length === 0 && !isPointedAt)) return undefined
  const isForSomebody = invited.length > 0 || places.some((at) => !is(words[at], "anybody"))
  return { invited, isForSomebody, ownWords, isPlain: false, isSettled: false }
}

/** Whom a sentence asks for a meetup, and for what; undefined where it asks nobody. Where several can be meant, `meant` is. */
export const readAsking = remembered(readAnew) as <P extends Person>(
  text: string,
  members: readonly P[],
  meant?: P,
) => Asking<P> | undefined
