export type ReplyConnection = {
  /** For the request itself. */
  signal: AbortSignal
  /** Waits for an answer, but never beyond the end of the connection. */
  wait<Result>(answer: Promise<Result>): Promise<Result>
  /** Something arrived. Only notes the time, so it costs nothing to say so a thousand times. */
  heard(): void
  /** From now on silence is no reason to end. */
  allowSilence(): void
  close(): void
}

/** Ends a request after a silence, when the caller's signal says so, and at `close`. */
export function openReplyConnection(idleMs: number, callerSignal?: AbortSignal): ReplyConnection {
  const controller = new AbortController()
  const end = () => controller.abort()

  let heardAt = performance.now()
  let timer = setTimeout(endIfSilent, idleMs)
  function endIfSilent(): void {
    const remainingMs = heardAt + idleMs - performance.now()
    if (remainingMs > 0) timer = setTimeout(endIfSilent, remainingMs)
    else end()
  }

  // The phone's fetch can leave a read waiting for ever when it is aborted just before the first one.
  const ended = new Promise<never>((_resolve, reject) => {
    controller.signal.addEventListener("abort", () => reject(new Error("The connection was ended")))
  })
  ended.catch(() => {})

  callerSignal?.addEventListener("abort", end)
  if (callerSignal?.aborted) end()

  return {
    signal: controller.signal,
    wait: (answer) => Promise.race([answer, ended]),
    heard: () => {
      heardAt = performance.now()
    },
    allowSilence: () => clearTimeout(timer),
    close: () => {
      clearTimeout(timer)
      callerSignal?.removeEventListener("abort", end)
      end()
    },
  }
}
