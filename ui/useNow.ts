import { focusManager } from "@tanstack/react-query"
import { useSyncExternalStore } from "react"

const LOOKS_EVERY_MS = 30_000

function subscribe(onChange: () => void, everyMs: number) {
  const timer = setInterval(onChange, everyMs)
  // Timers rest while the app is in the background.
  const stopWatching = focusManager.subscribe(onChange)
  return () => {
    clearInterval(timer)
    stopWatching()
  }
}

const wholeSecond = () => Math.floor(Date.now() / 1_000) * 1_000

/** The time in milliseconds, to the second. It goes on by itself, often enough for countdowns in hours and ages in minutes. */
export function useNow(everyMs = LOOKS_EVERY_MS): number {
  return useSyncExternalStore((onChange) => subscribe(onChange, everyMs), wholeSecond)
}
