import { Children, type ReactNode } from "react"
import { useDrawnInSteps } from "@/ui/useDrawnInSteps"

/** Mounts one more child with each frame, so that a long page never holds up a touch while it is laid out. */
export function OneByOne({ children }: { children: ReactNode }) {
  const shown = useDrawnInSteps(Children.count(children))
  return Children.map(children, (child, index) => (index < shown ? child : null))
}
