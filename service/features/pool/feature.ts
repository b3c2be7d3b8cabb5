import type { PoolKind } from "@/core/queries/poolItems"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import type { Member } from "../../members/member"
import { standInFor } from "../safety/standIns"
import { findAnswerer } from "./answers"
import { poolEndpoints } from "./poolEndpoints"
import { findPoolItem, poolItems, poolItemsSeenBy, poolItemView } from "./poolItems"
import { samplePool } from "./samplePool"

function findAuthor(community: Community, id: string) {
  const item = poolItems(community).get(id)
  return item && standInFor(community, item.authorId)
}

const watched = (kind: PoolKind) => (community: Community, id: string, viewer: Member) => {
  const item = findPoolItem(community, kind, id, viewer.id)
  if (!item) return undefined
  const responses = [...item.answeredAt].map(([peerId, at]) => ({ at, peerId }))
  return { text: item.body, route: `/channel?seg=${kind}`, responses }
}

const writtenBy = (community: Community, kind: PoolKind, memberId: string) =>
  poolItemsSeenBy(community, kind, memberId)
    .filter(({ authorId }) => authorId === memberId)
    .map((item) => poolItemView(item, memberId))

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
  exportMember: (community, { id }) => ({
    ideas: writtenBy(community, "idea", id),
    bounties: writtenBy(community, "bounty", id),
  }),
  forgetMember(community, { id }) {
    for (const item of poolItems(community).values()) {
      item.peerIds = item.peerIds.filter((peerId) => peerId !== id)
      item.answeredAt.delete(id)
    }
    return deleteWhere(poolItems(community), ({ authorId }) => authorId === id)
  },
}
