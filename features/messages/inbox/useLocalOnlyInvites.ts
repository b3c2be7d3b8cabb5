/*
 * Keeps a copy of the local outbox in state, taken anew whenever the invites show or the service's
 * list changes. What is returned is that copy minus each id the list already holds, so an invite
 * never stands in both.
 */
import { useEffect, useState } from "react"
import * as v from "valibot"
import { type InboxInvite, InboxInviteSchema } from "@/core/queries/inbox"
import { localOutbox } from "@/core/writes/localOutbox"

const readInvites = (ownerUserId: string | undefined): InboxInvite[] =>
  localOutbox.list(ownerUserId).map((sent) => ({ ...v.parse(InboxInviteSchema, sent), _localOnly: true }))

/** Invitations just sent from this browser that the service's list lacks so far. Looked up each time they show. */
export function useLocalOnlyInvites(
  ownerUserId: string | undefined,
  outgoing: readonly InboxInvite[] | undefined,
  isShown: boolean,
) {
  const [invites, setInvites] = useState<readonly InboxInvite[]>([])

  useEffect(() => {
    if (!isShown) return
    // Must run before the read, which takes what reconcile leaves in the outbox. While outgoing is
    // undefined, the set is empty.
    localOutbox.reconcile(ownerUserId, new Set(outgoing?.map(({ id }) => id)))
    setInvites(readInvites(ownerUserId))
  }, [ownerUserId, outgoing, isShown])

  function forget(id: string): void {
    localOutbox.remove(ownerUserId, id)
    setInvites((left) => left.filter((invite) => invite.id !== id))
  }

  const localOnly = invites.filter(({ id }) => !outgoing?.some((listed) => listed.id === id))
  return { localOnly, forget }
}
