/*
 * Stacks the specimens on a paper panel, between a title row and a closing row that both lead to
 * the wall. `peekMoodOf` looks at the specimens once and supplies the subtitle, the note, the
 * knob's place and the link texts, so these agree with each other. Its `openWall` is told which of
 * the two links was pressed, for telemetry. Behind the cards lies a decorative layer that is
 * hidden from screen readers.
 */
import { StyleSheet, View } from "react-native"
import Svg, { Circle, Path } from "react-native-svg"
import { FONT } from "@/ui/fonts"
import { MARITIME, withAlpha } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"
import { Titles } from "@/ui/Titles"
import { Gauge } from "./Gauge"
import { SpecimenCard } from "./SpecimenCard"
import { PEEK_ACCENT, peekMoodOf, type Specimen } from "./specimens"

export function SpecimenPanel({ specimens }: { specimens: readonly Specimen[] }) {
  // An empty list is fine here: without a specimen that has reactions the mood is the cold start,
  // and the stack shows its background alone.
  const mood = peekMoodOf(specimens)
  return (
    <PaperPanel screws={false} texture={false} contentStyle={styles.panel}>
      <View style={styles.line}>
        <View style={styles.bar} />
        <Titles
          kicker="FIELD NOTE / UNDERTOW"
          title="≈≋ 潮下 · 暗流标本"
          lead={mood.subtitle}
          variant="heading"
          accent={PEEK_ACCENT}
          style={styles.grows}
        />
        <PeekLink label="进入潮下 →" description="进入潮下" onPress={() => mood.openWall("header")} />
      </View>
      <Gauge knob={mood.stackKnob} />
      <View style={styles.stack}>
        <View aria-hidden style={StyleSheet.absoluteFill}>
          <BrackenwellMap />
          <Text allowFontScaling={false} style={styles.archive}>
            ARCHIVE
          </Text>
          <Text variant="kicker" tone="onDark" allowFontScaling={false} style={styles.tag}>
            FIELD
          </Text>
        </View>
        {specimens.map((specimen) => (
          <SpecimenCard key={specimen.post.id} {...specimen} />
        ))}
      </View>
      <View style={styles.line}>
        <View style={styles.dash} />
        <Text variant="caption" tone="dim" style={styles.grows}>
          {mood.note}
        </Text>
        <PeekLink
          label={mood.link}
          description={mood.linkDescription}
          onPress={() => mood.openWall("footer")}
        />
      </View>
    </PaperPanel>
  )
}

/**
 * Gives both links to the wall one look. The description is passed separately so that it can leave
 * out the arrow which the label ends with.
 */
function PeekLink({
  label,
  description,
  onPress,
}: {
  label: string
  description: string
  onPress: () => void
}) {
  return (
    <TextLink
      label={label}
      variant="caption"
      bold
      color={PEEK_ACCENT}
      description={description}
      onPress={onPress}
    />
  )
}

/**
 * Pairs of x and y in the map's box of 300 by 408. The y is also the React key, so no two dots may
 * share one; 270 and 271 differ for that reason alone as far as the keys go.
 */
const DOTS = [
  [4, 66],
  [120, 8],
  [296, 142],
  [2, 270],
  [210, 271],
  [60, 402],
] as const

/** The currents behind the cards, of which the gaps between them show a little. */
function BrackenwellMap() {
  // The map is stretched to the stack, whatever its height. Its 408 is what three cards of the
  // least height need: 3 × 124, two gaps of 5, and 16 and 10 of padding. Taller cards pull the
  // curves and dots lengthwise.
  const line = { fill: "none", stroke: MARITIME.brass }
  return (
    <Svg width="100%" height="100%" viewBox="0 0 300 408" preserveAspectRatio="none">
      <Path
        {...line}
        d="M0 70C60 -10 200 -20 260 40S330 170 150 150S-40 290 150 272S330 400 286 402m6 -5l-6 5l7 4"
      />
      <Path {...line} strokeDasharray="4 5" d="M70 0C180 30 310 0 298 120S20 130 4 250" />
      <Path {...line} strokeDasharray="4 5" d="M0 140C110 120 310 200 296 300S120 420 0 396" />
      {DOTS.map(([x, y]) => (
        <Circle key={y} cx={x} cy={y} r={2.5} fill={PEEK_ACCENT} opacity={0.6} />
      ))}
    </Svg>
  )
}

/**
 * The stack's `overflow` trims the large lettering, which hangs 12 below its lower edge. `grows`
 * lets the text take the free width of a row, so the link beside it stays at the right.
 */
const styles = StyleSheet.create({
  panel: { gap: 8, padding: 14, paddingBottom: 8 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  grows: { flex: 1 },
  bar: { alignSelf: "stretch", width: 3, backgroundColor: PEEK_ACCENT },
  dash: { width: 12, height: 2, backgroundColor: PEEK_ACCENT },
  stack: { gap: 5, paddingTop: 16, paddingBottom: 10, overflow: "hidden" },
  archive: {
    position: "absolute",
    bottom: -12,
    color: withAlpha(MARITIME.brass, 0.14),
    fontFamily: FONT.mono,
    fontSize: 48,
    fontWeight: "800",
  },
  tag: { position: "absolute", paddingHorizontal: 6, fontSize: 8, backgroundColor: PEEK_ACCENT },
})
