import {
  behind,
  bestRow,
  featuresOfMessage,
  featuresOfWords,
  type KeptWeights,
  keepWeights,
  scoresOf,
  slotOf,
  TURNS,
} from "../../core/plan/labeller"
import { LABELS, type Label } from "../../core/plan/pieces"
import { cut } from "../../core/sentences/cut"
import { inPieces } from "../../core/sentences/tagger"

/** `t[周五]`: how a label is marked. */
const MARKS: Record<string, Label> = {
  ...({ t: "time", p: "place", d: "deed", m: "matter", s: "sentence" } as const),
  ...({ u: "length", x: "out", a: "added", r: "instead", l: "left" } as const),
}

/** Who is named in the marked messages. */
const CAST = [
  ...[
    "周屿",
    "许念安",
    "苏晚晴",
    "沈知夏",
    "陆一帆",
    "程牧远",
    "乔安然",
    "罗嘉禾",
    "江予白",
    "温如也",
    "叶知秋",
  ],
  ...["阮青", "梁叙", "贺听澜", "白宁", "秦朗", "方既明"],
].map((name) => ({ id: name, name }))

/** `$N` stands for anybody, in each message somebody else. */
const nameFor = (letter: string, at: number) =>
  CAST[(at * 7 + "NMLABG".indexOf(letter) * 3) % CAST.length]?.name ?? ""

/** A marked message, such as `!off 算了` or `换t[周五]吧，周四有课`, with the label of each of its words. */
function readLabelled(line: string, at: number) {
  const [, turn = "none"] = /^!(off|on) /.exec(line) ?? []
  const marked = line
    .replace(/^!(off|on) /, "")
    .replaceAll("\\n", "\n")
    .replace(/\$([NMLABG])/g, (_, letter: string) => nameFor(letter, at))
  const labelled = [...marked.matchAll(/([tpdmsuxarl])\[([^\]]*)\]|[\s\S]/g)].flatMap(
    ([character, mark, inside]) =>
      (mark ? (inside ?? "") : character)
        .split("")
        .map((one) => ({ one, label: MARKS[mark ?? ""] ?? "none" })),
  )
  const words = inPieces(cut(labelled.map(({ one }) => one).join(""), CAST))
  let from = 0
  const labels = words.map(({ text }) => {
    const { label = "none" } = labelled[from] ?? {}
    from += text.length
    return label
  })
  return { words, labels, turn: TURNS.indexOf(turn as (typeof TURNS)[number]) }
}

const ROUNDS = 16
/** By so much the right label must lead. */
const MARGIN = 3
/** So many of the features are left out at random, so that none is relied on alone. */
const LEFT_OUT = 0.4
const MOST_KEPT = 40_000

/** The same row of numbers each time, from 0 to 1. */
function createDice() {
  let state = 1
  return () => {
    state = (Math.imul(state, 1_103_515_245) + 12_345) >>> 0
    return state / 2 ** 32
  }
}

/** Learns what each word of a message does to the plan, and the message as a whole, by an averaged perceptron. */
export function learnLabels(lines: readonly string[]): KeptWeights {
  const dice = createDice()
  const examples = lines.map((line, at) => {
    const { words, labels, turn } = readLabelled(line, at)
    const ofWords = featuresOfWords(words).map((features) => features.map(slotOf))
    const ofMessage = featuresOfMessage(words).map(slotOf)
    return { ofWords, ofMessage, labels: labels.map((label) => LABELS.indexOf(label)), turn }
  })
  const weights = new Map<number, Float64Array>()
  const sums = new Map<number, Float64Array>()
  let step = 1
  function add(slot: number, label: number, change: number): void {
    for (const [rows, amount] of [[weights, change] as const, [sums, change * step] as const]) {
      const row = rows.get(slot) ?? new Float64Array(LABELS.length)
      row[label] = (row[label] ?? 0) + amount
      rows.set(slot, row)
    }
  }
  function correct(slots: readonly number[], right: number, guessed: number): void {
    if (right === guessed) return
    for (const slot of slots) {
      add(slot, right, 1)
      add(slot, guessed, -1)
    }
  }
  const some = (slots: readonly number[]) => slots.filter(() => dice() >= LEFT_OUT)
  const handicapped = (slots: readonly number[], right: number) =>
    scoresOf(slots, weights).map((score, label) => score + (label === right ? 0 : MARGIN))

  for (let round = 0; round < ROUNDS; round++) {
    const order = examples.map((example) => ({ example, place: dice() }))
    for (const { example } of order.sort((one, other) => one.place - other.place)) {
      const { labels, turn } = example
      const ofWords = example.ofWords.map(some)
      const guessed = bestRow(
        ofWords.map((slots, at) => handicapped(slots, labels[at] ?? 0)),
        weights,
      )
      for (const [at, right] of labels.entries()) {
        const guess = guessed[at] ?? 0
        const [before, guessedBefore] = [labels[at - 1], guessed[at - 1]]
        correct(ofWords[at] ?? [], right, guess)
        if (right === guess && before === guessedBefore) continue
        add(behind(before), right, 1)
        add(behind(guessedBefore), guess, -1)
      }
      const ofMessage = some(example.ofMessage)
      const turns = handicapped(ofMessage, turn).slice(0, TURNS.length)
      correct(ofMessage, turn, turns.indexOf(Math.max(...turns)))
      step++
    }
  }

  const averages = [...weights].map(([slot, row]) => {
    const average = row.map((weight, label) => weight - (sums.get(slot)?.[label] ?? 0) / step)
    return { slot, average, difference: Math.max(...average) - Math.min(...average) }
  })
  const kept = averages.sort((one, other) => other.difference - one.difference).slice(0, MOST_KEPT)
  return keepWeights(new Map(kept.map(({ slot, average }) => [slot, average])))
}
