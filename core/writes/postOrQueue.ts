import * as v from "valibot"
import { postAction } from "../api/actions"
import { MemberLeftError } from "../api/errors"
import { readRecord } from "../json"
import { looseFlag, optionalText } from "../queries/recordFields"
import { holdIdentity } from "../session/session"
import { unlessRefused } from "../stores/unlessRefused"
import { offlineQueue, type QueuedWrite } from "./offlineQueue"
import { offlineQueueCanCarry } from "./writeFailures"

const WriteAnswerSchema = v.looseObject({
  id: optionalText,
  /** The write waits in the offline queue. */
  queued: looseFlag,
  /** The service had it already and did nothing anew. */
  replayed: looseFlag,
})

export type WriteAnswer = v.InferOutput<typeof WriteAnswerSchema>

const QUEUED: WriteAnswer = { id: "queued", queued: true, replayed: false }

/** Whether the service has just made what the write asked for. */
export const isFreshSend = (answer: WriteAnswer): answer is WriteAnswer & { id: string } =>
  !!answer.id && answer.id !== QUEUED.id && !answer.queued && !answer.replayed

/**
 * Sends a write with a `clientRequestId`. Without a connection it waits in the offline queue of the member who
 * made it, also when they have left meanwhile; every other failure is thrown.
 */
export async function postOrQueue(
  write: Omit<QueuedWrite, "method"> & { body: object },
): Promise<WriteAnswer> {
  const owner = holdIdentity()
  const body = JSON.stringify(write.body)
  try {
    const answer = await postAction(write.path, write.body, owner)
    // The same write may lie in the queue, waiting or given up: now that it has arrived, it leaves that.
    const queued = offlineQueue
      .list(owner.userId)
      .find((item) => item.path === write.path && item.body === body)
    if (queued) unlessRefused(() => offlineQueue.remove(owner.userId, queued.id))
    return readRecord(WriteAnswerSchema, answer) ?? { queued: false, replayed: false }
  } catch (error) {
    const canWait = offlineQueueCanCarry(error) || error instanceof MemberLeftError
    if (!canWait || !owner.userId) throw error
    const { userId } = owner
    // On a full device the member reads why it wasn't sent, not why it can't wait.
    if (!unlessRefused(() => offlineQueue.enqueue({ ...write, body, ownerUserId: userId }))) throw error
    return QUEUED
  }
}
