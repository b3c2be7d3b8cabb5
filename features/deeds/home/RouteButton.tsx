/*
 * Draws a pressable tile with a small coloured line above a larger label, tinted throughout from
 * the one colour it is given.
 */
import { StyleSheet } from "react-native"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

type RouteButtonProps = {
  eyebrow: string
  label: string
  /**
   * Becomes the accessible name in place of the two visible texts, so it has to make sense without
   * them.
   */
  description: string
  color: string
  /**
   * Lets the tile grow to share its row with others and sets the label in a larger variant.
   */
  wide: boolean
  onPress: () => void
}

export function RouteButton({ eyebrow, label, description, color, wide, onPress }: RouteButtonProps) {
  return (
    <Pressable
      aria-label={description}
      onPress={onPress}
      style={[styles.button, { borderColor: withAlpha(color, 0.35) }, wide && styles.sharing]}
      pressedStyle={{ backgroundColor: withAlpha(color, 0.1), transform: [{ translateY: 1 }] }}
    >
      <Text variant="meta" bold style={{ color }}>
        {eyebrow}
      </Text>
      <Text variant={wide ? "reading" : "body"} bold style={styles.label}>
        {label}
      </Text>
    </Pressable>
  )
}

/**
 * The height is a minimum, so a label that wraps or is scaled up makes the tile taller and is not
 * cut off.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 62,
    justifyContent: "center",
    gap: 2,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 8,
    backgroundColor: MARITIME.veil,
  },
  sharing: { flex: 1 },
  label: { fontFamily: FONT.serif },
})
