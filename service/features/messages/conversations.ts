import { randomUUID } from "node:crypto"
import { type Community, defineState } from "../../community"

export type Message = { id: string; fromUserId: string; content: string; createdAt: number }

export type Plan = {
  id: string
  byUserId: string
  /** An ISO time. */
  meetingAt: string
  /** Empty where only the time is settled yet. */
  place: string
  version: number
  /** A relay proposal waits for the other's confirmation; any other plan counts at once. */
  isAgreed: boolean
}

type Review = { sentiment: "great" | "normal" | "noshow"; notes?: string }

/** When a member of a relay's meetup first took each step: of the hand-off, then towards the offered community. */
export type FollowUp = Partial<Record<"offered" | "consented" | "shown" | "opened" | "joined", number>>

/** What brought the two together, and the meetup that comes of it. */
export type Occasion = {
  /** That of the invitation, shout or proposal which began it, if one did. Links and requests name the meetup by it. */
  id: string
  kind: string
  message: string
  /** That of the invitation. */
  bridgeId?: string
  begunAt: number
  /** Both have said that they want to meet: it waits for a time, while talk and a caught shout may do without one. */
  needsPlan?: boolean
  /** Present where a relay led to the invitation: a plan is then a proposal, which the other confirms. */
  relayIntentId?: string
  plan?: Plan
  /** What both had agreed on before `plan`: where that is a proposal which nobody confirms in time, it counts again. */
  agreedPlan?: Plan
  /** By member id. */
  reviews: Map<string, Review>
  /** By member id. */
  followUps?: Map<string, FollowUp>
}

/** How a member appears to the other in a conversation that began anonymously. */
export type Mask = { id: string; name: string }

export type Conversation = {
  id: string
  memberIds: [string, string]
  /** Oldest first. */
  occasions: [Occasion, ...Occasion[]]
  /** The last shout that one of the two caught from the other. */
  shoutId?: string
  openedAt: number
  /** Oldest first. */
  messages: Message[]
  /** The time of the last message that each member has read. */
  readUntil: Map<string, number>
  /** By member id; absent where the two know each other by name. */
  masks?: Map<string, Mask>
}

export type ConversationCause = Pick<
  Occasion,
  "kind" | "message" | "bridgeId" | "needsPlan" | "relayIntentId" | "plan"
> & {
  id?: string
}

const begin = (
  { id = randomUUID(), kind, message, bridgeId, needsPlan, relayIntentId, plan }: ConversationCause,
  begunAt: number,
): Occasion => ({ id, kind, message, bridgeId, begunAt, needsPlan, relayIntentId, plan, reviews: new Map() })

/** By id. */
export const conversations = defineState(() => new Map<string, Conversation>())

/** The one in which the two go by their names. */
export const findConversation = (community: Community, memberIds: [string, string]) =>
  [...conversations(community).values()].find(
    (one) => !one.masks && memberIds.every((id) => one.memberIds.includes(id)),
  )

/** Two members share one conversation. A later occasion joins the earlier ones, whose meetups stay as they are. */
export function openConversation(
  community: Community,
  memberIds: [string, string],
  cause: ConversationCause,
  { id = randomUUID(), openedAt = community.clock.now() }: { id?: string; openedAt?: number } = {},
): Conversation {
  const occasion = begin(cause, openedAt)
  const known = findConversation(community, memberIds)
  if (known) {
    known.occasions.push(occasion)
    return known
  }
  const conversation: Conversation = {
    id,
    memberIds,
    occasions: [occasion],
    openedAt,
    messages: [],
    readUntil: new Map(),
  }
  conversations(community).set(conversation.id, conversation)
  return conversation
}

/** Always a conversation of its own: joined with the pair's named one, it would tell who is behind the masks. */
export function openMaskedConversation(
  community: Community,
  memberIds: [string, string],
  cause: ConversationCause,
  maskOf: (memberId: string) => Mask,
): Conversation {
  const openedAt = community.clock.now()
  const conversation: Conversation = {
    id: randomUUID(),
    memberIds,
    masks: new Map(memberIds.map((id) => [id, maskOf(id)])),
    occasions: [begin(cause, openedAt)],
    openedAt,
    messages: [],
    readUntil: new Map(),
  }
  conversations(community).set(conversation.id, conversation)
  return conversation
}

/** The id by which the viewer knows a member of the conversation. */
export const idKnownTo = (viewerId: string, { masks }: Conversation, memberId: string) =>
  memberId === viewerId ? memberId : (masks?.get(memberId)?.id ?? memberId)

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

export const conversationsOf = (community: Community, memberId: string) =>
  [...conversations(community).values()].filter(({ memberIds }) => memberIds.includes(memberId))

export const namedConversationsOf = (community: Community, memberId: string) =>
  conversationsOf(community, memberId).filter(({ masks }) => !masks)
