import { onlineManager, type QueryClient } from "@tanstack/react-query"
import { deleteAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { type InboxInvite, inboxQuery } from "@/core/queries/inbox"
import { dropSentInvite } from "@/core/queries/inboxChanges"
import type { HeldIdentity } from "@/core/session/session"
import { localOutbox } from "@/core/writes/localOutbox"
import { offlineQueue, queueAtRest } from "@/core/writes/offlineQueue"
import { changeNotes, type SentNote, sentNotes } from "./sentNotes"
import { followList, isSame, type Unanswered } from "./unanswered"

export type Sent = Pick<Unanswered, "id" | "queuedAs" | "sentAt"> & Partial<Pick<Unanswered, "toUserId">>

/** Tries them all, and fails with the first that stays. */
export async function takeBack(
  invitations: readonly Sent[],
  identity: HeldIdentity,
  cache: QueryClient,
): Promise<void> {
  const tries = invitations.map(async ({ id, queuedAs }) => {
    const sentId = queuedAs ? await withdraw(queuedAs, identity, cache) : id
    if (sentId) await retract(sentId, identity, cache)
  })
  const outcomes = await Promise.allSettled(tries)
  const unlisted = invitations.filter(({ id, queuedAs }) => !id && !queuedAs)
  // A list that was read meanwhile would still have the others.
  if (unlisted.length > 0)
    outcomes.push(...(await Promise.allSettled([retractUnlisted(unlisted, identity, cache)])))
  const failed = outcomes.find((outcome) => outcome.status === "rejected")
  if (failed) throw failed.reason
}

/** The service names a table's invitations only in its list: whoever isn't there, while another guest is, was never reached. */
async function retractUnlisted(
  invitations: readonly Sent[],
  identity: HeldIdentity,
  cache: QueryClient,
): Promise<void> {
  const { userId } = identity
  const isMeant = (note: SentNote) =>
    invitations.some(({ toUserId, sentAt }) => note.toUserId === toUserId && note.sentAt === sentAt)
  const outgoing = await readList(cache)
  if (!identity.isCurrent()) return
  const notes = sentNotes(userId)
  const meant = notes.filter(isMeant)
  const listed = meant.flatMap((note) => outgoing.find((invite) => isSame(note, invite))?.id ?? [])
  // The guests of one call are noted at once, and an earlier list may have named the others.
  const isOfSameCall = ({ id, kind, sentAt }: SentNote) =>
    !!id && meant.every((note) => note.kind === kind && Math.abs(note.sentAt - sentAt) < 1_000)
  if (listed.length === 0 && !notes.some(isOfSameCall)) throw new Error("not_listed_yet")
  changeNotes(userId, (note) => (isMeant(note) ? { ...note, standsUntil: Date.now() } : note))
  followList(userId, outgoing, Date.now())
  await Promise.all(listed.map((id) => retract(id, identity, cache)))
}

async function readList(cache: QueryClient): Promise<readonly InboxInvite[]> {
  // A list that was asked for earlier may lack what has just arrived.
  await cache.cancelQueries(inboxQuery())
  return (await cache.fetchQuery({ ...inboxQuery(), staleTime: 0, retry: false })).outgoing
}

/**
 * Takes one out of the queue. It may have arrived all the same, and only the answer have been lost: then it gives the id that
 * the service's list has for it. Offline nobody can tell, and the next list does.
 */
async function withdraw(
  queuedAs: string,
  identity: HeldIdentity,
  cache: QueryClient,
): Promise<string | undefined> {
  const { userId } = identity
  const note = sentNotes(userId).find((one) => one.queuedAs === queuedAs)
  if (!userId || !note || !onlineManager.isOnline()) {
    offlineQueue.removeRequest(userId, queuedAs)
    return
  }
  const withdrawn = { ...note, isWithdrawn: true, standsUntil: Date.now() }
  changeNotes(userId, (one) => (one.queuedAs === queuedAs ? withdrawn : one))
  offlineQueue.removeRequest(userId, queuedAs)
  await queueAtRest(userId)
  if (!identity.isCurrent()) return
  const outgoing = await readList(cache)
  followList(userId, outgoing, Date.now())
  return outgoing.find((invite) => isSame(note, invite))?.id
}

async function retract(id: string, identity: HeldIdentity, cache: QueryClient): Promise<void> {
  const { userId } = identity
  const change = (news: Partial<SentNote>) =>
    changeNotes(userId, (note) => (note.id === id ? { ...note, ...news } : note))
  try {
    await deleteAction(apiPath`/api/meetup/${id}/retract`, undefined, identity)
  } catch (error) {
    // It may have been taken back all the same: the service's next list tells.
    change({ standsUntil: Date.now() })
    throw error
  }
  change({ status: "recalled" })
  localOutbox.remove(userId, id)
  dropSentInvite(cache, id)
}
