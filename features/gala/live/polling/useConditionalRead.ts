import { useState, useSyncExternalStore } from "react"
import { createConditionalRead, type ReadSource } from "./conditionalRead"

/** A record for the life of its component, which says when it is read (`usePolling`). Without a pass it never is. */
export function useConditionalRead<Data>(source: ReadSource<Data>, pass: string | undefined) {
  const [reader] = useState(() => createConditionalRead(source))
  const state = useSyncExternalStore(reader.subscribe, reader.getSnapshot)
  return { ...state, change: reader.change, read: async () => (pass ? reader.read(pass) : undefined) }
}
