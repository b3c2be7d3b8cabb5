import type { AnyWord } from "../sentences/wordKinds"
import { is } from "../sentences/wordKinds"
import type { Piece } from "./pieces"
import { isAskedOfThem } from "./tellInEnglish"

/** "get @ to show me the lab", "I'd like him to read it": what follows is for the other to do. */
const THEY_DO =
  /\b(?:(?:ask|get|want|need|like|love|remind)(?: for)? (?:@|him|her) to|(?:have|let) (?:@|him|her)) (?=[a-z])/i
/** Where what they are to do ends: "read my script, maybe over lunch on sunday" */
const ENDS =
  /[,.;!?\n]| (?:over|during|at|on|in|for|by|before|after|around|this|next)(?: the| a| an| some)?$| (?:over|during) (?=lunch|dinner|coffee|breakfast|brunch|tea|drinks?|a )/i
/** Nothing but such words is no word for the other: "a", "for me". */
const TORN =
  /^(?:(?:a|an|the|my|your|his|her|its|it|me|you|if|to|for|of|at|in|on|and|that|this|over|with)\b\s*)+$/i
/** "and she seems to know all about it" */
const STATES = /^(?:(?:and|but|so|because|since) )?(?:i|we|he|she|it|there|my|our|the)(?:['’][a-z]+)? /i
const WISHES = /\bi(?: want|['’]d like| would like) $/i
const JOINTS = /(?<=\S) (?=(?:and|but|so|because|since) (?:i|we|he|she|it|there|my|our)\b)/i

const isText = ({ label }: Piece<unknown>) => label === "matter" || label === "sentence"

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
export function inEnglishClauses<P>(words: readonly AnyWord[], pieces: readonly Piece<P>[]): Piece<P>[] {
  const said = words.map((word) => (is(word, "name") ? "@" : word.text)).join("")
  const found = THEY_DO.exec(said)
  const behind = found ? said.slice(found.index + found[0].length) : ""
  const times = pieces.flatMap(({ label, text }) => {
    const at = label === "time" && text.length > 2 ? behind.indexOf(text) : -1
    return at > 0 ? [at] : []
  })
  const until = behind.slice(0, Math.min(behind.length, ...times)).trimEnd()
  const theirs = until.slice(0, ENDS.exec(until)?.index ?? until.length)
  const isTheirs = isAskedOfThem(theirs)
  const isMeal = ({ label, text }: Piece<P>) =>
    label === "deed" || (label === "place" && !theirs.includes(text))
  const isWithin = (text: string) => theirs.includes(text.replace(/^to /i, "")) || text.includes(theirs)
  const rest = pieces.flatMap((piece) => {
    const { label, text, before } = piece
    if (isTheirs && ["deed", "place", "matter", "sentence", "time"].includes(label) && isWithin(text))
      return []
    // "I want his advice"
    if (isText(piece) && WISHES.test(before) && !TORN.test(text))
      return [{ ...piece, text: `I'd like ${text}` }]
    if (!TORN.test(text)) return [piece]
    const clause = isText(piece) && clauseAround(piece, pieces)
    return clause ? [{ ...piece, text: clause, before: "", after: "" }] : label === "time" ? [piece] : []
  })
  if (!isTheirs) return rest
  const label = rest.some(isMeal) ? "matter" : "deed"
  const wish = { label, text: `could you ${theirs}`, words: [], before: "", after: "" } as const
  return [...rest, wish]
}
