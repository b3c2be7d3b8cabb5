import type { QueryClient } from "@tanstack/react-query"
import { postAction } from "@/core/api/actions"
import { channelMatchesQuery } from "@/core/queries/channelMatches"
import { type InboxNotice, type InboxPayload, inboxQuery } from "@/core/queries/inbox"
import { podListQuery } from "@/core/queries/pods"
import { holdIdentity } from "@/core/session/session"
import { readGroupOf } from "@/shell/notificationKinds"
import type { Refreshed } from "@/ui/useWrite"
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

export const refetchInbox = (cache: QueryClient) => void cache.invalidateQueries({ queryKey })

/** Asks anew if a fetch is under way: it may have begun before the change and would undo it. */
export function restartFetch(cache: QueryClient): void {
  if (cache.isFetching({ queryKey })) refetchInbox(cache)
}

/** The home asks how a meetup went only while this notice is unread. */
const asksOnHome = ({ kind }: InboxNotice) => kind === "meetup_receipt"

/** True for unread entries that the member reads by seeing them; the other notices wait to be acted on. */
export function isReadBySeeing(cache: QueryClient, id: string): boolean {
  const inbox = cache.getQueryData(queryKey)
  const isUnread = (entry: { id: string; read: boolean }) => entry.id === id && !entry.read
  return (
    inbox !== undefined &&
    (inbox.incoming.some(isUnread) ||
      inbox.sys.some((notice) => isUnread(notice) && readGroupOf(notice.kind) === "C" && !asksOnHome(notice)))
  )
}

export function showAsRead(cache: QueryClient, ids: readonly string[]): undefined {
  const asRead = <Entry extends { id: string; read: boolean }>(entry: Entry): Entry =>
    !entry.read && ids.includes(entry.id) ? { ...entry, read: true } : entry
  changeInbox(cache, (inbox) => ({
    ...inbox,
    incoming: inbox.incoming.map(asRead),
    sys: inbox.sys.map(asRead),
  }))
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
