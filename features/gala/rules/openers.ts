import type { GalaPhase } from "@/core/gala/clock"
import type { GalaTicket } from "../records/wall"
import { type GalaLookUp, galaText } from "../texts/galaText"
import { GALA_MOTTOS } from "../ticket/mottos"
import { parseTriLineBio } from "./bioFields"

type Peer = Pick<GalaTicket, "bio" | "motto">

const DRAFTS = {
  before: "gala.connection.draftBefore",
  live: "gala.connection.draftLive",
  after: "gala.connection.draftAfter",
} as const

/** By the motto's key. A motto without an opener is a type error here. */
const galaOpenerFor = (motto?: string, t: GalaLookUp = galaText): string =>
  t(`gala.opener.${GALA_MOTTOS.find(({ key }) => key === motto)?.key ?? "fallback"}`)

export function galaAskMeOpener(bio?: string, t: GalaLookUp = galaText): string | null {
  const { askMe } = parseTriLineBio(bio)
  return askMe ? t("gala.opener.askMe", { q: askMe }) : null
}

/** How to open with somebody: by the question that their card invites, else by their motto. */
export const galaSparkOpener = ({ bio, motto }: Peer, t: GalaLookUp = galaText): string =>
  galaAskMeOpener(bio, t) ?? `「${galaOpenerFor(motto, t)}」`

export function galaConnectionQuestion(bio?: string, motto?: string, t: GalaLookUp = galaText): string {
  const { askMe } = parseTriLineBio(bio)
  return askMe ? t("gala.connection.askMeQuestion", { q: askMe }) : galaOpenerFor(motto, t)
}

/** The first message that waits in the composer of a new conversation. */
export const galaConnectionDraft = (
  bio: string | undefined,
  motto: string | undefined,
  phase: GalaPhase,
): string => galaText(DRAFTS[phase], { q: galaConnectionQuestion(bio, motto) })

export const galaConnectionDraftForPeer = (peer: Peer | undefined, phase: GalaPhase): string =>
  galaConnectionDraft(peer?.bio, peer?.motto, phase)
