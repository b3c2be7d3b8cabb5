import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { Text } from "@/ui/Text"

/** A figure with its name, on a warm card. */
export function Stat({ label, value }: { label: string; value: string | number }) {
  return (
    <View style={styles.box}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    gap: 2,
    minWidth: 90,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 8,
    backgroundColor: "rgba(255,255,255,0.6)",
  },
  label: { fontFamily: FONT.mono, fontSize: 10, color: "#78350f" },
  value: { fontSize: 22, fontWeight: "800", color: "#451a03" },
})
