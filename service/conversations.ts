import { randomUUID } from "node:crypto"

export type Message = { id: string; fromUserId: string; content: string; createdAt: number }

export type Plan = {
  id: string
  byUserId: string
  /** An ISO time. */
  meetingAt: string
  place: string
  version: number
  /** A relay proposal waits for the other's word; any other plan counts at once. */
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

const isAhead = (plan: Plan | undefined) => plan !== undefined && Date.parse(plan.meetingAt) > Date.now()

/** Two members share one conversation. A later occasion takes over, unless a meetup is still ahead. */
export function openConversation(
  conversations: Map<string, Conversation>,
  memberIds: [string, string],
  cause: Pick<Occasion, "kind" | "message" | "relayCaseId">,
  given: Partial<Conversation> = {},
): Conversation {
  const occasion: Occasion = { ...cause, reviews: new Map() }
  const known = [...conversations.values()].find((one) => memberIds.every((id) => one.memberIds.includes(id)))
  if (known) {
    if (!isAhead(known.occasion.plan)) known.occasion = occasion
    return known
  }
  const conversation: Conversation = {
    id: randomUUID(),
    memberIds,
    occasion,
    openedAt: Date.now(),
    messages: [],
    readUntil: new Map(),
    ...given,
  }
  conversations.set(conversation.id, conversation)
  return conversation
}

/** No two messages share a time, since older pages are asked for by it. */
export function addMessage(
  { messages }: Conversation,
  fromUserId: string,
  content: string,
  at = Date.now(),
): Message {
  const createdAt = Math.max(at, (messages.at(-1)?.createdAt ?? 0) + 1)
  const message = { id: randomUUID(), fromUserId, content, createdAt }
  messages.push(message)
  return message
}

export const otherOf = ({ memberIds: [one, other] }: Conversation, memberId: string) =>
  one === memberId ? other : one

export const conversationsOf = (conversations: Map<string, Conversation>, memberId: string) =>
  [...conversations.values()].filter(({ memberIds }) => memberIds.includes(memberId))
