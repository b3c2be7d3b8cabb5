import { StyleSheet, View } from "react-native"
import { BRAND_PURPLE, BRAND_RED } from "@/shell/links/brand"

/** The two schools' colours along the left edge of the parent. */
export function BrandBands() {
  return (
    <View style={styles.edge}>
      <View style={[styles.band, { backgroundColor: BRAND_PURPLE }]} />
      <View style={[styles.band, { backgroundColor: BRAND_RED }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  edge: { position: "absolute", top: 0, bottom: 0, left: 0, flexDirection: "row", pointerEvents: "none" },
  band: { width: 3 },
})
