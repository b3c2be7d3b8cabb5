/*
 * Draws the voyage map from two reads: the profile, which `Loaded` waits for, and the invite code,
 * which only supplies a count and falls back to 0. The window's width sets the column shared by
 * header and body as well as the wide layout. Neither read retries by itself.
 */
import { useQuery } from "@tanstack/react-query"
import { clamp } from "@/core/numbers"
import { inviteCodeQuery } from "@/core/queries/inviteCode"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { useUser } from "@/core/session/InviteAuthProvider"
import { ClosingHeader } from "@/ui/headers/ClosingHeader"
import { Loaded } from "@/ui/Loaded"
import { Page, PageScroll } from "@/ui/Page"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { CLOSE_VOYAGE } from "./brass/closeVoyage"
import { TakingBearings } from "./map/TakingBearings"
import { VoyageMap } from "./map/VoyageMap"

const PROFILE_FRESH_MS = 60_000
const WIDE_WINDOW = 720
const FAILED = { title: "航位同步失败", note: "画像数据暂时没有回来，稍后刷新即可继续。", retry: "重新同步" }

/**
 * From 720 up, 104 is left free and growth stops at 1520: a window of 1000 gives 896, one of 1700
 * gives 1520. Below 560 the result stays within 280 and 350, so 375 gives 335 and 500 gives 350.
 * In between, 600 gives 560.
 */
function columnWidthFor(windowWidth: number): number {
  if (windowWidth >= WIDE_WINDOW) return Math.min(windowWidth - 104, 1_520)
  return windowWidth < 560 ? clamp(windowWidth - 40, 280, 350) : windowWidth - 40
}

/** How far the member has come with their portrait and with inviting others. A visitor sees a sample. */
export function VoyageScreen() {
  const { user } = useUser()
  const profile = useQuery({ ...ownProfileQuery(), staleTime: PROFILE_FRESH_MS, retry: false })
  const invite = useQuery({ ...inviteCodeQuery(user?.id), retry: false })
  const windowWidth = useResponsiveWidth()
  const column = { maxWidth: columnWidthFor(windowWidth), paddingHorizontal: 0 }
  // Takes the place of the profile's own `refetch`, so that one retry renews the invite count too.
  // Without a user, `Promise.all` simply gets a plain value and no invite read is sent.
  const refetch = () => Promise.all([profile.refetch(), user && invite.refetch()])

  const header = <ClosingHeader title="出航地图" subtitle="VOYAGE MAP" close={CLOSE_VOYAGE} style={column} />
  return (
    <Page header={header} textureOpacity={0}>
      <PageScroll contentContainerStyle={[column, { paddingBottom: 52 }]}>
        <Loaded read={{ ...profile, refetch }} loading={<TakingBearings />} failed={FAILED}>
          {(record) => (
            <VoyageMap
              profile={record}
              // After a failure the banner says 0, so an earlier count must not stand below it.
              count={invite.isError ? 0 : (invite.data?.usedCount ?? 0)}
              isCountUnavailable={invite.isError}
              isSignedOut={record.isFallback || !user}
              isWide={windowWidth >= WIDE_WINDOW}
            />
          )}
        </Loaded>
      </PageScroll>
    </Page>
  )
}
