/*
 * Shows three counts side by side, each with an icon, a unit and a caption. The numbers come from
 * useLandingStats, and the component adds no loading or error state of its own. CELLS fixes the
 * order and look of the cells, while compact picks one of two sets of sizes for all of them at
 * once. Text scaling is held fixed, because a cell cannot grow beyond its share of the line.
 */
import { Fragment } from "react"
import { StyleSheet, View } from "react-native"
import Svg, { Circle, Path } from "react-native-svg"
import { FONT } from "@/ui/fonts"
import { Icon } from "@/ui/Icon"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { FixedTextSize } from "@/ui/textScale"
import { useText } from "@/ui/texts/locale"
import { useLandingStats } from "./landingStats"

/**
 * The name is used three ways: as the React key, as the field read from stats, and as part of the
 * unit and label text keys. A new cell therefore needs a count and two texts under the same name.
 */
const CELLS = [
  { name: "active", icon: "person", color: MARITIME.ink },
  { name: "meetups", icon: "people", color: MARITIME.purple },
  { name: "bottles", icon: "compass", color: MARITIME.red },
] as const

/**
 * Only sizes that differ between the two layouts are listed; compact also tightens the letter
 * spacing of the caption from 1.5 to 0.2, so that longer words fit on its single line.
 */
const SIZES = {
  full: { icon: 24, number: 34, unit: 13, caption: { fontSize: 11, letterSpacing: 1.5 } },
  compact: { icon: 20, number: 24, unit: 11, caption: { fontSize: 9, letterSpacing: 0.2 } },
}

export function CountStrip({ compact }: { compact: boolean }) {
  const t = useText()
  const stats = useLandingStats()
  const size = SIZES[compact ? "compact" : "full"]
  // Dividers are drawn before each cell but the first, so three cells get two. Marking a cell as
  // accessible makes a screen reader treat its number, unit and caption as one item.
  return (
    <PaperPanel style={styles.panel} contentStyle={styles.content} textureOpacity={0.14}>
      <Text variant="kicker" tone="brass" style={styles.title}>
        CURRENT VOYAGE
      </Text>
      {/* Each cell has a third of the line, and no more when texts are enlarged. */}
      <FixedTextSize>
        <View style={styles.cells}>
          {CELLS.map(({ name, icon, color }, index) => (
            <Fragment key={name}>
              {index > 0 && <StatDivider />}
              <View accessible style={styles.cell}>
                <StatIcon kind={icon} size={size.icon} />
                <Text numberOfLines={1} appSizeOnly style={[styles.number, { color, fontSize: size.number }]}>
                  {stats[name]}
                  <Text tone="dim" style={[styles.unit, { fontSize: size.unit }]}>
                    {` ${t(`auth.signin.stat_${name}_unit`)}`}
                  </Text>
                </Text>
                <Text
                  variant="kicker"
                  tone="dim"
                  numberOfLines={1}
                  appSizeOnly
                  style={[styles.caption, size.caption]}
                >
                  {t(`auth.signin.stat_${name}_label`)}
                </Text>
              </View>
            </Fragment>
          ))}
        </View>
      </FixedTextSize>
    </PaperPanel>
  )
}

/**
 * The compass is drawn here as two triangles that meet at the middle, y = 12, with tips at 5 and
 * 19; other kinds go to Icon. The type of kind is taken from CELLS, so a new icon name there is
 * accepted here without a second list.
 */
function StatIcon({ kind, size }: { kind: (typeof CELLS)[number]["icon"]; size: number }) {
  if (kind !== "compass") return <Icon name={kind} size={size} />
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={9.5} fill="none" stroke={MARITIME.brassDeep} strokeWidth={1.8} />
      <Path d="M12 5l3 7H9Z" fill={MARITIME.brassDeep} />
      <Path d="M12 19l3-7H9Z" fill={MARITIME.red} />
    </Svg>
  )
}

/**
 * The row stretches its children to a common height, and the rule takes what the two dots, the
 * gaps and the padding leave of it.
 */
function StatDivider() {
  return (
    <View style={styles.divider}>
      <View style={styles.dot} />
      <View style={styles.rule} />
      <View style={styles.dot} />
    </View>
  )
}

/**
 * The line height of 44 is the same for numbers of size 34 and 24, so the strip keeps its number
 * line equally tall in both layouts.
 */
const styles = StyleSheet.create({
  panel: { borderWidth: 2 },
  content: { gap: 10, paddingHorizontal: 8, paddingTop: 14, paddingBottom: 18 },
  title: { marginLeft: 14 },
  cells: { flexDirection: "row" },
  cell: { flex: 1, alignItems: "center" },
  number: { fontFamily: FONT.serif, fontWeight: "900", lineHeight: 44, fontVariant: ["tabular-nums"] },
  unit: { fontWeight: "400" },
  caption: { textTransform: "uppercase" },
  divider: { alignItems: "center", gap: 3, paddingVertical: 4 },
  rule: { flex: 1, width: 1, backgroundColor: MARITIME.line },
  dot: { width: 3, height: 3, borderRadius: 2, backgroundColor: MARITIME.brass },
})
