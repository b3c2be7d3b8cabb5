/*
 * Offers the study map in two forms, one in the page and a small floating one, each with a switch
 * for the map variant. Both pass their remaining props on to StudyMapLayers, so places, selection
 * and variant stay the parent's. Only the folding of the floating map is state here.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { CampusMapVariantSwitch } from "@/features/campusMap/CampusMapVariantSwitch"
import type { CampusMapVariant } from "@/features/campusMap/mapSpace"
import { FloatingMap } from "../guide/FloatingMap"
import { useGuide } from "../guide/useGuide"
import { StudyMapLayers, type StudyMapProps } from "./StudyMapLayers"

type Props = StudyMapProps & { onMapVariantChange: (variant: CampusMapVariant) => void }

export function StudyMap({ onMapVariantChange, ...map }: Props) {
  const { campus } = useGuide()
  return (
    <View>
      <StudyMapLayers {...map} />
      <View style={styles.switch}>
        <CampusMapVariantSwitch
          compact
          testIDPrefix="study-map-variant"
          school={campus}
          value={map.mapVariant}
          onChange={onMapVariantChange}
        />
      </View>
    </View>
  )
}

/** Folded in a narrow window and open in a wide one, until the member says otherwise; that outlasts its hiding. */
export function FloatingStudyMap({ visible, onMapVariantChange, ...map }: Props & { visible: boolean }) {
  const { campus, shortName, wide } = useGuide()
  // Undefined means no choice yet, and then the window's width decides. A stored false also counts
  // as a choice: opened by hand in a narrow window, the map stays open. The early return has to
  // stay below the hooks, which React needs in the same order on each render.
  const [foldedByHand, setFoldedByHand] = useState<boolean>()
  if (!visible) return null
  return (
    <FloatingMap
      testID="study-map-float"
      name="自习地图缩略图"
      title={`${shortName} · 自习地图`}
      subtitle={map.selected?.name ?? `${map.places.length} 处可选`}
      isPointing={!!map.selected}
      collapsed={foldedByHand ?? !wide}
      onCollapsedChange={setFoldedByHand}
      control={
        <CampusMapVariantSwitch
          compact
          testIDPrefix="study-map-float-variant"
          school={campus}
          value={map.mapVariant}
          onChange={onMapVariantChange}
        />
      }
    >
      <StudyMapLayers mini {...map} />
    </FloatingMap>
  )
}

/**
 * The compass in StudyMapLayers starts at 54 on ZUR to stay below this switch, so the two offsets
 * belong together.
 */
const styles = StyleSheet.create({ switch: { position: "absolute", top: 12, right: 10 } })
