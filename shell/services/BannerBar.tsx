import { StatusBar } from "expo-status-bar"
import type { ReactNode } from "react"
import { StyleSheet, useColorScheme, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Text } from "@/ui/Text"

const LOOKS = {
  light: { bar: { backgroundColor: "#fdf0cf" }, text: { color: "#6b4700" } },
  dark: { bar: { backgroundColor: "#4a3300" }, text: { color: "#fdf0cf" } },
}

/** A thin bar above the screens, which move down for it. */
export function BannerBar({ text, children }: { text: string; children?: ReactNode }) {
  const { top } = useSafeAreaInsets()
  const isDark = useColorScheme() === "dark"
  const look = LOOKS[isDark ? "dark" : "light"]
  return (
    <View role="status" style={[styles.bar, look.bar, { paddingTop: 8 + top }]}>
      {/* The phone's clock and signs stand on the bar. */}
      <StatusBar style={isDark ? "light" : "dark"} />
      <Text style={[styles.text, look.text]}>{text}</Text>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    columnGap: 16,
    paddingHorizontal: 16,
    paddingBottom: 8,
  },
  text: { fontSize: 12, lineHeight: 18, textAlign: "center" },
})
