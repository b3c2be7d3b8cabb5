import { asksAbout } from "../sentences/asksAbout"
import { cut } from "../sentences/cut"
import type { Person } from "../sentences/names"
import { saysWho } from "../sentences/saysWho"
import { inPieces } from "../sentences/tagger"
import { type AnyWord, mayBeName } from "../sentences/wordKinds"
import { writesItself } from "./dictated"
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
  /[算罢免][了啦]|[不别莫唔][^，,。！!？?]{0,5}[了喇]|不(用|必|[想要]?再?(约|去|见|发))|别(约|发|问)|取消|作[废罢]|[终停]止|停|[撤删推清]掉|撤[回销]|散|黄了|放一放|下次|改[天日]|never ?mind|forget|\boff\b|cancel|scrap|drop (it|this)|leave it|no need|stop|don['’]?t/i

export const mayCallOff = (text: string): boolean => CALLS_OFF.test(text)

/** "我没说不约啊", "不是取消" */
const DENIES =
  /(没|不是|别|谁|何时|时候)(有|说|想|要|打算|让|叫|准|你|我|给)*(不(再|用)?(约|办|去|见|要|发|聚|组)|取消|算了|停|撤|作废|散)|\b(not|never|didn['’]?t|don['’]?t)( say| mean| want)?( to| we)? (cancel|call(ing)? (it )?off)/i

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
  const isKept = !CALLS_OFF.test(said) || writesItself(said)
  const turn = DENIES.test(said) ? "on" : best === "off" && isKept ? "none" : best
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
  return { text, saidAt, turn, pieces: writesItself(text) ? [] : piecesOf(words, own) }
}
