import { readJson } from "../api/answerBody"
import { apiBase } from "../api/origin"
import { isRecord } from "../json"
import { session } from "../session/session"
import { type AcceptedAccountDeletion, acceptedAccountDeletionResponse } from "./accountDeletion"
import { rememberAcceptedAccountDeletion } from "./progressStore"
import { purgeDeletedAccountLocalData } from "./purgeDeletedAccountLocalData"

export type DeletionResult =
  /** The service has said no, or nothing clear; after "retryable" a second try brings the same receipt. */
  | { outcome: "refused" | "retryable" | "unreachable" }
  | {
      outcome: "accepted"
      accepted: AcceptedAccountDeletion
      /** Whether the device was the deleted member's alone, and has been cleared. */
      identityMatched: boolean
      /** Whether nothing but the receipt is left, and that for sure. */
      isClean: boolean
    }

/** Sent directly: a deletion is never repeated by itself, and takes the time it takes. */
async function requestDeletion(
  token: string,
  signal: AbortSignal,
): Promise<AcceptedAccountDeletion | "refused" | "retryable" | "unreachable"> {
  try {
    const headers = { Authorization: `Bearer ${token}` }
    const response = await fetch(`${apiBase()}/api/me/delete`, { method: "DELETE", headers, signal })
    const body = await readJson(response)
    const accepted = acceptedAccountDeletionResponse(response.status, body)
    return accepted ?? (isRecord(body) && body.retryable === true ? "retryable" : "refused")
  } catch {
    return "unreachable"
  }
}

const succeeds = (work: Promise<unknown>) =>
  work.then(
    () => true,
    () => false,
  )

/**
 * Deletes the account of the member whom the session has captured. What follows the service's word runs to its end,
 * whoever asked for it: the screen goes as soon as its member is signed out.
 */
export async function deleteAccount(
  { token, ownerUserId }: { token: string; ownerUserId: string },
  signal: AbortSignal,
): Promise<DeletionResult> {
  const accepted = await requestDeletion(token, signal)
  if (typeof accepted === "string") return { outcome: accepted }

  // The receipt is kept first of all: from now on nothing else proves the deletion.
  await succeeds(rememberAcceptedAccountDeletion(accepted))
  const { identityMatched, durableLocalSignOut } = await session
    .finalizeDeletedAccount(token, ownerUserId)
    .catch(() => ({ identityMatched: false, durableLocalSignOut: false }))
  const isPurged = await succeeds(
    purgeDeletedAccountLocalData(ownerUserId, identityMatched ? "exclusive-installation" : "owner-only"),
  )
  // Kept once more: a device that was full has room by now.
  const isSaved = await succeeds(rememberAcceptedAccountDeletion(accepted))
  const isClean = identityMatched && durableLocalSignOut && isPurged && isSaved
  return { outcome: "accepted", accepted, identityMatched, isClean }
}
