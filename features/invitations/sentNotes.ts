import { focusManager } from "@tanstack/react-query"
import * as v from "valibot"
import { parseJson, readRecord } from "@/core/json"
import { createListeners } from "@/core/listeners"
import { looseText, optionalText, orUndefined } from "@/core/queries/recordFields"
import { MINUTE_MS } from "@/core/shanghaiTime"
import { KEYS } from "@/core/stores/keys"
import { kv } from "@/core/stores/kv"
import { type OwnerUserId, validOwnerUserId } from "@/core/stores/owner"
import { storage } from "@/core/stores/storage"
import { unlessRefused } from "@/core/stores/unlessRefused"
import { offlineQueue, queuedWrite } from "@/core/writes/offlineQueue"

const MAX_KEPT = 60
const LIST_MAY_LAG_MS = MINUTE_MS

const SentNoteSchema = v.object({
  ownerUserId: v.string(),
  /** The service's, where it has told one: of a table's guests it names one. */
  id: optionalText,
  /** The `clientRequestId` of one that still waits for the network. */
  queuedAs: optionalText,
  /** Taken out of the queue again. It may have arrived all the same: the service's next list tells. */
  isWithdrawn: orUndefined(v.boolean()),
  toUserId: v.string(),
  toName: looseText,
  kind: looseText,
  message: looseText,
  sentAt: v.number(),
  /** The chat's turn below which it was sent, as its card's memory names it. */
  turnId: optionalText,
  /** It tells them that the earlier ones no longer hold. */
  callsOff: orUndefined(v.boolean()),
  /** In the member's own words, and not as it was drafted. */
  isByHand: orUndefined(v.boolean()),
  /** That of `InboxInvite`, as the service last told. */
  status: looseText,
  /** A list that was read later, and lacks it, means that it was taken back. */
  standsUntil: v.number(),
})

/** An invitation that has left this device: it tells what the service's list doesn't, or not yet. */
export type SentNote = v.InferOutput<typeof SentNoteSchema>

const changes = createListeners()

/** Changes with the offline queue, too, and in another of the browser's windows. */
export function onNotesChanged(onChange: () => void): () => void {
  const stops = [changes, offlineQueue, focusManager].map(({ subscribe }) => subscribe(onChange))
  return () => {
    for (const stop of stops) stop()
  }
}

/** The newest first. Never repairs the store, so it may run during a render. */
export function sentNotes(ownerUserId: OwnerUserId): SentNote[] {
  const stored = parseJson(kv.getString(KEYS.sentNotes))
  return (Array.isArray(stored) ? stored : []).flatMap((row) => {
    const note = readRecord(SentNoteSchema, row)
    if (!note || note.ownerUserId !== ownerUserId) return []
    if (!note.queuedAs || note.isWithdrawn) return note
    const { fate, sentAt = note.sentAt } = queuedWrite(ownerUserId, note.queuedAs)
    if (fate === "sent")
      return { ...note, queuedAs: undefined, sentAt, standsUntil: sentAt + LIST_MAY_LAG_MS }
    return fate === "waiting" ? note : []
  })
}

function keep(ownerUserId: OwnerUserId, notes: readonly SentNote[]): void {
  if (!validOwnerUserId(ownerUserId)) return
  // It has gone out, whether or not a full device can note that.
  unlessRefused(() => storage.setOwnedList(KEYS.sentNotes, ownerUserId, notes.slice(0, MAX_KEPT)))
  changes.tell()
}

type Sent = {
  to: { id: string; name: string }
  kind: string
  message: string
  turnId?: string
  callsOff?: boolean
  isByHand?: boolean
}

/** `as`: by which id the service, or the offline queue, knows it. */
export function noteSent(ownerUserId: OwnerUserId, sent: Sent, as: Pick<SentNote, "id" | "queuedAs">): void {
  if (!ownerUserId) return
  const { to, kind, message, turnId, callsOff, isByHand } = sent
  const { id: toUserId, name: toName } = to
  const about = { ownerUserId, toUserId, toName, kind, message, turnId, callsOff, isByHand }
  const sentAt = Date.now()
  const note = { ...about, ...as, sentAt, status: "pending", standsUntil: sentAt + LIST_MAY_LAG_MS }
  const others = sentNotes(ownerUserId).filter(({ id }) => !id || id !== as.id)
  keep(ownerUserId, [note, ...others])
}

export function changeNotes(ownerUserId: OwnerUserId, change: (note: SentNote) => SentNote): void {
  const notes = sentNotes(ownerUserId)
  const changed = notes.map(change)
  if (changed.some((note, at) => note !== notes[at])) keep(ownerUserId, changed)
}
