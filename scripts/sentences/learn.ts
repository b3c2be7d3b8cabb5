import { cut } from "../../core/sentences/cut"
import {
  askingScore,
  behind,
  bestTags,
  featuresOf,
  INVITED,
  inPieces,
  LEFT_OUT,
  REPEATED,
  type Tag,
  type Weights,
} from "../../core/sentences/tagger"
import { is } from "../../core/sentences/wordKinds"

/** Who is aboard while the marked messages are learnt, beside everybody who stands in braces. */
export const CAST = [
  ...["周屿", "许念安", "苏晚晴", "程慕远", "陈一", "王伟", "王伟明", "刘远", "刘远本"],
  ...["张伟 David", "Élodie Martin"],
]
/** In every other message also somebody whose name is a word. */
export const CALLED_LIKE_A_WORD = "周末"

type Example = {
  asks: boolean
  ofMessage: readonly string[]
  ofWords: readonly string[][]
  tags: readonly Tag[]
}

/** Names nobody: "她", "第二位", "一位同学". */
const isNoName = (text: string): boolean =>
  /^([一几个谁]|人$)/.test(text) ||
  cut(text, []).every((word) => is(word, "they", "theirs", "you", "ordinal"))

/** A marked message: `约{周屿}[周六打球]，看{他}几点有空`. With its strangers ashore it invites nobody. */
function readMarked(line: string, at: number, areAboard = true): Example {
  const marked = line.replaceAll("\\n", "\n")
  const tagsOfText: Tag[] = []
  let [isRepeated, isInvited] = [false, false]
  for (const character of marked.split("")) {
    if (character === "[" || character === "]") isRepeated = character === "["
    else if (character === "{" || character === "}") isInvited = character === "{"
    else tagsOfText.push(isInvited ? INVITED : isRepeated ? REPEATED : LEFT_OUT)
  }
  const invited = [...marked.matchAll(/{([^}]*)}/g)]
    .map(([, text = ""]) => text)
    .filter((text) => !isNoName(text))
  const cast = at % 2 === 0 || invited.includes(CALLED_LIKE_A_WORD) ? [...CAST, CALLED_LIKE_A_WORD] : CAST
  const isInvitedOne = (name: string) =>
    invited.some((text) => text.includes(name) || name.split(" ").includes(text))
  const strangers = invited.filter((text) => !cast.some((name) => text.includes(name) || name.includes(text)))
  const names = areAboard ? [...cast, ...strangers] : cast.filter((name) => !isInvitedOne(name))
  const words = inPieces(
    cut(
      marked.replace(/[[\]{}]/g, ""),
      names.map((name) => ({ id: name, name })),
    ),
  )
  let from = 0
  const tags = words.map(({ text }) => {
    const tag = tagsOfText[from] ?? LEFT_OUT
    from += text.length
    return tag
  })
  const [ofMessage, ...ofWords] = featuresOf(words)
  return { asks: areAboard && tags.includes(INVITED), ofMessage, ofWords, tags }
}

/** Every message once, and some again without those whom they invite. */
export const readExamples = (lines: readonly string[]): Example[] =>
  lines.flatMap((line, at) => {
    const once = readMarked(line, at)
    return once.asks && at % 4 === 0 ? [once, readMarked(line, at, false)] : [once]
  })

const ROUNDS = 12
/** By so much the right answer to "does it ask somebody?" must win. A message has many features, so each moves in small steps. */
const MARGIN = 700
const SMALL_STEP = 0.5
/** By so much a word's right tag must win. */
const HANDICAP = 40
const LEAST_DIFFERENCE = 15

/**
 * Learns the weights, by an averaged perceptron: each message is read with what is known so far, and where that goes wrong, the
 * right tags gain and the others lose. What counts is the average over all steps. The same messages give the same weights.
 */
export function learn(examples: readonly Example[]): Weights {
  const weights: Record<string, [repeated: number, invited: number]> = {}
  const sums = new Map<string, [repeated: number, invited: number, since: number]>()
  let step = 0
  function add(feature: string, tag: Tag, amount: number): void {
    const weight = weights[feature] ?? [0, 0]
    weights[feature] = weight
    const [repeated, invited, since] = sums.get(feature) ?? [0, 0, step]
    sums.set(feature, [repeated + (step - since) * weight[0], invited + (step - since) * weight[1], step])
    // Only differences count: what speaks for the first tag speaks against both others.
    if (tag !== INVITED) weight[0] += tag === REPEATED ? amount : -amount
    if (tag !== REPEATED) weight[1] += tag === INVITED ? amount : -amount
  }
  function correct(features: readonly string[], right: Tag, guessed: Tag, amount = 1): void {
    for (const feature of features) {
      add(feature, right, amount)
      add(feature, guessed, -amount)
    }
  }

  const handicap = (tag: Tag) => `handicap of ${tag}`
  weights[handicap(LEFT_OUT)] = [HANDICAP, HANDICAP]
  weights[handicap(REPEATED)] = [-HANDICAP, 0]
  weights[handicap(INVITED)] = [0, -HANDICAP]

  for (let round = 0; round < ROUNDS; round++)
    for (const { asks, ofMessage, ofWords, tags } of examples) {
      step++
      const score = askingScore(ofMessage, weights)
      if (asks && score <= MARGIN) correct(ofMessage, INVITED, LEFT_OUT, SMALL_STEP)
      if (!asks && score >= -MARGIN) correct(ofMessage, LEFT_OUT, INVITED, SMALL_STEP)
      if (!asks) continue
      const handicapped = ofWords.map((features, at) => [...features, handicap(tags[at] ?? LEFT_OUT)])
      const guessed = bestTags(handicapped, weights)
      for (const [at, right] of tags.entries()) {
        const guess = guessed[at] ?? LEFT_OUT
        if (right !== guess) correct(ofWords[at] ?? [], right, guess)
        if (at === 0 || (right === guess && tags[at - 1] === guessed[at - 1])) continue
        add(behind(tags[at - 1]), right, 1)
        add(behind(guessed[at - 1]), guess, -1)
      }
    }

  const averages: Record<string, [repeated: number, invited: number]> = {}
  for (const [feature, [repeated, invited, since]] of sums) {
    const [last = 0, lastInvited = 0] = weights[feature] ?? []
    const average = (sum: number, weight: number) => Math.round((sum + (step - since) * weight) / step)
    const both: [number, number] = [average(repeated, last), average(invited, lastInvited)]
    if (Math.max(0, ...both) - Math.min(0, ...both) >= LEAST_DIFFERENCE) averages[feature] = both
  }
  return averages
}
