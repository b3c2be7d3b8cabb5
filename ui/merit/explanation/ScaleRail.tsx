/*
 * Draws a strip of fixed width that scrolls sideways: a gradient bar, a ring at each mark, a
 * larger ring at `pct`, and a row of labels below. The bar's rings and the labels take their
 * offsets in percent of equally wide boxes, so a label stands under its ring. `SideScroll` gets
 * the member's place in pixels and brings it to the middle when the row is laid out.
 */
import { StyleSheet, View } from "react-native"
import { PORTRAIT_MERIT_TIERS } from "@/core/progression/merit"
import { GradientFill } from "../../GradientFill"
import { Text } from "../../Text"
import { fmtPct, MERIT_COLORS } from "../tierLooks"
import { SideScroll } from "./pieces"

/**
 * The tiers give lower bounds alone, so the end of the scale is added here. Marks are also React
 * keys and must differ.
 */
const MARKS = [...PORTRAIT_MERIT_TIERS.map(({ minPct }) => minPct), 100]
/**
 * Positions are fractions of the bar, set apart from the tiers' bounds: moving a bound moves its
 * ring, but no colour.
 */
const METALS = [
  [0, "#F2E5C9"],
  [0.18, "#D5A962"],
  [0.32, "#B87840"],
  [0.46, "#D7D8D5"],
  [0.6, "#D8AE3D"],
  [0.73, "#C84A34"],
  [0.86, "#F4E6BA"],
  [1, "#1E1E1E"],
] as const
/**
 * Includes 8 px of padding on both sides, which leaves 744 for the percentages: 50% lies at 8 +
 * 372 = 380, the middle of the rail.
 */
const WIDTH = 760
const MARKER = 16
const LABEL_WIDTH = 54

/**
 * `left` places an edge, so the negative margin of half the size puts the ring's centre on the
 * point.
 */
const ring = (size: number, borderWidth: number, borderColor: string) =>
  ({
    position: "absolute",
    width: size,
    height: size,
    marginLeft: -size / 2,
    borderRadius: size / 2,
    borderWidth,
    borderColor,
    backgroundColor: MERIT_COLORS.paper,
  }) as const

/**
 * The end labels reach into the padding, flush with the rail, as centring them would push half of
 * their 54 px past the ends. At 50% a label begins at 372 - 27 = 345.
 */
function labelPlace(mark: number) {
  if (mark === 0) return { left: -MARKER / 2 } as const
  if (mark === 100) return { right: -MARKER / 2, textAlign: "right" } as const
  return { left: `${mark}%`, marginLeft: -LABEL_WIDTH / 2, textAlign: "center" } as const
}

/** The whole way from 0 to 100 percent, with a marker where the member stands. */
export function ScaleRail({ pct }: { pct: number }) {
  return (
    <SideScroll middle={(WIDTH * pct) / 100}>
      <View style={styles.rail}>
        <View style={styles.line}>
          <View style={styles.bar}>
            <GradientFill radius={3} stops={METALS} />
          </View>
          {MARKS.map((mark) => (
            <View key={mark} style={[styles.tick, { left: `${mark}%` }]} />
          ))}
          <View style={[styles.marker, { left: `${pct}%` }]} />
        </View>
        <View style={styles.labels}>
          {MARKS.map((mark) => (
            <Text key={mark} variant="kicker" tone="dim" style={[styles.label, labelPlace(mark)]}>
              {fmtPct(mark)}
            </Text>
          ))}
        </View>
      </View>
    </SideScroll>
  )
}

const styles = StyleSheet.create({
  rail: { width: WIDTH, paddingHorizontal: MARKER / 2, gap: 4 },
  line: { height: MARKER, justifyContent: "center" },
  bar: { height: 6 },
  tick: ring(10, 1, "#d6c5a9"),
  marker: ring(MARKER, 2, MERIT_COLORS.gold),
  labels: { height: 20 },
  label: { position: "absolute", width: LABEL_WIDTH, letterSpacing: 0 },
})
