import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME } from "./palette"
import { Spinner } from "./Spinner"
import { Text } from "./Text"

/** Stands where something will be, and says that it is on its way. */
export function LoadingLine({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.place, style]}>
      <Spinner />
      <Text style={styles.text}>{text}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { alignItems: "center", justifyContent: "center", gap: 12, paddingVertical: 28 },
  text: { color: MARITIME.dim, fontSize: 13, lineHeight: 20, textAlign: "center" },
})
