// `npm run learn`: learns from the marked messages how a sentence is read, and reads the table of sentences anew.
import { readFileSync, writeFileSync } from "node:fs"
import { gzipSync } from "node:zlib"
import { learn, readExamples } from "./learn"
import { learnForWhom } from "./learnForWhom"
import { learnLabels } from "./learnLabels"
import { learnWants } from "./learnWants"
import {
  CAPTAINS_WEIGHTS,
  captainsHash,
  MARKED,
  MARKED_FOR_CARDS,
  MARKED_FOR_PLANS,
  PLAN_WEIGHTS,
  plansHash,
  sourcesHash,
  WANTED,
  WEIGHTS,
} from "./sources"

/**
 * Trimming first keeps the newline at the end of a file from becoming an empty last message.
 */
const linesOf = (file: string) => readFileSync(file, "utf8").trim().split(/\r?\n/)

function writeWeights(): void {
  const lines = linesOf(MARKED)
  const weights = learn(readExamples(lines))
  const forWhom = learnForWhom(linesOf(MARKED_FOR_CARDS))
  // The hash is kept beside the weights, so that it can be compared with that of the present
  // sources.
  const text = JSON.stringify({ learntFrom: sourcesHash(), weights, forWhom })
  writeFileSync(WEIGHTS, `${text}\n`)
  const [count, size] = [Object.keys(weights).length, Math.round(gzipSync(text).length / 1000)]
  console.log(`Learnt ${count} features from ${lines.length} messages: ${size} KB compressed.`)
}

function writePlanWeights(): void {
  const learntFrom = plansHash()
  // Skips the slow learning while the sources are unchanged. The weights file must already exist
  // and hold JSON, or this throws.
  if (JSON.parse(readFileSync(PLAN_WEIGHTS, "utf8")).learntFrom === learntFrom) return
  // Relies on the order in MARKED_FOR_PLANS: the played talks come first, and learnLabels repeats
  // only those.
  const [ofTalks = [], others = []] = MARKED_FOR_PLANS.map(linesOf)
  const text = JSON.stringify({ learntFrom, ...learnLabels(ofTalks, others) })
  writeFileSync(PLAN_WEIGHTS, `${text}\n`)
  console.log(
    `Learnt what changes a plan from ${ofTalks.length + others.length} messages: ${Math.round(gzipSync(text).length / 1000)} KB.`,
  )
}

function writeCaptainsWeights(): void {
  // Taken by position as well, so the order of WANTED decides which classifier learns from which
  // file.
  const [first = [], later = [], talk = []] = WANTED.map(linesOf)
  const text = JSON.stringify({ learntFrom: captainsHash(), ...learnWants(first, later, talk) })
  writeFileSync(CAPTAINS_WEIGHTS, `${text}\n`)
  console.log(`Learnt what is wanted of the captain from ${first.length + later.length} messages.`)
}

async function writeTable(): Promise<void> {
  // The table's times are those of a device in Shanghai.
  process.env.TZ = "Asia/Shanghai"
  // Only now: the reader takes the weights as it is loaded.
  const { readTable, TABLE, tableReadAnew } = await import("./table")
  // Both are read before the file is overwritten, since the new table takes its sentences from the
  // old one.
  const [before, after] = [readTable(), tableReadAnew()]
  writeFileSync(TABLE, after)
  const known = new Set(before.split("\n"))
  // Counts lines that stood nowhere in the old table, so a line that merely moved is no change.
  const changes = after.split("\n").filter((line) => !known.has(line)).length
  console.log(`${changes} sentences are read differently: \`git diff core/sentences/sentences.txt\``)
}

// The order matters: these three run synchronously, so their weights are on disk before writeTable
// loads the reader.
writeWeights()
writePlanWeights()
writeCaptainsWeights()
void writeTable()
