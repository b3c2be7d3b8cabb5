import type { Href } from "expo-router"
import { createListeners } from "@/core/listeners"
import { createSerialQueue } from "@/core/serialQueue"
import { takeEndedPage } from "@/core/session/endedPage"
import type { HeldIdentity } from "@/core/session/session"
import { consumePendingConnect, pendingInviteParams } from "@/core/stores/pendingInvites"
import { links } from "@/platform/links"
import { nativeRouteFromDeepLink } from "../links/deepLink"
import { pendingAuthReturn } from "../pending/authReturn"
import { captureNativeDeepLink } from "../pending/captureDeepLink"
import { activityRelayParams, pendingActivityRelay } from "../pending/contextRelay"
import { noteJourney } from "./noteJourney"
import { takeHandOff } from "./takeHandOff"

/** A page to be opened without anybody having tapped for it. */
export type Arrival =
  { from: "link"; page: string; isShown: boolean } | { from: "handOff" | "endedPage"; page: Href }

/** The pages that only lead on: a link to one of them shows nothing but who sent it. */
const ENTRY_PAGE = /^\/(?:sign-in)?(?:\?|$)/

// Links are captured one after another, and nothing is taken out meanwhile: a link's page comes before what it
// handed over.
const inTurn = createSerialQueue()
const arrivals = createListeners()
let newestLink = 0
let waiting: Extract<Arrival, { from: "link" }> | undefined

/** Captures a link and has its page opened, unless another link has come meanwhile. */
function follow(getLink: () => Promise<string | null>, isShown: boolean): void {
  const number = ++newestLink
  const capture = inTurn(async () => {
    const link = await getLink()
    if (!link) return
    if (isShown) noteJourney(link)
    await captureNativeDeepLink(link)
    const page = nativeRouteFromDeepLink(link)
    if (page && number === newestLink) waiting = { from: "link", page, isShown }
    arrivals.tell()
  })
  capture.catch(() => {}) // Nothing opens when the device refuses to keep what the link hands over.
}

/** Called once a process, so that what the start link handed over can't come back for the next member. */
export function followLinks(): void {
  follow(links.startLink, links.isStartPageShown)
  links.onLink((link) => follow(async () => link, false))
}

/** Calls back for every new link, and returns what unsubscribes. */
export const onArrival = arrivals.subscribe

/** The next page to open for who is signed in: that of the newest link, then what has waited for a sign-in. */
export function takeArrival(held: HeldIdentity): Promise<Arrival | null> {
  return inTurn(async () => {
    if (!held.isCurrent()) return null
    const link = waiting
    waiting = undefined
    // Taken in any case: it must not open later over what the member has followed since.
    const formerPage = held.userId === null ? null : takeEndedPage(held.userId)
    if (link) {
      // The sender's profile would take a member away again from what was sent.
      const showsPage = !ENTRY_PAGE.test(link.page)
      if (showsPage && held.userId !== null) await consumePendingConnect()
      return link
    }
    if (held.userId === null) return null
    const handOff = await takeHandOff()
    if (handOff) return { from: "handOff", page: handOff }
    return formerPage ? { from: "endedPage", page: formerPage as Href } : null
  })
}

/** The parameters with which a link to the sign-in page would hand over what waits on this device. */
export function signInParams(): Promise<Record<string, string>> {
  return inTurn(async () => {
    const returnTo = pendingAuthReturn()
    const relay = pendingActivityRelay()
    return {
      ...(await pendingInviteParams()),
      ...(returnTo && { returnTo }),
      ...(relay && activityRelayParams(relay)),
    }
  })
}
