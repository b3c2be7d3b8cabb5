/*
 * Gathers the member's invitations, matches, pods and notices in one list with a segment bar on
 * top. All sources are read whichever segment is open, because the bar counts what is unread in
 * each; the chosen place then decides which entries are drawn and which read the list reports on.
 * The member's reflections head the same scroll, so their height is shared with the tabs, the
 * header and the code that keeps entries in place. Entries are held back until the pieces above
 * them are ready.
 */
import { useQuery } from "@tanstack/react-query"
import { useEffect, useState } from "react"
import { StyleSheet, type ViewStyle } from "react-native"
import { channelMatchesQuery } from "@/core/queries/channelMatches"
import { inboxQuery } from "@/core/queries/inbox"
import { podListQuery } from "@/core/queries/pods"
import { useUserKind } from "@/core/queries/portraitPct"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { shipnewsExcluded } from "@/shell/notificationKinds"
import { inboxUnreadCounts } from "@/shell/unreadCounts"
import { useIsHidden } from "@/ui/hiddenItems"
import { Page } from "@/ui/Page"
import { ReadList } from "@/ui/ReadList"
import { TabbedScroll } from "@/ui/TabbedScroll"
import { TopBar } from "@/ui/TopBar/TopBar"
import { useOwnTexts } from "@/ui/texts/locale"
import { useIsInFront } from "@/ui/useIsInFront"
import { UNSEEN, useTogether } from "@/ui/useTogether"
import { type EntryActions, EntryView } from "./inbox/EntryView"
import { preloadNotices } from "./inbox/entryPieces"
import { InboxHeading } from "./inbox/InboxHeading"
import { entryKey, inboxEntries } from "./inbox/inboxEntries"
import { SEGMENT_QUERIES } from "./inbox/inboxRecords"
import { INVITES_NOT_LOADED } from "./inbox/invite/inviteTexts"
import { useInviteAnswer } from "./inbox/invite/useInviteAnswer"
import { ListHeader } from "./inbox/ListHeader"
import { NoInvitesReceived, NoInvitesSent } from "./inbox/NoInvites"
import { SegmentBar } from "./inbox/SegmentBar"
import { useEntriesOnTop } from "./inbox/useEntriesOnTop"
import { useInboxPlace } from "./inbox/useInboxPlace"
import { useLinkedMatch } from "./inbox/useLinkedMatch"
import { useLocalOnlyInvites } from "./inbox/useLocalOnlyInvites"
import { useReadBySight } from "./inbox/useReadBySight"
import { useReflectionsRoom } from "./inbox/useReflectionsRoom"
import { useIsWide } from "./lists/useIsWide"
import { useMarkInboxRead } from "./useMarkInboxRead"

type InboxScreenProps = {
  /** The part that a link asks for. */
  tab?: string
  /** The match that a link asks for stands first. */
  matchId?: string
}

/** Where everything arrives that others, or the service, send to the member. */
export function InboxScreen({ tab, matchId }: InboxScreenProps) {
  const notLoaded = useOwnTexts(INVITES_NOT_LOADED)
  // Undefined while nobody is signed in; the reflections and the locally kept invitations are
  // looked up by it.
  const ownerUserId = useAuth().user?.id
  const isInFront = useIsInFront()
  const isWide = useIsWide()
  const { place, goTo } = useInboxPlace(tab)
  const { segment, chip } = place

  // Read first, since it takes two requests in turn.
  const [reflectionsHeight, setReflectionsHeight] = useState(0)
  // The height goes round in a circle: it is kept here, goes in with the owner's id, and is set
  // through the pair given to `useEntriesOnTop` below.
  const { isKnown, room } = useReflectionsRoom(ownerUserId, reflectionsHeight)
  // Coming back within ten seconds uses the cached answer; after that, the old one is shown while
  // a new one is fetched. Matches and pods get twenty seconds.
  const inbox = useQuery({ ...inboxQuery(), staleTime: 10_000 })
  const matches = useQuery({ ...channelMatchesQuery(), staleTime: 20_000, retry: false })
  const pods = useQuery({ ...podListQuery(), staleTime: 20_000 })
  const userKind = useUserKind()
  // Invitations and notices come in one answer, so `meet` and `sys` share a query. Loading,
  // failure and retry of the list follow this query alone, and a failed read elsewhere doesn't
  // replace the open segment.
  const listQuery = { meet: inbox, match: matches, pod: pods, sys: inbox }[segment]

  const isHidden = useIsHidden()
  const isReported = (id: string) => isHidden("inbox", id)
  const outgoing = inbox.data?.outgoing
  // The last argument holds only while the member is looking at the sent invitations: the screen
  // in front, the `meet` segment and the `out` chip.
  const { localOnly, forget } = useLocalOnlyInvites(
    ownerUserId,
    outgoing,
    isInFront && segment === "meet" && chip === "out",
  )
  // An inbox not yet read gives an empty list. The filtered notices serve both the entries and the
  // unread count, so the bar doesn't count a notice that the list leaves out.
  const notices = (inbox.data?.sys ?? []).filter(
    (notice) => !shipnewsExcluded(notice) && !isReported(notice.id),
  )
  // The match named by a link affects the list only; the unread count below still uses the plain
  // `matches.data`.
  const matchList = useLinkedMatch(matchId, matches, isInFront)
  const entries = inboxEntries(place, {
    inbox,
    matches: matchList,
    pods,
    notices,
    localOnly,
    isReported,
    matchId,
  })
  // Stays undefined until the inbox is read, and otherwise swaps in the filtered notices.
  const unread = inboxUnreadCounts(inbox.data && { ...inbox.data, sys: notices }, matches.data, pods.data)

  // `answers` goes to each entry beside the actions, so an entry can tell which answers are under
  // way.
  const { run: answer, underWay: answers } = useInviteAnswer()
  const markInboxRead = useMarkInboxRead()
  const { listProps, noticeDrawn, entriesMoved } = useReadBySight(isInFront, markInboxRead)
  // The reflections head the list, and would push the entries down.
  const isDrawn = useTogether({ isReady: !listQuery.isPending, areRead: isKnown })
  // Serves the header's style alone: the header is drawn as `UNSEEN` as long as neither this nor
  // `isDrawn` holds.
  const isListLate = useTogether({ isReady: listQuery.isPending, areRead: false })
  // Undefined means that the entries are still held back, while an empty array means there are
  // none, which is when the list has its empty notice to show.
  const drawnEntries = isDrawn ? entries : undefined
  // The first argument is false for entries held back and for an empty list alike, as neither has
  // anything to keep in place.
  const { listRef, onScroll, reflections } = useEntriesOnTop(
    !!drawnEntries?.length,
    isKnown,
    [reflectionsHeight, setReflectionsHeight],
    entriesMoved,
  )
  const hasNotices = notices.length > 0
  // Depends on the yes or no and not on `notices`, which `filter` builds anew on each render and
  // which would run the effect every time.
  useEffect(() => {
    if (hasNotices) preloadNotices()
  }, [hasNotices])

  // Arrow functions keep their identity one by one. Methods would change with the object, and every entry be redrawn.
  const actions: EntryActions = {
    answer,
    retracted: forget,
    // Wraps the single id in an array, since the same function marks several at once for
    // `useReadBySight`.
    readOne: (id) => markInboxRead([id]),
    noticeDrawn,
    // Reads again what the open segment shows; for `meet` and `sys` that is the whole inbox.
    reload: () => listQuery.refetch(),
  }

  // The heading and the list refresh the same `SEGMENT_QUERIES` entry, so both act on the open
  // segment. The list starts with two entries and adds at most three per batch, which keeps the
  // first drawing short.
  return (
    <Page header={<TopBar />} textureOpacity={isWide ? 0.18 : 0.12}>
      <ReadList
        ref={listRef}
        testID="inbox-list"
        onScroll={onScroll}
        renderScrollComponent={(scroll) => (
          <TabbedScroll
            {...scroll}
            heading={<InboxHeading refreshes={SEGMENT_QUERIES[segment]} />}
            tabs={
              <SegmentBar current={segment} unread={unread} onSelect={(next) => goTo({ segment: next })} />
            }
            current={segment}
            sharedHeight={reflectionsHeight}
          />
        )}
        read={listQuery}
        refreshes={SEGMENT_QUERIES[segment]}
        items={drawnEntries}
        keyExtractor={entryKey}
        renderItem={(entry) => (
          <EntryView
            entry={entry}
            actions={actions}
            answers={answers}
            isReloading={listQuery.isFetching}
            userKind={userKind}
          />
        )}
        // Leaves the refresh button out: the heading has it.
        header={() => (
          <ListHeader
            reflections={reflections}
            hasReflections={reflectionsHeight > 0}
            reflectionsRoom={room}
            place={place}
            goTo={goTo}
            ownerUserId={ownerUserId}
            unreadInvites={unread.meet}
            // While the list waits for entries of its own, it says so itself.
            isLoading={inbox.isLoading && !listQuery.isLoading}
          />
        )}
        ListHeaderComponentStyle={!isDrawn && !isListLate && UNSEEN}
        empty={chip === "in" ? <NoInvitesReceived /> : <NoInvitesSent />}
        failed={notLoaded[chip]}
        gap={14}
        {...listProps}
        initialNumToRender={2}
        maxToRenderPerBatch={3}
        windowSize={10}
        removeClippedSubviews
        contentContainerStyle={styles.entries}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  // A browser would hold the entries in place too, but not always: `useEntriesOnTop` does it alone.
  entries: { paddingTop: 12, overflowAnchor: "none" } as ViewStyle,
})
