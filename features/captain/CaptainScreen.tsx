/*
 * Stacks the blocks of the captain's page in one scrolling column, below a header that only keeps
 * the top inset free. The width is read here once, and the blocks that change shape get the same
 * `isWide` flag, so they switch together; the others adapt by wrapping.
 */
import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { Page, PageScroll } from "@/ui/Page"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { BroadcastStrip } from "./page/BroadcastStrip"
import { CaptainHeader } from "./page/CaptainHeader"
import { CaptainHero } from "./page/CaptainHero"
import { Commands } from "./page/Commands"
import { Facets } from "./page/Facets"
import { FleetAndQuote } from "./page/FleetAndQuote"
import { StatTiles } from "./page/StatTiles"

/**
 * The layout and the page width switch apart: at 1000 the blocks are wide already while the page
 * still gets 920, and from 1120 on it gets 1220.
 */
const WIDE_FROM = 820
const EXTRA_WIDE_FROM = 1_120

/** Who the captain is, how he steers for a member, and four ways to put him to work. */
export function CaptainScreen() {
  const width = useResponsiveWidth()
  const isWide = width >= WIDE_FROM
  return (
    <Page
      header={<SafeAreaView edges={["top"]} />}
      width={width >= EXTRA_WIDE_FROM ? 1_220 : 920}
      textureOpacity={0.18}
    >
      <PageScroll gap={18} contentContainerStyle={isWide ? styles.wide : styles.narrow}>
        <CaptainHeader isWide={isWide} />
        <CaptainHero isWide={isWide} />
        <StatTiles />
        <BroadcastStrip />
        <Facets />
        <Commands isWide={isWide} />
        <FleetAndQuote isWide={isWide} />
      </PageScroll>
    </Page>
  )
}

const styles = StyleSheet.create({
  wide: { paddingHorizontal: 28, paddingTop: 20, paddingBottom: 58 },
  narrow: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 58 },
})
