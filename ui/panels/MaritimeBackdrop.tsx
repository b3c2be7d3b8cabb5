/*
 * Stacks a page from back to front: paper colour, faint chart, a wash of the same paper colour,
 * then the children.
 */
import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME, withAlpha } from "../palette"
import { ChartTexture } from "./ChartTexture"

type MaritimeBackdropProps = {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /** With 0 the chart's picture is not fetched. */
  textureOpacity?: number
}

/** The paper on which a whole page stands. */
export function MaritimeBackdrop({ children, style, textureOpacity = 0.2 }: MaritimeBackdropProps) {
  // The wash must stay between chart and children, so that it fades the picture and not the
  // content. At the default, about 0.2 × (1 − 0.76) = 0.048 of the chart shows through.
  return (
    <View style={[styles.page, style]}>
      {textureOpacity > 0 && <ChartTexture opacity={textureOpacity} />}
      <View style={styles.wash} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: MARITIME.paperSoft, overflow: "hidden" },
  wash: {
    ...StyleSheet.absoluteFill,
    backgroundColor: withAlpha(MARITIME.paperSoft, 0.76),
    pointerEvents: "none",
  },
})
