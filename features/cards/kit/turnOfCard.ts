import type { ChatMatches } from "@/core/chat/messages"
import type { CardForOne } from "@/core/sentences/nameFeatures"

/** What a card may know of the turn below which it stands. */
export type TurnOfCard = {
  /** The member's question, and the assistant's answer. */
  query?: string
  aiContent?: string
  matches?: ChatMatches
  /** Whom the question is about, where a button that knew them has asked it. */
  personId?: string
  /** Told by a card that is for one person: whom a question names for a letter may be another than for a note. */
  card?: CardForOne
}
