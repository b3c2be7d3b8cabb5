/*
 * Turns marked card questions into weights that say, feature by feature, how much speaks for a
 * name being the person the card is for. Each line yields an example per word that passes for a
 * name, and the learner corrects its weights over these, round after round, scoring with
 * scoreOfName from core.
 */
import { cut } from "../../core/sentences/cut"
import {
  CARDS_FOR_ONE,
  featuresOfName,
  type NameWeights,
  scoreOfName,
} from "../../core/sentences/nameFeatures"
import { inPieces } from "../../core/sentences/tagger"
import { isItself } from "../../core/sentences/whoIsAsked"
import { mayBeName } from "../../core/sentences/wordKinds"
import { CALLED_LIKE_A_WORD, CAST } from "./learn"

const MEMBERS = [...CAST, CALLED_LIKE_A_WORD].map((name) => ({ id: name, name }))

type Example = { features: readonly string[]; isMeant: boolean }

/** `opener: 陈一说{程慕远}懂合同法，帮我写第一句`: whom the card is for stands in braces. */
function readNames(line: string): Example[] {
  const [cardName, marked = ""] = line.split(": ")
  const card = CARDS_FOR_ONE.find((one) => one === cardName)
  if (!card) throw new Error(`No such card: ${line}`)
  const [, meant = ""] = /{([^}]*)}/.exec(marked) ?? []
  // Without a member in braces this stays undefined, and each name in the line becomes a
  // counterexample.
  const [person] = cut(meant, MEMBERS).flatMap(({ bearers }) => bearers?.people ?? [])
  const words = inPieces(cut(marked.replace(/[{}]/g, ""), MEMBERS))
  return words.flatMap((word, at) =>
    mayBeName(word) && isItself(words, at)
      ? [
          {
            features: featuresOfName(card, words, at),
            isMeant: !!person && !!word.bearers?.people.includes(person),
          },
        ]
      : [],
  )
}

const ROUNDS = 20
/** By so much each answer must be right. */
const MARGIN = 20
/** The weights are averages, told in tenths. */
const TENTHS = 10
const LEAST = 10

/** Learns whom a letter, a proposal, an introduction or a note is for, by an averaged perceptron. */
export function learnForWhom(lines: readonly string[]): NameWeights {
  const names = lines.flatMap(readNames)
  const weights: Record<string, number> = {}
  const sums: Record<string, number> = {}
  for (let round = 0; round < ROUNDS; round++) {
    for (const { features, isMeant } of names) {
      const score = scoreOfName(features, weights)
      // A right answer that is too close still teaches: a meant name at 15 is raised, an unmeant
      // one at -25 is left alone.
      if ((isMeant ? score : -score) > MARGIN) continue
      for (const feature of features) weights[feature] = (weights[feature] ?? 0) + (isMeant ? 1 : -1)
    }
    for (const [feature, weight] of Object.entries(weights)) sums[feature] = (sums[feature] ?? 0) + weight
  }
  // A feature first met in a late round counts as 0 for the earlier ones. A sum of 30 gives 10 *
  // 30 / 20 = 15, told for 1.5; a sum of 18 gives 9 and is dropped below.
  const averages = Object.entries(sums).map(
    ([feature, sum]) => [feature, Math.round((TENTHS * sum) / ROUNDS)] as const,
  )
  return Object.fromEntries(averages.filter(([, weight]) => Math.abs(weight) >= LEAST))
}
