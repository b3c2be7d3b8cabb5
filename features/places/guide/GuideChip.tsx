/*
 * Draws a pressable pill with a label and an optional figure. It keeps no selection of its own:
 * the parent passes `selected` and has to change it in answer to `onPress`. The accent is a prop
 * too, so the chip doesn't read the guide's context.
 */
import { StyleSheet } from "react-native"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

type GuideChipProps = {
  label: string
  /** After the label, in figures. */
  count?: number
  description?: string
  selected: boolean
  accent: string
  /** A selected chip is tinted, or filled with the accent. */
  look?: "tinted" | "filled"
  /** Where it is lower than a finger needs, it is hit beyond its edges. */
  size?: { minHeight: number; minWidth?: number; fontSize: number }
  onPress: () => void
  testID?: string
}

/**
 * A caller's `size` replaces this whole rather than merging with it, hence the required
 * `minHeight` and `fontSize` there.
 */
const USUAL_SIZE = { minHeight: 36, fontSize: 13 }

/** A school, campus, filter or place to pick. */
export function GuideChip(props: GuideChipProps) {
  const { label, count, description, selected, accent, look = "tinted", size = USUAL_SIZE, ...press } = props
  // The heights and widths style the pill, while `fontSize` goes to the label's text.
  const { fontSize, ...box } = size
  const isFilled = selected && look === "filled"
  // Selected: `notice` on a filled chip, the accent on a tinted one. Not selected: `ink` for the
  // filled look, `dim` for the tinted.
  const color = isFilled
    ? MARITIME.notice
    : selected
      ? accent
      : look === "filled"
        ? MARITIME.ink
        : MARITIME.dim
  // A count of 0 is still shown, since `undefined` alone leaves it out.
  return (
    <Pressable
      {...press}
      aria-label={description}
      aria-pressed={selected}
      accessibilityState={{ selected }}
      hitSlop={3}
      style={[
        styles.chip,
        box,
        selected && { borderColor: accent, backgroundColor: isFilled ? accent : withAlpha(accent, 0.075) },
      ]}
    >
      <Text style={[styles.label, { color, fontSize }]}>{label}</Text>
      {count !== undefined && (
        <Text variant="meta" bold style={{ color }}>
          {count}
        </Text>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    paddingHorizontal: 13,
    borderWidth: 1,
    borderRadius: 999,
    borderColor: MARITIME.frame,
    backgroundColor: MARITIME.notice,
  },
  label: { flexShrink: 1, fontFamily: FONT.serif, fontWeight: "800" },
})
