import { createContext, type SetStateAction } from "react"
import { createListeners } from "@/core/listeners"
import { createWriteState, type WriteState } from "@/core/writes/writeState"
import type { AskedBefore } from "./askedBefore"

type TableAbove = {
  askedAt: number
  tableAbove?: TableAbove
  cell: <Value>(name: string, initial: Value) => { get: () => Value }
}

/** What the card below one turn remembers, by name. It lies outside React, since the chat unmounts far turns. */
export function createCardMemory(
  turnId?: string,
  askedBefore: readonly AskedBefore[] = [],
  tableAbove?: TableAbove,
) {
  const kept = new Map<string, unknown>()

  /** What is kept under the name; made when it is first asked for. */
  function keep<Value>(name: string, make: () => Value): Value {
    if (!kept.has(name)) kept.set(name, make())
    return kept.get(name) as Value
  }

  return {
    /** For what a card keeps on the device. */
    turnId,
    /** When the member asked, which the turn's id tells. */
    askedAt: Number.parseInt(turnId ?? "", 10) || Date.now(),
    /** The questions above, the last one first. */
    askedBefore,
    /** What the last table above remembers. */
    tableAbove,
    /** Behind `useCardState`. */
    cell: <Value>(name: string, initial: Value | (() => Value)) =>
      keep(`state ${name}`, () => createCell(initial instanceof Function ? initial() : initial)),
    /** Behind `useCardWrite`. */
    writeState: <Input>(name: string): WriteState<Input> =>
      keep(`write ${name}`, () => createWriteState<Input>()),
  }
}

function createCell<Value>(initial: Value) {
  const { subscribe, tell } = createListeners()
  let value = initial
  return {
    subscribe,
    get: () => value,
    set(next: SetStateAction<Value>): void {
      value = next instanceof Function ? next(value) : next
      tell()
    },
  }
}

export type CardMemory = ReturnType<typeof createCardMemory>

/** The memory of one of several like pieces of a card. */
export const memoryOfPart = (memory: CardMemory, name: string): CardMemory =>
  memory
    .cell(`part ${name}`, () =>
      createCardMemory(memory.turnId && `${memory.turnId} ${name}`, memory.askedBefore),
    )
    .get()

/** Set round each turn. A card that stands elsewhere, such as a preview, remembers only while it is mounted. */
export const CardMemoryContext = createContext<CardMemory | undefined>(undefined)
