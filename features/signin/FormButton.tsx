/*
 * A button in one of two looks that shows its label, or a spinner while it waits. Being disabled
 * and being held back are drawn alike, but only isDisabled stops the press. The label is also the
 * aria-label, so the button keeps its name while the spinner stands in for the text.
 */
import { Pressable, StyleSheet } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"

type FormButtonProps = {
  label: string
  onPress: () => void
  isDisabled: boolean
  /** Drawn as if it were disabled, though a press still tells what is missing. */
  isHeldBack?: boolean
  /**
   * Doesn't block presses by itself; a caller that wants that sets isDisabled too.
   */
  isWaiting: boolean
  look?: keyof typeof LOOKS
}

export function FormButton(props: FormButtonProps) {
  const { label, onPress, isDisabled, isHeldBack = false, isWaiting, look = "main" } = props
  // Later styles win, so dimmed comes last: in the side look its opacity of 0.5 replaces the 0.8
  // of a press.
  const { button, dimmed, text, spinner } = LOOKS[look]
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={isWaiting}
      disabled={isDisabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        button,
        pressed && styles.pressed,
        (isDisabled || isHeldBack) && dimmed,
      ]}
    >
      {isWaiting ? <Spinner color={spinner} /> : <Text style={[styles.text, text]}>{label}</Text>}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    minHeight: 50,
    paddingHorizontal: 16,
    paddingVertical: 10,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 8,
  },
  pressed: { opacity: 0.8 },
  text: { fontSize: 16, lineHeight: 22, fontWeight: "700", textAlign: "center" },
})

/**
 * Read only while rendering, when the module has run to its end, so it may stand below the
 * component.
 */
const LOOKS = {
  main: {
    button: { backgroundColor: MARITIME.ink, borderColor: MARITIME.brass },
    // Its text stays readable: a button that is only held back can be pressed.
    dimmed: { backgroundColor: MARITIME.dim, borderColor: MARITIME.dim },
    text: { color: MARITIME.onDark, fontFamily: FONT.serif, letterSpacing: 1 },
    spinner: MARITIME.brassLight,
  },
  side: {
    button: { flexGrow: 1, minWidth: 84, backgroundColor: MARITIME.paperDeep, borderColor: MARITIME.brass },
    dimmed: { opacity: 0.5 },
    text: { color: MARITIME.inkSoft, fontVariant: ["tabular-nums" as const] },
    spinner: MARITIME.brassDeep,
  },
}
