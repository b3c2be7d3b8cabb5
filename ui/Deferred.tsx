import { type ReactNode, useDeferredValue } from "react"

/** Draws long content, and its changes, after all else and in slices between which taps get through. */
export const Deferred = ({ children }: { children: ReactNode }) => useDeferredValue(children, null)
