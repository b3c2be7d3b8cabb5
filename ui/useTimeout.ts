import { useEffect, useEffectEvent } from "react"

type Wait = {
  ms: number
  /** What the wait follows; without it, the first drawing. Another value begins it anew, a falsy one calls it off. */
  after?: unknown
}

/** Runs the action once, as it is by then, unless the component has gone. */
export function useTimeout(action: () => void, wait: Wait): void {
  const { ms } = wait
  const occasion = "after" in wait ? wait.after : true
  const act = useEffectEvent(action)
  useEffect(() => {
    if (!occasion) return
    const timer = setTimeout(() => act(), ms)
    return () => clearTimeout(timer)
  }, [occasion, ms])
}
