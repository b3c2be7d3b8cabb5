import { Image, StyleSheet } from "react-native"
import { CAMPUS_META, type CampusId } from "@/core/campuses"
import { campusArtSource } from "../campusArt"
import { type CampusMapVariant, type CampusMapViewport, spanInViewport, WHOLE_MAP } from "../mapSpace"

export type CampusArtImageProps = {
  school: CampusId
  highResolution?: boolean
  variant?: CampusMapVariant
  viewport?: CampusMapViewport
  /** For a map whose box has a label of its own. */
  decorative?: boolean
}

/** The art, stretched and shifted so that the viewport fills the container. */
export function CampusArtImage(props: CampusArtImageProps) {
  const { school, highResolution, variant, viewport, decorative } = props
  const source = campusArtSource(school, highResolution, variant)
  return (
    <Image
      // Android would show the former campus under the next one's pins until its art is decoded.
      key={`${school}-${variant}`}
      source={source}
      resizeMode="stretch"
      accessibilityLabel={decorative ? "" : `${CAMPUS_META[school].name}校园导览地图`}
      style={[styles.art, spanInViewport(WHOLE_MAP, viewport)]}
    />
  )
}

const styles = StyleSheet.create({ art: { position: "absolute" } })
