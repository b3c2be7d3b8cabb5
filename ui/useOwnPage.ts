import { NavigationContext } from "expo-router/react-navigation"
import { use } from "react"
import { afterFrame } from "@/core/afterFrame"

export type OwnPage = {
  /** For going on to another page: not done where the member has gone elsewhere meanwhile. */
  ifInFront: (step: () => void) => void
  /** For closing this page: done at once, or as soon as the member is back on it. */
  whenInFront: (step: () => void) => void
}

/**
 * For steps that follow a wait. By then another page may be in front, while this one stays mounted below it. A sheet or a
 * dialog is no other page.
 */
export function useOwnPage(): OwnPage {
  // Undefined outside the screens, where no page can cover anything.
  const page = use(NavigationContext)

  function ifInFront(step: () => void): boolean {
    const isInFront = page?.isFocused() ?? true
    if (isInFront) step()
    return isInFront
  }

  function whenInFront(step: () => void): void {
    if (ifInFront(step)) return
    const unsubscribe = page?.addListener("focus", () => {
      unsubscribe?.()
      // Closed within the browser's own step back, the page would take the one below it along.
      afterFrame().then(() => whenInFront(step))
    })
  }

  return { ifInFront, whenInFront }
}
