import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { GalaCopy, type GalaTone } from "./GalaCopy"

type PanelLeadProps = {
  eyebrow: string
  title: string
  lead: string
  /** Of the eyebrow. */
  tone?: GalaTone
  variant?: "title" | "heading"
  /** Of the heading; a step's own is 2. */
  level?: number
  style?: StyleProp<ViewStyle>
}

/** How a panel opens: eyebrow, title and a sentence on what it is for. */
export function PanelLead({
  eyebrow,
  title,
  lead,
  tone = "gold",
  variant = "title",
  level = 3,
  style,
}: PanelLeadProps) {
  return (
    <View style={[styles.head, style]}>
      <GalaCopy variant="kicker" tone={tone}>
        {eyebrow}
      </GalaCopy>
      <GalaCopy role="heading" aria-level={level} variant={variant} tone="deep">
        {title}
      </GalaCopy>
      <GalaCopy variant="small" tone="dim">
        {lead}
      </GalaCopy>
    </View>
  )
}

const styles = StyleSheet.create({ head: { gap: 4 } })
