import type { IntentKind } from "./intentKinds"

/** Why the assistant suggests somebody. */
export type MatchReason = { kind: "hit" | "complement" | "behavior" | "context"; text: string }

/** One person whom the assistant suggests. */
export type MatchItem = {
  id: string
  name: string
  initials: string
  avatarUrl: string | null
  school: string
  grade: string
  company: string
  role: string
  tags: string[]
  /** 0 to 100. */
  score: number
  reasons: MatchReason[]
}

/** The people block of a reply. */
export type ChatMatches = { demandLabel: string | null; weak: boolean; items: MatchItem[] }

/** One turn of the conversation with the assistant. */
export type ChatMessage = {
  id: string
  role: "user" | "assistant"
  content: string
  /** What the member is after. */
  intent?: IntentKind
  /** The question that an assistant turn answers. */
  query?: string
  matches?: ChatMatches
  /** Whom a button's question was about. */
  personId?: string
  /** The content is an error text: shown, but neither kept nor sent back. */
  failed?: true
  /** The stream broke after part of the text had arrived. */
  interrupted?: true
}
