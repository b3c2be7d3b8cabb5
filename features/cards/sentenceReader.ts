import { pause } from "@/core/pause"

type SentenceReader = typeof import("./readingCards")

const PAUSES_MS = { first: 500, longest: 30_000 }

async function fetchUntilItComes(): Promise<SentenceReader> {
  for (let wait = PAUSES_MS.first; ; wait = Math.min(2 * wait, PAUSES_MS.longest)) {
    const reader = await import("./readingCards").catch(() => undefined)
    if (reader) return reader
    await pause(wait)
  }
}

let fetching: Promise<SentenceReader> | undefined

/** What tells by a question's words which card it is after. It is fetched with the first letter typed, and never fails. */
export function fetchSentenceReader(): Promise<SentenceReader> {
  fetching ??= fetchUntilItComes()
  return fetching
}
