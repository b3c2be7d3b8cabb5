import { useSyncExternalStore } from "react"
import { createListeners } from "../listeners"

const changes = createListeners()

/** To be called after writing what a `useStored` reads. */
export const tellOfStored = (): void => changes.tell()

/** What `read` finds on the device, as JSON holds it; the component follows it. */
export function useStored<Value>(read: () => Value): Value {
  // As a text, since a snapshot must be the same value for as long as nothing has changed.
  return JSON.parse(useSyncExternalStore(changes.subscribe, () => JSON.stringify(read())))
}
