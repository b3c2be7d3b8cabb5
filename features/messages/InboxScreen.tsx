import { useQuery } from "@tanstack/react-query"
import { useRouter } from "expo-router"
import { useState } from "react"
import { FlatList, StyleSheet, View } from "react-native"
import { channelMatchesQuery } from "@/core/queries/channelMatches"
import { inboxQuery } from "@/core/queries/inbox"
import { podListQuery } from "@/core/queries/pods"
import { useUserKind } from "@/core/queries/portraitPct"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { shipnewsExcluded } from "@/shell/notificationKinds"
import { inboxUnreadCounts } from "@/shell/unreadCounts"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { listGap } from "@/ui/listGap"
import { MaritimeBackdrop } from "@/ui/panels/MaritimeBackdrop"
import { sizeClassFor } from "@/ui/TopBar/sizeClass"
import { TopBar } from "@/ui/TopBar/TopBar"
import { useIsInFront } from "@/ui/useIsInFront"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { type EntryActions, EntryView } from "./inbox/EntryView"
import { InboxHeading } from "./inbox/InboxHeading"
import { entryKey, inboxEntries } from "./inbox/inboxEntries"
import { dropSentInvite, markInboxRead, refetchInbox } from "./inbox/inboxRecords"
import { useInviteAnswer } from "./inbox/invite/useInviteAnswer"
import { ListHeader } from "./inbox/ListHeader"
import { NoInvitesReceived, NoInvitesSent } from "./inbox/NoInvites"
import { SegmentBar } from "./inbox/SegmentBar"
import { useInboxPlace } from "./inbox/useInboxPlace"
import { useLocalOnlyInvites } from "./inbox/useLocalOnlyInvites"
import { useReadBySight } from "./inbox/useReadBySight"
import { useRefresh } from "./inbox/useRefresh"

const EntryGap = listGap(14)

type InboxScreenProps = {
  /** The part that a link asks for. */
  tab?: string
  /** The match that a link asks for stands first. */
  matchId?: string
}

/** Where everything arrives that others, or the service, send to the member. */
export function InboxScreen({ tab, matchId }: InboxScreenProps) {
  const router = useRouter()
  const ownerUserId = useAuth().user?.id
  const isInFront = useIsInFront()
  const isWide = sizeClassFor(useResponsiveWidth()) === "wide"
  const { place, goTo } = useInboxPlace(tab)
  const { segment, chip } = place

  const inbox = useQuery({ ...inboxQuery(), staleTime: 10_000 })
  const matches = useQuery({ ...channelMatchesQuery(), staleTime: 20_000, retry: false })
  const pods = useQuery({ ...podListQuery(), staleTime: 20_000 })
  const userKind = useUserKind()
  const listQuery = { meet: inbox, match: matches, pod: pods, sys: inbox }[segment]
  const { isRefreshing, refresh } = useRefresh(segment)

  const [reported, setReported] = useState<ReadonlySet<string>>(new Set())
  const outgoing = inbox.data?.outgoing
  const { localOnly, forget } = useLocalOnlyInvites(
    ownerUserId,
    outgoing,
    isInFront && segment === "meet" && chip === "out",
  )
  const notices = (inbox.data?.sys ?? []).filter(
    (notice) => !shipnewsExcluded(notice) && !reported.has(notice.id),
  )
  const entries = inboxEntries(place, { inbox, matches, pods, notices, localOnly, reported, matchId })
  const unread = inboxUnreadCounts(inbox.data && { ...inbox.data, sys: notices }, matches.data, pods.data)

  const { answer, answeringId } = useInviteAnswer()
  const readBySight = useReadBySight(isInFront)

  function hideReported(id: string): void {
    setReported((others) => new Set(others).add(id))
    refetchInbox()
  }

  // Arrow functions keep their identity one by one. Methods would change with the object, and every entry be redrawn.
  const actions: EntryActions = {
    openProfile: (id) => {
      if (id) router.push({ pathname: "/profile/[id]", params: { id } })
    },
    openDm: (id) => router.push({ pathname: "/dm/[id]", params: { id } }),
    answer,
    hideReported,
    retracted: (id) => {
      forget(id)
      dropSentInvite(id)
    },
    readOne: (id) => markInboxRead([id]),
    reload: () => listQuery.refetch(),
  }

  const NoInvites = chip === "in" ? NoInvitesReceived : NoInvitesSent
  return (
    <MaritimeBackdrop textureOpacity={isWide ? 0.18 : 0.12}>
      <TopBar />
      <View style={[styles.column, styles.fixed, isWide && styles.wide]}>
        <InboxHeading isWide={isWide} isRefreshing={isRefreshing} onRefresh={refresh} />
        <SegmentBar current={segment} unread={unread} onSelect={(next) => goTo({ segment: next })} />
      </View>
      <FlatList
        testID="inbox-list"
        data={entries}
        keyExtractor={entryKey}
        renderItem={({ item: entry }) => (
          <ErrorCatcher>
            <EntryView
              entry={entry}
              actions={actions}
              answering={answeringId}
              isReloading={listQuery.isFetching}
              userKind={userKind}
            />
          </ErrorCatcher>
        )}
        ItemSeparatorComponent={EntryGap}
        ListHeaderComponent={
          <ListHeader
            place={place}
            goTo={goTo}
            ownerUserId={ownerUserId}
            unreadInvites={unread.meet}
            isLoading={inbox.isLoading}
          />
        }
        ListEmptyComponent={inbox.isLoading ? null : NoInvites}
        refreshing={isRefreshing}
        onRefresh={refresh}
        {...readBySight}
        initialNumToRender={2}
        maxToRenderPerBatch={3}
        windowSize={10}
        removeClippedSubviews
        contentContainerStyle={[styles.column, styles.entries, isWide && styles.wide]}
      />
    </MaritimeBackdrop>
  )
}

const styles = StyleSheet.create({
  column: { width: "100%", maxWidth: 1_760, alignSelf: "center", paddingHorizontal: 16 },
  wide: { paddingHorizontal: 40 },
  fixed: { gap: 10, paddingTop: 12, paddingBottom: 8 },
  entries: { paddingTop: 6, paddingBottom: 28 },
})
