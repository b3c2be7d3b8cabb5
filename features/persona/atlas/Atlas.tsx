/*
 * Shows the member's tests as a windowed list whose heading panels and filter scroll along with
 * the cards. The done ids, the results stored here and the service's keys are combined into cards;
 * the chosen mode and the number of columns then turn the cards into rows. Rows are measured as
 * they are laid out, and the heights go back to the list. When `retrySync` is given, a notice
 * offers the retry and the progress panel is told that its count may be incomplete.
 */
import { useState } from "react"
import { FlatList, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { CloseLink } from "@/ui/headers/CloseLink"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { Page } from "@/ui/Page"
import { Text } from "@/ui/Text"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { leaveTests } from "../runner/testNavigation"
import type { OwnPersonas } from "../useOwnPersonas"
import { AtlasHeader } from "./AtlasHeader"
import { AtlasRowView } from "./AtlasRowView"
import { ATLAS_PAGE_WIDTH, atlasLayout } from "./atlasLayout"
import { atlasCards, atlasRows } from "./atlasRows"
import type { AtlasMode } from "./atlasTables"
import { ModePanel } from "./ModePanel"
import { NextCardDossier } from "./NextCardDossier"
import { useRowHeights } from "./useRowHeights"

/** Every card fetches a full-size background, so little is drawn beyond the screen. */
const LAZY_WALL = {
  initialNumToRender: 4,
  maxToRenderPerBatch: 3,
  updateCellsBatchingPeriod: 50,
  windowSize: 3,
  removeClippedSubviews: true,
}

/** All tests as a wall of small posters. */
export function Atlas({ own: { doneIds, stored, remoteKeys, retrySync } }: { own: OwnPersonas }) {
  // Kept only while the atlas is mounted, so it opens on the full wall each time.
  const [mode, setMode] = useState<AtlasMode>("all")
  const { contentWidth, columns, cardWidth } = atlasLayout(useResponsiveWidth())
  const { bottom } = useSafeAreaInsets()
  const cards = atlasCards({ doneIds, stored, remoteKeys })
  const rows = atlasRows(cards, mode, columns)
  // Counted from all done tests and not from the filtered rows, so the figure in the captain
  // heading stays the same when the mode changes.
  const doneCount = doneIds.length
  // `getItemLayout` lets the list place rows that it has not drawn, which works only if a row is
  // as tall as promised; hence the `minHeight` by kind. The measured view sits inside the one with
  // that minimum, because measuring the outer one would return the minimum itself and a height
  // could never shrink again.
  const { heights, getItemLayout, measureHeader, measureRow } = useRowHeights(rows, cardWidth)
  return (
    <Page
      width={ATLAS_PAGE_WIDTH}
      header={<AtlasHeader action={<CloseLink label="返回" onPress={leaveTests} />} />}
    >
      <FlatList
        {...LAZY_WALL}
        testID="atlas-list"
        data={rows}
        getItemLayout={getItemLayout}
        renderItem={({ item }) => (
          <View style={{ minHeight: heights[item.kind] }}>
            <View onLayout={({ nativeEvent }) => measureRow(item.kind, Math.ceil(nativeEvent.layout.height))}>
              <AtlasRowView row={item} cardWidth={cardWidth} doneCount={doneCount} />
            </View>
          </View>
        )}
        ListHeaderComponent={
          <View onLayout={measureHeader} style={styles.panels}>
            {retrySync && (
              <LoadFailedNotice
                compact
                label="测评进度没读出来 · 下面只有这台设备记得的"
                onRetry={retrySync}
              />
            )}
            <NextCardDossier doneIds={doneIds} isIncomplete={!!retrySync} />
            <ModePanel cards={cards} mode={mode} onChange={setMode} />
          </View>
        }
        ListFooterComponent={
          <Text variant="caption" tone="dim" centered style={styles.footer}>
            ✦ 每一种人格，都是一张独特的航海海报。理解自己，遇见同频的船员。 ✦
          </Text>
        }
        contentContainerStyle={[styles.wall, { width: contentWidth, paddingBottom: bottom + 28 }]}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  wall: { alignSelf: "center" },
  panels: { gap: 12, paddingTop: 14 },
  footer: { paddingTop: 14 },
})
