import { StyleSheet } from "react-native"
import { Pressable, type PressableProps } from "./Pressable"
import { Text, type TextProps } from "./Text"

type TextLinkProps = Pick<TextProps, "variant" | "tone" | "bold" | "centered"> &
  Pick<PressableProps, "accessibilityHint" | "aria-expanded" | "hitSlop" | "style"> & {
    label: string
    /** For screen readers, where the label alone doesn't say enough. */
    description?: string
    onPress: () => void
    role?: "button" | "link"
    /** In place of a tone. */
    color?: string
  }

/** Words to press, in the type of the text around them. Beside buttons stands a `Button` that looks like a link. */
export function TextLink({
  label,
  description,
  variant = "small",
  tone = "brass",
  color,
  bold,
  centered,
  style,
  ...press
}: TextLinkProps) {
  return (
    <Pressable {...press} aria-label={description} style={[styles.target, style]}>
      <Text variant={variant} tone={tone} bold={bold} centered={centered} style={!!color && { color }}>
        {label}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({ target: { justifyContent: "center" } })
