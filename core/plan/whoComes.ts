import type { Piece } from "./pieces"

/** "@ too", "maybe @ can join us", "I want both @ and @" */
const JOINS =
  /\b(?:also|as well|join|along|both|include|add)\b|(?:n['’]t|not|never) forget\b|\btoo(?= if\b| please\b|[^a-z]*$)/i

export const joinsOthers = ({ before, after }: Piece<unknown>): boolean => JOINS.test(before + after)
