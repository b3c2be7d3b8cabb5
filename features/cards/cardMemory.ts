import { createContext } from "react"
import { createListeners } from "@/core/listeners"

/** What the card below one turn remembers, by name. It lies outside React, since the chat unmounts far turns. */
export function createCardMemory(turnId?: string) {
  const kept = new Map<string, unknown>()
  const { subscribe, tell } = createListeners()
  let isJustTyped = false
  return {
    /** For what a card keeps on the device. */
    turnId,
    /** When the member asked, which the turn's id tells. */
    askedAt: Number(turnId) || Date.now(),
    /**
     * The member typed the question, and has neither seen its card leave the screen nor said anything since: only then
     * may a card act without a press.
     */
    isJustTyped: () => isJustTyped,
    setJustTyped(next: boolean): void {
      isJustTyped = next
      tell()
    },
    subscribe,
    /** What is kept under the name; made when it is first asked for. */
    keep<Value>(name: string, make: () => Value): Value {
      if (!kept.has(name)) kept.set(name, make())
      return kept.get(name) as Value
    },
  }
}

export type CardMemory = ReturnType<typeof createCardMemory>

/** Set round each turn. A card that stands elsewhere, such as a preview, remembers only while it is mounted. */
export const CardMemoryContext = createContext<CardMemory | undefined>(undefined)
