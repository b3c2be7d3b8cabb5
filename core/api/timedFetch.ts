/** A request that brought no answer. `timedOut` tells a silent service from a lost connection. */
export class UnansweredError extends Error {
  override readonly name = "UnansweredError"

  constructor(
    readonly timedOut: boolean,
    cause?: unknown,
  ) {
    super(timedOut ? "No answer in time" : "Connection lost", { cause })
  }
}

/**
 * One time limit for all that `work` waits for: several requests, or a request and its body. Fails with
 * `UnansweredError` only. The limit itself says that it has passed, since the phone's `fetch` does not name
 * its aborts; work that goes on between two requests looks at `signal.aborted`. `cancelled` ends the work early.
 */
export async function withinTime<Result>(
  timeoutMs: number,
  work: (signal: AbortSignal) => Promise<Result>,
  cancelled?: AbortSignal | null,
): Promise<Result> {
  const controller = new AbortController()
  const cancel = () => controller.abort()
  if (cancelled?.aborted) cancel()
  cancelled?.addEventListener("abort", cancel)
  let timer: ReturnType<typeof setTimeout> | undefined
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new UnansweredError(true))
      controller.abort()
    }, timeoutMs)
  })
  try {
    return await Promise.race([limit, work(controller.signal)])
  } catch (error) {
    throw error instanceof UnansweredError ? error : new UnansweredError(false, error)
  } finally {
    clearTimeout(timer)
  }
}

/** What a large body adds to a time limit, so that it arrives on a line of 400 kbit/s too. */
export const sendingMs = (body: string): number => Math.floor(body.length / 50_000) * 1_000

/** Reads an answer whose text nobody needs: until it has been read, a browser holds its connection open. */
export const passOver = (response: Response): void => void response.text().catch(() => {})

/**
 * `fetch` for every request of the app that goes out directly: waits at most `timeoutMs` for the response
 * head and fails with `UnansweredError` only. Whoever needs the body in time too uses `withinTime`.
 */
export const timedFetch = (url: string, init: RequestInit, timeoutMs: number): Promise<Response> =>
  withinTime(timeoutMs, (signal) => fetch(url, { ...init, signal }), init.signal)
