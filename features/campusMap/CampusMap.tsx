import { createContext, type ReactNode, use } from "react"
import { StyleSheet, View, type ViewProps } from "react-native"
import Svg from "react-native-svg"
import type { CampusId } from "@/core/campuses"
import { MARITIME } from "@/ui/palette"
import {
  type CampusMapPoint,
  type CampusMapVariant,
  type CampusMapViewport,
  campusMapAspect,
  campusMapPointForVariant,
  placeInViewport,
  spanInViewport,
  WHOLE_MAP,
} from "./mapSpace"
import { CampusArtImage } from "./view/CampusArtImage"
import { CampusLandmarkOverlay } from "./view/CampusLandmarkOverlay"
import { MAP_LEVEL } from "./view/mapLook"

type ShownMap = { campus: CampusId; variant: CampusMapVariant; viewport: CampusMapViewport }
const ShownMapContext = createContext<ShownMap>({ campus: "ZUR", variant: "official", viewport: WHOLE_MAP })

type CampusMapProps = ViewProps & {
  campus: CampusId
  variant?: CampusMapVariant
  /** The part to show, in the units of the shown art. It keeps its shape while its width is to its height as 100 to 62. */
  viewport?: CampusMapViewport
  /** For a full-size map; thumbnails and sketches do without. */
  highResolution?: boolean
  landmarks?: boolean
  /** Points of the shown art that the layers name, such as a route's stops. Their landmarks are left out. */
  namedPoints?: readonly CampusMapPoint[]
  /** The art goes without a label, for a map that is named as a whole. */
  decorativeArt?: boolean
}

/**
 * A campus's art in a box of its shape, as wide as its container unless `style` says otherwise. Its children are its
 * layers: `MapDrawing`, `MapArea` and `MapMarker`, or any view that places itself, such as a caption.
 */
export function CampusMap({
  campus,
  variant = "official",
  viewport = WHOLE_MAP,
  highResolution,
  landmarks,
  namedPoints,
  decorativeArt,
  style,
  children,
  ...props
}: CampusMapProps) {
  const shown = { school: campus, variant, viewport }
  return (
    <View {...props} style={[styles.box, { aspectRatio: campusMapAspect(campus, variant) }, style]}>
      <CampusArtImage {...shown} highResolution={highResolution} decorative={decorativeArt} />
      {landmarks && <CampusLandmarkOverlay {...shown} namedPoints={namedPoints} />}
      <ShownMapContext value={{ campus, variant, viewport }}>{children}</ShownMapContext>
    </View>
  )
}

/** Vector shapes under the landmarks, in the units of the shown art and stretched with it: a circle comes out oval. */
export function MapDrawing({ children }: { children: ReactNode }) {
  const { x, y, width, height } = use(ShownMapContext).viewport
  return (
    <View aria-hidden style={styles.drawing}>
      <Svg width="100%" height="100%" viewBox={`${x} ${y} ${width} ${height}`} preserveAspectRatio="none">
        {children}
      </Svg>
    </View>
  )
}

/** A box under the landmarks, over a rectangle of the official frame. Only its children take touches. */
export function MapArea({ area, style, ...props }: ViewProps & { area: CampusMapViewport }) {
  const { campus, variant, viewport } = use(ShownMapContext)
  const from = campusMapPointForVariant(campus, area, variant)
  const to = campusMapPointForVariant(campus, { x: area.x + area.width, y: area.y + area.height }, variant)
  const shown = { x: from.x, y: from.y, width: to.x - from.x, height: to.y - from.y }
  return <View {...props} style={[styles.area, spanInViewport(shown, viewport), style]} />
}

type MapMarkerProps = ViewProps & {
  /** In the official frame. */
  point: CampusMapPoint
  /** Of the frame in which the children are centred. On Android, nothing outside it can be pressed. */
  size: number
  /** By how many levels it lies above the plain markers. */
  raised?: number
}

/** A square frame above the landmarks, centred on a point. Only its children take touches. */
export function MapMarker({ point, size, raised = 0, style, ...props }: MapMarkerProps) {
  const { campus, variant, viewport } = use(ShownMapContext)
  const place = placeInViewport(campusMapPointForVariant(campus, point, variant), viewport)
  const frame = { width: size, height: size, marginLeft: -size / 2, marginTop: -size / 2 }
  return (
    <View {...props} style={[styles.marker, place, frame, { zIndex: MAP_LEVEL.marker + raised }, style]} />
  )
}

const styles = StyleSheet.create({
  box: { width: "100%", overflow: "hidden", backgroundColor: MARITIME.paperDeep },
  drawing: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  area: { position: "absolute", zIndex: MAP_LEVEL.area, pointerEvents: "box-none" },
  marker: { position: "absolute", alignItems: "center", justifyContent: "center", pointerEvents: "box-none" },
})
