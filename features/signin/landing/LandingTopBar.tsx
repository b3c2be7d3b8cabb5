/*
 * Lays out the bar above the landing page, with the wordmark on one side and a plate that leads to
 * signing in on the other. The caller decides through `compact` how large both are, and what a
 * press does through `onEnter`. The bar itself keeps no state.
 */
import { StyleSheet, View } from "react-native"
import { Icon } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { SignInWordmark } from "../page/SignInWordmark"

/**
 * Passes `compact` on to both halves, so that the wordmark and the plate change size together. The
 * label is looked up here, which leaves the plate free of locale texts.
 */
export function LandingTopBar({ compact, onEnter }: { compact: boolean; onEnter: () => void }) {
  const t = useText()
  return (
    <View style={styles.bar}>
      <View style={styles.wordmark}>
        <SignInWordmark size={compact ? 25 : 32} />
      </View>
      <LoginPlate compact={compact} label={t("auth.signin.cta_login_register")} onPress={onEnter} />
    </View>
  )
}

function LoginPlate({ compact, label, onPress }: { compact: boolean; label: string; onPress: () => void }) {
  // `roomyPlate` stands after `plate` in the list, so its gap, height and padding win when the bar
  // isn't compact: the minimum height goes from 42 to 48. When it is compact, the entry is
  // `false`, which React Native skips.
  return (
    <Pressable testID="login-plate" onPress={onPress} pressedStyle={styles.pressed}>
      <DarkGoldPanel screws={false} contentStyle={[styles.plate, !compact && styles.roomyPlate]}>
        <Icon name="person" size={compact ? 15 : 18} color={MARITIME.brassLight} />
        <Text variant={compact ? "small" : "reading"} tone="onDark" bold numberOfLines={1} appSizeOnly>
          {label}
        </Text>
        <View style={styles.diamond} />
      </DarkGoldPanel>
    </Pressable>
  )
}

/**
 * The wordmark's `flex: 1` takes up the spare width and so pushes the plate to the far end. The
 * diamond is a square of 5 turned by 45 degrees.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 12, zIndex: 1 },
  wordmark: { flex: 1 },
  plate: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 42, paddingHorizontal: 14 },
  roomyPlate: { gap: 10, minHeight: 48, paddingHorizontal: 20 },
  diamond: { width: 5, height: 5, backgroundColor: MARITIME.brass, transform: [{ rotate: "45deg" }] },
  pressed: { opacity: 0.86, transform: [{ translateY: 1 }] },
})
