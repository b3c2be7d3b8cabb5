import type { ReactNode, Ref } from "react"
import { StyleSheet, View } from "react-native"
import { useGuide } from "./useGuide"

type MapAndDetailProps = {
  ref?: Ref<View>
  testID: string
  map: ReactNode
  /** The map's width in a wide window, where the detail's is 1. */
  mapShare: number
  detail: ReactNode
}

/** A map and the place that it points at: side by side in a wide window, else one below the other. */
export function MapAndDetail({ map, mapShare, detail, ...section }: MapAndDetailProps) {
  const { wide } = useGuide()
  return (
    <View {...section} style={[styles.section, wide && styles.sideBySide]}>
      <View style={wide && { flex: mapShare }}>{map}</View>
      <View style={wide && styles.detail}>{detail}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: 14 },
  sideBySide: { flexDirection: "row", alignItems: "flex-start" },
  detail: { flex: 1, minHeight: 390 },
})
