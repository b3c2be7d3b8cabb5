import { randomUUID } from "node:crypto"
import type { PoolItem, PoolKind } from "@/core/queries/poolItems"
import { type Community, defineState } from "../../community"
import { newestFirst } from "../../records"
import { isoTime } from "../../time"
import { sendNotice } from "../notices/notices"
import { isBlockedBetween } from "../safety/blocks"

/** An idea or a bounty. */
export type StoredPoolItem = {
  id: string
  kind: PoolKind
  authorId: string
  body: string
  peerIds: string[]
  /** Its author chose a single reader, and it is shown to nobody else. */
  isForOne?: boolean
  reward?: number
  createdAt: number
  /** When each member answered it, by their id. */
  answeredAt: Map<string, number>
  isAdopted?: boolean
}

/** By id. */
export const poolItems = defineState(() => new Map<string, StoredPoolItem>())

const ARRIVALS: Record<PoolKind, string> = { idea: "有个想法想听听你的看法", bounty: "有条悬赏在等你来答" }

/** Its recipients are told, though not by whom. */
export function addPoolItem(community: Community, given: Omit<StoredPoolItem, "id" | "answeredAt">) {
  const item: StoredPoolItem = { ...given, id: randomUUID(), answeredAt: new Map() }
  poolItems(community).set(item.id, item)
  const { kind, authorId: actorId, body, createdAt } = item
  const payload = { href: `/channel?seg=${kind}` }
  const arrival = { actorId, actorPlace: "channel", itemId: item.id, kind, body, payload, createdAt } as const
  for (const toUserId of item.peerIds) sendNotice(community, { ...arrival, toUserId, title: ARRIVALS[kind] })
  return item
}

/** Whoever has answered an item has met its author by name. */
export const knowsPoolAuthor = ({ answeredAt }: StoredPoolItem, viewerId: string) => answeredAt.has(viewerId)

/** All of a kind that are open to the viewer and don't lie across a block, the newest first. */
export const poolItemsSeenBy = (community: Community, kind: PoolKind, viewerId: string): StoredPoolItem[] =>
  [...poolItems(community).values()]
    .filter((item) => item.kind === kind)
    .filter(
      ({ isForOne, authorId, peerIds }) => !isForOne || authorId === viewerId || peerIds.includes(viewerId),
    )
    .filter((item) => {
      const place = knowsPoolAuthor(item, viewerId) ? undefined : "channel"
      return !isBlockedBetween(community, viewerId, item.authorId, place)
    })
    .sort(newestFirst)

/** A bounty asks no more once its coffee is given. An idea may be answered for as long as it stands. */
export const isAsking = ({ kind, isAdopted }: StoredPoolItem) => kind === "idea" || !isAdopted

export const findPoolItem = (community: Community, kind: PoolKind, id: string, viewerId: string) =>
  poolItemsSeenBy(community, kind, viewerId).find((item) => item.id === id)

/** Never with its author, and with its recipients for the author alone. */
export function poolItemView(item: StoredPoolItem, viewerId: string): PoolItem {
  const { id, authorId, body, peerIds, isForOne, reward, createdAt } = item
  const viewerIsAuthor = authorId === viewerId
  return {
    id,
    body,
    reward,
    createdAt: isoTime(createdAt),
    viewerIsAuthor,
    isForOne,
    isSettled: !isAsking(item) || undefined,
    payload: viewerIsAuthor ? { peerIds } : {},
  }
}
