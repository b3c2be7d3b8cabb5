/*
 * Joins the labelled words of a message into pieces: runs of words under one label, with what
 * their clause says before and after them. The words and their labels are two lists that share
 * their indexes. Three passes mend the labels, each on a copy, first across gaps, then for places,
 * then for times. After that the runs are cut, and what stands around each run decides whether it
 * keeps its label, gets another or is dropped.
 */
import type { Word } from "../sentences/cut"
import { is, isTime } from "../sentences/wordKinds"
import type { Label } from "./labels"
import { isPrivateInEnglish } from "./wish"

/** Words in a row with one label. */
export type Piece<P> = {
  label: Exclude<Label, "none">
  text: string
  words: readonly Word<P>[]
  /** The rest of its clause. */
  before: string
  /**
   * For an hour taken out of an offer such as "1pm is fine as well" this is the rest of the offer
   * itself.
   */
  after: string
}

const isGap = (word: Word<unknown>) => is(word, "mark", "space")

/**
 * The greatest distance, in words, that is still bridged: with 3, two unlabelled words may stand
 * between, as in matter, none, none, matter, and three may not.
 */
const SHORTEST_GAP = 3
/** "别说我被裁的事" is to be kept out, whatever else the words look like. */
const KEPT_OUT =
  /(别|(?<!要)不要|(?<!用)不用|(?<!能)不能|不许|先不|甭)(再)?([跟和对向](他|她|ta|人家|大家))?(写|说|提|讲|问|告诉|扯|加)(上|到|他|她|ta|人家|大家)?$|don['’]?t (say|write|mention|tell \w+)( that)?\s*$/i

/** "not coffee! a video call" */
const REFUSED = /\b(not|no|after|before|forget|skip)( a| the)? $|(不是|别|不要|[不别](?:是|要|想)?去)$/i

const WANTED = /写上|加上|写进去|加进去/
/**
 * Searched for in the whole message, so one "不" anywhere is enough to leave a struck piece struck.
 */
const UNWANTED = /别|不|去掉|删|掉/

/** With the few words that stand between two pieces of one kind, and whatever else its sentence says. */
function withoutGaps(words: readonly Word<unknown>[], labels: readonly Label[]): Label[] {
  const whole = [...labels]
  const isText = (label?: Label) => label === "matter" || label === "sentence"
  // Only the last word of a run can open a gap. Labels are read from the list passed in and
  // written to the copy.
  for (const [at, label] of labels.entries()) {
    if (label === "none" || labels[at + 1] !== "none") continue
    let next = at + 1
    while (labels[next] === "none" && words[next]?.clause === words[at]?.clause) next++
    const isSame = labels[next] === label && words[next]?.clause === words[at]?.clause
    const isPlace = label === "place" || label === "deed" || isText(label)
    if (isPlace && isSame && next - at <= SHORTEST_GAP) whole.fill(label, at + 1, next)
  }
  return withWholeSentences(words, whole)
}

/** An English sentence can't do without one of its words: "it's only 12 pages". */
function withWholeSentences(words: readonly Word<unknown>[], labels: readonly Label[]): Label[] {
  const whole = [...labels]
  for (const [at, label] of labels.entries()) {
    if (label !== "sentence" || !/[a-z]/i.test(words[at]?.plain ?? "") || labels[at - 1] === "sentence")
      continue
    // The sentence is filled from its first labelled word to the end of the clause, but not
    // backwards. A time, a place or a name in that stretch leaves it all as it was.
    const next = words.findIndex((word, place) => place > at && word.clause !== words[at]?.clause)
    const end = next < 0 ? words.length : next
    const isOfIt = (one: Label) =>
      one === "none" || one === "sentence" || one === "matter" || one === "length"
    if (labels.slice(at, end).every(isOfIt)) whole.fill("sentence", at, end)
  }
  return whole
}

/** "东门桌游店": what such a character ends belongs to a place. */
const ENDS_A_PLACE = /^[店馆楼厅室院场园校]$/

const saidBefore = (words: readonly Word<unknown>[], at: number, count: number) =>
  words
    .slice(Math.max(0, at - count), at)
    .map(({ plain }) => plain)
    .join("")

/** Places that end where a word does: "佘山" of "佘山爬山", and not "佘". */
function withWholePlaces(words: readonly Word<unknown>[], labels: readonly Label[]): Label[] {
  const whole = [...labels]
  const isWithin = (at: number, other: number) =>
    whole[at] === "none" &&
    words[at]?.clause === words[other]?.clause &&
    is(words[at], "unknown") &&
    is(words[other], "unknown")
  // Reads what it has just written, so the label runs on through a row of unknown words; the
  // second loop does the same towards the front.
  for (let at = 1; at < whole.length; at++)
    if (whole[at - 1] === "place" && isWithin(at, at - 1)) whole[at] = "place"
  for (let at = whole.length - 2; at >= 0; at--)
    if (whole[at + 1] === "place" && isWithin(at, at + 1)) whole[at] = "place"
  for (const [at, word] of words.entries()) {
    // The nearer of the two words before wins. In "东门桌游店", cut as 东门, 桌游 and 店, the place is two
    // back, 桌游 counts as the noun between, and the fill takes in all three, whatever label 桌游 had.
    const from = [at - 1, at - 2].find((one) => whole[one] === "place")
    const isNoun = from === at - 1 || is(words[at - 1], "deed", "food", "soft")
    // "东四十条那家manner"
    const isNamed = is(word, "latin") && from === at - 1 && /^[那这一]家$/.test(saidBefore(words, at, 2))
    const isPlace = is(word, "place") && (from === at - 1 || is(words[at - 1], "space"))
    const ends = isNamed || isPlace || (isNoun && ENDS_A_PLACE.test(word.text))
    if (from !== undefined && ends && word.clause === words[from]?.clause) whole.fill("place", from, at + 1)
  }
  return whole
}

const BOUND = /^([之以][前后]|左右|前后)$/

/** "八点以后" and "十点到十二点" are one time, whatever else their ends look like. */
function withWholeTimes(words: readonly Word<unknown>[], labels: readonly Label[]): Label[] {
  const whole = [...labels]
  for (const [at, word] of words.entries()) {
    // "改到周六上午吧十点左右"
    const before = is(words[at - 1], "particle") ? at - 2 : at - 1
    if (
      is(word, "clock", "hour") &&
      whole[at] === "none" &&
      whole[before] === "time" &&
      word.clause === words[before]?.clause
    )
      whole[at] = "time"
    // "挪到周五早上第一节，八点半"
    const isMovedTo = /[改换挪推][到成至]$/.test(saidBefore(words, at, 2)) && whole[at] === "none"
    // Only the first word of the run stands right behind the verb, so the others are labelled from
    // here. A word that is no time, or has a label already, ends it.
    if (isMovedTo && isTime(word))
      for (let next = at; isTime(words[next]) && whole[next] === "none"; next++) whole[next] = "time"
    // Who pays is for all to read: "东门桌游店，AA"
    const isAlone = words.every((one, place) => place === at || one.clause !== word.clause || isGap(one))
    if (word.plain === "aa" && whole[at] === "none" && isAlone) whole[at] = "sentence"
    const isGoingOn = isTime(word) && words[at - 1]?.plain === "到"
    // Needs the words in order: in "十点到十二点" the "到" becomes a time first, and only then can "十二点"
    // follow on from it.
    if (whole[at - 1] !== "time" || !(isTime(words[at - 1]) || isGoingOn)) continue
    // A lone "前" or "后" doesn't count before an unknown word, which it may belong to.
    const isBound = BOUND.test(word.plain) || (/^[前后]$/.test(word.plain) && !is(words[at + 1], "unknown"))
    const isBetween = /^([到至或]|或者)$/.test(word.plain) && isTime(words[at + 1])
    if (isBound || isBetween || isGoingOn) whole[at] = "time"
  }
  return whole
}

/** "in the evening" */
const isTheOfPart = ([the, , part]: readonly Word<unknown>[]) =>
  the?.plain === "the" && /^(?:morning|afternoon|evening|night)$/.test(part?.plain ?? "")

const TELLS_IN_ENGLISH = /\b(?:tell|say|add|write|mention|know|put|include|ask|let)\b/i
/** "I have a crush on him" is for the captain alone, unless he is told to write it. */
const isConfided = (text: string, before: string): boolean =>
  isPrivateInEnglish(text) && !TELLS_IN_ENGLISH.test(before)

/** "just ask if he can listen": what the captain is to do isn't for the other. */
const ORDERS_IN_ENGLISH =
  /^(?:(?:and|but|also|just|only|please|maybe|(?:can|could|should) (?:i|we|you))\s+)*(?:ask|tell|say|write|mention|add|warn|let|remind)(?:\s+(?:him|her|them))?(?:\s+know)?(?:\s+that)?\s+(?!(?:you|me|hi|hello|us)\b)/i

const ADDS_SOMEBODY = /\b(?:add|invite|plus|bring|include) $/i
/** "1pm is fine as well" */
const OFFERS_TIME = /^([\d:.]+(?: ?[ap]m)?) (?:is|works|would)\b.* (?:too|as well)$/i
const UNTOLD = /我(?:还|也|都|一直)*没有?[跟和对向](?:他|她|ta|人家)(?:说|提|讲)过?$/i
/** Of "就说好久没见了" all that follows the order. */
const CUT_OFF = /(?:[就只][说写]|加一?句|写上)(?!一?[下声]|[他她是]|ta)([^，,。\s:：“"]{1,2})$/

/** The pieces of a message. */
export function piecesOf<P>(words: readonly Word<P>[], read: readonly Label[]): Piece<P>[] {
  // Times come last because most of their rules take only words that are still "none" once gaps
  // and places have had theirs.
  const labels = withWholeTimes(words, withWholePlaces(words, withoutGaps(words, read)))
  const pieces: Piece<P>[] = []
  const whole = words.map((word) => word.text).join("")
  const said = (from: number, to: number) =>
    words
      .slice(from, to)
      .map(({ text }) => text)
      .join("")
  for (let at = 0; at < words.length; at++) {
    const label = labels[at] ?? "none"
    if (label === "none") continue
    let end = at + 1
    // Looks at labels alone, so a run may cross clauses; what is before it then comes from the
    // clause of its first word, and what is after from that of its last.
    while (labels[end] === label) end++
    const clauseAt = (place: number) => words[place]?.clause
    let [from, to] = [at, end]
    while (from > 0 && clauseAt(from - 1) === clauseAt(at)) from--
    while (to < words.length && clauseAt(to) === clauseAt(end - 1)) to++
    const own = words.slice(at, end)
    // Drops leading marks and spaces, and the "the" of "the evening", whose space goes in the next
    // round. They end up in neither the text nor what is before it.
    while (own[0] && (isGap(own[0]) || isTheOfPart(own))) own.shift()
    // "dinner for 4 on saturday"
    const isForSo =
      label === "time" && /\bfor $/i.test(said(from, at)) && is(own[0], "figure", "hour", "clock")
    // Takes off "4", a space, "on" and a space, so that "saturday" is left and the number of
    // guests isn't read as an hour.
    if (isForSo && own[2]?.plain === "on") own.splice(0, 4)
    const isForReader = label === "sentence" || label === "matter"
    const labelled = own
      .map((word) => word.text)
      .join("")
      .trim()
    // The order moves from the text to what is before it: "just ask if he can listen" gives "if he
    // can listen", and the tests below still see "just ask".
    const [order = ""] = (isForReader && ORDERS_IN_ENGLISH.exec(labelled)) || []
    const lead = said(from, at)
    // Gives back one or two characters that were left unlabelled: if only "久没见了" was labelled
    // after "就说好", the text becomes "好久没见了" and "就说" stays before it.
    const [, start = ""] = (label === "sentence" && labels[at - 1] === "none" && CUT_OFF.exec(lead)) || []
    const text = start + labelled.slice(order.length)
    const before = lead.slice(0, lead.length - start.length) + order
    // REFUSED needs the space at the end of "not ", so only the other test gets trimmed text.
    // Times and names are never kept out here.
    const isKeptOut =
      label === "deed" || label === "place"
        ? REFUSED.test(before)
        : isForReader && KEPT_OUT.test(before.trim())
    const after = said(end, to)
    const isInstead = label === "added" && /换成?$/.test(before)
    // "喝一杯呢？写上去啊"
    const isWanted = label === "out" && WANTED.test(whole) && !UNWANTED.test(whole)
    // "怎么没提论文数据"
    const isMissed = label === "out" && /没(有|说)?[写提说加]/.test(before)
    // "我还没跟她说我离婚了"
    const isUntold = isForReader && UNTOLD.test(before)
    // "someone who builds robots"
    const isDescribed = (isForReader || label === "deed") && /\b(?:who|whos|who['’]s)\s*$/i.test(before)
    // "就说一点"
    const isTimeAlone = isForReader && own.some(isTime) && own.every((word) => isTime(word) || isGap(word))
    const [, hour] = (isForReader && OFFERS_TIME.exec(text)) || []
    if (hour) {
      const words = own.slice(
        0,
        own.findIndex((word) => /^\s+$/.test(word.text)),
      )
      // With " is fine as well" behind it, the plan can take the hour as one more choice and not
      // as a replacement.
      pieces.push({ label: "time", text: hour, words, before, after: text.slice(hour.length) })
      at = end - 1
      continue
    }
    // "add my colleague Leo"
    const isGuest = isForReader && ADDS_SOMEBODY.test(before) && own.length < 8 && is(own.at(-1), "name")
    // The first case that fits wins, and being kept out overrules them all. A guest has to become
    // "added", since people are read from the words of such pieces and not from sentences.
    const meant = isGuest
      ? "added"
      : isTimeAlone
        ? "time"
        : isWanted
          ? "matter"
          : isInstead
            ? "instead"
            : label
    // A run of nothing but gaps has no text and is dropped, as are complaints about something
    // missing, what the other hasn't been told, descriptions of a person, and confidences that no
    // telling word precedes.
    if (text && !isMissed && !isUntold && !isDescribed && !(isForReader && isConfided(text, before)))
      pieces.push({ label: isKeptOut ? "out" : meant, ...{ text, words: own, before, after } })
    // Goes to the last word of the run, and the loop's own step then starts the next one.
    at = end - 1
  }
  return pieces
}
