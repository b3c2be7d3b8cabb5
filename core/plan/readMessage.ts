import { asksAbout } from "../sentences/asksAbout"
import { cut } from "../sentences/cut"
import type { Person } from "../sentences/names"
import { saysWho } from "../sentences/saysWho"
import { inPieces } from "../sentences/tagger"
import { type AnyWord, mayBeName } from "../sentences/wordKinds"
import {
  bestRow,
  featuresOfMessage,
  featuresOfWords,
  type KeptWeights,
  labelsOf,
  readWeights,
  scoresOf,
  slotOf,
  TURNS,
  type Weights,
} from "./labeller"
import { type Label, piecesOf } from "./pieces"
import type { Message } from "./plan"

let weights: Weights = new Map()

/** What is learnt comes as a script of its own; until it is given here, no message says anything of a plan. */
export function takeWeights(learnt: KeptWeights): void {
  weights = readWeights(learnt)
  known.clear()
}

const scores = (features: readonly string[]) => scoresOf(features.map(slotOf), weights)

/** Whatever else a message looks like, nothing is called off without one of these. */
const CALLS_OFF =
  /算了|不(用|想|要)?(再)?(约|办|去|见|发|聚|打|来|搞|问)|取消|别(约|发|办|问)|作罢|停|推掉|免了|罢了|下次|改天|never ?mind|forget|call (it |this )?off|cancel|scrap|drop (it|this)|leave it|no need/i

type Read = { turn: Message<Person>["turn"]; labels: Label[] }
/** Each card goes through the whole talk anew. */
const known = new Map<string, Read>()
const MOST_KNOWN = 200

function read(words: readonly AnyWord[]): Read {
  const key = words.map((word) => (mayBeName(word) ? "@" : word.plain)).join("\0")
  const before = known.get(key)
  if (before) return before
  const turns = scores(featuresOfMessage(words)).slice(0, TURNS.length)
  const best = TURNS[turns.indexOf(Math.max(...turns))] ?? "none"
  const said = words.map(({ plain }) => plain).join("")
  const turn = best === "off" && !CALLS_OFF.test(said) ? "none" : best
  const labels = labelsOf(bestRow(featuresOfWords(words).map(scores), weights))
  if (known.size > MOST_KNOWN) known.clear()
  known.set(key, { turn, labels })
  return { turn, labels }
}

/** What a message says of a plan, whoever is asked. */
export function readMessage<P extends Person>(
  text: string,
  saidAt: number,
  members: readonly P[],
): Message<P> {
  if (asksAbout(text, members)) return { text, saidAt, turn: "none", pieces: [] }
  const words = inPieces(cut(text, members))
  const { turn, labels } = read(words)
  const isWho = saysWho(words)
  const own = labels.map((label, at) => (isWho[at] ? "none" : label))
  return { text, saidAt, turn, pieces: piecesOf(words, own) }
}
