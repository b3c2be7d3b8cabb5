/*
 * Completes a persona's texts with an English title and the test's serial, lays them out as a
 * vector scene and draws that over the parent.
 */
import { StyleSheet, View } from "react-native"
import { dimensionEnglishTitle } from "@/features/posters/dimensionLines"
import type { ProfilePosterTexts } from "@/features/posters/profilePosterContent"
import { profilePosterTextScene } from "@/features/posters/profilePosterScene"
import { VECTOR_TARGET } from "@/features/posters/scene"
import { VectorPoster } from "@/features/posters/VectorPoster"
import { testSerialForDim } from "../personaTests"

/**
 * `dim` is widened to any string; an id that is no test gets the first test's serial.
 */
export type WallPosterTexts = Omit<ProfilePosterTexts, "dim" | "english" | "footerSerial"> & {
  dim: string
  /** The test's own without. */
  english?: string
}

/** The texts of a persona poster, over its parent's background and at whatever size that has. */
export function WallPosterContent(texts: WallPosterTexts) {
  // Only a missing title falls through; an empty string is kept.
  const english = texts.english ?? dimensionEnglishTitle(texts.dim) ?? "PROFILE CARD"
  const scene = profilePosterTextScene(
    { ...texts, english, footerSerial: testSerialForDim(texts.dim) },
    VECTOR_TARGET,
  )
  return (
    <View style={styles.layer}>
      <VectorPoster scene={scene} />
    </View>
  )
}

/**
 * Touches pass through to what lies beneath.
 */
const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: "none" } })
