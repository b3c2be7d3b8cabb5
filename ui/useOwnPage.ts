import { NavigationContext } from "expo-router/react-navigation"
import { use } from "react"
import { afterFrame } from "@/core/afterFrame"
import { holdIdentity } from "@/core/session/session"
import { isSheetOpen, onSheetClosed } from "./navigation"

export type OwnPage = {
  /** For going on to another page: not done where the member has gone elsewhere meanwhile. */
  ifInFront: (step: () => void) => void
  /** Done at once, or as soon as the member is back on this page. A sheet or a dialog is no other page. */
  whenInFront: (step: () => void) => void
  /** For closing this page: waits also until no sheet or dialog is open over it, in which the member may be writing. */
  whenUncovered: (step: () => void) => void
}

/** For steps that follow a wait. By then another page may be in front, while this one stays mounted below it. */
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
      // A frame later: closed during the browser's own step back, this page would take the one below along.
      void afterFrame().then(() => whenInFront(step))
    })
  }

  function whenUncovered(step: () => void, identity = holdIdentity()): void {
    whenInFront(() => {
      if (!identity.isCurrent()) return
      if (!isSheetOpen()) return step()
      const unsubscribe = onSheetClosed(() => {
        unsubscribe()
        // A frame later: the sheet may give way to another one, or to a page that it opens.
        void afterFrame().then(() => whenUncovered(step, identity))
      })
    })
  }

  return { ifInFront, whenInFront, whenUncovered: (step) => whenUncovered(step) }
}
