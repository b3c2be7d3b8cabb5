import { useState } from "react"
import { pauseBeforePress } from "./misplacedPress"
import { useTimeout } from "./useTimeout"

/** Whoever taps sooner hasn't read what the control has come to say, but taps in a hurry, or clicks twice slowly. */
const READ_MS = 1_000

/** Whether the press that is now being taken can be the second of two that were each meant. */
export const isSecondTapMeant = (): boolean => pauseBeforePress() >= READ_MS

type SecondTapOptions = {
  armedMs: number
  /** The second tap doesn't end that time: an action that fails at once is tried again by one more. */
  staysArmed?: boolean
}

/**
 * For what the member may regret: the first tap arms the control, and only a second one within `armedMs` runs the
 * action. While it is armed, the control says what the next tap does.
 */
export function useSecondTap(action: () => void, options: SecondTapOptions) {
  const { armedId, onPress } = useSecondTapInList(() => action(), options)
  return { isArmed: armedId !== undefined, onPress: () => onPress("only") }
}

/** The same for the rows of a list: arming one disarms the other. */
export function useSecondTapInList(
  action: (id: string) => void,
  { armedMs, staysArmed = false }: SecondTapOptions,
) {
  const [armedId, setArmedId] = useState<string>()

  useTimeout(() => setArmedId(undefined), { ms: armedMs, after: armedId })

  function onPress(id: string): void {
    const isSecond = id === armedId
    if (isSecond && !isSecondTapMeant()) return
    setArmedId(isSecond && !staysArmed ? undefined : id)
    if (isSecond) action(id)
  }

  return { armedId, onPress }
}
