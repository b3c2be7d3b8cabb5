/*
 * Draws a coloured strip with a line of centred text and, after it, whatever children the caller
 * passes. The device's colour scheme picks both the strip's colours and the status bar's icons, so
 * that clock and text stay readable on the same background.
 */
import { StatusBar } from "expo-status-bar"
import type { ReactNode } from "react"
import { StyleSheet, useColorScheme, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

const LOOKS = {
  light: { bar: { backgroundColor: MARITIME.warningSoft }, text: { color: MARITIME.warning } },
  dark: { bar: { backgroundColor: "#4a3300" }, text: { color: MARITIME.warningSoft } },
}

/** A thin bar above the screens, which move down for it. */
export function BannerBar({ text, children }: { text: string; children?: ReactNode }) {
  // The strip reaches up behind the status bar: an inset of 47 gives a top padding of 55, which
  // keeps the text below the clock.
  const { top } = useSafeAreaInsets()
  // A scheme that is not known counts as light.
  const isDark = useColorScheme() === "dark"
  const look = LOOKS[isDark ? "dark" : "light"]
  return (
    <View role="status" style={[styles.bar, look.bar, { paddingTop: 8 + top }]}>
      {/* The phone's clock and signs stand on the bar. */}
      <StatusBar style={isDark ? "light" : "dark"} />
      <Text variant="caption" centered style={look.text}>
        {text}
      </Text>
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
})
