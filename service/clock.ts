/** The service's one clock: handlers and scenes ask it, never `Date.now()`. Once set, it runs on from there. */
export function createClock() {
  let offsetMs: number | undefined
  return {
    now: () => Date.now() + (offsetMs ?? 0),
    isSet: () => offsetMs !== undefined,
    set(time: number) {
      offsetMs = time - Date.now()
    },
  }
}

export type Clock = ReturnType<typeof createClock>
