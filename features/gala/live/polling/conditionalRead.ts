import * as v from "valibot"
import { createListeners } from "@/core/listeners"
import { galaRequest, HttpError } from "../../request/galaRequest"

const READ_TIME_LIMIT_MS = 8_000

export type ReadSource<Data> = {
  path: string
  /** A body that does not fit is a failed read. */
  schema: v.GenericSchema<unknown, Data>
  /** What is shown once `fresh` has come, where that is more than `fresh` itself. */
  merge?: (shown: Data | undefined, fresh: Data) => Data
}

export type PolledRecord<Data> = {
  /** The last good record. It stays through failures. */
  data?: Data
  /** Set while the latest read has failed; for `wallErrorCopy`. */
  error?: unknown
  /** The time of the last success, a 304 included. */
  syncedAt?: number
}

type Tagged<Data> = { record: Data; etag: string | null }

/**
 * One endpoint, read again and again with `if-none-match`. Not by React Query, whose `refetchInterval` waits for the last
 * answer: in a hall full of phones one that stalls would hold back the auction's next prices until its time limit.
 */
export function createConditionalRead<Data>({ path, schema, merge }: ReadSource<Data>) {
  const { subscribe, tell } = createListeners()
  let state: PolledRecord<Data> = {}
  let held: Tagged<Data> | undefined
  let started = 0
  let applied = 0

  function publish(next: PolledRecord<Data>): void {
    state = next
    tell()
  }

  /** A validator is taken only together with a record that could be read, and a 304 stands for that very record. */
  async function ask(pass: string, known: Tagged<Data> | undefined): Promise<Tagged<Data>> {
    const { ok, status, headers, body } = await galaRequest(path, {
      pass,
      headers: known?.etag ? { "if-none-match": known.etag } : undefined,
      timeLimitMs: READ_TIME_LIMIT_MS,
    })
    if (status === 304 && known) return known
    if (!ok) throw new HttpError(status)
    return { record: v.parse(schema, body), etag: headers.get("etag") }
  }

  function shownWith(answer: Tagged<Data>): Data | undefined {
    if (answer === held) return state.data
    return merge ? merge(state.data, answer.record) : answer.record
  }

  return {
    subscribe,
    getSnapshot: () => state,

    /**
     * Never rejects, and returns what is then shown. Reads may overlap; an answer is dropped once that of a later read
     * is in.
     */
    async read(pass: string): Promise<Data | undefined> {
      started += 1
      const turn = started
      const outcome = await ask(pass, held).then(
        (answer) => ({ answer, error: undefined }),
        (error: unknown) => ({ answer: undefined, error }),
      )
      if (turn <= applied) return state.data
      applied = turn
      if (outcome.answer) {
        const data = shownWith(outcome.answer)
        held = outcome.answer
        publish({ data, syncedAt: Date.now() })
      } else publish({ ...state, error: outcome.error })
      return state.data
    },

    /** Writes in what the service has just confirmed. The reads under way and the validator are older than that. */
    change(update: (shown: Data) => Data): void {
      if (state.data === undefined) return
      applied = started
      held = undefined
      publish({ ...state, data: update(state.data) })
    },
  }
}
