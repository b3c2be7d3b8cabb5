/*
 * Shows a placeholder page while the atlas has nothing to display: the header with a monogram, a
 * loading line, blank panels, the captains' heading and blank cards. It takes no props and holds
 * no state. The blank cards are mapped from CAPTAIN_FEATURES, so their number follows the table.
 */
import { StyleSheet, View } from "react-native"
import { Column } from "@/ui/Column"
import { LoadingLine } from "@/ui/LoadingLine"
import { Page } from "@/ui/Page"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { AtlasHeader } from "./AtlasHeader"
import { ATLAS_PAGE_WIDTH, CARD_GAP } from "./atlasLayout"
import { CAPTAIN_FEATURES } from "./atlasTables"
import { CaptainHeading } from "./CaptainHeading"

/**
 * Each height is also the React key of its block, so the values have to stay distinct.
 */
const PANEL_HEIGHTS = [180, 120, 56]

/**
 * Font scaling is off because the monogram stands in a fixed circle of 44, which larger text would
 * overflow.
 */
const MONOGRAM_TYPE = { variant: "kicker", tone: "gold", allowFontScaling: false } as const

/** The outline of the atlas, until the screen knows what to show. */
export function PickerLoading() {
  const monogram = (
    <View aria-hidden style={styles.monogram}>
      <Text {...MONOGRAM_TYPE} bold>
        KQ
      </Text>
      <Text {...MONOGRAM_TYPE}>VOY</Text>
    </View>
  )
  return (
    <Page width={ATLAS_PAGE_WIDTH} header={<AtlasHeader emblem={monogram} />}>
      <Column style={styles.column}>
        <LoadingLine inline text="正在生成你的航图…" />
        {PANEL_HEIGHTS.map((height) => (
          <View key={height} style={[styles.block, { height }]} />
        ))}
        <CaptainHeading />
        <View style={styles.cards}>
          {CAPTAIN_FEATURES.map(({ no }) => (
            <View key={no} style={[styles.block, styles.card]} />
          ))}
        </View>
      </Column>
    </Page>
  )
}

/**
 * Four cards at 22% take 88% of a row and leave room for the gaps; a fifth would pass 100% and
 * wraps. flexGrow then shares out the rest.
 */
const styles = StyleSheet.create({
  monogram: {
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 22,
    backgroundColor: MARITIME.ink,
  },
  column: { gap: 12, paddingTop: 14 },
  block: { borderRadius: 6, backgroundColor: withAlpha(MARITIME.brassDeep, 0.08) },
  cards: { flexDirection: "row", flexWrap: "wrap", gap: CARD_GAP },
  card: { flexGrow: 1, flexBasis: "22%", height: 132 },
})
