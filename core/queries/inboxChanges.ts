import type { QueryClient } from "@tanstack/react-query"
import { type InboxPayload, inboxQuery } from "./inbox"

const { queryKey } = inboxQuery()

/** Not `setQueryData`, which would also call the list fresh and a failed load mended. */
export function changeInbox(cache: QueryClient, change: (inbox: InboxPayload) => InboxPayload): void {
  const query = cache.getQueryCache().find<InboxPayload>({ queryKey })
  if (query?.state.data) query.setState({ data: change(query.state.data) })
}

export const refetchInbox = (cache: QueryClient) => void cache.invalidateQueries({ queryKey })

/** Asks anew if a fetch is under way: it may have begun before the change and would undo it. */
export function restartFetch(cache: QueryClient): void {
  if (cache.isFetching({ queryKey })) refetchInbox(cache)
}

/** A retracted invitation leaves the sender's list without waiting for the service's. */
export function dropSentInvite(cache: QueryClient, id: string): void {
  changeInbox(cache, (inbox) => ({ ...inbox, outgoing: inbox.outgoing.filter((invite) => invite.id !== id) }))
  restartFetch(cache)
}
