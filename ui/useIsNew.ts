import { useEffect, useState } from "react"
import { onNavigated, onSheetClosed } from "./navigation"
import { useTimeout } from "./useTimeout"

/** As long as a second tap in a hurry takes. */
const NEW_MS = 500

/**
 * Whether the component has only just come up, by itself or from below a page or a sheet: the finger that presses it may
 * have been on its way to what stood there before.
 */
export function useIsNew(): boolean {
  const [arrival, setArrival] = useState({})
  const [seen, setSeen] = useState<object>()
  useTimeout(() => setSeen(arrival), { ms: NEW_MS, after: arrival })
  useEffect(() => {
    const arriveAgain = () => setArrival({})
    const endings = [onNavigated(arriveAgain), onSheetClosed(arriveAgain)]
    return () => {
      for (const end of endings) end()
    }
  }, [])
  return seen !== arrival
}
