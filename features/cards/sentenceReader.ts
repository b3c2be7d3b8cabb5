import { onlineManager } from "@tanstack/react-query"
import { createListeners } from "@/core/listeners"
import { pause } from "@/core/pause"

type SentenceReader = typeof import("./readingCards")

const PAUSES_MS = { first: 500, longest: 30_000 }
/** A line that breaks off now and then brings it sooner. */
const FAILURES_BEFORE_TOLD = 3

const { subscribe, tell } = createListeners()
let isMissing = false

/** Whether only a reload can bring it: a newer release may have taken the code away that this page asks for. */
export const missingReader = { subscribe, get: () => isMissing }

function setMissing(value: boolean): void {
  isMissing = value
  tell()
}

/** Its weights are scripts of their own, since one would be too heavy. */
export async function loadReadingCards(): Promise<SentenceReader> {
  const [reader, ofSentences, ofPlans] = await Promise.all([
    import("./readingCards"),
    import("@/core/sentences/sentenceWeights"),
    import("@/core/plan/planWeights"),
  ])
  reader.takeSentenceWeights(ofSentences.SENTENCE_WEIGHTS)
  reader.takeSounds(ofSentences.SOUNDS)
  reader.takeWeights(ofPlans.PLAN_WEIGHTS)
  return reader
}

async function fetchUntilItComes(): Promise<SentenceReader> {
  for (let failures = 0; ; ) {
    const reader = await loadReadingCards().catch(() => undefined)
    // Without a network, a reload would lose the page.
    setMissing(!reader && ++failures >= FAILURES_BEFORE_TOLD && onlineManager.isOnline())
    if (reader) return reader
    await pause(Math.min(PAUSES_MS.first * 2 ** (failures - 1), PAUSES_MS.longest))
  }
}

let fetching: Promise<SentenceReader> | undefined

/** What tells by a question's words which card it is after. It is fetched with the first letter typed, and never fails. */
export function fetchSentenceReader(): Promise<SentenceReader> {
  fetching ??= fetchUntilItComes()
  return fetching
}
