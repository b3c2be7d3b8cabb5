import type { IntentKind } from "@/core/chat/intentKinds"
import type { ChatMatches } from "@/core/chat/messages"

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

/** Cards below a talk about whom to meet, where some replies have none. Any other ends it. */
const OF_SUCH_TALK: readonly AskedBefore["intent"][] = [
  undefined,
  ...(["match", "direct_meetup", "meetup", "partner", "idea"] as const),
]

/** Of the questions above, the last one first, those since the talk has been about whom to meet. */
export function talkOfMeeting(askedBefore: readonly AskedBefore[]): readonly AskedBefore[] {
  const end = askedBefore.findIndex(({ intent }) => !OF_SUCH_TALK.includes(intent))
  return end < 0 ? askedBefore : askedBefore.slice(0, end)
}
