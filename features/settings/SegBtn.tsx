/*
 * Draws one choice of a radio group as a pressable box. It holds no state: the caller says whether
 * the choice is active and reacts to the press, so a new choice shows only once the caller renders
 * again.
 */
import { Pressable, StyleSheet } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type SegBtnProps = {
  label: string
  isActive: boolean
  onPress: () => void
  /** How the chosen one stands out. */
  tone?: "dark" | "green"
}

/** One of several choices, of which one is always made. */
export function SegBtn({ label, isActive, onPress, tone = "dark" }: SegBtnProps) {
  // An unchosen button has no look, and React Native skips undefined and false in a style array,
  // which leaves the base styles alone.
  const look = isActive ? LOOKS[tone] : undefined
  return (
    <Pressable
      role="radio"
      aria-checked={isActive}
      onPress={onPress}
      style={({ pressed }) => [styles.button, look?.button, pressed && styles.pressed]}
    >
      <Text style={[styles.label, look?.label]}>{label}</Text>
    </Pressable>
  )
}

/**
 * Each tone sets just what differs from the base styles. It comes later in the style array and so
 * wins, as green's #1d9e75 border does over #d4d4d4.
 */
const LOOKS = {
  dark: StyleSheet.create({
    button: { borderColor: MARITIME.nearBlack, backgroundColor: MARITIME.nearBlack },
    label: { color: MARITIME.onDark },
  }),
  green: StyleSheet.create({
    button: { borderColor: "#1d9e75", backgroundColor: "#e9f6f1" },
    label: { color: "#0f6e56", fontWeight: "700" },
  }),
}

const styles = StyleSheet.create({
  button: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    minHeight: 40,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: "#d4d4d4",
    borderRadius: 6,
  },
  pressed: { opacity: 0.7 },
  label: { color: MARITIME.ink, fontSize: 13, lineHeight: 18, textAlign: "center" },
})
