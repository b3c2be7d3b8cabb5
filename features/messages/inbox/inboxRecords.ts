/*
 * Answers questions about the cached inbox and changes entries in it, all under the one key of
 * inboxQuery. Two predicates tell which ids are read by being seen and which recalls are still to
 * be reported as viewed. The changes go through changeInbox with copied entries, so screens
 * reading the query follow them. Reporting a view posts to the service first and marks the notice
 * afterwards, whereas an answered recall is just patched here.
 */
import type { QueryClient } from "@tanstack/react-query"
import { postAction } from "@/core/api/actions"
import { channelMatchesQuery } from "@/core/queries/channelMatches"
import { type InboxNotice, inboxQuery } from "@/core/queries/inbox"
import { changeInbox, restartFetch } from "@/core/queries/inboxChanges"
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

/** The home asks how a meetup went only while this notice is unread. */
const asksOnHome = ({ kind }: InboxNotice) => kind === "meetup_receipt"

/** True for unread entries that the member reads by seeing them; the other notices wait to be acted on. */
export function isReadBySeeing(cache: QueryClient, id: string): boolean {
  // Undefined until the inbox has loaded, and then no id counts. A received invitation merely has
  // to be unread; a notice must also be in read group "C" and not be the one the home asks about.
  const inbox = cache.getQueryData(queryKey)
  const isUnread = (entry: { id: string; read: boolean }) => entry.id === id && !entry.read
  return (
    inbox !== undefined &&
    (inbox.incoming.some(isUnread) ||
      inbox.sys.some((notice) => isUnread(notice) && readGroupOf(notice.kind) === "C" && !asksOnHome(notice)))
  )
}

/**
 * Ids that match nothing are ignored. An entry that is already read or not named is returned as
 * the same object, which lets memoized rows skip a redraw.
 */
export function showAsRead(cache: QueryClient, ids: readonly string[]): undefined {
  const asRead = <Entry extends { id: string; read: boolean }>(entry: Entry): Entry =>
    !entry.read && ids.includes(entry.id) ? { ...entry, read: true } : entry
  changeInbox(cache, (inbox) => ({
    ...inbox,
    incoming: inbox.incoming.map(asRead),
    sys: inbox.sys.map(asRead),
  }))
}

/**
 * The double negation turns the undefined of an inbox that isn't loaded into false.
 */
export const isOpenRecall = (cache: QueryClient, id: string): boolean =>
  !!cache
    .getQueryData(queryKey)
    ?.sys.some((notice) => notice.id === id && shouldReportContextRelayRecallViewed(notice))

export async function reportRecallViewed(cache: QueryClient, id: string): Promise<void> {
  // Taken before the request, so that the answer can be matched to the member who asked. If
  // another session has begun meanwhile, the cache is left alone. If the post rejects, the error
  // goes to the caller and the notice stays unread.
  const identity = holdIdentity()
  await postAction(RECALL_PATH, buildContextRelayRecallBody(id, "viewed"), identity)
  if (identity.isCurrent()) showAsRead(cache, [id])
}

/** An answered recall changes without waiting for the service's list. */
export function showAsAnswered(cache: QueryClient, id: string, patch: RecallPayload): void {
  // The patch is laid over the old payload: fields it names win, the others stay. Answering also
  // marks the notice as read.
  changeInbox(cache, (inbox) => ({
    ...inbox,
    sys: inbox.sys.map((notice) =>
      notice.id === id ? { ...notice, read: true, payload: { ...notice.payload, ...patch } } : notice,
    ),
  }))
  // A list requested before the answer could still hold the old notice and would overwrite this
  // change when it arrives.
  restartFetch(cache)
}
