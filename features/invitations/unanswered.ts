import { type QueryClient, useQuery } from "@tanstack/react-query"
import { useEffect, useSyncExternalStore } from "react"
import { type InboxInvite, inboxQuery } from "@/core/queries/inbox"
import { useUser } from "@/core/session/InviteAuthProvider"
import { holdIdentity } from "@/core/session/session"
import { DAY_MS, MINUTE_MS } from "@/core/shanghaiTime"
import type { OwnerUserId } from "@/core/stores/owner"
import { unlessRefused } from "@/core/stores/unlessRefused"
import { localOutbox } from "@/core/writes/localOutbox"
import { offlineQueue } from "@/core/writes/offlineQueue"
import { useNow } from "@/ui/useNow"
import { changeNotes, onNotesChanged, type SentNote, sentNotes } from "./sentNotes"

/**
 * An invitation of the member's that waits for its answer, by whatever road it went. `TakeBackButton` takes it back. Once it
 * is answered or taken back it is gone from here, and they may be invited again.
 */
export type Unanswered = {
  /** The service's. Missing for a moment, for a table's guests, until the service's list has come. */
  id?: string
  /** It still waits for the network, under this `clientRequestId`. */
  queuedAs?: string
  toUserId: string
  toName: string
  kind: string
  message: string
  sentAt: number
  /** The chat's turn below which this device sent it. */
  turnId?: string
}

function useSent() {
  const ownerUserId = useUser().user?.id
  const { data, dataUpdatedAt } = useQuery({ ...inboxQuery(), enabled: !!ownerUserId, staleTime: 30_000 })
  const outgoing = data?.outgoing
  const notes = useSyncExternalStore(onNotesChanged, () => JSON.stringify(sentNotes(ownerUserId)))

  useEffect(() => {
    if (outgoing) followList(ownerUserId, outgoing, dataUpdatedAt)
  }, [ownerUserId, outgoing, dataUpdatedAt])

  return { outgoing, readAt: dataUpdatedAt, notes: JSON.parse(notes) as SentNote[] }
}

/** All of them, the newest first. */
export const useUnanswered = (): readonly Unanswered[] => unansweredAmong(useSent())

/** From then on the inbox tells for how many days there has been no answer. */
const IS_AWAITED_MS = 7 * DAY_MS

export const isForCoffee = ({ kind }: Unanswered): boolean => kind === "喝咖啡"

/**
 * The newest such invitation to one member that they aren't to have a second time: one that was called off, or that nobody has
 * answered for a week, bars no other. `isAgain`: the next is a further one, since they still have one or have just accepted one.
 */
export function useUnansweredTo(
  memberId: string | undefined,
  isSuch: (invitation: Unanswered) => boolean = () => true,
): { sent?: Unanswered; isAgain: boolean } {
  const known = useSent()
  const now = useNow()
  const unanswered = unansweredAmong(known).filter(({ toUserId }) => toUserId === memberId)
  const sent = unanswered.find(
    (one) => isSuch(one) && one.sentAt > now - IS_AWAITED_MS && !isCalledOff(one, known.notes),
  )
  const hasAccepted = known.outgoing?.some(
    ({ toUserId, status, createdAt }) =>
      toUserId === memberId && status === "accept" && Date.parse(createdAt) > now - IS_AWAITED_MS,
  )
  return { sent, isAgain: !sent && (unanswered.length > 0 || !!hasAccepted) }
}

/** Whether they were told so since; also of the message that has told it. */
export const isCalledOff = ({ toUserId, sentAt }: Unanswered, notes: readonly SentInvite[]): boolean =>
  notes.some(
    (note) =>
      note.callsOff && note.status !== "recalled" && note.toUserId === toUserId && note.sentAt >= sentAt,
  )

/** The same as `useUnanswered`, for work without a component. */
export function unansweredNow(cache: QueryClient): readonly Unanswered[] {
  const { data, dataUpdatedAt = 0 } = cache.getQueryState(inboxQuery().queryKey) ?? {}
  const notes = sentNotes(holdIdentity().userId)
  return unansweredAmong({ outgoing: data?.outgoing, readAt: dataUpdatedAt, notes })
}

export type SentInvite = Unanswered &
  Pick<InboxInvite, "status"> &
  Partial<Pick<InboxInvite, "convId" | "relayCaseId">> & { callsOff?: boolean }

const ANSWERS = ["accept", "decline", "closed"] as const
type Answered = SentInvite & { status: (typeof ANSWERS)[number] }

export const isAnswered = (invite: SentInvite | undefined): invite is Answered =>
  ANSWERS.some((answer) => answer === invite?.status)

/** What this device has sent, with what has become of it; the newest first. */
export function useSentInvites(): readonly SentInvite[] {
  const { outgoing, notes } = useSent()
  return notes.map((note) => {
    const invite = outgoing?.find(({ id }) => id === note.id)
    return { ...note, convId: invite?.convId, relayCaseId: invite?.relayCaseId }
  })
}

/** That of one of the chat's turns. */
export const useSentBelow = (turnId: string | undefined): readonly SentInvite[] =>
  useSentInvites().filter((one) => turnId !== undefined && one.turnId === turnId)

/** So far the clocks of device and service may differ. */
const CLOCKS_DIFFER_MS = 10 * MINUTE_MS

export function isSame(note: SentNote, invite: InboxInvite): boolean {
  const { id, queuedAs, toUserId, kind, message, sentAt } = note
  if (id) return id === invite.id
  // What waits for the network may have arrived, and only the answer have been lost.
  if (queuedAs && (invite.status !== "pending" || invite.message !== message)) return false
  const isLater = Date.parse(invite.createdAt) > sentAt - CLOCKS_DIFFER_MS
  return toUserId === invite.toUserId && kind === invite.kind && isLater
}

type Known = { outgoing?: readonly InboxInvite[]; readAt: number; notes: readonly SentNote[] }

function unansweredAmong({ outgoing = [], readAt, notes }: Known): Unanswered[] {
  const listed = outgoing
    .filter(({ status }) => status === "pending")
    .map((invite) => {
      const { id, toUserId, toName, kind, message, createdAt } = invite
      const { sentAt = Date.parse(createdAt), turnId } = notes.find((note) => isSame(note, invite)) ?? {}
      return { id, toUserId, toName, kind, message, sentAt, turnId }
    })
  const unlisted = notes
    .filter(({ status, queuedAs, standsUntil }) => status === "pending" && (queuedAs || readAt < standsUntil))
    .filter((note) => !outgoing.some((invite) => isSame(note, invite)))
  return [...unlisted, ...listed]
}

/** Once the service has listed one, later lists alone tell what becomes of it: another device may take it back. */
export function followList(ownerUserId: OwnerUserId, outgoing: readonly InboxInvite[], readAt: number): void {
  localOutbox.reconcile(ownerUserId, new Set(outgoing.map(({ id }) => id)))
  const arrived: string[] = []
  changeNotes(ownerUserId, (note) => {
    const { queuedAs, isWithdrawn } = note
    const invite = outgoing.find((invite) => isSame(note, invite))
    const { id, status = "recalled" } = invite ?? {}
    if (!id && ((queuedAs && !isWithdrawn) || readAt < note.standsUntil)) return note
    if (queuedAs) {
      const settled = { ...note, isWithdrawn: undefined }
      if (!invite) return settled
      arrived.push(queuedAs)
      return {
        ...settled,
        id,
        queuedAs: undefined,
        sentAt: Date.parse(invite.createdAt),
        standsUntil: readAt,
      }
    }
    const standsUntil = Math.min(note.standsUntil, readAt)
    const isNews = status !== note.status || standsUntil !== note.standsUntil
    return isNews ? { ...note, id: id ?? note.id, status, standsUntil } : note
  })
  for (const requestId of arrived) unlessRefused(() => offlineQueue.removeRequest(ownerUserId, requestId))
}
