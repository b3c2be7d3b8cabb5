import { randomUUID } from "node:crypto"
import type { ChannelMatch } from "@/core/queries/channelMatches"
import { type Community, defineState } from "../../community"
import { memberCard, nameOf } from "../../members/memberCard"
import { newestFirst, peerIdOf } from "../../records"
import { DAY_MS, isoTime } from "../../time"
import { bringTogether } from "../messages/bringTogether"
import { sendNotice } from "../notices/notices"
import { isBlockedBetween } from "../safety/blocks"
import { isBlockedByNameOrCode } from "./pods"

const OPEN_MS = 14 * DAY_MS

/** Two members who alone share a tag, or who were teammates on an expedition. */
export type StoredMatch = {
  id: string
  memberIds: [string, string]
  source: "tag" | "expedition"
  /** The expedition on which they were teammates. */
  gameId?: string
  tags: string[]
  revealedIds: Set<string>
  passedIds: Set<string>
  createdAt: number
  /** Their thread, once both have revealed. */
  dmId?: string
  /** The last of the two to reveal did so across a block: they never learn of each other. */
  isSealed?: boolean
}

/** By id. */
export const storedMatches = defineState(() => new Map<string, StoredMatch>())

/** The newest first. A block takes away only those in which the two know each other: it would tell who the others are. */
export const matchesOf = (community: Community, memberId: string): StoredMatch[] =>
  [...storedMatches(community).values()]
    .filter(({ memberIds }) => memberIds.includes(memberId))
    .filter(({ memberIds, dmId }) => !dmId || !isBlockedBetween(community, ...memberIds))
    .sort(newestFirst)

export function matchStatusOf({ clock }: Community, { revealedIds, createdAt, isSealed }: StoredMatch) {
  if (revealedIds.size === 2 && !isSealed) return "mutual"
  if (clock.now() >= createdAt + OPEN_MS) return "expired"
  return revealedIds.size > 0 ? "one_sided" : "pending"
}

function addMatch(
  community: Community,
  about: Pick<StoredMatch, "memberIds" | "source" | "gameId" | "tags" | "createdAt">,
): StoredMatch {
  const match = { ...about, id: randomUUID(), revealedIds: new Set<string>(), passedIds: new Set<string>() }
  storedMatches(community).set(match.id, match)
  return match
}

/** A pair has one match over tags at a time, which gathers them. */
export function matchOverTag(community: Community, pair: [string, string], tag: string): StoredMatch {
  const known = matchesOf(community, pair[0]).find(
    (match) =>
      match.source === "tag" &&
      match.memberIds.includes(pair[1]) &&
      matchStatusOf(community, match) !== "expired",
  )
  if (!known)
    return addMatch(community, {
      memberIds: pair,
      source: "tag",
      tags: [tag],
      createdAt: community.clock.now(),
    })
  known.tags = [...new Set([...known.tags, tag])]
  return known
}

export const matchOfGame = (community: Community, gameId: string, [one, other]: [string, string]) =>
  matchesOf(community, one).find((match) => match.gameId === gameId && match.memberIds.includes(other))

/** Each game makes a match of its own: beside a tag of theirs, a search would find the hidden teammate. */
export function matchTeammates(
  community: Community,
  gameId: string,
  pair: [string, string],
  createdAt: number,
): void {
  if (matchOfGame(community, gameId, pair)) return
  addMatch(community, { memberIds: pair, source: "expedition", gameId, tags: ["校园寻宝"], createdAt })
}

/** The second reveal opens their thread, and tells the one who has waited. */
export function revealInMatch(
  community: Community,
  match: StoredMatch,
  memberId: string,
  at = community.clock.now(),
): void {
  match.passedIds.delete(memberId)
  match.revealedIds.add(memberId)
  if (match.dmId || match.revealedIds.size < 2) return
  // Beside a match over a tag, a block of a code would tell whose it is.
  match.isSealed ??= (match.gameId ? isBlockedByNameOrCode : isBlockedBetween)(community, ...match.memberIds)
  if (match.isSealed) return
  const tags = match.tags.map((tag) => `#${tag}`).join(" ")
  match.dmId = bringTogether(community, match.memberIds, { kind: "对上暗号", message: tags }, at).id
  sendNotice(community, {
    toUserId: peerIdOf(match, memberId),
    actorId: memberId,
    kind: "match_reveal",
    title: `${nameOf(community, memberId)} 也亮了身份`,
    body: `和你对上 ${tags} 的就是 TA。私聊已经开好了。`,
    payload: { dmId: match.dmId },
    createdAt: at,
  })
}

export function matchView(community: Community, match: StoredMatch, viewerId: string): Partial<ChannelMatch> {
  const peer = community.members.get(peerIdOf(match, viewerId))
  const status = matchStatusOf(community, match)
  return {
    id: match.id,
    source: match.source,
    status,
    viewerRevealed: match.revealedIds.has(viewerId),
    viewerDismissed: match.passedIds.has(viewerId),
    // Beside a name that another hunt has revealed, initials would tell who stood behind this one's code.
    peerInitials: match.gameId && status !== "mutual" ? "船" : (peer && memberCard(peer).initials) || "?",
    tags: match.tags,
    createdAt: isoTime(match.createdAt),
    ...(status === "mutual" &&
      peer && {
        peer: { id: peer.id, name: peer.name, nickname: peer.nickname, school: peer.school },
        dmId: match.dmId,
      }),
  }
}
