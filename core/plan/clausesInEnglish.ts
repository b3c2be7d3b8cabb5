import type { Word } from "../sentences/cut"
import { is } from "../sentences/wordKinds"
import { inWholePhrases } from "./phrasesInEnglish"
import type { Piece } from "./pieces"
import { isAskedOfThem, PLACED, withoutPronoun } from "./tellInEnglish"
import { whoComes } from "./whoComes"

/** "get @ to show me the lab", "I need him for an hour to debug it": what follows is for the other to do. */
const THEY_DO =
  /\b(?:(?:ask|get|want|need|like|love|remind)(?: for)? (?:@|him|her)((?: (?:for|on|at|this|next|tomorrow)\b[^,.;!?]{0,30}?)?) to|(?:have|let) (?:@|him|her)|(?:@|he|she) (?:should|must|(?:has|needs) to)|(?:can|could) (?:@|he|she)(?=[^,.;!?]* (?:me|my|us|our)\b| bring\b)) (?!(?:know|think|feel|believe|notice|find out|lunch|dinner|brunch|breakfast|coffee|tea|drinks|an?|the|my|our)\b)(?=[a-z])/i
/** "I don't want him to know that I'm broke", "don't ask her to bring it" */
const REFUSED = /(?:(?<!why )\bnot|n['’]t|\bdont|\bnever)(?: [a-z]+)? (?:@|him|her)\b([^,.;!?]*)/i
/** "she has no idea I'm married", "nobody knows that I failed" */
const UNKNOWN =
  /\b(?:(?:@|he|she|they)\b[^,.;!?]*(?:n['’]?t|\bno|\bnot)\b|no(?:body| one)\b)[^,.;!?]* (?:knows?|idea|clue|heard?|suspects?)\b[^,.;!?]*/i
const SECRET = /[^,.;!?]*\b(?:secret|surprise|between us)\b[^.;!?]*/i
/** "I meant I want to interview him", but not "I want to ask him" or "to see her" */
const I_DO =
  /\b(?:i|we)(?: (?:just |really )?want|['’]d (?:like|love)| would (?:like|love)) to (?!(?:invite|ask|tell|book|schedule|arrange|organi[sz]e|set|find|meet|see|know|hear|change|move|cancel|make|have|talk|chat|speak|write|say|add)\b)(?=[a-z])/i
/** Where what they are to do ends: "read my script, maybe over lunch on sunday" */
const ENDS =
  /[,.;!?\n]| (?:over|during|at|on|in|for|by|before|after|around|this|next)(?: the| a| an| some)?$| (?:over|during) (?=lunch|dinner|coffee|breakfast|brunch|tea|drinks?|a )/i
/** "ask @ to join us too" */
const COMES = /^(?:to )?(?:join|come)(?: (?:us|me|along|too|also|as well|there|with (?:us|me)))*$/i
/** Nothing but such words is no word for the other: "a", "for me". */
const TORN =
  /^(?:(?:maybe|also|too|enough|a|an|the|my|your|his|her|its|it|me|you|if|to|for|by|of|at|in|on|and|that|this|over|with|though|works?|much|lot|same|because|half|hour)\b\s*)+$/i
/** "and she seems to know all about it" */
const STATES = /^(?:(?:and|but|so|because|since) )?(?:i|we|he|she|it|there|my|our|the)(?:['’][a-z]+)? /i
/** "I'm allergic to fish", "i'm raising a seed round and need feedback on my deck" */
const I_STATE = /^(?:and|but|so|because|since|\W)*((?:i|we)(?:['’]\w+)? .*)$/i
/** Of "I got fired and need advice" the need is for the other. */
const FIRST_HALF = /^(i|we)\b.* (?:and|but|so)(?: i| we)? (?=(?:need|want|would|could)\b)/i
const A_FRAGMENT = /^(?:to|for|of|with|on|my|our|an?|the|some|any)\b/i
const WISHES = /\bi(?: want|['’]d like| would like) $/i
const JOINTS = /(?<=\S) (?=(?:and|but|so|because|since) (?:i|we|he|she|it|there|my|our)\b)/i

/** "I mean a bike ride with him" */
const MEANS =
  /\b(?:i (?:mean|meant|said|want|wanted)(?: is| was)?|make (?:it|that)|(?:do|have) (?:it|this|that) as) (an? (?!(?:bit|little|lot|few|hour|half|day|week|quick)\b)[a-z][a-z' -]*?)(?= (?:with|on|at|in|about|not|instead)\b|[^a-z' -]|$)/i

const isText = ({ label }: Piece<unknown>) => label === "matter" || label === "sentence"

/** "I'd like to draw the tower with her" of "… with her on Sunday" */
const withoutTimes = <P>(clause: string, pieces: readonly Piece<P>[]): string =>
  pieces
    .filter(({ label }) => label === "time")
    .reduce(
      (rest, { text }) => rest.replace(new RegExp(`(?: (?:on|at|in))? ${text.replace(/\W/g, "\\$&")}`), ""),
      clause,
    )
    .trim()

/** The clause around a piece that was cut out of it; undefined where that says more than a matter. */
function clauseAround<P>({ before, text, after }: Piece<P>, all: readonly Piece<P>[]): string | undefined {
  const start =
    before
      .split(JOINTS)
      .at(-1)
      ?.replace(/^[^\p{L}]+/u, "") ?? ""
  const clause = `${start}${text}${after.split(JOINTS)[0]}`.trim()
  const hasMore = all.some((one) => !isText(one) && one.text.length > 1 && clause.includes(one.text))
  return STATES.test(clause) && !hasMore ? clause : undefined
}

/** The pieces of an English message without fragments: what the other is to do is one piece, and a torn one its whole clause. */
export function inEnglishClauses<P>(words: readonly Word<P>[], read: readonly Piece<P>[]): Piece<P>[] {
  const said = words.map((word) => (is(word, "name") ? "@" : word.text)).join("")
  const pieces = whoComes(inWholePhrases(words, read), said)
  const asked = THEY_DO.exec(said)
  const found = asked ?? I_DO.exec(said)
  const behind = found ? said.slice(found.index + found[0].length) : ""
  const times = pieces.flatMap(({ label, text }) => {
    const at = label === "time" && text.length > 2 ? behind.indexOf(text) : -1
    return at > 0 ? [at] : []
  })
  const until = behind.slice(0, Math.min(behind.length, ...times)).trimEnd()
  const whole = until.slice(0, ENDS.exec(until)?.index ?? until.length)
  const theirs = whole.replace(/@['’]s/g, "your").replace(/@/g, "you")
  // What I want myself may be for the captain alone.
  const isToBeSaid =
    !!asked ||
    /\bi mean/i.test(said) ||
    pieces.some(({ label, text }) => label !== "time" && whole.includes(text.replace(/^to /i, "")))
  const [, refused = ""] = REFUSED.exec(said) ?? []
  const [unknown = ""] = UNKNOWN.exec(said) ?? []
  const [secret = ""] = SECRET.exec(said) ?? []
  const kept = unknown + secret
  const isTheirs =
    isToBeSaid && isAskedOfThem(theirs) && !(refused + kept).includes(whole) && !COMES.test(theirs)
  const isMeal = ({ label }: Piece<P>) => label === "deed" || label === "place"
  const isWithin = (text: string) => whole.includes(text.replace(/^to /i, "")) || text.includes(theirs)
  const names = words.flatMap((word) => (is(word, "name") ? word.text : []))
  // "@ looks nice, ask him"
  const isOfThem = (piece: Piece<P>) =>
    isText(piece) &&
    names.some((name) => piece.before.trim() === name || piece.text.startsWith(`${name} `)) &&
    /^(?:\S+ )?(?:is|was|has|(?!sh)[a-z]+s)\b/i.test(piece.text)
  const clauses = pieces.flatMap((one) => {
    if (isOfThem(one) || (isText(one) && kept.includes(one.text))) return []
    const about = isText(one)
      ? withoutPronoun(one.text, said.slice(0, said.indexOf(one.text))).replace(FIRST_HALF, "$1 ")
      : one.text
    const piece = { ...one, text: about }
    const { label, text, before } = piece
    if ((isText(piece) || label === "deed") && (refused.includes(text) || COMES.test(text))) return []
    if (isTheirs && ["deed", "place", "matter", "sentence", "time"].includes(label) && isWithin(text))
      return []
    // "I want his advice"
    if (isText(piece) && /\b(?:about|re) $/i.test(before) && !TORN.test(text))
      return [{ ...piece, text: `about ${text}` }]
    if (isText(piece) && WISHES.test(before) && !TORN.test(text))
      return [{ ...piece, text: `I'd like ${text}` }]
    // "Loser buys the beer"
    if (label === "place" && /[.?!]\s*$/.test(before) && text.split(" ").length > 3 && !PLACED.test(text))
      return [{ ...piece, label: "sentence" as const }]
    const [, stated] = I_STATE.exec(before) ?? []
    if (isText(piece) && stated && A_FRAGMENT.test(text) && !names.some((name) => before.includes(name)))
      return [
        {
          ...piece,
          text: withoutTimes(stated.replace(FIRST_HALF, "$1 ") + text + piece.after, pieces),
          before: "",
          after: "",
        },
      ]
    if (!TORN.test(text)) return [piece]
    const clause = isText(piece) && clauseAround(piece, pieces)
    return clause ? [{ ...piece, text: clause, before: "", after: "" }] : label === "time" ? [piece] : []
  })
  // Two of its pieces make one clause.
  const rest = clauses.filter(
    (one, at) => !isText(one) || clauses.findIndex(({ text }) => text === one.text) === at,
  )
  const [, meant] = MEANS.exec(said) ?? []
  if (!isTheirs)
    return meant && rest.every(({ label }) => label === "time")
      ? [...rest, { label: "deed", text: meant, words: [], before: "", after: "" }]
      : rest
  // "ask @ for dinner to say thanks"
  const isMine = pieces.some((piece) => isMeal(piece) && asked?.[1]?.includes(piece.text))
  const label = rest.some(isMeal) ? "matter" : "deed"
  const wish = {
    label,
    text: asked && !isMine ? `could you ${theirs}` : `to ${theirs}`,
    words: [],
    before: "",
    after: "",
  } as const
  return [...rest, wish]
}
