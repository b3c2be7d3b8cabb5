/*
 * Draws a text button in one of three looks, taken from a table of paired container and label
 * styles. The caller's handler passes through useTapGuard before it reaches the Pressable, and the
 * chosen look is layered between the shared base and the pressed and disabled styles. The table
 * stands below the component, which works because it's read only when the component renders, after
 * the module has loaded.
 */
import { Pressable, StyleSheet } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useTapGuard } from "@/ui/useTapGuard"

type PlanButtonProps = {
  label: string
  onPress: () => void
  look?: keyof typeof LOOKS
  isDisabled?: boolean
  /** Where the label alone doesn't say what the button does. */
  description?: string
}

export function PlanButton({
  label,
  onPress,
  look = "main",
  isDisabled = false,
  description,
}: PlanButtonProps) {
  // Later styles win in the arrays below, so the disabled ones must stay last: a disabled "main"
  // button trades its ink fill for paperDeep and its brass border for line.
  const { button, text } = LOOKS[look]
  const press = useTapGuard(onPress)
  return (
    <Pressable
      role="button"
      aria-label={description ?? label}
      disabled={isDisabled}
      onPress={press}
      style={({ pressed }) => [
        styles.button,
        button,
        pressed && styles.pressed,
        isDisabled && styles.disabled,
      ]}
    >
      <Text style={[styles.text, text, isDisabled && styles.disabledText]}>{label}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: { minHeight: 40, alignItems: "center", justifyContent: "center", borderRadius: 6 },
  pressed: { opacity: 0.75 },
  text: { fontSize: 13, lineHeight: 18, textAlign: "center" },
  disabled: { borderColor: MARITIME.line, backgroundColor: MARITIME.paperDeep },
  disabledText: { color: MARITIME.dim },
})

/**
 * The keys are the values that `look` accepts, so a new entry here widens the prop by itself. Each
 * needs both a button and a text style.
 */
const LOOKS = {
  main: {
    button: {
      flexGrow: 1,
      paddingHorizontal: 14,
      borderWidth: 1,
      borderColor: MARITIME.brass,
      backgroundColor: MARITIME.ink,
    },
    text: { color: MARITIME.onDark, fontFamily: FONT.serif, fontWeight: "700" },
  },
  side: {
    button: {
      flexGrow: 1,
      paddingHorizontal: 14,
      borderWidth: 1,
      borderColor: MARITIME.brass,
      backgroundColor: MARITIME.paperDeep,
    },
    text: { color: MARITIME.inkSoft, fontWeight: "600" },
  },
  link: {
    button: { alignSelf: "flex-start", paddingRight: 12 },
    text: { color: MARITIME.brassDeep, fontWeight: "600" },
  },
} as const
