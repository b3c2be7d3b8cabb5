/*
 * Paints a lane's background in layers, each over the one before: the picture, a sideways tint, a
 * shade towards the foot, a thin frame and an accent marker. It fills its parent absolutely, so
 * the parent decides the size.
 */
import { Image, StyleSheet, View } from "react-native"
import { GradientFill } from "@/ui/GradientFill"
import { MARITIME } from "@/ui/palette"
import type { LaneLook } from "./lanes"

/**
 * The lane's outer corner. The layers inside its border of 1 use 17, and the frame, a further 8
 * in, uses 11, which keeps the curves close to parallel.
 */
export const LANE_RADIUS = 18

/**
 * Clear down to the middle, then darker towards 0.86 at the bottom, behind the lane's foot.
 */
const FOOT_SHADE = [
  [0.5, "#050708", 0],
  [1, "#050708", 0.86],
] as const

/** What lies behind a lane's texts. */
export function LanePicture({
  art,
  artAlt,
  overlay,
  accent,
}: Pick<LaneLook, "art" | "overlay" | "accent"> & { artAlt: string }) {
  // For the undertow lane the density is 0.98 at the left, 0.82 at 56% of the width and 0.06 at
  // the right.
  const [tint, left, middle, right] = overlay
  return (
    <View role="img" aria-label={artAlt} style={styles.layers}>
      <View aria-hidden style={styles.canvas}>
        <Image source={art} resizeMode="cover" style={styles.picture} />
      </View>
      <GradientFill
        stops={[
          [0, tint, left],
          [0.56, tint, middle],
          [1, tint, right],
        ]}
      />
      <GradientFill stops={FOOT_SHADE} to={[0, 1]} />
      <View style={styles.frame} />
      <View style={[styles.marker, { backgroundColor: accent }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  layers: { ...StyleSheet.absoluteFill, overflow: "hidden", borderRadius: LANE_RADIUS - 1 },
  // Held by its right edge, where its subject is: a narrow lane loses only the calm left.
  canvas: { position: "absolute", right: 0, height: "100%", minWidth: "100%", aspectRatio: 1200 / 410 },
  picture: { width: "100%", height: "100%" },
  frame: {
    ...StyleSheet.absoluteFill,
    margin: 8,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: LANE_RADIUS - 7,
    borderColor: MARITIME.frameOnDark,
  },
  marker: { position: "absolute", top: 28, width: 3, height: 48 },
})
