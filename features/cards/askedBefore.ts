import type { IntentKind } from "@/core/chat/intentKinds"
import { CARD_KINDS } from "./cardKinds"

/** A question above, with the card that its reply has. */
export type AskedBefore = { query: string; askedAt: number; intent?: IntentKind }

/** Of the questions above, the last one first, those since the talk has been about whom to meet. */
export function talkOfMeeting(askedBefore: readonly AskedBefore[]): readonly AskedBefore[] {
  // Some replies have no card.
  const end = askedBefore.findIndex(({ intent }) => intent && !CARD_KINDS[intent].goesOnMeeting)
  return end < 0 ? askedBefore : askedBefore.slice(0, end)
}
