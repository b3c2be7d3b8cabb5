/*
 * Shows the share card studio in a centred sheet under a two-coloured bar. The window's size and
 * safe area are read here and turned into the sheet's limits and the isWide flag, which the studio
 * follows in its own layout. Closing is left to the caller: the sheet and its content get the same
 * onClose.
 */
import { StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { MARITIME, maritimeShadow } from "@/ui/palette"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { Text } from "@/ui/Text"
import { useResponsiveViewport } from "@/ui/useResponsiveViewport"
import { PosterStudio } from "./PosterStudio"
import type { UndertowPosterInput } from "./posterModel"
import { UNDERTOW_POSTER } from "./posterTables"

const WIDE_WINDOW = 820

export function PosterSheet({ post, onClose }: { post: UndertowPosterInput; onClose: () => void }) {
  const { width, height } = useResponsiveViewport()
  const { top, bottom } = useSafeAreaInsets()
  const isWide = width >= WIDE_WINDOW
  // The phone's bars lie over the window, and would cover the buttons at the sheet's end.
  const maxHeight = 0.94 * (height - top - bottom)
  // A narrow window keeps 16 free in all: 390 gives a sheet of 374, while 600 stops at 480. At
  // 820, the first wide window, the sheet is 804, and from 976 on it stays at 960.
  const size = { width: Math.min(width - 16, isWide ? 960 : 480), maxHeight }
  return (
    <Sheet look="centered" label="制成分享卡" onClose={onClose}>
      <View style={[styles.sheet, size]}>
        <View style={styles.bar}>
          <View style={styles.cobalt} />
          <View style={styles.red} />
        </View>
        <SheetContent
          kicker="SHARE CARD · LIVE PREVIEW"
          title="制成分享卡"
          onClose={onClose}
          closeDescription="关闭分享卡"
          header={
            <Text variant="caption" tone="dim" style={styles.line}>
              限色技术档案 · 真实正文动态排版
            </Text>
          }
        >
          {/* Anew for every change of the post, so that an export of the earlier poster keeps no button busy. */}
          <PosterStudio key={JSON.stringify(post)} post={post} isWide={isWide} />
        </SheetContent>
      </View>
    </Sheet>
  )
}

/**
 * The hidden overflow cuts the bar to the sheet's rounded corners. Its two colours share the width
 * four to one.
 */
const styles = StyleSheet.create({
  sheet: {
    overflow: "hidden",
    borderRadius: 10,
    backgroundColor: MARITIME.paperSoft,
    ...maritimeShadow(0.3),
  },
  bar: { flexDirection: "row", height: 5 },
  cobalt: { flex: 4, backgroundColor: UNDERTOW_POSTER.cobalt },
  red: { flex: 1, backgroundColor: UNDERTOW_POSTER.red },
  line: { paddingHorizontal: 20 },
})
