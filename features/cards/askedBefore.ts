import type { IntentKind } from "@/core/chat/intentKinds"
import type { ChatMatches } from "@/core/chat/messages"
import { CARD_KINDS } from "./cardKinds"

/** A question of a talk, with the card that its reply has. */
export type AskedBefore = {
  query: string
  askedAt: number
  intent?: IntentKind
  reply?: string
  /** Whom the reply brings. */
  matches?: ChatMatches
  /** Whom a button's question was about. */
  personId?: string
  /** What its card invites to has been sent. */
  hasGoneOut?: boolean
}

/** Of the questions above, the last one first, those since the talk has been about whom to meet. */
export function sinceMeeting(askedBefore: readonly AskedBefore[]): readonly AskedBefore[] {
  // Some replies have no card.
  const end = askedBefore.findIndex(({ intent }) => intent && !CARD_KINDS[intent].goesOnMeeting)
  return end < 0 ? askedBefore : askedBefore.slice(0, end)
}

/** The same, but for those that say nothing of when and where. */
export const talkOfMeeting = (askedBefore: readonly AskedBefore[]): readonly AskedBefore[] =>
  sinceMeeting(askedBefore).filter(({ intent }) => !intent || CARD_KINDS[intent].goesOnMeeting !== "within")
