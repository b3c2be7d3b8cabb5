import { useEffect, useState } from "react"

/**
 * For what the member may regret: the first tap arms the control, and only a second one within `armedMs` runs the
 * action. While it is armed, the control says what the next tap does.
 */
export function useSecondTap(action: () => void, { armedMs }: { armedMs: number }) {
  const [isArmed, setIsArmed] = useState(false)

  useEffect(() => {
    if (!isArmed) return
    const timer = setTimeout(() => setIsArmed(false), armedMs)
    return () => clearTimeout(timer)
  }, [isArmed, armedMs])

  function onPress(): void {
    setIsArmed(!isArmed)
    if (isArmed) action()
  }

  return { isArmed, onPress }
}
