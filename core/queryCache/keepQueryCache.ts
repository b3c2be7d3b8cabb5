import { dehydrate, type QueryCacheNotifyEvent, type QueryClient } from "@tanstack/react-query"
import Constants from "expo-constants"
import * as v from "valibot"
import { readRecord } from "../json"
import { readableList } from "../queries/recordFields"
import { DAY_MS } from "../shanghaiTime"
import { persistedQueryCacheOwner, queryCachePersister } from "./queryCacheStore"

const MAX_AGE_MS = DAY_MS
/** In characters. A browser has room for some five million, and what members write needs its share. */
const MAX_LENGTH = 2_000_000
/** Long enough that a slow phone has drawn its first screen before the first save. */
const SAVE_PAUSE_MS = 3_000

/** Records may change their shape with a new version, and only the service's answers are checked against it. */
const VERSION = Constants.expoConfig?.version ?? ""

const PersistedCacheSchema = v.object({
  buster: v.literal(VERSION),
  clientState: v.object({
    queries: readableList(
      v.object({
        queryKey: v.array(v.unknown()),
        meta: v.object({ keptOnDevice: v.union([v.literal(true), v.literal("at once")]) }),
        state: v.object({ data: v.unknown(), dataUpdatedAt: v.number() }),
      }),
    ),
  }),
})

const isYoung = (updatedAt: number) => Date.now() - updatedAt <= MAX_AGE_MS

/** Shows the last data until the service has answered; events may have been missed since, so all of it is stale. */
function restore(client: QueryClient): void {
  const kept = readRecord(PersistedCacheSchema, queryCachePersister.restoreClient())
  for (const { queryKey, meta, state } of kept?.clientState.queries ?? []) {
    if (isYoung(state.dataUpdatedAt)) {
      // With its `meta`, or the next save would leave out what no screen has read meanwhile.
      const query = client.getQueryCache().build(client, client.defaultQueryOptions({ queryKey, meta }))
      query.setData(state.data, { updatedAt: state.dataUpdatedAt, manual: true })
    }
  }
  void client.invalidateQueries({ refetchType: "none" })
}

function save(client: QueryClient): void {
  const { queries } = dehydrate(client, {
    // Includes a record whose last refresh has failed.
    shouldDehydrateQuery: ({ meta, state }) =>
      !!meta?.keptOnDevice && state.data !== undefined && isYoung(state.dataUpdatedAt),
    shouldDehydrateMutation: () => false,
  })
  // What the app has read first, its next start shows first.
  let room = MAX_LENGTH
  const fitting = queries.filter((query) => {
    const { length } = JSON.stringify(query)
    if (length > room) return false
    room -= length
    return true
  })
  queryCachePersister.persistClient({
    timestamp: Date.now(),
    buster: VERSION,
    clientState: { queries: fitting },
  })
}

/** Not for other records: some are polled every few seconds, and a save writes the whole copy. */
const changesCopy = (event: QueryCacheNotifyEvent) =>
  !!event.query.meta?.keptOnDevice &&
  (event.type === "removed" ||
    (event.type === "updated" && ["success", "setState"].includes(event.action.type)))

/**
 * Fills the cache with the member's own copy on the device and keeps that up to date; returns what stops it. Does
 * nothing while the copy bears another name: it was removed meanwhile, or another tab has signed somebody else in.
 */
export function keepQueryCache(client: QueryClient, ownerUserId: string): () => void {
  const isOwnCopy = () => persistedQueryCacheOwner() === ownerUserId
  let timer: ReturnType<typeof setTimeout> | undefined
  const saveNow = () => {
    clearTimeout(timer)
    timer = undefined
    if (isOwnCopy()) save(client)
  }
  const saveSoon = () => {
    timer ??= setTimeout(saveNow, SAVE_PAUSE_MS)
  }
  if (isOwnCopy()) restore(client)
  saveSoon()
  const unsubscribe = client.getQueryCache().subscribe((event) => {
    if (!changesCopy(event)) return
    if (event.query.meta?.keptOnDevice === "at once") saveNow()
    else saveSoon()
  })
  return () => {
    unsubscribe()
    clearTimeout(timer)
  }
}
