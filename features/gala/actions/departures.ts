/*
 * Leads from the gala page to other pages and gives each target the data it needs. Signing in
 * takes the most steps: it picks a tab, builds the address to come back to, stores both and only
 * then opens the sign-in page. The big screen is no page of its own but the present address with
 * `screen=1`, opened in a new window and left by removing that parameter.
 */
import { galaAuthTabFor, galaHostRehearsalUrl } from "@/core/gala/entry"
import { leaveRefusedSession } from "@/core/session/leaveRefusedSession"
import { safeAuthReturnPath } from "@/core/session/safeAuthReturnPath"
import { holdIdentity } from "@/core/session/session"
import { events, track } from "@/core/telemetry/track"
import { type AuthTab, setPendingAuthTab } from "@/features/signin/authTab"
import { storeAuthReturn } from "@/shell/pending/authReturn"
import { openPage, openProfile, openThread } from "@/ui/navigation"
import { ANSWER_PAGES, meetingPageOf } from "../rules/meetings"
import { askAboutProposals } from "./askAboutProposals"

type SignInFrom = {
  /** The tab to show; without one, that of the class. */
  door?: AuthTab
  classLabel?: string
  /** Where on the page to come back to. */
  focus?: string
}

export function signInFromGala({ door, classLabel, focus }: SignInFrom = {}): void {
  const tab = door ?? galaAuthTabFor(classLabel)
  // Read from the present address, so that a host comes back from the sign-in page in host mode.
  const isHost = new URL(window.location.href).searchParams.get("host") === "1"
  // Spreading `false`, undefined or an empty string adds no key, so only what is set gets into the
  // query. A host with focus `wall` returns to `/gala?host=1&focus=wall`.
  const query = new URLSearchParams({ ...(isHost && { host: "1" }), ...(focus && { focus }) })
  const returnTo = safeAuthReturnPath(`/gala?${query}`) ?? "/gala"
  track(events.galaSignInJump, { tab, fromDoor: !!door, classLabel: classLabel ?? null })
  // Tab and return path are stored before the page opens, so they are in place by its first
  // render; both also go along as parameters.
  setPendingAuthTab(tab)
  storeAuthReturn(returnTo)
  openPage({ pathname: "/(auth)/sign-in", params: { tab, returnTo } })
}

/** Ends the session that the service has refused, or the sign-in page would lead straight back. */
async function signInAgain(): Promise<void> {
  // A falsy result from leaving the session means that no sign-in page is opened.
  if (await leaveRefusedSession(holdIdentity())) signInFromGala()
}

/** For the talk that a lamp has opened. */
export const openTalk = (id: string, draft?: string): void => openThread({ id, meetupId: null, draft })

export const openAnswerPage = (place: keyof typeof ANSWER_PAGES): void =>
  openPage(ANSWER_PAGES[place], { staysBelow: true })

export function followMeeting(meetings: Parameters<typeof meetingPageOf>[0]): void {
  // Where the meetings give no page to open, the question to the captain takes its place, so the
  // tap always leads somewhere.
  const page = meetingPageOf(meetings)
  if (page) openPage(page, { staysBelow: true })
  else askAboutProposals({ staysBelow: true })
}

function editProfile(section?: string): void {
  track(events.galaBeforeAction, { step: "profile", surface: "system_card", section: section ?? null })
  openPage({ pathname: "/card-edit", params: section ? { section } : {} })
}

type GalaRelayInvite = {
  relayIntentId: string
  itemId: string
  itemTitle: string
  itemStartsAt?: string
  goal: string
}

const openRelayCandidate = ({ id, reason }: { id: string; reason: string }, relay: GalaRelayInvite): void =>
  openProfile(id, {
    q: reason,
    relayIntentId: relay.relayIntentId,
    itemId: relay.itemId,
    relayItemTitle: relay.itemTitle,
    relayItemStartsAt: relay.itemStartsAt,
    relayGoal: relay.goal,
    from: "gala",
  })

function addressWithScreen(isOn: boolean): string {
  const address = new URL(window.location.href)
  // `focus` is dropped both ways, so neither the big screen nor the page after it jumps to the old
  // place. Other parameters, such as `host`, stay.
  address.searchParams.delete("focus")
  if (isOn) address.searchParams.set("screen", "1")
  else address.searchParams.delete("screen")
  return address.href
}

/** The ways off the page that need nothing of its state. */
export const DEPARTURES = {
  signIn: signInFromGala,
  signInAgain,
  editProfile,
  openRelayCandidate,
  openShareCard: () => openPage("/share-card"),
  openBigScreen: () => void window.open(addressWithScreen(true), "_blank", "noopener,noreferrer"),
  // `replace` puts no new entry in the history, so the Back button does not lead to the big screen
  // again.
  leaveBigScreen: () => window.location.replace(addressWithScreen(false)),
  openHostRehearsal: () => window.location.assign(galaHostRehearsalUrl(window.location.href)),
}
