/*
 * Renders the posters' signature as one centred line, each segment in its own colour and font. The
 * segments are worked out once, when the module loads, since they depend on no props.
 */
import { StyleSheet } from "react-native"
import { PROFILE_POSTER_BRAND_SIGNATURE } from "@/features/posters/profilePosterLayout"
import { profilePosterBrandSegments } from "@/features/posters/profilePosterText"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

const SEGMENTS = profilePosterBrandSegments(PROFILE_POSTER_BRAND_SIGNATURE).map((segment, place) => ({
  ...segment,
  place,
}))

/** The signature that the posters bear. */
export function BrandFooter() {
  return (
    <Text centered style={styles.bar}>
      {SEGMENTS.map(({ text, color, role, place }) => (
        <Text key={place} style={[styles[role], { color }]}>
          {text}
        </Text>
      ))}
    </Text>
  )
}

/**
 * The names `wordmark` and `exclusive` are looked up by a segment's `role`, so they must match it.
 */
const styles = StyleSheet.create({
  bar: { padding: 12, borderRadius: 6, backgroundColor: MARITIME.ink, fontSize: 11.5, lineHeight: 18 },
  wordmark: { fontFamily: FONT.mono, fontWeight: "700" },
  exclusive: { fontFamily: FONT.serif, fontWeight: "900" },
})
