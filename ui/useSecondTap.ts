import { useState } from "react"
import { useTimeout } from "./useTimeout"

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
    setArmedId(isSecond && !staysArmed ? undefined : id)
    if (isSecond) action(id)
  }

  return { armedId, onPress }
}
