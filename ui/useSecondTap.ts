import { useEffect, useState } from "react"

type SecondTapOptions = {
  armedMs: number
  /** The second tap doesn't end that time: an action that fails at once is tried again by one more. */
  staysArmed?: boolean
}

/**
 * For what the member may regret: the first tap arms the control, and only a second one within `armedMs` runs the
 * action. While it is armed, the control says what the next tap does.
 */
export function useSecondTap(action: () => void, { armedMs, staysArmed = false }: SecondTapOptions) {
  const [isArmed, setIsArmed] = useState(false)

  useEffect(() => {
    if (!isArmed) return
    const timer = setTimeout(() => setIsArmed(false), armedMs)
    return () => clearTimeout(timer)
  }, [isArmed, armedMs])

  function onPress(): void {
    setIsArmed(staysArmed || !isArmed)
    if (isArmed) action()
  }

  return { isArmed, onPress }
}
