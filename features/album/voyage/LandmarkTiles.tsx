/*
 * Lays out a preview of landmarks in a grid that fits the window. `gridFor` turns the window's
 * width into a number of tiles and columns, and the list is cut to that number from the front. The
 * order is the caller's: `landmarkPreview` puts lit landmarks first, so they are the ones that
 * survive the cut.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { CAMPUS_TONE } from "@/ui/schoolColor"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import type { PreviewLandmark } from "./landmarkPreview"

const TEXTS = { lit: ["已点亮", "Lit"], unlit: ["未点亮", "Unlit"] } as const

/**
 * Each count fills whole rows: one row of 8 or 6, or two rows of 2 on narrow windows.
 */
function gridFor(windowWidth: number) {
  if (windowWidth >= 1040) return { count: 8, columns: 8 }
  return windowWidth >= 640 ? { count: 6, columns: 6 } : { count: 4, columns: 2 }
}

/** The first few landmarks, as many as the window has room for. */
export function LandmarkTiles({ landmarks }: { landmarks: PreviewLandmark[] }) {
  // The cell width below is rounded down to a tenth of a percent. Six columns give 16.6%, together
  // 99.6%; rounded up to 16.7% they would make 100.2% and the sixth would wrap.
  const { count, columns } = gridFor(useResponsiveWidth())
  return (
    <View style={styles.grid}>
      {landmarks.slice(0, count).map((landmark) => (
        <View
          key={`${landmark.campus}/${landmark.id}`}
          style={[styles.cell, { width: `${Math.floor(1000 / columns) / 10}%` }]}
        >
          <LandmarkTile landmark={landmark} />
        </View>
      ))}
    </View>
  )
}

function LandmarkTile({ landmark: { campus, name, collected } }: { landmark: PreviewLandmark }) {
  const t = useOwnTexts(TEXTS)
  // The campus colour is kept for lit landmarks; unlit ones look alike on both campuses.
  const color = collected ? CAMPUS_TONE[campus] : MARITIME.dim
  return (
    <View style={[styles.tile, collected && { borderColor: color, backgroundColor: withAlpha(color, 0.07) }]}>
      <View style={styles.topLine}>
        <Text variant="kicker" bold style={{ color }}>
          {campus.toUpperCase()}
        </Text>
        <Text aria-hidden variant="meta" style={{ color }}>
          {collected ? "◆" : "◇"}
        </Text>
      </View>
      <Text variant="heading" tone={collected ? "ink" : "dim"} numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <Text variant="meta" style={{ color }}>
        {collected ? t.lit : t.unlit}
      </Text>
    </View>
  )
}

/**
 * The grid's margin of -4 cancels the cells' padding at the outer edge, so tiles stand 8 apart yet
 * flush with the panel's other content.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", margin: -4 },
  cell: { padding: 4 },
  tile: {
    flexGrow: 1,
    minHeight: 72,
    justifyContent: "space-between",
    gap: 2,
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.veil,
  },
  topLine: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  name: { fontSize: 14, lineHeight: 20 },
})
