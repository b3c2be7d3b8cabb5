import { isOutInEnglish } from "../sentences/leftOut"
import type { Piece } from "./pieces"

/** "@ too", "maybe @ can join us", "I want both @ and @" */
const JOINS =
  /\b(?:also|as well|join|along|both|include|add)\b|(?:n['’]t|not|never) forget\b|\btoo(?= if\b| please\b|[^a-z]*$)/i
const ALL_OF_US = /\b(?:both|all|(?:all|the) (?:three|four)) of (?:us|them)\b/i
/** "only @", "I just want @", "@ alone", "not her" */
const ALONE = /\b(?:just|only)(?: (?:want|need|invite|see|with|me and))* $/i
const IS_ALONE = /^ (?:alone|only|instead|then(?=$|[,.!?])|by (?:him|her)self)\b/i
const NOBODY_ELSE = /\bnot (?:him|her|them)\b(?! [a-z])/i

/** "@ can't do Friday", which is no reason to leave them out */
const CANT_DO =
  /^ (?:can['’]?t|cannot|does(?:n['’]t| not)|is(?:n['’]t| not)|is out of)(?! (?:come|join|make it|be there)\b) [a-z]+ /i

const isOfPeople = ({ label }: Piece<unknown>) => label === "added" || label === "instead" || label === "left"

export const joinsOthers = ({ before, after }: Piece<unknown>): boolean => JOINS.test(before + after)

/** Who comes and who doesn't by an English message, for which the words around each name decide. */
export function whoComes<P>(pieces: readonly Piece<P>[], said: string): Piece<P>[] {
  const told: Piece<P>[] = []
  for (const piece of pieces) {
    const { before, after } = piece
    if (piece.label === "left" && CANT_DO.test(after)) continue
    const last = told.findLast(isOfPeople)
    const isJoined = !!last && before === `${last.before}${last.text} and `
    const isOut = isJoined ? last.label === "left" : isOutInEnglish(before, after)
    const joins = ALL_OF_US.test(said) || joinsOthers(piece)
    const isAlone = ALONE.test(before) || IS_ALONE.test(after) || NOBODY_ELSE.test(said)
    const label = isOut ? "left" : joins ? "added" : isAlone ? "instead" : undefined
    told.push(isOfPeople(piece) && label ? { ...piece, label } : piece)
  }
  return told
}
