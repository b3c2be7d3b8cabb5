import { Pressable, StyleSheet } from "react-native"
import { haptics } from "@/platform/haptics"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useMatchTexts } from "./matchTexts"
import type { InviteStep } from "./useCoffeeInvite"

type CoffeeButtonProps = { step: InviteStep; accent: string; onPress: () => void }

export function CoffeeButton({ step, accent, onPress }: CoffeeButtonProps) {
  const t = useMatchTexts()
  const isDone = step !== "ready"
  const press = () => {
    haptics.lightTap()
    onPress()
  }
  return (
    <Pressable
      role="button"
      disabled={isDone}
      onPress={press}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: accent },
        pressed && styles.pressed,
        isDone && styles.done,
      ]}
    >
      <Text style={styles.text}>{t.invite[step]}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    alignItems: "center",
    justifyContent: "center",
    flexGrow: 1.7,
    minHeight: 44,
    paddingHorizontal: 8,
    borderRadius: 6,
  },
  pressed: { opacity: 0.85 },
  done: { opacity: 0.5 },
  text: { textAlign: "center", fontSize: 16, fontWeight: "700", letterSpacing: 0.5, color: MARITIME.onDark },
})
