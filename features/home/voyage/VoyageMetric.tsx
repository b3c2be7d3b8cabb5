/*
 * Shows one reading as a tile: a large figure, its label, and a cue with an arrow. A reading
 * without a `value` makes the tile wait: it shows a dash, is dimmed and ignores presses until the
 * parent passes a figure. The tile keeps no state but whether the pointer is over it.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { haptics } from "@/platform/haptics"
import { FittedLine } from "@/ui/FittedLine"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/**
 * The keys double as the allowed roles, so the arrow and the role that screen readers hear can't
 * disagree.
 */
const ARROWS = { link: "→", button: "↓" }

export type MetricReading = {
  /** Without one the tile is still waiting for its record, and can't be pressed. */
  value?: string
  unit?: string
  label: string
  cue?: string
  /**
   * Read out in place of the tile's separate texts, so it has to make sense alone.
   */
  description: string
}

type VoyageMetricProps = MetricReading & {
  testID: string
  hint: string
  /** A link opens a page; a button scrolls down this one. */
  role?: keyof typeof ARROWS
  accent?: string
  onPress: () => void
}

export function VoyageMetric(props: VoyageMetricProps) {
  const { value, unit, label, cue, description, hint, role = "link", accent = MARITIME.ink } = props
  const [isHovered, setIsHovered] = useState(false)
  // Only a missing value waits. A figure of nought arrives as the string "0" and is shown like the
  // others.
  const isWaiting = value === undefined
  return (
    <Pressable
      testID={props.testID}
      role={role}
      aria-label={description}
      accessibilityHint={hint}
      disabled={isWaiting}
      onPress={() => {
        // The tick comes first, so it is felt before the page changes or scrolls.
        haptics.selectionTick()
        props.onPress()
      }}
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
      style={[styles.tile, isHovered && styles.lit, isWaiting && styles.waiting]}
      pressedStyle={styles.lit}
    >
      <View style={styles.figure}>
        {/* Measured anew for each value: a browser would first cut it to the width of the dash. */}
        <FittedLine key={value} smallestScale={0.72} style={[styles.value, { color: accent }]}>
          {value ?? "—"}
        </FittedLine>
        {!!unit && <Text style={[styles.unit, { color: accent }]}>{unit}</Text>}
      </View>
      <Text variant="caption" tone="soft" centered style={styles.label}>
        {label}
      </Text>
      {!!cue && (
        <Text variant="meta" tone="brass" centered style={styles.cue}>
          {`${cue}\u00a0${ARROWS[role]}`}
        </Text>
      )}
    </Pressable>
  )
}

/**
 * With `flex: 1` and `minWidth: 0` a long figure can't widen its tile at its neighbours' cost; it
 * is scaled down instead. `lit` serves both hovering and pressing.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, minWidth: 0, minHeight: 88, paddingHorizontal: 3, paddingVertical: 6, borderRadius: 6 },
  lit: { backgroundColor: MARITIME.picked },
  waiting: { justifyContent: "center", opacity: 0.72 },
  figure: { flexDirection: "row", alignItems: "baseline", justifyContent: "center", gap: 1 },
  value: { flexShrink: 1, fontFamily: FONT.serif, fontSize: 25, lineHeight: 36, fontWeight: "900" },
  unit: { fontFamily: FONT.serif, fontSize: 13, fontWeight: "700" },
  label: { fontSize: 11 },
  cue: { marginTop: 3, fontSize: 10, lineHeight: 15 },
})
