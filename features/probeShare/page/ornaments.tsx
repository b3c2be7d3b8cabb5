/*
 * Supplies the small drawn parts that the steps share: SVG marks, rules, a framed panel and a line
 * with an icon. They hold no state and take their colours mainly from PAGE. The SVG marks are
 * hidden from screen readers, so whatever they mean has to be said in text beside them.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import Svg, { Circle, Path } from "react-native-svg"
import { Icon, type IconName } from "@/ui/Icon"
import { withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { PAGE, probeTextStyles } from "./look"

/**
 * The viewBox runs from -7 to 7, which puts the origin at the centre and the star's four points at
 * a distance of 7 from it.
 */
export function Sparkle() {
  return (
    <Svg aria-hidden width={14} height={14} viewBox="-7 -7 14 14">
      <Path d="M0-7Q1-1 7 0Q1 1 0 7Q-1 1-7 0Q-1-1 0-7Z" fill={PAGE.gold} />
    </Svg>
  )
}

/**
 * Drawn on a grid of 48 and scaled by size: at 96 a unit doubles, and the gold ring's stroke of
 * 1.2 becomes 2.4.
 */
export function CheckSeal({ size }: { size: number }) {
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 48 48" fill="none">
      <Circle cx={24} cy={24} r={24} fill={PAGE.seal} />
      <Circle cx={24} cy={24} r={20} stroke={PAGE.gold} strokeWidth={1.2} />
      <Path
        d="M15 24.5l6 6.5 12-14"
        stroke="#fff"
        strokeWidth={3.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}

/** Something small between two rules; a diamond without. */
export function Fleuron({ children = <View style={styles.diamond} /> }: { children?: ReactNode }) {
  // The default diamond is made when the function is called, by which time the styles declared
  // further down exist. It stands in for undefined alone; a null child leaves just the two rules.
  return (
    <View style={styles.row}>
      <View style={styles.rule} />
      {children}
      <View style={styles.rule} />
    </View>
  )
}

/** A panel in a gold frame, with a thin one inside it. */
export function Cartouche({ children }: { children: ReactNode }) {
  // The two lines need two views. The outer one's padding of 4 shows as a cream band between them.
  return (
    <View style={styles.outer}>
      <View style={styles.inner}>{children}</View>
    </View>
  )
}

export function IconLine({ icon, text }: { icon: IconName; text: string }) {
  return (
    <View style={styles.row}>
      <Icon name={icon} size={15} color={PAGE.deepGold} />
      <Text style={probeTextStyles.note}>{text}</Text>
    </View>
  )
}

/**
 * A rule may shrink below its 44, which leaves room for a long text between two of them. The
 * diamond is a square of 7 on its corner, about 9.9 from point to point.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 8 },
  rule: { width: 44, height: 1, flexShrink: 1, backgroundColor: PAGE.gold },
  diamond: { width: 7, height: 7, backgroundColor: PAGE.gold, transform: [{ rotate: "45deg" }] },
  outer: {
    padding: 4,
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: PAGE.gold,
    backgroundColor: PAGE.cream,
  },
  inner: {
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 22,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: withAlpha(PAGE.gold, 0.4),
  },
})
