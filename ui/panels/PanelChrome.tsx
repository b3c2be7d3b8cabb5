/*
 * Puts chart, hairline and screws over the box in which it is rendered. It belongs before that
 * box's content, which would otherwise lie beneath the ornaments.
 */
import { StyleSheet, View } from "react-native"
import { ChartTexture } from "./ChartTexture"
import { CornerScrews } from "./CornerScrews"
import { InnerFrame } from "./InnerFrame"

type PanelChromeProps = { screws?: boolean; textureOpacity?: number }

/** The ornaments of a paper panel, for a screen that draws the panel's box itself. */
export function PanelChrome({ screws = true, textureOpacity = 0.16 }: PanelChromeProps) {
  return (
    <>
      <View style={styles.texture}>
        <ChartTexture opacity={textureOpacity} />
      </View>
      <InnerFrame radius={9} />
      {screws && <CornerScrews inset={6} />}
    </>
  )
}

/**
 * The 5 matches INNER_FRAME, the hairline's offset of 4 plus its width of 1, so the chart ends
 * where the line does.
 */
const styles = StyleSheet.create({
  texture: {
    position: "absolute",
    top: 5,
    right: 5,
    bottom: 5,
    left: 5,
    borderRadius: 8,
    overflow: "hidden",
    pointerEvents: "none",
  },
})
