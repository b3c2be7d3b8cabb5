import { type ReactNode, useDeferredValue } from "react"

/** Draws what is long after what stands above it, in slices that leave room for taps; its changes follow likewise. */
export const Deferred = ({ children }: { children: ReactNode }) => useDeferredValue(children, null)
