/*
 * Lays out the member's collection as a column of shelves. One hook reads the records, and the
 * screen hands each shelf its part, together with a card width worked out once so that the shelves
 * line up. That width follows the window at first and then the measured content.
 */
import { useState } from "react"
import { Deferred } from "@/ui/Deferred"
import { Page, PageScroll } from "@/ui/Page"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { AlbumPanel } from "./parts/AlbumPanel"
import { CARD_ALBUM_MAX_CONTENT_WIDTH, cardAlbumLayoutForWidth } from "./parts/cardAlbumLayout"
import { useAlbumRecords } from "./parts/useAlbumRecords"
import { PersonaShelf } from "./persona/PersonaShelf"
import { ProbeArchive } from "./probes/ProbeArchive"
import { ReportArchive } from "./reports/ReportArchive"
import { StanceArchive } from "./stances/StanceArchive"
import { StancePosterWall } from "./stances/StancePosterWall"
import { VoyageShelf } from "./voyage/VoyageShelf"

const TEXTS = {
  title: ["我的卡册", "My card album"],
  motto: ["攒下来的每一张，都是你留在漾里的坐标。", "Every saved card marks a point in your journey."],
} as const

/** All that the member has collected. It only reads: each card is made, and reopened, on another screen. */
export function CardAlbumScreen() {
  const t = useOwnTexts(TEXTS)
  // `posters` feeds two shelves, the poster wall and the reports. `portrait` is used here for the
  // spinner alone.
  const { portrait, stances, posters, probes, expeditions } = useAlbumRecords()
  const windowWidth = useResponsiveWidth()
  // The cap changes at a window of 1040. Below that the page is at most 760 wide.
  const maxWidth = windowWidth >= 1040 ? CARD_ALBUM_MAX_CONTENT_WIDTH : 760
  // A browser's scroll bar takes its room from the column, which would push the last card out of each row.
  const [measuredWidth, setMeasuredWidth] = useState(maxWidth)
  // The narrowest of the three counts. A window of 800 caps the page at 760, and if a scroll bar
  // takes 15 of it, the cards are fitted into 745. Until the content has been measured, the third
  // equals the first cap and changes nothing.
  const { contentPadding, cardWidth } = cardAlbumLayoutForWidth(
    Math.min(windowWidth, maxWidth, measuredWidth),
    {
      nativePhone: true,
    },
  )
  // A reported width of 0 is ignored, or the cards would be laid out for no room at all. Posters
  // and probes don't hold the spinner.
  return (
    <Page title={t.title} backTo="/(tabs)/me" width={maxWidth} textureOpacity={0.22}>
      <PageScroll
        testID="card-album"
        contentContainerStyle={{ paddingHorizontal: contentPadding }}
        onContentSizeChange={(width) => width > 0 && setMeasuredWidth(width)}
      >
        <Text variant="meta" tone="dim">
          {t.motto}
        </Text>
        <PersonaShelf cardWidth={cardWidth} />
        <Deferred>
          <AlbumPanel>
            <StanceArchive stances={stances} cardWidth={cardWidth} />
            <StancePosterWall posters={posters} spectrum={stances.data} cardWidth={cardWidth} />
          </AlbumPanel>
          <ReportArchive posters={posters} cardWidth={cardWidth} />
          <ProbeArchive probes={probes} cardWidth={cardWidth} />
          <VoyageShelf expeditions={expeditions} />
        </Deferred>
        {(portrait.isLoading || stances.isLoading || expeditions.isLoading) && <Spinner />}
      </PageScroll>
    </Page>
  )
}
