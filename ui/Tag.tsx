import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME, withAlpha } from "./palette"
import { Text, type TextProps } from "./Text"

/** The colours of a tag's words, ground and outline. */
export type TagColors = { color: string; fill?: string; border?: string }

const TONES = {
  soft: { color: MARITIME.inkSoft, fill: MARITIME.surface, border: MARITIME.line },
  ink: { color: MARITIME.ink, fill: MARITIME.surface, border: MARITIME.dim },
  dim: { color: MARITIME.dim, fill: MARITIME.veil, border: MARITIME.hairline },
  brass: { color: MARITIME.brassDeep, fill: MARITIME.paperDeep },
  success: { color: MARITIME.success, fill: MARITIME.successSoft, border: withAlpha(MARITIME.success, 0.4) },
  /** On a dark panel. */
  gold: { color: MARITIME.brassLight, border: MARITIME.frameOnDark },
} satisfies Record<string, TagColors>

/** White words on a colour. */
export const filledTag = (fill: string): TagColors => ({ color: MARITIME.onDark, fill })

/** Words in a colour written "#rrggbb", on a wash of it. */
export const tintedTag = (color: string): TagColors => ({
  color,
  fill: withAlpha(color, 0.07),
  border: withAlpha(color, 0.35),
})

/** Words in a colour written "#rrggbb", in an outline of it. */
export const outlinedTag = (color: string): TagColors => ({ color, border: withAlpha(color, 0.45) })

export type TagProps = Pick<TextProps, "bold" | "numberOfLines" | "testID"> & {
  label: string
  /** For screen readers, in place of the label. */
  description?: string
  tone?: keyof typeof TONES | TagColors
  variant?: "caption" | "meta" | "kicker"
  /** A stamp with corners, in place of a pill. */
  square?: boolean
  /** Its place among its neighbours. */
  style?: StyleProp<ViewStyle>
}

/** A small chip that only tells something. */
export function Tag({
  label,
  description,
  tone = "soft",
  variant = "caption",
  square,
  style,
  testID,
  ...text
}: TagProps) {
  const colors: TagColors = typeof tone === "string" ? TONES[tone] : tone
  const { color, fill, border = "transparent" } = colors
  return (
    <View
      {...(description && { accessible: true, role: "img", "aria-label": description })}
      testID={testID}
      style={[styles.tag, square && styles.square, { backgroundColor: fill, borderColor: border }, style]}
    >
      <Text {...text} variant={variant} style={{ color }}>
        {label}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  tag: { maxWidth: "100%", paddingHorizontal: 9, paddingVertical: 2, borderWidth: 1, borderRadius: 13 },
  square: { paddingHorizontal: 6, paddingVertical: 1, borderRadius: 4 },
})
