/*
 * Keeps the state of one asynchronous read inside the component, with no cache behind it. Starting
 * a load or setting a value takes a new number, and a promise may write its answer only while it
 * still holds the newest number and the component is mounted.
 */
import { useRef, useState } from "react"
import { useIsMounted } from "@/ui/useIsMounted"

export type UncachedRead<Value> =
  { status: "idle" | "loading" } | { status: "loaded"; value: Value } | { status: "failed"; error: unknown }

/** For what must not outlast the sheet. Only the newest `load` or `set` counts. */
export function useUncachedRead<Value>(read: () => Promise<Value>, onFailed?: (error: unknown) => void) {
  const [state, setState] = useState<UncachedRead<Value>>({ status: "idle" })
  // A ref, because pending promises must see the latest number and raising it needs no render.
  const generation = useRef(0)
  const isMounted = useIsMounted()

  function begin(next: UncachedRead<Value>): () => boolean {
    generation.current += 1
    const own = generation.current
    setState(next)
    // If load takes 1 and a set then takes 2, the answer to the load finds 2 instead of 1 and is
    // dropped.
    return () => isMounted() && generation.current === own
  }

  function load(): void {
    const isCurrent = begin({ status: "loading" })
    read().then(
      (value) => isCurrent() && setState({ status: "loaded", value }),
      (error) => {
        // An outdated failure does not reach onFailed either.
        if (!isCurrent()) return
        setState({ status: "failed", error })
        onFailed?.(error)
      },
    )
  }

  return { state, load, set: (value: Value) => void begin({ status: "loaded", value }) }
}
