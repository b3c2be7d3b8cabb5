import { useState, useSyncExternalStore } from "react"
import { createListeners } from "@/core/listeners"
import { holdIdentity } from "@/core/session/session"

const { subscribe, tell } = createListeners()
const kept = new Map<string, unknown>()

/** The texts of one member alone are kept, and those of a member who has to sign in again. */
function keyOf(name: string): string {
  const { userId } = holdIdentity()
  const own = `${userId} `
  if (userId !== null) for (const key of kept.keys()) if (!key.startsWith(own)) kept.delete(key)
  return own + name
}

/**
 * What is being written in a tab, as `useState` holds it. Unlike `useUnsent`, which is for a lost session, it also
 * outlasts the tab's own end: the tab closes by itself when the evening goes on.
 */
export function useKeptDraft<Draft>(name: string, empty: Draft) {
  const [key] = useState(() => keyOf(name))
  const read = () => (kept.has(key) ? (kept.get(key) as Draft) : empty)
  function change(next: Draft | ((now: Draft) => Draft)): void {
    // Also from an answer that comes once the tab has closed: what it has taken must not come back.
    kept.set(key, next instanceof Function ? next(read()) : next)
    tell()
  }
  return [useSyncExternalStore(subscribe, read), change] as const
}
