/*
 * Joins ideas and bounties to the rest of the service: endpoints, sample data, author lookup,
 * watching, a member's trail, export and removal. Everything reads the one map of pool items,
 * where an item also holds its answers. Whether a viewer may learn an author's id depends on
 * having answered, and the lookups here keep to that.
 */
import type { PoolKind } from "@/core/queries/poolItems"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import type { TrailStep } from "../../featureHooks"
import type { Member } from "../../members/member"
import { isoTime } from "../../time"
import { standInFor } from "../safety/standIns"
import { findAnswerer, WORDS } from "./answers"
import { poolEndpoints } from "./poolEndpoints"
import { findPoolItem, knowsPoolAuthor, poolItems, poolItemsSeenBy, poolItemView } from "./poolItems"
import { samplePool } from "./samplePool"

function findAuthor(community: Community, id: string, viewer: Member) {
  const item = poolItems(community).get(id)
  if (!item || knowsPoolAuthor(item, viewer.id)) return item?.authorId
  return standInFor(community, item.authorId, "channel", `频道 · 一条${WORDS[item.kind].noun}`)
}

const watched = (kind: PoolKind) => (community: Community, id: string, viewer: Member) => {
  const item = findPoolItem(community, kind, id, viewer.id)
  // An item that is gone, meant for another reader or across a block can't be watched.
  if (!item) return undefined
  // Only its author learns who has answered.
  const isOwn = item.authorId === viewer.id
  // The viewer's own answer is left out. Others who watch see when answers came, but not from
  // whom.
  const responses = [...item.answeredAt]
    .filter(([peerId]) => peerId !== viewer.id)
    .map(([peerId, at]) => (isOwn ? { at, peerId } : { at }))
  return { text: item.body, route: `/channel?seg=${kind}`, responses }
}

/**
 * The member is passed as the viewer too, so the views include the recipients they chose.
 */
const writtenBy = (community: Community, kind: PoolKind, memberId: string) =>
  poolItemsSeenBy(community, kind, memberId)
    .filter(({ authorId }) => authorId === memberId)
    .map((item) => poolItemView(item, memberId))

/**
 * Goes through items of both kinds without looking at blocks, so the trail and the export keep
 * answers whose author is now blocked.
 */
const answersBy = (community: Community, memberId: string) =>
  [...poolItems(community).values()].flatMap((item) => {
    const at = item.answeredAt.get(memberId)
    // Compared with undefined, since a time of 0 would also be falsy.
    return at === undefined ? [] : { item, at }
  })

/** An answer has opened a thread with the author, who is known from then on. */
const poolTrail = (community: Community, { id }: Member): TrailStep[] => [
  ...[...poolItems(community).values()]
    .filter(({ authorId }) => authorId === id)
    .map(({ kind, body, createdAt }) => ({
      kind,
      at: createdAt,
      title: `发出一条${WORDS[kind].noun}`,
      detail: body,
    })),
  ...answersBy(community, id).map(({ item: { kind, body, authorId }, at }) => ({
    kind: "answer",
    at,
    peerId: authorId,
    title: `回应了一条${WORDS[kind].noun}`,
    detail: body,
  })),
]

/** Ideas and bounties. */
export const pool: Feature = {
  endpoints: [poolEndpoints("idea"), poolEndpoints("bounty")],
  scenes: { pool: { steps: [samplePool] } },
  defaultSteps: [samplePool],
  authors: {
    idea: findAuthor,
    bounty: findAuthor,
    idea_response: findAnswerer,
    bounty_response: findAnswerer,
  },
  watchable: { idea: watched("idea"), bounty: watched("bounty") },
  trajectory: poolTrail,
  exportMember: (community, { id }) => ({
    ideas: writtenBy(community, "idea", id),
    bounties: writtenBy(community, "bounty", id),
    poolAnswers: answersBy(community, id).map(({ item: { id: itemId, kind, body }, at }) => ({
      itemId,
      kind,
      body,
      answeredAt: isoTime(at),
    })),
  }),
  // Clears the member out of other people's items, then deletes their own; the result comes from
  // that deletion alone. An item for this single reader stays, but from then on only its author
  // sees it.
  forgetMember(community, { id }) {
    for (const item of poolItems(community).values()) {
      item.peerIds = item.peerIds.filter((peerId) => peerId !== id)
      item.answeredAt.delete(id)
    }
    return deleteWhere(poolItems(community), ({ authorId }) => authorId === id)
  },
}
