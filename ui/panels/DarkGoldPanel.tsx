/*
 * Builds a dark box with a brass border, a bright line along its top edge, an inner hairline and,
 * unless turned off, two screws. The ornaments lie outside the layout, so the content's own view
 * alone gives the box its inner size.
 */
import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME, maritimeShadow, withAlpha } from "../palette"
import { CornerScrews } from "./CornerScrews"
import { InnerFrame } from "./InnerFrame"

type DarkGoldPanelProps = {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /** Holds the panel's inner spacing. */
  contentStyle?: StyleProp<ViewStyle>
  screws?: boolean
}

/**
 * The content is rendered last and so lies over the ornaments. Padding belongs in contentStyle,
 * while style changes the outer box.
 */
export function DarkGoldPanel({ children, style, contentStyle, screws = true }: DarkGoldPanelProps) {
  return (
    <View style={[styles.box, style]}>
      <View style={styles.topRule} />
      <InnerFrame radius={6} color={MARITIME.frameOnDark} />
      {screws && <CornerScrews inset={5} corners="top" />}
      <View style={contentStyle}>{children}</View>
    </View>
  )
}

/**
 * Clipping cuts the square ends of the top line to the rounded corners.
 */
const styles = StyleSheet.create({
  box: {
    borderRadius: 8,
    borderWidth: 1,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.ink,
    overflow: "hidden",
    ...maritimeShadow(0.2),
  },
  topRule: {
    position: "absolute",
    top: 0,
    right: 0,
    left: 0,
    height: 1,
    backgroundColor: withAlpha(MARITIME.brassLight, 0.7),
    pointerEvents: "none",
  },
})
