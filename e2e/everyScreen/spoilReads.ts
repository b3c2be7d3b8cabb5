/** Wrong types in the record's own fields, or only in its innermost values, so that its lists stay lists. */
export type Spoiling = "failing" | "of wrong fields" | "of wrong leaves"

/**
 * Runs in the page before the app, and spoils the answer to every read of the service. The pause before a retry is
 * skipped: a failing read would otherwise take four seconds to give up.
 */
export function spoilReads(spoiling: Spoiling): void {
  const RETRY_PAUSES_MS = [500, 1_000, 2_000, 4_000]
  const { fetch: realFetch, setTimeout: realTimeout } = window

  function ofAnotherType(value: unknown): unknown {
    if (typeof value === "string") return { text: value }
    if (typeof value === "number") return "many"
    if (typeof value === "boolean" || value === null) return [7]
    return Array.isArray(value) ? { length: 1 } : "record"
  }

  function spoiled(value: unknown, depth: number): unknown {
    if (depth === 0 || typeof value !== "object" || !value || Object.keys(value).length === 0)
      return ofAnotherType(value)
    if (Array.isArray(value)) return value.map((item) => spoiled(item, depth - 1))
    // `ok` stays, or most readers would never look further.
    return Object.fromEntries(
      Object.entries(value).map(([key, field]) => [key, key === "ok" ? field : spoiled(field, depth - 1)]),
    )
  }

  async function answerTo(...request: Parameters<typeof fetch>) {
    if (spoiling === "failing") return { status: 503, record: {} }
    const response = await realFetch(...request)
    const record = await response.json().catch(() => ({}))
    return { status: response.status, record: spoiled(record, spoiling === "of wrong fields" ? 1 : Infinity) }
  }

  let hasJustAnswered = false
  window.fetch = async (url, init) => {
    if (!String(url).includes("/api/") || (init?.method ?? "GET") !== "GET") return realFetch(url, init)
    const { status, record } = await answerTo(url, init)
    hasJustAnswered = true
    realTimeout(() => {
      hasJustAnswered = false
    })
    // With its body at hand the app judges the answer, and begins its pause, before the next task.
    return Object.assign(Response.json(record, { status }), {
      text: async () => JSON.stringify(record),
      json: async () => record,
    })
  }

  window.setTimeout = ((work: () => void, ms = 0, ...rest: unknown[]) =>
    realTimeout(work, hasJustAnswered && RETRY_PAUSES_MS.includes(ms) ? 0 : ms, ...rest)) as typeof setTimeout
}
