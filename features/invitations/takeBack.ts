import { onlineManager, type QueryClient } from "@tanstack/react-query"
import { deleteAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { inboxQuery } from "@/core/queries/inbox"
import { dropSentInvite } from "@/core/queries/inboxChanges"
import type { HeldIdentity } from "@/core/session/session"
import { localOutbox } from "@/core/writes/localOutbox"
import { offlineQueue, queueAtRest } from "@/core/writes/offlineQueue"
import { changeNotes, type SentNote, sentNotes } from "./sentNotes"
import { followList, isSame, type Unanswered } from "./unanswered"

export type Sent = Pick<Unanswered, "id" | "queuedAs" | "sentAt">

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
  const failed = (await Promise.allSettled(tries)).find((outcome) => outcome.status === "rejected")
  if (failed) throw failed.reason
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
  // A list that was asked for earlier may lack it.
  await cache.cancelQueries(inboxQuery())
  const { outgoing } = await cache.fetchQuery({ ...inboxQuery(), staleTime: 0, retry: false })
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
