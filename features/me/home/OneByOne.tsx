import { Children, type ReactNode, startTransition, useEffect, useState } from "react"

/** Mounts one more child with each frame, so that a long page never holds up a touch while it is laid out. */
export function OneByOne({ children }: { children: ReactNode }) {
  const [shown, setShown] = useState(0)
  const total = Children.count(children)

  useEffect(() => {
    if (shown >= total) return
    const frame = requestAnimationFrame(() => startTransition(() => setShown(shown + 1)))
    return () => cancelAnimationFrame(frame)
  }, [shown, total])

  return Children.map(children, (child, index) => (index < shown ? child : null))
}
