import { randomUUID } from "node:crypto"
import { createListeners } from "@/core/listeners"
import { type Clock, createClock } from "./clock"
import { madeUpMembers } from "./members"
import { BLANK_MEMBER, type Member } from "./members/member"

/**
 * What all features share; their own records hang on it through `defineState`. A reset replaces it whole, so that a
 * request still under way writes into the discarded one.
 */
export type Community = {
  clock: Clock
  members: Map<string, Member>
  /** Member ids by bearer token. */
  tokens: Map<string, string>
  /** Told whenever tokens have ended through `endTokens`. */
  tokenEnds: ReturnType<typeof createListeners>
  /** The time of the last request, by member id. */
  lastSeenAt: Map<string, number>
  /** By the function that creates each. */
  states: Map<() => object, object>
}

/** Points at the community that answers requests now. */
export type CommunityRef = { current: Community }

/** The made-up members and nothing else. */
export function createCommunity(startsAt?: number): Community {
  const clock = createClock()
  if (startsAt !== undefined) clock.set(startsAt)
  return {
    clock,
    members: new Map(madeUpMembers(clock.now()).map((member) => [member.id, member])),
    tokens: new Map(),
    tokenEnds: createListeners(),
    lastSeenAt: new Map(),
    states: new Map(),
  }
}

/** Declares state and returns its getter. Each community gets its own, created at first use. */
export function defineState<State extends object>(create: () => State): (community: Community) => State {
  return ({ states }) => {
    if (!states.has(create)) states.set(create, create())
    return states.get(create) as State
  }
}

/** Deletes the matching entries and returns how many they were. */
export function deleteWhere<Key, Value>(
  records: Map<Key, Value>,
  matches: (value: Value, key: Key) => boolean,
): number {
  const sizeBefore = records.size
  for (const [key, value] of records) if (matches(value, key)) records.delete(key)
  return sizeBefore - records.size
}

/** A new bearer token, with what a sign-in answers beside it. */
export function issueToken({ tokens }: Community, member: Member) {
  const token = randomUUID()
  tokens.set(token, member.id)
  return { token, userId: member.id, name: member.name, email: member.email, school: member.school }
}

/** Ends the matching tokens, and with them what their apps hold open. Returns how many they were. */
export function endTokens(
  { tokens, tokenEnds }: Community,
  matches: (memberId: string, token: string) => boolean,
): number {
  const count = deleteWhere(tokens, matches)
  if (count > 0) tokenEnds.tell()
  return count
}

export const memberWithAddress = ({ members }: Community, email: string) =>
  [...members.values()].find((member) => member.email === email)

/** The member with this e-mail address; a new one with a blank card if there is none. */
export function findOrRegisterMember(community: Community, email: string, school: string): Member {
  const { members, clock } = community
  const everybody = [...members.values()]
  const member = memberWithAddress(community, email) ?? {
    ...structuredClone(BLANK_MEMBER),
    id: `u-${randomUUID().slice(0, 8)}`,
    email,
    school,
    memberNo: Math.max(0, ...everybody.map(({ memberNo }) => memberNo)) + 1,
    joinedAt: clock.now(),
  }
  members.set(member.id, member)
  return member
}
