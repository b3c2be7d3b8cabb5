import { cut } from "./cut"
import { type CardForOne, featuresOfName, scoreOfName } from "./nameFeatures"
import type { Person } from "./names"
import { inPieces } from "./tagger"
import learnt from "./weights.json"
import { isItself, peopleAt } from "./whoIsAsked"
import { mayBeName } from "./wordKinds"

/** By so much somebody must stand out among the others. */
const LEAD = 50

/** So little speaks for the only one who is named where somebody else is meant, who isn't aboard. */
const LEAST = -50

/**
 * Whom a question wants such a card for: everybody whom it names, where that isn't plain, and undefined where it names
 * nobody.
 */
export function forWhom<P extends Person>(
  card: CardForOne,
  question: string,
  members: readonly P[],
): P[] | undefined {
  const words = inPieces(cut(question, members))
  const found: Array<{ people: P[]; score: number }> = []
  for (const [at, word] of words.entries()) {
    if (!mayBeName(word) || !isItself(words, at)) continue
    const score = scoreOfName(featuresOfName(card, words, at), learnt.forWhom)
    const people = peopleAt(word)
    const known = found.find((one) => one.people.some((person) => people.includes(person)))
    if (!known) found.push({ people, score })
    else known.score = Math.max(known.score, score)
  }
  const [best, second] = [...found].sort((one, other) => other.score - one.score)
  if (!best) return undefined
  if (!second) return best.score > LEAST ? best.people : []
  const isPlain = best.score > 0 && best.score - second.score > LEAD
  return isPlain ? best.people : found.flatMap(({ people }) => people)
}
