import { useRef, useState } from "react"

/**
 * Runs one piece of work at a time and drops what is started meanwhile. The screen learns of it with the next
 * drawing only, so a second press in the same frame is refused by a mark of its own.
 */
export function useBusy() {
  const isRunning = useRef(false)
  const [isBusy, setIsBusy] = useState(false)

  async function runAlone(work: () => Promise<void>): Promise<void> {
    if (isRunning.current) return
    isRunning.current = true
    setIsBusy(true)
    await work().finally(() => {
      isRunning.current = false
      setIsBusy(false)
    })
  }

  return { isBusy, runAlone }
}
