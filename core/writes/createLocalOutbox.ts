import * as v from "valibot"
import type { PageStore } from "@/platform/types"
import { parseJson, readRecord } from "../json"
import { looseText, textOrNull } from "../queries/recordFields"
import { DAY_MS } from "../shanghaiTime"
import { PAGE_KEYS } from "../stores/keys"
import { type OwnerUserId, validOwnerUserId } from "../stores/owner"

const OUTBOX_KEY = PAGE_KEYS.sentInvitations
const LIFE_MS = 7 * DAY_MS

const LocalOutboxItemSchema = v.object({
  ownerUserId: v.custom<string>(validOwnerUserId),
  /** The service's id of the invitation. */
  id: v.string(),
  toUserId: v.string(),
  toName: looseText,
  toSchool: textOrNull,
  toGrade: textOrNull,
  toCompany: textOrNull,
  kind: v.string(),
  message: v.string(),
  status: looseText,
  /** An ISO time. */
  createdAt: v.string(),
  /** When the entry was written last. */
  ts: v.number(),
})

export type LocalOutboxItem = v.InferOutput<typeof LocalOutboxItemSchema>

/**
 * Invitations that the member has just sent, newest first, for as long as the service's own list may lack them.
 * What the store refuses is lost without a word: the service has the invitation.
 */
export function createLocalOutbox(store: PageStore) {
  function write(items: readonly LocalOutboxItem[]): void {
    try {
      store.setItem(OUTBOX_KEY, JSON.stringify(items))
    } catch {}
  }

  /** The unexpired entries of all members. */
  function read(): LocalOutboxItem[] {
    let stored: unknown
    try {
      const kept = store.getItem(OUTBOX_KEY)
      if (kept === null) return []
      stored = parseJson(kept)
      if (!Array.isArray(stored)) store.removeItem(OUTBOX_KEY)
    } catch {}
    if (!Array.isArray(stored)) return []
    const oldest = Date.now() - LIFE_MS
    const items = stored
      .flatMap((item) => readRecord(LocalOutboxItemSchema, item) ?? [])
      .filter(({ ts }) => ts >= oldest)
    if (items.length !== stored.length) write(items)
    return items
  }

  function removeWhere(ownerUserId: OwnerUserId, matches: (item: LocalOutboxItem) => boolean): void {
    if (!validOwnerUserId(ownerUserId)) return
    const items = read()
    const left = items.filter((item) => item.ownerUserId !== ownerUserId || !matches(item))
    if (left.length !== items.length) write(left)
  }

  return {
    add(given: Omit<LocalOutboxItem, "ts">): void {
      if (!validOwnerUserId(given.ownerUserId)) {
        throw new Error("local_outbox_requires_authenticated_owner")
      }
      const added = { ...given, ts: Date.now() }
      const items = read()
      const place = items.findIndex(
        ({ ownerUserId, id }) => ownerUserId === added.ownerUserId && id === added.id,
      )
      write(place < 0 ? [added, ...items] : items.map((item, index) => (index === place ? added : item)))
    },
    list: (ownerUserId: OwnerUserId): LocalOutboxItem[] =>
      validOwnerUserId(ownerUserId) ? read().filter((item) => item.ownerUserId === ownerUserId) : [],
    remove: (ownerUserId: OwnerUserId, id: string): void =>
      removeWhere(ownerUserId, (item) => item.id === id),
    clear: (ownerUserId: OwnerUserId): void => removeWhere(ownerUserId, () => true),
    /** Drops what the service lists by now. */
    reconcile: (ownerUserId: OwnerUserId, ids: ReadonlySet<string>): void =>
      removeWhere(ownerUserId, (item) => ids.has(item.id)),
  }
}

export type LocalOutbox = ReturnType<typeof createLocalOutbox>
