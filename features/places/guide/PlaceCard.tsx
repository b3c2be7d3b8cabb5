import type { ComponentProps, ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { GuideEyebrow } from "./GuideHeading"
import { GuidePanel } from "./GuidePanel"
import { useGuide } from "./useGuide"

type PlaceCardProps = ComponentProps<typeof GuidePanel> & {
  eyebrow: string
  /** At the eyebrow's right. */
  corner?: ReactNode
  name: string
  /** What the place is good for, in the school's colour. */
  motto: string
  summary: string
  /** The place that the map points at has the larger name. */
  featured?: boolean
  /** The buttons, which keep to the lower edge so that they line up across a row of cards. */
  actions: ReactNode
}

/** A study place, walk or venue: in the list, or in detail beside the map. */
export function PlaceCard(props: PlaceCardProps) {
  const { eyebrow, corner, name, motto, summary, featured, actions, children, style, ...panel } = props
  const { accent } = useGuide()
  return (
    <GuidePanel {...panel} style={[styles.card, style]}>
      <View style={styles.titles}>
        <View style={styles.head}>
          <GuideEyebrow style={styles.eyebrow}>{eyebrow}</GuideEyebrow>
          {corner}
        </View>
        <Text
          role="heading"
          aria-level={featured ? 2 : 3}
          variant="title"
          style={featured && styles.featured}
        >
          {name}
        </Text>
        <Text variant="small" bold style={[styles.serif, { color: accent }]}>
          {motto}
        </Text>
      </View>
      <Text variant="body" tone="soft" style={styles.serif}>
        {summary}
      </Text>
      {children}
      <View style={styles.actions}>{actions}</View>
    </GuidePanel>
  )
}

/** Labelled facts, two to a line. */
export function PlaceFacts({ facts }: { facts: Record<string, string> }) {
  return (
    <View style={styles.facts}>
      {Object.entries(facts).map(([label, value]) => (
        <View key={label} style={styles.fact}>
          <GuideEyebrow>{label}</GuideEyebrow>
          <Text variant="caption" style={styles.serif}>
            {value}
          </Text>
        </View>
      ))}
    </View>
  )
}

/** The one thing to know before setting out. */
export function PlaceAdvice({ label, text }: { label: string; text: string }) {
  const { accent } = useGuide()
  return (
    <Text
      variant="small"
      tone="soft"
      style={[styles.advice, styles.serif, { backgroundColor: withAlpha(accent, 0.06) }]}
    >
      <Text bold style={{ color: accent }}>
        {label} ·{" "}
      </Text>
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({
  card: { flexGrow: 1 },
  titles: { gap: 3 },
  head: { flexDirection: "row", alignItems: "center", gap: 10 },
  eyebrow: { flex: 1 },
  featured: { fontSize: 24, lineHeight: 33 },
  serif: { fontFamily: FONT.serif },
  facts: { flexDirection: "row", flexWrap: "wrap", columnGap: 14, rowGap: 10 },
  fact: {
    flexGrow: 1,
    flexBasis: "40%",
    minWidth: 132,
    gap: 2,
    paddingTop: 7,
    borderTopWidth: 1,
    borderTopColor: MARITIME.line,
  },
  advice: { paddingHorizontal: 12, paddingVertical: 9, borderRadius: 10 },
  actions: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 10,
    marginTop: "auto",
    paddingTop: 2,
  },
})
