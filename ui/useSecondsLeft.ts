import { useSyncExternalStore } from "react"

/** The whole seconds until a time in milliseconds; 0 once it has passed, and for a time that is no number. */
export function useSecondsLeft(endsAt: number): number {
  const secondsLeft = () => Math.max(0, Math.ceil((endsAt - Date.now()) / 1_000)) || 0

  function subscribe(onChange: () => void): () => void {
    if (secondsLeft() === 0) return () => {}
    const ticker = setInterval(() => {
      onChange()
      if (secondsLeft() === 0) clearInterval(ticker)
    }, 1_000)
    return () => clearInterval(ticker)
  }

  return useSyncExternalStore(subscribe, secondsLeft)
}
