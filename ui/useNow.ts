import { useSyncExternalStore } from "react"

const LOOKS_EVERY_MS = 30_000

function subscribe(onChange: () => void) {
  const timer = setInterval(onChange, LOOKS_EVERY_MS)
  return () => clearInterval(timer)
}

const wholeSecond = () => Math.floor(Date.now() / 1_000) * 1_000

/** The time in milliseconds, to the second. It goes on by itself, often enough for countdowns in hours and ages in minutes. */
export const useNow = () => useSyncExternalStore(subscribe, wholeSecond)
