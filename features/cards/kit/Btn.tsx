import type { ReactNode } from "react"
import { Pressable, StyleSheet } from "react-native"
import { haptics } from "@/platform/haptics"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type BtnProps = {
  onPress: () => void
  children: ReactNode
  /** What the card is for: the one button that can be felt. */
  primary?: boolean
  /** Stands on a dark card. */
  dark?: boolean
}

export function Btn({ onPress, children, primary, dark }: BtnProps) {
  const press = () => {
    if (primary) haptics.lightTap()
    onPress()
  }
  return (
    <Pressable
      role="button"
      onPress={press}
      style={({ pressed }) => [
        styles.button,
        dark && styles.onDark,
        primary && styles.primary,
        pressed && styles.pressed,
      ]}
    >
      <Text style={[styles.text, primary && styles.primaryText]}>{children}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    alignItems: "center",
    justifyContent: "center",
    minHeight: 44,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 6,
    backgroundColor: MARITIME.surface,
  },
  onDark: { borderColor: MARITIME.surface },
  primary: { borderColor: MARITIME.ink, backgroundColor: MARITIME.ink },
  pressed: { opacity: 0.7 },
  text: { fontSize: 13, fontWeight: "600", textAlign: "center", color: MARITIME.ink },
  primaryText: { color: MARITIME.onDark },
})
