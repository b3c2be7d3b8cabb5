/*
 * Gives the shared small button a pill shape and the accent colour of the shelf it stands on.
 */
import { StyleSheet } from "react-native"
import { Button, type ButtonProps } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"

type PillButtonProps = Pick<ButtonProps, "label" | "description" | "onPress"> & {
  accent: string
  outlined?: boolean
}

/** A button in its shelf's colour. */
export function PillButton({ accent, outlined, ...props }: PillButtonProps) {
  // The border takes the accent either way. Outlined moves the accent from the fill to the text,
  // for a quieter button on the same shelf.
  const look = {
    box: { ...styles.pill, borderColor: accent, backgroundColor: outlined ? "transparent" : accent },
    text: { color: outlined ? accent : MARITIME.onDark },
  }
  return <Button {...props} look={look} size="small" />
}

const styles = StyleSheet.create({
  pill: { alignSelf: "flex-start", paddingHorizontal: 16, borderRadius: 999 },
})
