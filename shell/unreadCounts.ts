import { useQuery } from "@tanstack/react-query"
import { type ChannelMatches, channelMatchesQuery } from "@/core/queries/channelMatches"
import { type DmList, dmListQuery } from "@/core/queries/dmList"
import { type InboxPayload, inboxQuery } from "@/core/queries/inbox"
import { type PodList, podListQuery } from "@/core/queries/pods"
import { useIsHidden } from "@/ui/hiddenItems"
import { shipnewsExcluded } from "./notificationKinds"

const countWhere = <Item>(items: readonly Item[] | undefined, test: (item: Item) => boolean) =>
  items?.filter(test).length ?? 0

/** What waits for the member in each part of the inbox. A list that hasn't arrived counts as empty. */
export const inboxUnreadCounts = (
  inbox: InboxPayload | undefined,
  matches: ChannelMatches | undefined,
  pods: PodList | undefined,
) => ({
  meet: countWhere(inbox?.incoming, (invite) => invite.read !== true),
  match: countWhere(
    matches?.items,
    ({ status, viewerDismissed, viewerRevealed }) =>
      viewerDismissed !== true &&
      (status === "pending" || (status === "one_sided" && viewerRevealed !== true)),
  ),
  pod: countWhere(pods?.items, ({ unread = 0 }) => unread > 0),
  sys: countWhere(inbox?.sys, (notice) => notice.read !== true && !shipnewsExcluded(notice)),
})

export const dmUnreadCount = (list: DmList | undefined): number =>
  (list?.conversations ?? []).reduce((sum, { unread = 0 }) => sum + unread, 0)

export function useInboxUnread(enabled: boolean): number {
  const inbox = useQuery({ ...inboxQuery(), enabled, staleTime: 30_000 })
  const matches = useQuery({ ...channelMatchesQuery(), enabled, staleTime: 30_000, retry: false })
  const pods = useQuery({ ...podListQuery(), enabled, staleTime: 30_000 })
  const isHidden = useIsHidden()
  // A reported notice is listed nowhere any more, so nobody could mark it as read.
  const shown = inbox.data && {
    ...inbox.data,
    sys: inbox.data.sys.filter(({ id }) => !isHidden("inbox", id)),
  }
  const { meet, match, pod, sys } = inboxUnreadCounts(shown, matches.data, pods.data)
  return meet + match + pod + sys
}

export function useDmUnread(enabled: boolean): number {
  const list = useQuery({ ...dmListQuery(), enabled })
  return dmUnreadCount(list.data)
}

export function badgeText(count: number): string | undefined {
  if (count <= 0) return undefined
  return count > 99 ? "99+" : String(count)
}
