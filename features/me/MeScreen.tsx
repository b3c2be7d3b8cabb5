/*
 * Puts together the member's own tab, from banners and dossier down to the closing section. Home
 * starts the reads that shape the top, keeps the content unseen until they have answered, and then
 * mounts the remaining sections through OneByOne. The profile and invite reads are shared: the
 * same result feeds the dossier, the voyage panel and their own sections. A profile marked as a
 * fallback swaps the voyage panel for a notice with a retry.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { PORTRAIT_ASSESSMENT_TOTAL } from "@/core/progression/merit"
import { badgesQuery } from "@/core/queries/badges"
import { deedCheckinsQuery } from "@/core/queries/deedCheckins"
import { ALL_DINNERS } from "@/core/queries/dinner"
import { inboxQuery } from "@/core/queries/inbox"
import { inviteCodeQuery } from "@/core/queries/inviteCode"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { ownTitleQuery } from "@/core/queries/titles"
import { visitorsPeekQuery } from "@/core/queries/visitors"
import { useUser } from "@/core/session/InviteAuthProvider"
import type { AuthUser } from "@/core/session/records"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { Page, PageScroll } from "@/ui/Page"
import { RefreshButton } from "@/ui/RefreshButton"
import { isSelfDiscoverable } from "@/ui/selfDiscoverable"
import { TopBar } from "@/ui/TopBar/TopBar"
import { useRefresh } from "@/ui/useRefresh"
import { UNSEEN, useTogether } from "@/ui/useTogether"
import { CardAlbumStrip } from "./album/CardAlbumStrip"
import { BioSection } from "./card/BioSection"
import { CardSection } from "./card/CardSection"
import { CircleSection } from "./circle/CircleSection"
import { Dossier } from "./dossier/Dossier"
import { Banners } from "./home/Banners"
import { Closing } from "./home/Closing"
import { FallbackNotice } from "./home/FallbackNotice"
import { hasAnswered, LastRoom } from "./home/LastRoom"
import { OneByOne } from "./home/OneByOne"
import { useLeave } from "./home/useLeave"
import { useLitDims } from "./home/useLitDims"
import { useOwnProfile } from "./home/useOwnProfile"
import { useTabQuery } from "./home/useTabQuery"
import { InviteSection } from "./invite/InviteSection"
import { LinkSection } from "./links/LinkSection"
import { EXPLORE_LINKS, FIND_LINKS } from "./links/links"
import { BadgesSection } from "./memories/BadgesSection"
import { DinnerSection } from "./memories/DinnerSection"
import { VoyageProgress } from "./voyage/VoyageProgress"

/**
 * Used for the page and for the album strip, which works out its slots from it; the two must agree
 * or the cards won't fit the column.
 */
const CONTENT_WIDTH = 760
const GAP = 16

/**
 * Home is mounted only with a user, so the queries in it can rely on user.id.
 */
export function MeScreen() {
  const { user } = useUser()
  return (
    <Page width={CONTENT_WIDTH} header={<TopBar />}>
      {user && <Home user={user} />}
    </Page>
  )
}

function Home({ user }: { user: AuthUser }) {
  const profileRead = useOwnProfile()
  const inviteRead = useTabQuery(inviteCodeQuery(user.id))
  // dimsDone may be undefined. The dossier takes that as 0, while the album strip gets it
  // unchanged and shows a dash.
  const lit = useLitDims(user.id)
  const leave = useLeave()
  // One pull or press of the refresh button renews all of these, including queries that the
  // sections further down show. A new section's query belongs here if it is to be renewed as well.
  const refresh = useRefresh([
    ownProfileQuery(),
    inviteCodeQuery(user.id),
    visitorsPeekQuery(),
    inboxQuery(),
    badgesQuery(),
    deedCheckinsQuery(user.id),
    ALL_DINNERS,
  ])
  // Each of them adds a line or a panel near the top, and would push down all that follows.
  const banners = [useTabQuery(visitorsPeekQuery()), useTabQuery(inboxQuery())]
  // The profile and the two banner reads decide the layout at the top; the three in the next list
  // fill in details of the dossier.
  const first = [profileRead, ...banners]
  const others = [inviteRead, useTabQuery(ownTitleQuery()), useTabQuery(deedCheckinsQuery(user.id))]
  // Fixed at the first render. If these three had already answered by then, the tab need not wait
  // for the others; an answer that comes later doesn't change this value.
  const [isKnown] = useState(first.every(hasAnswered))
  // Without that head start, all six reads must have answered. On a first visit with the profile
  // and banners in but the title still open, the tab stays unseen.
  const isDrawn = useTogether({ areRead: isKnown || [...first, ...others].every(hasAnswered) })
  // Undefined until there is data. The voyage room below is then still mounted, though empty,
  // because only a true isFallback removes it.
  const profile = profileRead.data
  // Stays undefined while the invite read has no data, which is not the same as nobody invited.
  const inviteCount = inviteRead.data?.usedCount

  return (
    <PageScroll testID="me-scroll" gap={GAP} refresh={refresh} contentContainerStyle={!isDrawn && UNSEEN}>
      <LastRoom of="banners" userId={user.id} reads={banners} style={styles.room}>
        <Banners />
      </LastRoom>
      <ErrorCatcher resetKey={profile}>
        <LastRoom of="dossier" userId={user.id} reads={[profileRead, ...others]}>
          <Dossier
            user={user}
            profile={profile}
            inviteCount={inviteCount}
            completedAssessments={lit.dimsDone ?? 0}
            refreshButton={<RefreshButton {...refresh} />}
          />
        </LastRoom>
      </ErrorCatcher>
      {/* What they read would take its turn before the reads above. */}
      {isDrawn && (
        <OneByOne>
          {!profile?.isFallback && (
            <LastRoom of="voyage" userId={user.id} reads={[profileRead]} style={styles.room}>
              {profile && (
                <View style={styles.voyage}>
                  <VoyageProgress
                    portraitPct={profile.portraitPct ?? 0}
                    discoverable={isSelfDiscoverable(profile)}
                    inviteCount={inviteCount}
                  />
                </View>
              )}
            </LastRoom>
          )}
          <CardAlbumStrip
            {...lit}
            total={PORTRAIT_ASSESSMENT_TOTAL}
            maxContentWidth={CONTENT_WIDTH}
            ownerUserId={user.id}
          />
          {profile?.isFallback && <FallbackNotice onRetry={() => profileRead.refetch()} leave={leave} />}
          <CardSection read={profileRead} />
          {profile && <BioSection profile={profile} />}
          <CircleSection read={profileRead} />
          <LinkSection title="section_find" links={FIND_LINKS} />
          <LinkSection title="section_explore" links={EXPLORE_LINKS} completedAssessments={lit.dimsDone} />
          <InviteSection read={inviteRead} />
          <BadgesSection />
          <DinnerSection />
          <Closing leave={leave} />
        </OneByOne>
      )}
    </PageScroll>
  )
}

/**
 * The scroll view puts 16 between its children. A room's margin of -16 cancels that, so an empty
 * one takes up no space, and the voyage panel adds the 16 again as padding when it has content.
 */
const styles = StyleSheet.create({
  // Brings its own distance to what follows, since it may be empty.
  room: { marginBottom: -GAP },
  voyage: { paddingBottom: GAP },
})
