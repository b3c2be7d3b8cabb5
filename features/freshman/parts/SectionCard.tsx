/*
 * Draws one section as a pressable row with icon, title and subtitle, which opens the section's
 * own page.
 */
import { StyleSheet, View } from "react-native"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { GuideSection } from "../guide/section"
import { PRINTED_BOX } from "./GuideFrame"

export function SectionCard({ section }: { section: GuideSection }) {
  // The whole section travels as JSON in the route parameter, so the detail page needs no lookup.
  // `readGuideSection` reads it there and keeps only the fields it names, so a new field of a
  // section must be added to that reader too.
  const open = () => openPage({ pathname: "/onboarding-detail", params: { data: JSON.stringify(section) } })
  return (
    <Pressable onPress={open} style={[PRINTED_BOX, styles.card]}>
      <Text aria-hidden variant="display">
        {section.icon}
      </Text>
      <View style={styles.texts}>
        <Text variant="heading">{section.title}</Text>
        <Text variant="caption" tone="dim">
          {section.sub}
        </Text>
      </View>
      <Text aria-hidden variant="heading" style={styles.arrow}>
        →
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 14, padding: 14 },
  texts: { flex: 1, gap: 2 },
  arrow: { color: MARITIME.vermilion },
})
