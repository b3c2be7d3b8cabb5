import { api } from "@/core/api/api"
import { ApiError } from "@/core/api/errors"
import { type InboxPayload, inboxQuery } from "@/core/queries/inbox"
import { holdIdentity } from "@/core/session/session"
import { readGroupOf } from "@/shell/notificationKinds"
import { queryClient } from "@/shell/queryClient"

const { queryKey } = inboxQuery()

/** Not `setQueryData`, which would also call the list fresh and a failed load mended. */
function changeInbox(change: (inbox: InboxPayload) => InboxPayload): void {
  const query = queryClient.getQueryCache().find<InboxPayload>({ queryKey })
  if (query?.state.data) query.setState({ data: change(query.state.data) })
}

export const refetchInbox = () => queryClient.invalidateQueries({ queryKey })

/** Asks anew if a fetch is under way: it may have begun before the change and would undo it. */
function restartFetch(): void {
  if (queryClient.isFetching({ queryKey })) refetchInbox()
}

/** True for unread entries that the member reads by seeing them; the other notices wait to be acted on. */
export function isReadBySeeing(id: string): boolean {
  const inbox = queryClient.getQueryData(queryKey)
  const isUnread = (entry: { id: string; read: boolean }) => entry.id === id && !entry.read
  return (
    inbox !== undefined &&
    (inbox.incoming.some(isUnread) ||
      inbox.sys.some((notice) => isUnread(notice) && readGroupOf(notice.kind) === "C"))
  )
}

const showAsRead = (ids: readonly string[]) => {
  const asRead = <Entry extends { id: string; read: boolean }>(entry: Entry): Entry =>
    !entry.read && ids.includes(entry.id) ? { ...entry, read: true } : entry
  changeInbox((inbox) => ({ ...inbox, incoming: inbox.incoming.map(asRead), sys: inbox.sys.map(asRead) }))
}

const isRefusal = (error: unknown) =>
  error instanceof ApiError && error.statusCode >= 400 && error.statusCode <= 499

/** Marks entries as read, here at once and then at the service; its own view comes back when it refuses. */
export async function markInboxRead(ids: readonly string[]): Promise<void> {
  if (ids.length === 0) return
  const held = holdIdentity()
  const post = () => api("/api/inbox/read", { method: "POST", body: JSON.stringify({ ids }) })
  showAsRead(ids)
  try {
    await post().catch((error) => {
      if (isRefusal(error) || !held.isCurrent()) throw error
      return post()
    })
  } catch {
    if (held.isCurrent()) refetchInbox()
    return
  }
  if (!held.isCurrent()) return
  // A list that was asked for before the mark may have brought the entries back as unread.
  showAsRead(ids)
  restartFetch()
}

/** A retracted invitation leaves the sender's list without waiting for the service's. */
export function dropSentInvite(id: string): void {
  changeInbox((inbox) => ({ ...inbox, outgoing: inbox.outgoing.filter((invite) => invite.id !== id) }))
  restartFetch()
}
