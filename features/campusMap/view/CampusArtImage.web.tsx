import { useState } from "react"
import type { ImageURISource } from "react-native"
import { CAMPUS_META } from "@/core/campuses"
import { campusArtSource } from "../campusArt"
import { spanInViewport, WHOLE_MAP } from "../mapSpace"
import type { CampusArtImageProps } from "./CampusArtImage"

/** The art is large: as the background that React Native's Image makes of it, its decoding would hold up the page. */
export function CampusArtImage(props: CampusArtImageProps) {
  const { school, highResolution, variant, viewport, decorative } = props
  const source: ImageURISource | number = campusArtSource(school, highResolution, variant)
  const src = (source as ImageURISource).uri
  const [brokenSrc, setBrokenSrc] = useState<string>()
  // The browser's sign for it would lie behind the pins, which stand as well on the bare ground.
  if (src === brokenSrc) return null
  return (
    <img
      // Or the former campus would stand under the next one's pins until its art is decoded.
      key={`${school}-${variant}`}
      src={src}
      onError={() => setBrokenSrc(src)}
      decoding="async"
      alt={decorative ? "" : `${CAMPUS_META[school].name}校园导览地图`}
      draggable={false}
      style={{ position: "absolute", ...spanInViewport(WHOLE_MAP, viewport) }}
    />
  )
}
