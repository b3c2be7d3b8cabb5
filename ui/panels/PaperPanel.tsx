/*
 * Builds a raised paper box with a brass border and lays chart, hairline and screws behind its
 * content. Chart and screws can each be turned off, whereas the hairline stays.
 */
import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME, maritimeShadow } from "../palette"
import { ChartTexture } from "./ChartTexture"
import { CornerScrews } from "./CornerScrews"
import { InnerFrame } from "./InnerFrame"

type PaperPanelProps = {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /** Holds the panel's inner spacing. */
  contentStyle?: StyleProp<ViewStyle>
  screws?: boolean
  /**
   * When false, the chart is not rendered at all, so textureOpacity has no effect.
   */
  texture?: boolean
  /** Lower for a tall panel, whose chart is drawn large behind small texts. */
  textureOpacity?: number
}

export function PaperPanel({
  children,
  style,
  contentStyle,
  screws = true,
  texture = true,
  textureOpacity = 0.18,
}: PaperPanelProps) {
  // The content comes last to lie over the ornaments, and contentStyle pads it without moving
  // them.
  return (
    <View style={[styles.box, style]}>
      {texture && <ChartTexture opacity={textureOpacity} />}
      <InnerFrame radius={6} />
      {screws && <CornerScrews inset={5} />}
      <View style={contentStyle}>{children}</View>
    </View>
  )
}

/**
 * Clipping keeps the chart, which fills the whole box, within the rounded corners.
 */
const styles = StyleSheet.create({
  box: {
    borderRadius: 8,
    borderWidth: 1,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.paperSoft,
    overflow: "hidden",
    ...maritimeShadow(0.14),
  },
})
