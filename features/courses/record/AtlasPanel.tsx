/*
 * Draws its children over a picture that fills the panel behind them. The picture is positioned
 * absolutely, so only the veil and its content set the panel's height.
 */
import type { ReactNode } from "react"
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"

const ATLAS = require("@/assets/course-atlas/course-to-people-field-v2.png")

/** The course atlas under a veil that is dense enough for small texts anywhere on it. */
export function AtlasPanel({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={styles.panel}>
      <Image aria-hidden source={ATLAS} resizeMode="cover" style={styles.picture} />
      <View style={[styles.veil, style]}>{children}</View>
    </View>
  )
}

/**
 * The caller's style lands on the veil, after its own, while the frame clips the picture at its
 * rounded corners.
 */
const styles = StyleSheet.create({
  panel: { overflow: "hidden", borderWidth: 1, borderRadius: 10, borderColor: MARITIME.line },
  picture: { position: "absolute", width: "100%", height: "100%" },
  veil: { gap: 10, padding: 18, backgroundColor: withAlpha(MARITIME.paperSoft, 0.94) },
})
