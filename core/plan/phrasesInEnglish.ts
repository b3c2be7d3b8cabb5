import type { Word } from "../sentences/cut"
import type { Piece } from "./pieces"
import { isAskedOfThem, PLACED, SOMEBODY_ELSE } from "./tellInEnglish"
import { isNoDay } from "./wording"

const REPLACED = /\b(?:instead of|not|rather than) $/i
const CONNECTS = /^(?:and|because|but|so|since|though|if|works?|for|me)$/
/** "I missed her talk on Tuesday", but not "I said Tuesday" */
const IS_PAST =
  /\b(?:i|we|he|she|they) (?!(?:want|need|ask|plan|hop|suggest|mention)\w*ed\b)(?:[a-z]+ed|met|saw|was|were|had|got|came|went|heard)\b/i
/** "canteen 7" is no hour. */
const A_ROOM = /\b(?:canteen|room|building|gate|hall|floor|court|table|line|studio|cafeteria) $/i
/** "before Monday" */
const UNTIL = /\b(?:before|after|until) $/i

/** "my sister is looking for a flat", "the canteen is too loud": what a clause tells of is no place and no plan. */
const IS_TOLD_OF =
  /^ (?:(?:is|are|was|were|does|do|has|have|had|could|will|would)n['’]t|(?:is|are|was|were|gets?) (?:too|not|closed|full|[a-z]+ing)|knows?|has|had|told|said|says)\b/i
const OF_THEIRS = /\b(?:his|her|their) (?:[a-z]+ )?$/i
const IS = /^ (?:is|are|was|were)\b/i
/** "she's great at talks" */
const SKILLED = /\b(?:good|great|better|best|bad|brilliant|terrible) at $/i
/** "he's allergic to peanuts" */
const ABOUT_THEM =
  /^(?:and|but|so|because|\W)*(?:he|she)(?:['’]s| is| has| hates| (?:is|does|ca|wo)n['’]t) (?!free\b)|\bwho (?:[a-z]+ )?knows? $/i
/** "near Wudaokou" of "I'm staying near Wudaokou" */
const STATES = /^(?:i|we|he|she|it|there)(?:['’][a-z]+)? /i
const WHERE = /\b(?:near|at|in|on|by|around|close to|next to) (?:(?! (?:near|at|in|on|by|around) ).)+$/i

/** "make the letter nicer" */
const THE_TEXT = /^(?:the|this|that|your) (?:texts?|message|draft|letter|invitation|wording)\b/i
/** "my wife is away" */
const A_PERSON = new RegExp(`^(?:at )?(?:my|our) (?:[a-z]+ )?${SOMEBODY_ELSE.source.slice(2)}$`, "i")
const MAYBE = /^(?:maybe|perhaps) /i
const IS_A_MEAL = /\b(?:coffee|tea|drinks?|beers?|lunch|dinner|brunch|breakfast|meal)$/i

function placed<P>(piece: Piece<P>): Piece<P>[] {
  const { label, text, before, after } = piece
  // "ask him to lunch on Thursday and hear about his startup"
  const [, meal] = (label === "matter" && /^(?:to|for|over) ([a-z]+)(?: on| at)?$/i.exec(text)) || []
  if (meal && IS_A_MEAL.test(meal)) return [{ ...piece, label: "deed", text: meal }]
  if (label !== "place" && label !== "deed") return [piece]
  const isTheirs = IS.test(after) && OF_THEIRS.test(`${before}${text} `.replace(/[a-z]+ $/i, ""))
  if (
    ABOUT_THEM.test(before) ||
    THE_TEXT.test(text) ||
    (label === "place" ? A_PERSON.test(text) : /^(?:i|we|because)\b/i.test(text)) ||
    /^(?:by the way|out|both|some(?:body|one)|(?:to )?come|after .*)$/i.test(text)
  )
    return []
  if (IS_TOLD_OF.test(after) || isTheirs || SKILLED.test(before)) return []
  if (label === "place" && IS_A_MEAL.test(text) && !/\b(?:at|in) $/i.test(before))
    return [{ ...piece, label: "deed", text: text.replace(MAYBE, "") }]
  const [some = ""] = /\b(?:some|any)(?:where|place) $/i.exec(before) ?? []
  if (label === "deed" || !STATES.test(text))
    return [{ ...piece, text: some.toLowerCase() + text.replace(MAYBE, "") }]
  const [where] = WHERE.exec(text) ?? []
  return where ? [{ ...piece, text: where }] : []
}

/** What follows "the flea" in "the flea market sunday", but not in "a walk with him" or "a call works" */
const GOES_ON =
  /^ (?!(?:at|in|on|near|by|for|with|to|of|about|from|over|after|before|and|or|but|if|because|so|that|who|which|where|when|i|we|he|she|it|you|this|next|then|is|not|instead|please|though|too)\b)[a-z]{3,}(?<!s|ed|ing)(?= |$)/i
const NOUN = /^(?:the|an?|my|his|her|our) (?:[a-z]+ ){0,2}[a-z]+$/i
const AN_ADJECTIVE = /\b(?:an?|my|our|the) (?:(?!to )[a-z]+ ){0,2}$/i
/** "look" of "look at my battery model on friday" */
const OBJECT =
  /^ (?:(?:at|over|through|into|after) )?(?:my|our|his|her|the|an?|some) [a-z' -]+?(?= (?:with|on|at|in|this|next|over|tomorrow|today|tonight|before|after|because|and|but|if|so)\b|[^a-z' -]|$)/i
function withNoun<P>(piece: Piece<P>, all: readonly Piece<P>[]): Piece<P> {
  const { label, text, before, after } = piece
  const isWhole = all.some((one) => one.label === "place" && one.before.trimEnd() === before + text)
  const [phrase = ""] = (label === "deed" && !isWhole && /^[a-z]+$/i.test(text) && OBJECT.exec(after)) || []
  // "review my deck friday"
  const time = all.find((one) => one.label === "time" && phrase.includes(one.text))
  const object = (time ? phrase.slice(0, phrase.indexOf(time.text)) : phrase).trimEnd()
  if (object) return { ...piece, text: text + object, after: after.slice(object.length) }
  // "a table tennis match"
  const isFree = !all.some((one) => before.trimEnd() === (one.before + one.text).trimEnd())
  const [lead = ""] = (label === "deed" && isFree && AN_ADJECTIVE.exec(before)) || []
  if (lead) return withNoun({ ...piece, text: lead + text, before: before.slice(0, -lead.length) }, all)
  const [more = ""] =
    (label === "deed" || label === "place") && NOUN.test(text) ? (GOES_ON.exec(after) ?? []) : []
  const isOther = all.some((one) => one.before.startsWith(before + text) && one.text.startsWith(more.trim()))
  return more && !isOther ? { ...piece, text: text + more, after: after.slice(more.length) } : piece
}

/** "the photo" and "museum" are one place, and "Sunday because" a day. */
function joined<P>(words: readonly Word<P>[], pieces: readonly Piece<P>[]): Piece<P>[] {
  const whole: Piece<P>[] = []
  for (const piece of pieces) {
    const last = whole.at(-1)
    const isNext = last && piece.before.trimEnd() === (last.before + last.text).trimEnd()
    const isObject =
      (last?.label === "deed" || last?.label === "matter") &&
      piece.label === "place" &&
      !PLACED.test(piece.text)
    if (isNext && isObject)
      whole[whole.length - 1] = { ...last, text: `${last.text} ${piece.text}`, after: piece.after }
    else if (isNext && last.label === "place" && piece.label === "deed")
      whole[whole.length - 1] = {
        ...last,
        // "a quick chat"
        label: /^an? /i.test(last.text) ? "deed" : "place",
        ...{ text: `${last.text} ${piece.text}`, after: piece.after },
      }
    else if (
      piece.label === "deed" &&
      last &&
      / and (?:to )?$/i.test(piece.before) &&
      isAskedOfThem(piece.text)
    )
      // "have lunch and practise my Chinese"
      whole.push({ ...piece, label: "matter" })
    else if (piece.label !== "time") whole.push(piece)
    // "40 books"
    else if (Number(piece.text) > 24 || isNoDay(piece.before, piece.text)) continue
    else if (/^\d+$/.test(piece.text) && A_ROOM.test(piece.before)) {
      const [room = ""] = A_ROOM.exec(piece.before) ?? []
      whole.push({ ...piece, label: "place", text: room + piece.text })
    } else if (!REPLACED.test(piece.before) && !IS_PAST.test(piece.before)) {
      const own = piece.words.filter(({ plain }) => !CONNECTS.test(plain))
      const at = piece.words[0] && UNTIL.test(piece.before) ? words.indexOf(piece.words[0]) : 0
      whole.push({ ...piece, words: [...words.slice(at - 2, at), ...own] })
    }
  }
  return whole
}

const isPartOf = <P>(piece: Piece<P>, whole: Piece<P>): boolean =>
  piece.label === "deed" &&
  piece.text.length < whole.text.length &&
  piece.before.startsWith(whole.before) &&
  (whole.before + whole.text).startsWith(piece.before + piece.text)

/** The pieces of an English message, each a whole phrase. */
export function inWholePhrases<P>(words: readonly Word<P>[], read: readonly Piece<P>[]): Piece<P>[] {
  const whole = read.map((piece) => withNoun(piece, read))
  return joined(
    words,
    whole.filter((piece) => !whole.some((one) => isPartOf(piece, one))),
  ).flatMap(placed)
}
