import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Text } from "./Text"

/** The type of the line below each size of title. */
const LEAD_VARIANTS = { display: "small", title: "caption", heading: "caption" } as const

type TitlesProps = {
  kicker: string
  title: string
  /** A line below the title. */
  lead?: string
  /** "soft" on darker paper, where the usual grey is too faint. */
  leadTone?: "dim" | "soft"
  variant?: keyof typeof LEAD_VARIANTS
  /** The kicker's colour, in place of brass. */
  accent?: string
  /** Of the heading, for screen readers. */
  level?: number
  centered?: boolean
  /** Its place among its neighbours. */
  style?: StyleProp<ViewStyle>
}

/** How a page, panel or section opens: a spaced line, its title, and what it is for. */
export function Titles({
  kicker,
  title,
  lead,
  leadTone = "dim",
  variant = "title",
  accent,
  level,
  centered,
  style,
}: TitlesProps) {
  return (
    <View style={[styles.titles, style]}>
      <Text
        variant="kicker"
        tone="brass"
        bold={!!accent}
        centered={centered}
        style={!!accent && { color: accent }}
      >
        {kicker}
      </Text>
      <Text role="heading" aria-level={level} variant={variant} centered={centered}>
        {title}
      </Text>
      {!!lead && (
        <Text variant={LEAD_VARIANTS[variant]} tone={leadTone} centered={centered}>
          {lead}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ titles: { gap: 3 } })
