import type { QueryClient } from "@tanstack/react-query"
import { postAction } from "@/core/api/actions"
import { ApiError } from "@/core/api/errors"
import { channelMatchesQuery } from "@/core/queries/channelMatches"
import { type InboxPayload, inboxQuery } from "@/core/queries/inbox"
import { podListQuery } from "@/core/queries/pods"
import { holdIdentity } from "@/core/session/session"
import { readGroupOf } from "@/shell/notificationKinds"
import { type Refreshed, useWrite, type WriteCall } from "@/ui/useWrite"
import type { Segment } from "./place"
import {
  buildContextRelayRecallBody,
  RECALL_PATH,
  type RecallPayload,
  shouldReportContextRelayRecallViewed,
} from "./recall/recallAnswer"

const { queryKey } = inboxQuery()

const INBOX_AND_MEMOS = [{ queryKey }, { queryKey: ["memos"] }]

/** What a refresh reads anew in each segment. */
export const SEGMENT_QUERIES: Record<Segment, readonly Refreshed[]> = {
  meet: INBOX_AND_MEMOS,
  match: [...INBOX_AND_MEMOS, channelMatchesQuery()],
  pod: [...INBOX_AND_MEMOS, podListQuery()],
  sys: INBOX_AND_MEMOS,
}

/** Not `setQueryData`, which would also call the list fresh and a failed load mended. */
function changeInbox(cache: QueryClient, change: (inbox: InboxPayload) => InboxPayload): void {
  const query = cache.getQueryCache().find<InboxPayload>({ queryKey })
  if (query?.state.data) query.setState({ data: change(query.state.data) })
}

export const refetchInbox = (cache: QueryClient) => cache.invalidateQueries({ queryKey })

/** Asks anew if a fetch is under way: it may have begun before the change and would undo it. */
function restartFetch(cache: QueryClient): void {
  if (cache.isFetching({ queryKey })) refetchInbox(cache)
}

/** True for unread entries that the member reads by seeing them; the other notices wait to be acted on. */
export function isReadBySeeing(cache: QueryClient, id: string): boolean {
  const inbox = cache.getQueryData(queryKey)
  const isUnread = (entry: { id: string; read: boolean }) => entry.id === id && !entry.read
  return (
    inbox !== undefined &&
    (inbox.incoming.some(isUnread) ||
      inbox.sys.some((notice) => isUnread(notice) && readGroupOf(notice.kind) === "C"))
  )
}

function showAsRead(cache: QueryClient, ids: readonly string[]): undefined {
  const asRead = <Entry extends { id: string; read: boolean }>(entry: Entry): Entry =>
    !entry.read && ids.includes(entry.id) ? { ...entry, read: true } : entry
  changeInbox(cache, (inbox) => ({
    ...inbox,
    incoming: inbox.incoming.map(asRead),
    sys: inbox.sys.map(asRead),
  }))
}

const isRefusal = (error: unknown) =>
  error instanceof ApiError && error.statusCode > 0 && error.statusCode < 500

/** Tries a second time, unless the service has refused. */
function postReadMarks(ids: readonly string[], { identity }: WriteCall): Promise<unknown> {
  const post = () => postAction("/api/inbox/read", { ids }, identity)
  return post().catch((error) => (isRefusal(error) ? Promise.reject(error) : post()))
}

/** Marks entries as read, here at once and then at the service; after a failure its own view comes back, silently. */
export function useMarkInboxRead() {
  return useWrite({
    send: postReadMarks,
    laneOf: (ids) => ids.join(),
    ahead: (ids, cache) => showAsRead(cache, ids),
    onDone(_answer, ids, cache) {
      // A list that was asked for before the mark may have brought the entries back as unread.
      showAsRead(cache, ids)
      restartFetch(cache)
    },
    onFailed: (_error, _ids, cache) => refetchInbox(cache),
    failed: () => undefined,
  }).run
}

export const isOpenRecall = (cache: QueryClient, id: string): boolean =>
  !!cache
    .getQueryData(queryKey)
    ?.sys.some((notice) => notice.id === id && shouldReportContextRelayRecallViewed(notice))

export async function reportRecallViewed(cache: QueryClient, id: string): Promise<void> {
  const identity = holdIdentity()
  await postAction(RECALL_PATH, buildContextRelayRecallBody(id, "viewed"), identity)
  if (identity.isCurrent()) showAsRead(cache, [id])
}

/** An answered recall changes without waiting for the service's list. */
export function showAsAnswered(cache: QueryClient, id: string, patch: RecallPayload): void {
  changeInbox(cache, (inbox) => ({
    ...inbox,
    sys: inbox.sys.map((notice) =>
      notice.id === id ? { ...notice, read: true, payload: { ...notice.payload, ...patch } } : notice,
    ),
  }))
  restartFetch(cache)
}

/** A retracted invitation leaves the sender's list without waiting for the service's. */
export function dropSentInvite(cache: QueryClient, id: string): void {
  changeInbox(cache, (inbox) => ({ ...inbox, outgoing: inbox.outgoing.filter((invite) => invite.id !== id) }))
  restartFetch(cache)
}
