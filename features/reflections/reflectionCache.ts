import type { QueryClient } from "@tanstack/react-query"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "@/core/stores/owner"

/** What is reflected on. A member has one reflection at most for each. */
export type ExplorationReflectionSource = { sourceType: "relay" | "expedition" | "deed"; sourceId: string }

const keysOf = (owner: OwnerUserId) => ["exploration-reflection", owner || SIGNED_OUT_OWNER] as const

export const explorationReflectionQueryKey = (owner: OwnerUserId, source: ExplorationReflectionSource) =>
  [...keysOf(owner), "source", source.sourceType, source.sourceId] as const

export const explorationReflectionPendingQueryKey = (owner: OwnerUserId) =>
  [...keysOf(owner), "pending"] as const

export const explorationReflectionSavedQueryKey = (owner: OwnerUserId) => [...keysOf(owner), "saved"] as const

const collectionKeys = (owner: OwnerUserId) => [
  explorationReflectionPendingQueryKey(owner),
  explorationReflectionSavedQueryKey(owner),
]

/** A read that began before a write would bring back what the write has changed. */
export async function cancelExplorationReflectionReads(
  cache: QueryClient,
  owner: OwnerUserId,
  source: ExplorationReflectionSource,
): Promise<void> {
  const keys = [explorationReflectionQueryKey(owner, source), ...collectionKeys(owner)]
  await Promise.all(keys.map((queryKey) => cache.cancelQueries({ queryKey })))
}

/** Drops the pending and the saved list; one that is on screen is read again. */
export function refetchExplorationReflectionCollections(cache: QueryClient, owner: OwnerUserId): void {
  for (const queryKey of collectionKeys(owner)) void cache.resetQueries({ queryKey })
}

/** For a write elsewhere that changes the source itself, as a deed's check-in does. */
export async function clearReflectionCaches(
  cache: QueryClient,
  owner: OwnerUserId,
  source: ExplorationReflectionSource,
): Promise<void> {
  await cancelExplorationReflectionReads(cache, owner, source)
  cache.removeQueries({ queryKey: explorationReflectionQueryKey(owner, source), exact: true })
  refetchExplorationReflectionCollections(cache, owner)
}
