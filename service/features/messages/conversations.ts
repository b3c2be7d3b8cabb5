import { randomUUID } from "node:crypto"
import { type Community, defineState } from "../../community"

export type Message = { id: string; fromUserId: string; content: string; createdAt: number }

export type Plan = {
  id: string
  byUserId: string
  /** An ISO time. */
  meetingAt: string
  place: string
  version: number
  /** A relay proposal waits for the other's confirmation; any other plan counts at once. */
  isAgreed: boolean
}

export type Review = { sentiment: "great" | "normal" | "noshow"; notes?: string }

/** What brought the two together, and the meetup that comes of it. */
export type Occasion = {
  kind: string
  message: string
  relayCaseId?: string
  plan?: Plan
  /** By member id. */
  reviews: Map<string, Review>
}

export type Conversation = {
  id: string
  memberIds: [string, string]
  occasion: Occasion
  openedAt: number
  /** Oldest first. */
  messages: Message[]
  /** The time of the last message that each member has read. */
  readUntil: Map<string, number>
}

export type ConversationCause = Pick<Occasion, "kind" | "message" | "relayCaseId">

/** By id. */
export const conversations = defineState(() => new Map<string, Conversation>())

export const findConversation = (community: Community, memberIds: [string, string]) =>
  [...conversations(community).values()].find((one) => memberIds.every((id) => one.memberIds.includes(id)))

/** Two members share one conversation. A later occasion takes over, unless a meetup is still ahead. */
export function openConversation(
  community: Community,
  memberIds: [string, string],
  { kind, message, relayCaseId }: ConversationCause,
  { id = randomUUID(), openedAt = community.clock.now() }: { id?: string; openedAt?: number } = {},
): Conversation {
  const occasion: Occasion = { kind, message, relayCaseId, reviews: new Map() }
  const known = findConversation(community, memberIds)
  if (known) {
    const { plan } = known.occasion
    const isMeetupAhead = plan && Date.parse(plan.meetingAt) > community.clock.now()
    if (!isMeetupAhead) known.occasion = occasion
    return known
  }
  const conversation: Conversation = { id, memberIds, occasion, openedAt, messages: [], readUntil: new Map() }
  conversations(community).set(conversation.id, conversation)
  return conversation
}

/** No two messages share a time, since older pages are asked for by it. */
export function addMessage(
  { messages }: Conversation,
  fromUserId: string,
  content: string,
  at: number,
): Message {
  const createdAt = Math.max(at, (messages.at(-1)?.createdAt ?? 0) + 1)
  const message = { id: randomUUID(), fromUserId, content, createdAt }
  messages.push(message)
  return message
}

export const peerIdOf = ({ memberIds: [one, other] }: Conversation, memberId: string) =>
  one === memberId ? other : one

export const conversationsOf = (community: Community, memberId: string) =>
  [...conversations(community).values()].filter(({ memberIds }) => memberIds.includes(memberId))
