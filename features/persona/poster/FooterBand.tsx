import { StyleSheet, View } from "react-native"
import { PROFILE_POSTER_HEIGHT } from "@/features/posters/profilePosterLayout"

const BAND = { color: "#17263a", height: 47 }

/** Stands in for the dark band of a background that has not come: the footer's light texts need one. */
export function FooterBand() {
  return <View style={styles.band} />
}

const styles = StyleSheet.create({
  band: {
    position: "absolute",
    bottom: 0,
    width: "100%",
    height: `${(BAND.height / PROFILE_POSTER_HEIGHT) * 100}%`,
    backgroundColor: BAND.color,
  },
})
