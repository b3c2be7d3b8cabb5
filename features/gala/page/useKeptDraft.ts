import { useState, useSyncExternalStore } from "react"
import { createListeners } from "@/core/listeners"
import { holdIdentity } from "@/core/session/session"

const { subscribe, tell } = createListeners()
const kept = new Map<string, unknown>()

/**
 * What is being written in a tab, as `useState` holds it. It outlasts the tab, which closes by itself when the evening
 * goes on, and waits for the same member only.
 */
export function useKeptDraft<Draft>(name: string, empty: Draft) {
  const [key] = useState(() => `${holdIdentity().userId} ${name}`)
  const read = () => (kept.has(key) ? (kept.get(key) as Draft) : empty)
  function change(next: Draft | ((now: Draft) => Draft)): void {
    // Also from an answer that comes once the tab has closed: what it has taken must not come back.
    kept.set(key, next instanceof Function ? next(read()) : next)
    tell()
  }
  return [useSyncExternalStore(subscribe, read), change] as const
}
