import { Pressable, StyleSheet } from "react-native"
import { MARITIME } from "./palette"
import { Text } from "./Text"

type PanelButtonProps = {
  label: string
  onPress: () => void
  role?: "button" | "link"
  look?: "filled" | "plain" | "link"
}

/** What a panel or an empty page offers to do next; as wide as its place, up to what a hand reaches. */
export function PanelButton({ label, onPress, role = "button", look = "filled" }: PanelButtonProps) {
  return (
    <Pressable
      role={role}
      onPress={onPress}
      style={({ pressed }) => [styles.button, styles[look], pressed && styles.pressed]}
    >
      <Text style={[styles.label, look === "filled" && styles.filledLabel]}>{label}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    alignItems: "center",
    justifyContent: "center",
    width: "100%",
    maxWidth: 380,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 6,
  },
  filled: { backgroundColor: MARITIME.ink },
  plain: { borderWidth: 1, borderColor: MARITIME.brass },
  link: { minHeight: 40 },
  pressed: { opacity: 0.7 },
  label: {
    color: MARITIME.brassDeep,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: "700",
    textAlign: "center",
  },
  filledLabel: { color: MARITIME.brassLight },
})
