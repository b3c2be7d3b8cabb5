import type { NameWeights } from "./nameFeatures"
import type { Weights } from "./tagger"

type Learnt = { weights: Weights; forWhom: NameWeights }

let learnt: Learnt = { weights: {}, forWhom: {} }

/** What is learnt comes as a script of its own; until it is given here, no message asks for anybody. */
export function takeSentenceWeights(given: Learnt): void {
  learnt = given
}

/** How words weigh that ask for a meetup. */
export const askingWeights = (): Weights => learnt.weights
/** How names weigh in a card's question. */
export const nameWeights = (): NameWeights => learnt.forWhom
