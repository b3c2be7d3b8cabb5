import { type Dispatch, type SetStateAction, use, useId, useState, useSyncExternalStore } from "react"
import type { Keepable } from "@/core/stores/unsentRecord"
import { LASTING } from "@/core/writes/unsentForms"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite, type Write, type WriteOptions } from "@/ui/useWrite"
import { type CardMemory, CardMemoryContext, createCardMemory } from "../cardMemory"

/**
 * A card's `useState`, for its steps, drafts and choices: kept by turn while the conversation lasts, and set also
 * while the card is unmounted. The name is unique within the card, so that of a row holds the row's id.
 */
export function useCardState<Value>(
  name: string,
  initial: Value | (() => Value),
): [Value, Dispatch<SetStateAction<Value>>] {
  const cell = useCardMemory().cell(name, initial)
  return [useSyncExternalStore(cell.subscribe, cell.get), cell.set]
}

/** What a member writes in a card: kept by turn like the rest, and over a reload too. A write that sends it takes the form. */
export function useCardForm<Value extends Keepable<Value>>(name: string, initial: Value | (() => Value)) {
  const { turnId } = useCardMemory()
  const ownId = useId()
  return useUnsent(`card ${turnId ?? ownId} ${name}`, initial, LASTING)
}

/** `useCardState` for the member's own words, which a reload must not take. */
export function useCardText<Text extends Keepable<Text>>(
  name: string,
  initial: Text,
): [Text, Dispatch<SetStateAction<Text>>] {
  const [text, form] = useCardForm(name, initial)
  return [text, form.set]
}

/**
 * A card's `useWrite`: a send under way and its request id outlast an unmount. What the card shows afterwards goes
 * into a `useCardState` from `onDone`, since `onDoneHere` is skipped once the member has scrolled away.
 */
export function useCardWrite<Input = void, Answer = unknown>(
  name: string,
  options: Omit<WriteOptions<Input, Answer>, "state">,
): Write<Input> {
  const state = useCardMemory().writeState<Input>(name)
  return useWrite({ ...options, state })
}

/** What the card's turn remembers; what the card does itself, where it stands outside a conversation. */
export function useCardMemory(): CardMemory {
  const [ownMemory] = useState(() => createCardMemory())
  return use(CardMemoryContext) ?? ownMemory
}
