import { router, usePathname } from "expo-router"
import { useEffect, useEffectEvent, useState } from "react"
import { Platform } from "react-native"
import { createSerialQueue } from "@/core/serialQueue"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { type HeldIdentity, holdIdentity } from "@/core/session/session"
import { captureError } from "@/core/telemetry/hooks"
import { canGoBack, type Href, isTabPage, openPage } from "@/ui/navigation"
import { returnablePage } from "../pending/authReturn"
import { type Arrival, onArrival, takeArrival } from "./arrivals"
import { putOffFirstRun, takeFirstRunSeed } from "./firstRun"

/** A browser's Back finds the pages of before. */
const hasHistory = Platform.OS === "web"

/** By then the navigator has moved, and the screens know where to. */
const nextScreen = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => requestAnimationFrame(() => resolve())))

/** Opens one page after another until nothing waits any more, and tells whether the member was handed anything. */
async function openArrivals(
  held: HeldIdentity,
  open: (page: Href, from?: Arrival["from"]) => Promise<void>,
): Promise<boolean> {
  let hasHandOff = false
  let linkedPage: string | null = null
  for (;;) {
    const arrival = await takeArrival(held)
    if (!arrival) return hasHandOff
    if (arrival.from === "link") linkedPage = returnablePage(arrival.page)
    // A link may bring a question of its own.
    hasHandOff ||= arrival.from !== "link" || arrival.page.startsWith("/chat?")
    const isOnScreen = arrival.from === "link" ? arrival.isShown : arrival.page === linkedPage
    // A link may name a page that does not exist; +not-found then leads to the chat.
    if (!isOnScreen) await open(arrival.page as Href, arrival.from)
  }
}

/**
 * Takes the member where a link leads, and after signing in to what has waited for it. It stands beside the app's
 * screens, so there is a navigator to be moved as soon as it runs.
 */
export function StartUpRouting() {
  const { isSignedIn } = useAuth()
  const pathname = usePathname()
  const [isSettled, setIsSettled] = useState(false)

  const isAtEntry = pathname === "/" || pathname === ""
  const isAtSignIn = pathname.startsWith("/sign-in")
  const isComingIn = isAtEntry || isAtSignIn
  const hasOpenedPage = useEffectEvent(() => !isComingIn && pathname !== "/chat")
  const isBeingLedOn = useEffectEvent(() => isAtEntry && !isSignedIn)
  const replaceScreen = useEffectEvent((page: Href) => {
    // The page from which the visitor went to sign in may still lie below, and must not stand twice.
    if (isAtSignIn && isSignedIn) router.dismissTo(page)
    else openPage(page, { replace: true })
  })

  useEffect(() => {
    const held = holdIdentity()
    const inTurn = createSerialQueue()
    const settle = (work: () => Promise<unknown>): void =>
      void inTurn(async () => {
        setIsSettled(false)
        await work().finally(() => setIsSettled(true))
      }).catch(captureError) // A page that can't be opened leaves the member where they are.
    async function open(page: Href, from?: Arrival["from"]): Promise<void> {
      // Waits until the entry page has sent the visitor on: it would send them away from this page too.
      while (held.isCurrent() && isBeingLedOn()) await nextScreen()
      if (!held.isCurrent()) return
      const standsAlone = from !== "link" && !isTabPage(page) && !canGoBack()
      if (standsAlone && !hasHistory) {
        // The chat comes first: with nothing below the page, Back would lead out of the app.
        replaceScreen("/(tabs)/chat")
        openPage(page)
      } else replaceScreen(page)
      await nextScreen()
    }
    const openAll = () => openArrivals(held, open)

    settle(async () => {
      const hasHandOff = await openAll()
      if (held.userId === null || !held.isCurrent()) return
      if (hasHandOff || hasOpenedPage()) putOffFirstRun()
      const seed = takeFirstRunSeed()
      if (seed) await open({ pathname: "/(tabs)/chat", params: { seed } })
    })
    return onArrival(() => settle(openAll))
  }, [])

  const isMisplaced = isSignedIn && isSettled && isComingIn
  useEffect(() => {
    if (isMisplaced) openPage("/(tabs)/chat", { replace: true })
  }, [isMisplaced])
  return null
}
