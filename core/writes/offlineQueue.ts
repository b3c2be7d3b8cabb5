import { useSyncExternalStore } from "react"
import * as v from "valibot"
import { onePageAtATime } from "@/platform/onePageAtATime"
import { assertDone } from "../api/actions"
import { api } from "../api/api"
import { MemberLeftError } from "../api/errors"
import { cutText } from "../cutText"
import { isRecord, parseJson, readRecord } from "../json"
import { createListeners } from "../listeners"
import { optionalNumber, optionalText, orUndefined } from "../queries/recordFields"
import { type HeldIdentity, holdIdentity } from "../session/session"
import { DAY_MS } from "../shanghaiTime"
import { KEYS } from "../stores/keys"
import { kv } from "../stores/kv"
import { type OwnerUserId, validOwnerUserId } from "../stores/owner"
import { storage } from "../stores/storage"
import { unlessRefused } from "../stores/unlessRefused"
import { mayHaveArrived, offlineQueueFailureIsTerminal, statusCodeOf } from "./writeFailures"

const QUEUE_KEY = KEYS.offlineQueue
const MAX_REFUSALS = 5
const ERROR_MAX_LENGTH = 120
const MAX_SENT_KEPT = 100

const OfflineQueueItemSchema = v.object({
  id: v.string(),
  ownerUserId: v.custom<string>(validOwnerUserId),
  /** The family of the write. */
  queueKey: v.string(),
  /** Names the write for its member. */
  label: v.string(),
  path: v.string(),
  method: v.picklist(["POST", "PUT", "PATCH", "DELETE"]),
  /** Sent again byte for byte, so that the service recognises the write by its `clientRequestId`. */
  body: v.string(),
  createdAt: v.number(),
  attempts: v.number(),
  /** How many attempts the service has answered. In items of earlier versions it is missing, and each counts. */
  refusals: optionalNumber,
  /** True once the service has refused the write for good, and the status it gave. */
  dead: orUndefined(v.boolean()),
  deadStatus: optionalNumber,
  /** True once it has waited for too long to go out by itself. */
  overdue: orUndefined(v.boolean()),
  lastError: optionalText,
})

/** A write that waits for the network. */
export type OfflineQueueItem = v.InferOutput<typeof OfflineQueueItemSchema>

export type QueuedWrite = {
  queueKey: "meetup" | "intro" | "idea"
  label: string
  path: string
  method?: OfflineQueueItem["method"]
  /** A value, or the JSON text of one. */
  body: unknown
}

const changes = createListeners()
const storedText = () => kv.getString(QUEUE_KEY)

const itemsIn = (stored: readonly unknown[]): OfflineQueueItem[] =>
  stored.flatMap((item) => readRecord(OfflineQueueItemSchema, item) ?? [])

function write(items: readonly OfflineQueueItem[]): void {
  storage.setOrThrow(QUEUE_KEY, items)
  changes.tell()
}

/** The writes of all members, in the order in which they were made. */
function read(): OfflineQueueItem[] {
  const stored = storage.get(QUEUE_KEY, undefined)
  if (!Array.isArray(stored)) {
    storage.remove(QUEUE_KEY)
    return []
  }
  const items = itemsIn(stored)
  if (items.length !== stored.length) write(items)
  return items
}

const refusalsOf = ({ attempts, refusals = attempts }: OfflineQueueItem) => refusals
const isExhausted = (item: OfflineQueueItem) => refusalsOf(item) >= MAX_REFUSALS
const isFailed = (item: OfflineQueueItem) => item.dead === true || item.overdue === true || isExhausted(item)
const isLive = (item: OfflineQueueItem) => !isFailed(item)

/**
 * An invitation names a time, which may be over after a day. One dated a day ahead of now was written while
 * the device's clock was wrong, so its time may be wrong as well.
 */
const isOverdue = ({ queueKey, createdAt }: OfflineQueueItem) =>
  queueKey === "meetup" && Math.abs(Date.now() - createdAt) > DAY_MS

const encode = (body: unknown) => (typeof body === "string" ? body : JSON.stringify(body))
const newItemId = () => `${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 10)}`
const messageOf = (error: unknown) =>
  cutText(error instanceof Error ? error.message : String(error), ERROR_MAX_LENGTH)

function revived({ dead, deadStatus, overdue, lastError, ...kept }: OfflineQueueItem): OfflineQueueItem {
  return { ...kept, createdAt: Date.now(), attempts: 0, refusals: 0 }
}

/** A write that is queued already keeps its place; one that had failed lives again. */
function enqueue(given: QueuedWrite & { ownerUserId: OwnerUserId }): OfflineQueueItem {
  const { ownerUserId, queueKey, label, path, method = "POST" } = given
  if (!validOwnerUserId(ownerUserId)) throw new Error("offline_queue_requires_authenticated_owner")
  const body = encode(given.body)
  const items = read()
  const queued = items.find(
    (item) => item.ownerUserId === ownerUserId && item.path === path && item.body === body,
  )
  if (queued && isLive(queued)) return queued
  if (queued) {
    const again = revived(queued)
    write(items.map((item) => (item === queued ? again : item)))
    return again
  }
  const content = { queueKey, label, path, method, body }
  const item = { id: newItemId(), ownerUserId, ...content, createdAt: Date.now(), attempts: 0, refusals: 0 }
  write([...items, item])
  return item
}

function list(ownerUserId: OwnerUserId): OfflineQueueItem[] {
  return validOwnerUserId(ownerUserId) ? read().filter((item) => item.ownerUserId === ownerUserId) : []
}

/** Replaces the member's items by what `change` makes of them; undefined removes one. */
function update(
  ownerUserId: OwnerUserId,
  change: (item: OfflineQueueItem) => OfflineQueueItem | undefined,
): void {
  if (!validOwnerUserId(ownerUserId)) return
  write(read().flatMap((item) => (item.ownerUserId === ownerUserId ? (change(item) ?? []) : item)))
}

/** Only an answer brings the write nearer to being given up: the network may be missing for days. */
function markFailure(
  ownerUserId: OwnerUserId,
  id: string,
  error: unknown,
  verdict: Partial<OfflineQueueItem>,
) {
  const refused = mayHaveArrived(error) ? 0 : 1
  update(ownerUserId, (item) => {
    if (item.id !== id) return item
    const counts = { attempts: item.attempts + 1, refusals: refusalsOf(item) + refused }
    return { ...item, ...verdict, ...counts, lastError: messageOf(error) }
  })
}

const setAside = (ownerUserId: OwnerUserId, id: string) =>
  update(ownerUserId, (item) => (item.id === id ? { ...item, overdue: true } : item))

/** Sets aside what has waited for too long, for the member to decide on. Returns how many writes. */
function setAsideOverdue(ownerUserId: OwnerUserId): number {
  const overdue = list(ownerUserId).filter((item) => isLive(item) && isOverdue(item))
  for (const { id } of overdue) setAside(ownerUserId, id)
  return overdue.length
}

/** Writes that found no connection. Each belongs to the member who made it and outlives their signing out. */
export const offlineQueue = {
  subscribe: changes.subscribe,
  enqueue,
  list,
  count: (ownerUserId: OwnerUserId): number => list(ownerUserId).length,
  live: (ownerUserId: OwnerUserId) => list(ownerUserId).filter(isLive),
  dead: (ownerUserId: OwnerUserId) => list(ownerUserId).filter(isFailed),
  exhausted: (ownerUserId: OwnerUserId) => list(ownerUserId).filter(isExhausted),
  remove: (ownerUserId: OwnerUserId, id: string): void =>
    update(ownerUserId, (item) => (item.id === id ? undefined : item)),
  /** For a write whose place another one has taken. */
  removeRequest: (ownerUserId: OwnerUserId, requestId: string): void =>
    update(ownerUserId, (item) => (requestIdOf(item) === requestId ? undefined : item)),
  /** Lets a write that had failed be sent again, in its old place. */
  revive: (ownerUserId: OwnerUserId, id: string): void =>
    update(ownerUserId, (item) => (item.id === id ? revived(item) : item)),
  clear: (ownerUserId: OwnerUserId): void => update(ownerUserId, () => undefined),
  setAsideOverdue,
  markFailed: (ownerUserId: OwnerUserId, id: string, error: unknown): void =>
    markFailure(ownerUserId, id, error, {}),
  markDead: (ownerUserId: OwnerUserId, id: string, error: unknown): void =>
    markFailure(ownerUserId, id, error, { dead: true, deadStatus: statusCodeOf(error) }),
}

/** The member's queued writes, live and failed; the component follows every change of the queue. */
export function useOfflineQueue(ownerUserId: OwnerUserId): {
  live: OfflineQueueItem[]
  dead: OfflineQueueItem[]
} {
  const own = ownItemsIn(useSyncExternalStore(changes.subscribe, storedText), ownerUserId)
  return { live: own.filter(isLive), dead: own.filter(isFailed) }
}

/** Unlike `list`, it never repairs the store, so it may run during a render. */
function ownItemsIn(text: string | undefined, ownerUserId: OwnerUserId): OfflineQueueItem[] {
  const stored = parseJson(text)
  return itemsIn(Array.isArray(stored) ? stored : []).filter((item) => item.ownerUserId === ownerUserId)
}

function requestIdOf({ body }: OfflineQueueItem): unknown {
  const fields = parseJson(body)
  return isRecord(fields) ? fields.clientRequestId : undefined
}

/** A write leaves the queue when it is sent and when it is discarded; only this note tells the two apart. */
function noteAsSent(item: OfflineQueueItem): void {
  const sent = [
    ...storage.getOwnedList(KEYS.sentFromQueue, item.ownerUserId),
    { requestId: requestIdOf(item), sentAt: Date.now() },
  ]
  storage.setOwnedList(KEYS.sentFromQueue, item.ownerUserId, sent.slice(-MAX_SENT_KEPT))
}

/** "dropped": refused, given up on, or discarded by the member. */
export type QueuedWriteFate = "waiting" | "sent" | "dropped"

/** What has become of a write that was queued with this `clientRequestId`, and when it was sent. */
export function queuedWrite(
  ownerUserId: OwnerUserId,
  requestId: string | undefined,
): { fate: QueuedWriteFate; sentAt?: number } {
  if (!requestId) return { fate: "dropped" }
  const sent = storage
    .getOwnedList(KEYS.sentFromQueue, ownerUserId)
    .find((row) => row.requestId === requestId)
  if (sent) return { fate: "sent", sentAt: Number(sent.sentAt) || 0 }
  const live = ownItemsIn(storedText(), ownerUserId).filter(isLive)
  return { fate: live.some((item) => requestIdOf(item) === requestId) ? "waiting" : "dropped" }
}

export const useQueuedWriteFate = (
  ownerUserId: OwnerUserId,
  requestId: string | undefined,
): QueuedWriteFate => useSyncExternalStore(changes.subscribe, () => queuedWrite(ownerUserId, requestId).fate)

/** What one pass through a member's queue did: sent, failed for now, given up, not tried any more. */
export type DrainCounts = { ok: number; fail: number; dead: number; skip: number }

const noCounts = (): DrainCounts => ({ ok: 0, fail: 0, dead: 0, skip: 0 })

/** Sends the member's writes in order, up to the first that can't get through yet. */
async function sendInOrder(owner: HeldIdentity): Promise<DrainCounts> {
  const { userId } = owner
  const counts = noCounts()
  for (const { id } of list(userId)) {
    if (!owner.isCurrent()) break
    const item = list(userId).find((left) => left.id === id)
    if (!item) continue // Discarded meanwhile.
    if (isFailed(item)) {
      counts.skip++
      continue
    }
    // Looked at once more: the writes before this one may have taken long.
    if (isOverdue(item)) {
      setAside(userId, id)
      counts.dead++
      continue
    }
    try {
      assertDone(await api(item.path, { method: item.method, body: item.body, identity: owner }))
      // A full device must not hold up the writes behind it.
      unlessRefused(() => noteAsSent(item))
      offlineQueue.remove(userId, id)
      counts.ok++
    } catch (error) {
      // A 401 that ended this member's session refuses the write; any other comes as a `MemberLeftError`.
      const hasLeft = !owner.isCurrent() && statusCodeOf(error) !== 401
      if (hasLeft || error instanceof MemberLeftError) break
      if (!offlineQueueFailureIsTerminal(error)) {
        offlineQueue.markFailed(userId, id, error)
        counts.fail++
        break
      }
      offlineQueue.markDead(userId, id, error)
      counts.dead++
    }
  }
  return counts
}

type Drain = { owner: HeldIdentity; counts: Promise<DrainCounts> }

const drains = new Map<string, Drain>()

/** Once nothing of the member's is being sent, in another of the browser's windows either. */
export async function queueAtRest(ownerUserId: string): Promise<void> {
  await drains.get(ownerUserId)?.counts
  await onePageAtATime(QUEUE_KEY, async () => {})
}

/**
 * Sends what the member has queued, while they are the one signed in. A call during a drain joins it: no write
 * goes out twice.
 */
export function drainOfflineQueue(ownerUserId: OwnerUserId): Promise<DrainCounts> {
  const owner = holdIdentity()
  if (!validOwnerUserId(ownerUserId) || owner.userId !== ownerUserId) return Promise.resolve(noCounts())
  const running = drains.get(ownerUserId)
  if (running?.owner.isCurrent()) return running.counts

  // A drain from before the member left and came back sends nothing more, but may still wait for an answer.
  const begin = () => onePageAtATime(QUEUE_KEY, () => sendInOrder(owner))
  const drain: Drain = {
    owner,
    counts: (running ? running.counts.then(begin, begin) : begin()).finally(() => {
      if (drains.get(ownerUserId) === drain) drains.delete(ownerUserId)
    }),
  }
  drains.set(ownerUserId, drain)
  return drain.counts
}
