import { randomInt, randomUUID } from "node:crypto"
import type { Socket } from "node:net"
import type { WebSocket } from "ws"
import type { AccountDeletionStatus } from "@/core/deletion/accountDeletion"
import type { Conversation } from "./conversations"
import type { Invitation } from "./invitations"
import { type Member, NOBODY_YET } from "./members/member"

/** A mail that the real service would send. */
export type Mail = { at: number; to: string; code: string }

/** One request as it came; `path` holds the query, `body` is the text before any reading. */
export type LoggedRequest = {
  at: number
  method: string
  path: string
  headers: Record<string, string>
  body: string
}

/** What the next requests to a path get in place of the truth. */
export type Fault = {
  method?: string
  /** A trailing `*` stands for any rest. */
  path: string
  times: number
  delayMs?: number
  status?: number
  body?: unknown
  /** The connection ends before the handler runs, or after it has done its work. */
  drop?: "before" | "after"
}

/** A step of a streamed reply. Within one step: text, people, raw bytes, pause, cut. */
export type ReplyStep = {
  text?: string
  people?: unknown
  /** Bytes in base64, which need not end where a character ends. */
  raw?: string
  waitMs?: number
  cut?: boolean
}

type GivenAnswer = { request: unknown; answer: Promise<{ status: number; body: unknown }> }

/** Everything the service knows. A reset puts a fresh one in its place, so that late work ends in the old one. */
export type Community = {
  members: Map<string, Member>
  /** Token to member id. */
  tokens: Map<string, string>
  emailCodes: Map<string, { code: string; expiresAt: number }>
  /** Invite code to the e-mail for which it was given. */
  inviteCodes: Map<string, string>
  lastSeenAt: Map<string, number>
  invitations: Map<string, Invitation>
  conversations: Map<string, Conversation>
  /** Who has blocked whom, see blocks.ts. */
  blocks: Set<string>
  /** How far each deletion of an account is, by its receipt. */
  deletions: Map<string, AccountDeletionStatus>
  /** Answers to writes that carry a request id. */
  givenAnswers: Map<string, GivenAnswer>
  mail: Mail[]
  log: LoggedRequest[]
  faults: Fault[]
  scriptedReplies: ReplyStep[][]
  /** The open realtime connections, each with the channels it listens to. */
  sockets: Map<WebSocket, Set<string>>
  /** The connections over which a reply is streaming. */
  replying: Set<Socket>
}

/** Holds the community that answers now. */
export type Stage = { community: Community }

export function foundCommunity(members: Member[]): Community {
  return {
    members: new Map(members.map((member) => [member.id, member])),
    tokens: new Map(),
    emailCodes: new Map(),
    inviteCodes: new Map(),
    lastSeenAt: new Map(),
    invitations: new Map(),
    conversations: new Map(),
    blocks: new Set(),
    deletions: new Map(),
    givenAnswers: new Map(),
    mail: [],
    log: [],
    faults: [],
    scriptedReplies: [],
    sockets: new Map(),
    replying: new Set(),
  }
}

export function signIn(community: Community, member: Member) {
  const token = randomUUID()
  community.tokens.set(token, member.id)
  return { token, userId: member.id, name: member.name, email: member.email, school: member.school }
}

export const memberByEmail = (community: Community, email: string) =>
  [...community.members.values()].find((member) => member.email === email)

/** Somebody new, who has proved an e-mail address and nothing else. */
export function admit(community: Community, email: string, school: string): Member {
  const member: Member = {
    ...NOBODY_YET,
    id: `u-${randomUUID().slice(0, 8)}`,
    email,
    school,
    memberNo: community.members.size + 1,
    joinedAt: Date.now(),
  }
  community.members.set(member.id, member)
  return member
}

export const sixDigits = () => String(randomInt(1_000_000)).padStart(6, "0")
