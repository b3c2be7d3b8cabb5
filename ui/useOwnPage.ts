import { NavigationContext } from "expo-router/react-navigation"
import { use } from "react"
import { afterFrame } from "@/core/afterFrame"

export type OwnPage = {
  /** Goes on to another page, unless the member has gone elsewhere meanwhile. */
  goOn: (open: () => void) => unknown
  /** Closes this page, or gives its place to another: at once, or as soon as the member is back on it. */
  leave: (close: () => void) => void
}

/**
 * For going elsewhere after a wait. By then another page may be in front, while this one stays mounted below it. A sheet
 * or a dialog is no other page.
 */
export function useOwnPage(): OwnPage {
  // Undefined outside the screens, where no page can cover anything.
  const page = use(NavigationContext)
  const isInFront = () => page?.isFocused() ?? true

  const leave = (close: () => void): void => {
    if (isInFront()) {
      close()
      return
    }
    const unsubscribe = page?.addListener("focus", () => {
      unsubscribe?.()
      // Within the browser's own step back, the navigator would take one more, and leave the app.
      afterFrame().then(() => leave(close))
    })
  }

  return { leave, goOn: (open) => isInFront() && open() }
}
