import { type ReactNode, useRef } from "react"
import { type ScrollView, StyleSheet, View } from "react-native"
import { useColumnMargin } from "../../Column"
import { FONT } from "../../fonts"
import { MARITIME } from "../../palette"
import { SidewaysScroll } from "../../SidewaysScroll"
import { Text } from "../../Text"
import { MERIT_COLORS } from "../tierLooks"

export const SIDE_SCROLL_GAP = 10
/** Between the panel's edge and what stands on it. */
export const EXPLANATION_SPACING = 18

export const MERIT_TYPE = StyleSheet.create({
  name: { fontFamily: FONT.serif, fontSize: 13, lineHeight: 19, fontWeight: "900", color: MERIT_COLORS.ink },
  body: { fontFamily: FONT.serif, fontSize: 11.5, lineHeight: 18, color: MARITIME.dim },
})

export function SectionTitle({ title }: { title: string }) {
  return (
    <View style={styles.titleRow}>
      <View style={styles.bar} />
      <Text role="heading" variant="title" style={styles.title}>
        {title}
      </Text>
    </View>
  )
}

/** `count` of `n` stars are lit. */
export function Stars({ count, n = 7, size = 12 }: { count: number; n?: number; size?: number }) {
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      style={[styles.stars, { fontSize: size, lineHeight: size + 3 }]}
    >
      {"★".repeat(count)}
      <Text style={styles.unlit}>{"★".repeat(n - count)}</Text>
    </Text>
  )
}

/**
 * A row wider than the panel, which opens with the point `middle` in view. It takes the focus, so that a keyboard can
 * scroll it.
 */
export function SideScroll({ middle = 0, children }: { middle?: number; children: ReactNode }) {
  const scroll = useRef<ScrollView>(null)
  // In a wide window the other column stands there.
  const inset = useColumnMargin() && EXPLANATION_SPACING
  return (
    <SidewaysScroll
      ref={scroll}
      onLayout={({ nativeEvent }) =>
        scroll.current?.scrollTo({ x: inset + middle - nativeEvent.layout.width / 2, animated: false })
      }
      inset={inset}
      tabIndex={0}
      style={styles.scroll}
      contentContainerStyle={styles.row}
    >
      {children}
    </SidewaysScroll>
  )
}

const styles = StyleSheet.create({
  titleRow: { flexDirection: "row", alignItems: "center", gap: 8 },
  bar: { width: 5, height: 18, borderRadius: 1, backgroundColor: MERIT_COLORS.gold },
  title: { flexShrink: 1, fontSize: 17, lineHeight: 24 },
  stars: { fontFamily: FONT.mono, letterSpacing: 1.5, color: MERIT_COLORS.star },
  unlit: { color: MERIT_COLORS.faint },
  scroll: { flexGrow: 0 },
  row: { gap: SIDE_SCROLL_GAP },
})
