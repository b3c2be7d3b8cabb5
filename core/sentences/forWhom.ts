import { cut } from "./cut"
import { isOfOtherFamily } from "./familyNames"
import { nameWeights } from "./learnt"
import { type CardForOne, featuresOfName, scoreOfName } from "./nameFeatures"
import type { Person } from "./names"
import { inPieces } from "./tagger"
import { isItself, peopleAt } from "./whoIsAsked"
import { mayBeName } from "./wordKinds"

/** By so much somebody must stand out among the others. */
const LEAD = 50

/** So little speaks for the only one who is named where somebody else is meant, who isn't aboard. */
const LEAST = -50

/** What stands between names that count alike: "周屿和苏晚晴", "周屿、苏晚晴", "周屿还是苏晚晴". */
const JOINS = /^([\s、和跟与及&]|以及|还有|或者?|还是|and|or)*$/

type Mention<P> = {
  people: P[]
  score: number
  /** The same for those who are named in one breath. */
  breath: number
}

function mentionsIn<P extends Person>(card: CardForOne, question: string, members: readonly P[]) {
  const words = inPieces(cut(question, members))
  const mentions: Mention<P>[] = []
  let between = ""
  for (const [at, word] of words.entries()) {
    if (!mayBeName(word) || !isItself(words, at) || isOfOtherFamily(words, at)) {
      between += word.plain
      continue
    }
    const last = mentions.at(-1)?.breath ?? 0
    const score = scoreOfName(featuresOfName(card, words, at), nameWeights())
    mentions.push({ people: peopleAt(word), score, breath: JOINS.test(between) ? last : last + 1 })
    between = ""
  }
  return mentions
}

/**
 * Whom a question wants such a card for: everybody whom it names, where that isn't plain, and undefined where it names
 * nobody.
 */
export function forWhom<P extends Person>(
  card: CardForOne,
  question: string,
  members: readonly P[],
): P[] | undefined {
  const mentions = mentionsIn(card, question, members)
  const [best, ...less] = [...mentions].sort((one, other) => other.score - one.score)
  if (!best) return undefined
  const isBest = ({ people }: Mention<P>) => people.some((person) => best.people.includes(person))
  const second = less.find((mention) => !isBest(mention))
  if (!second) return best.score > LEAST ? best.people : []
  const isPlain = best.score > 0 && best.score - second.score > LEAD
  // "周屿和苏晚晴都不错，先写给周屿" is for him alone.
  const breath = mentions.findLast(isBest)?.breath
  const meant = isPlain ? mentions.filter((mention) => mention.breath === breath) : mentions
  return [...new Set(meant.flatMap(({ people }) => people))]
}
