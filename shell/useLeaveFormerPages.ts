import { useNavigationContainerRef } from "expo-router"
import { useEffect } from "react"
import { holdIdentity, session } from "@/core/session/session"

type Navigator = ReturnType<typeof useNavigationContainerRef>

/** The page on top stays. Tabs begin anew, since they would come back with what the member had opened there. */
function leavePagesBelow(navigator: Navigator): void {
  const root = navigator.getRootState()
  const [app] = root.routes
  const pageOnTop = app?.state?.routes.at(-1)
  if (!pageOnTop) return
  const { key, name, params, state } = pageOnTop
  // By its key `MembersOnly` knows it for a page that a member had open.
  const page = name === "(tabs)" ? { name } : { key, name, params, state }
  navigator.resetRoot({ ...root, routes: [{ ...app, state: { routes: [page] } }] } as typeof root)
}

/**
 * Keeps a visitor's pages open when they sign in. The navigators are built afresh then, and unless their
 * state is set again, a group that lies below would open on the first of its pages.
 */
const keepPages = (navigator: Navigator): void => navigator.resetRoot({ ...navigator.getRootState() })

/** Nobody finds the pages of the member before by going back, nor by signing in on top of them. */
export function useLeaveFormerPages(): void {
  const navigator = useNavigationContainerRef()
  useEffect(() => {
    const held = holdIdentity()
    return session.subscribe(() => {
      if (held.isCurrent()) return
      if (held.userId === null) keepPages(navigator)
      else leavePagesBelow(navigator)
    })
  }, [navigator])
}
