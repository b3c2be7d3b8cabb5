import type { IntentKind } from "@/core/chat/intentKinds"
import type { ChatMatches } from "@/core/chat/messages"
import { CARD_KINDS, type CardKind } from "./cardKinds"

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
  /** What the member has written by hand in place of its drafts, by whom it is for. */
  ownTexts?: Readonly<Record<string, string>>
  /** Which of the invited reads what comes of it. */
  readerId?: string
}

/** "周末有什么讲座" is only asked in between; a whisper or a mentor is another matter. */
const beginsOther = ({ goesOnMeeting, isOfItsOwn, isForSomebody, leadsToAnybody }: CardKind): boolean =>
  !goesOnMeeting && !!(isOfItsOwn || isForSomebody || leadsToAnybody)

/** Of the questions above, the last one first, those about whom to meet since the talk has come to it. */
export function sinceMeeting(askedBefore: readonly AskedBefore[]): readonly AskedBefore[] {
  // Some replies have no card.
  const end = askedBefore.findIndex(({ intent }) => intent && beginsOther(CARD_KINDS[intent]))
  const since = end < 0 ? askedBefore : askedBefore.slice(0, end)
  return since.filter(({ intent }) => !intent || CARD_KINDS[intent].goesOnMeeting)
}

/** The same, but for those that say nothing of whom, when and where. */
export const talkOfMeeting = (askedBefore: readonly AskedBefore[]): readonly AskedBefore[] =>
  sinceMeeting(askedBefore).filter(
    ({ intent }) => !intent || intent === "regret" || CARD_KINDS[intent].goesOnMeeting !== "within",
  )
