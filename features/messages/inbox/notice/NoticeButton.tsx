/*
 * Draws the shared Button at its small size in one of two colour sets, chosen by weight, and
 * passes label, onPress and disabled straight through.
 */
import { StyleSheet } from "react-native"
import { Button, type ButtonLook, type ButtonProps } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"

const LOOKS = {
  primary: {
    box: { backgroundColor: MARITIME.ink, borderColor: MARITIME.brass },
    text: { color: MARITIME.onDarkWarm },
  },
  secondary: {
    box: { backgroundColor: MARITIME.notice, borderColor: MARITIME.line },
    text: { color: MARITIME.ink },
  },
} satisfies Record<string, ButtonLook>

/**
 * LOOKS is checked with satisfies, which keeps its literal keys, so weight accepts primary or
 * secondary alone.
 */
type NoticeButtonProps = Pick<ButtonProps, "label" | "onPress" | "disabled"> & {
  weight: keyof typeof LOOKS
}

export function NoticeButton({ weight, ...button }: NoticeButtonProps) {
  return <Button {...button} look={LOOKS[weight]} size="small" style={styles.button} />
}

const styles = StyleSheet.create({ button: { minWidth: 72, maxWidth: "100%" } })
