import { StyleSheet, View } from "react-native"
import { type ProfilePosterTexts, profilePosterTextScene } from "./profilePosterScene"
import { VECTOR_TARGET } from "./scene"
import { VectorPoster } from "./VectorPoster"

/** A persona poster's texts, over a parent of the poster's proportions and at its size. The parent says what it shows. */
export function ProfilePosterTextLayer(texts: ProfilePosterTexts) {
  return (
    <View style={styles.layer}>
      <VectorPoster scene={profilePosterTextScene(texts, VECTOR_TARGET)} />
    </View>
  )
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: "none" } })
