import { createContext } from "react"

/** What the card below one turn remembers, by name. It lies outside React, since the chat unmounts far turns. */
export function createCardMemory(turnId?: string) {
  const kept = new Map<string, unknown>()
  let isJustTyped = false
  return {
    /** For what a card keeps on the device. */
    turnId,
    /** The member typed the question and has yet to see its card: only then may a card act without a press. */
    isJustTyped: () => isJustTyped,
    setJustTyped(next: boolean): void {
      isJustTyped = next
    },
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
