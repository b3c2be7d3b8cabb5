/*
 * Holds the query keys and options for reflections, and the cache steps that go around a write.
 * Each owner has one entry per source, a pending list and a saved list. A writer cancels running
 * reads first, then writes, then stores the newer source answer and resets the lists. Source
 * entries carry a revision, which decides between two answers; the lists are simply read again.
 */
import { type QueryClient, queryOptions } from "@tanstack/react-query"
import { MemberLeftError } from "@/core/api/errors"
import { holdIdentity } from "@/core/session/session"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "@/core/stores/owner"
import type { ExplorationReflectionSource, SourceAnswer } from "./records/reflectionRecords"
import {
  getExplorationReflections,
  getPendingExplorationReflections,
  getSavedExplorationReflections,
} from "./records/reflectionRequests"

export type { ExplorationReflectionSource }

/**
 * For 30 seconds an answer is reused without another read, unless it is reset or removed.
 */
const FRESH_MS = 30_000

/**
 * The owner is part of the key, so one account's answers aren't shown to the next. An empty owner
 * falls back to the signed-out key.
 */
const keysOf = (owner: OwnerUserId) => ["exploration-reflection", owner || SIGNED_OUT_OWNER] as const

const explorationReflectionQueryKey = (owner: OwnerUserId, source: ExplorationReflectionSource) =>
  [...keysOf(owner), "source", source.sourceType, source.sourceId] as const

const explorationReflectionPendingQueryKey = (owner: OwnerUserId) => [...keysOf(owner), "pending"] as const

const explorationReflectionSavedQueryKey = (owner: OwnerUserId) => [...keysOf(owner), "saved"] as const

export const reflectionQuery = (owner: OwnerUserId, source: ExplorationReflectionSource) =>
  queryOptions({
    queryKey: explorationReflectionQueryKey(owner, source),
    queryFn: () => getExplorationReflections(source),
    staleTime: FRESH_MS,
  })

export const pendingReflectionsQuery = (owner: OwnerUserId) =>
  queryOptions({
    queryKey: explorationReflectionPendingQueryKey(owner),
    queryFn: getPendingExplorationReflections,
    staleTime: FRESH_MS,
  })

export const savedReflectionsQuery = (owner: OwnerUserId) =>
  queryOptions({
    queryKey: explorationReflectionSavedQueryKey(owner),
    queryFn: getSavedExplorationReflections,
    staleTime: FRESH_MS,
  })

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
  // Both lists are cancelled along with the source, since a write can change what they hold.
  const keys = [explorationReflectionQueryKey(owner, source), ...collectionKeys(owner)]
  await Promise.all(keys.map((queryKey) => cache.cancelQueries({ queryKey })))
}

/** Drops the pending and the saved list; one that is on screen is read again. */
export function refetchExplorationReflectionCollections(cache: QueryClient, owner: OwnerUserId): void {
  for (const queryKey of collectionKeys(owner)) void cache.resetQueries({ queryKey })
}

export function refetchExplorationReflectionSource(
  cache: QueryClient,
  owner: OwnerUserId,
  source: ExplorationReflectionSource,
): void {
  // A reset also forgets the cached revision, so the next answer is accepted whatever its number.
  void cache.resetQueries({ queryKey: explorationReflectionQueryKey(owner, source) })
}

/** Answers may arrive out of order: the higher revision stays, and is returned. */
export function keepNewerReflection(
  cache: QueryClient,
  owner: OwnerUserId,
  source: ExplorationReflectionSource,
  answer: SourceAnswer,
): SourceAnswer {
  const { queryKey } = reflectionQuery(owner, source)
  const cached = cache.getQueryData(queryKey)
  // On a tie the cached answer stays: with revision 5 cached, answers 4 and 5 are dropped and 6
  // replaces it.
  if (cached && cached.revision >= answer.revision) return cached
  cache.setQueryData(queryKey, answer)
  return answer
}

/** Reads the source now, and returns the newest state that is known then. A failed read is thrown. */
export async function refreshExplorationReflection(
  cache: QueryClient,
  owner: OwnerUserId,
  source: ExplorationReflectionSource,
): Promise<SourceAnswer> {
  // Taken before the first await, so a change of member during the cancel or the read is noticed
  // below.
  const identity = holdIdentity()
  // Otherwise an older read still under way could finish later and overwrite this answer.
  await cache.cancelQueries({ queryKey: explorationReflectionQueryKey(owner, source) })
  const answer = await getExplorationReflections(source, identity)
  // Must come before the cache is written, or an answer could be stored under `owner` after that
  // member has left.
  if (!identity.isCurrent()) throw new MemberLeftError()
  return keepNewerReflection(cache, owner, source, answer)
}

/** For a write elsewhere that changes the source itself, as a deed's check-in does. */
export async function clearReflectionCaches(
  cache: QueryClient,
  owner: OwnerUserId,
  source: ExplorationReflectionSource,
): Promise<void> {
  // Cancel first, so that no running read can refill the entry. Removing it also drops its
  // revision, which `keepNewerReflection` would otherwise compare with.
  await cancelExplorationReflectionReads(cache, owner, source)
  cache.removeQueries({ queryKey: explorationReflectionQueryKey(owner, source), exact: true })
  refetchExplorationReflectionCollections(cache, owner)
}
