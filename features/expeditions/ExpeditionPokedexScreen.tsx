/*
 * Shows the member's archive: rank and unlock guide side by side, and below them a block of
 * landmarks for each campus that has a collection. One query feeds all of it, and the window's
 * width decides the padding and the number of columns. Until the archive is there, or after a
 * failed read, the notice with its retry takes the place of the upper pair.
 */
import { useQuery } from "@tanstack/react-query"
import { expeditionArchiveQuery } from "@/core/queries/expeditionArchive"
import { useUser } from "@/core/session/InviteAuthProvider"
import { NotLoaded } from "@/ui/Loaded"
import { MembersOnly } from "@/ui/MembersOnly"
import { Page, PageScroll } from "@/ui/Page"
import { SideBySide } from "@/ui/SideBySide"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { expeditionPokedexLayoutForWidth } from "./archive/archiveRules"
import { DexBlock } from "./archive/DexBlock"
import { RankPanel } from "./archive/RankPanel"
import { UnlockGuide } from "./archive/UnlockGuide"
import { EXPEDITION_CAMPUSES } from "./rules/vocabulary"

const GAP = 16

/**
 * Says outright that no progress is lost, because a blank archive could be taken for a reset.
 */
const FAILED = {
  title: "航海档案暂时没读出来",
  note: "这不是空档案，也不会清零你的进度。重新读取即可。",
  retry: "重新读取",
}

/** The member's rank, lifetime figures and the landmarks that their check-ins have lit. */
export function ExpeditionPokedexScreen() {
  // The hooks run before `MembersOnly` decides what to show, so the ID may still be undefined here
  // and the query has to cope with that.
  const read = useQuery(expeditionArchiveQuery(useUser().user?.id))
  const { contentPadding, wide, campusColumns, landmarkColumns } = expeditionPokedexLayoutForWidth(
    useResponsiveWidth(),
  )
  // Figures from before a failed read would look as if the last game had not counted.
  const archive = read.isError ? undefined : read.data
  // Without an archive, or without a collection for the campus, the entry is undefined and renders
  // nothing.
  const collections = EXPEDITION_CAMPUSES.map((campus) => {
    const collection = archive?.pokedex[campus]
    return (
      collection && (
        <DexBlock key={campus} campus={campus} collection={collection} columns={landmarkColumns} />
      )
    )
  })
  return (
    <MembersOnly testID="expedition_pokedex_auth_loading">
      <Page title="航海档案" backTo="/collection" width="full">
        <PageScroll
          testID="expedition_pokedex_fluid_grid_v2"
          gap={GAP}
          contentContainerStyle={{ paddingHorizontal: contentPadding, paddingTop: 14 }}
        >
          {archive ? (
            <SideBySide wide={wide} gap={GAP} shares={[1.08, 0.92]}>
              <RankPanel archive={archive} />
              <UnlockGuide archive={archive} />
            </SideBySide>
          ) : (
            <NotLoaded read={read} failed={FAILED} />
          )}
          <SideBySide wide={campusColumns === 2} gap={GAP}>
            {collections}
          </SideBySide>
        </PageScroll>
      </Page>
    </MembersOnly>
  )
}
