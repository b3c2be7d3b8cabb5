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
 * its aborts; work that goes on between two requests looks at `signal.aborted`.
 */
export async function withinTime<Result>(
  timeoutMs: number,
  work: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  const controller = new AbortController()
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

/** Reads an answer whose text nobody needs: until it has been read, a browser holds its connection open. */
export const passOver = (response: Response): void => void response.text().catch(() => {})

/**
 * `fetch` for every request of the app that goes out directly: waits at most `timeoutMs` for the response
 * head and fails with `UnansweredError` only. Whoever needs the body in time too uses `withinTime`.
 */
export const timedFetch = (url: string, init: RequestInit, timeoutMs: number): Promise<Response> =>
  withinTime(timeoutMs, (signal) => fetch(url, { ...init, signal }))
