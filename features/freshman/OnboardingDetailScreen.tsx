/*
 * Turns the JSON from the route into one topic page: a head, an optional note and a card for each
 * group. `readGuideSection` gives empty texts and an empty list for what it can't use, so a broken
 * link still leads to a page with its frame and its way back.
 */
import { StyleSheet, View } from "react-native"
import { GOLD, goldA } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { readGuideSection } from "./guide/section"
import { GroupCard } from "./parts/GroupCard"
import { GuideFrame } from "./parts/GuideFrame"

/** One topic of the guide for new students; `data` is its section as JSON. */
export function OnboardingDetailScreen({ data }: { data: string | undefined }) {
  // The result is never null, so it can be taken apart without a guard. The texts are tested with
  // `!!` below because React Native raises an error for a bare empty string inside a `View`.
  const { icon, title, sub, note, groups } = readGuideSection(data)
  return (
    <GuideFrame backTo="/freshman" footer="整理自清北新生导引 · 以学校官方通知为准">
      <View style={styles.head}>
        {!!icon && (
          <Text aria-hidden style={styles.icon}>
            {icon}
          </Text>
        )}
        {!!title && (
          <Text role="heading" aria-level={2} variant="display">
            {title}
          </Text>
        )}
        {!!sub && (
          <Text variant="meta" tone="dim">
            {sub}
          </Text>
        )}
      </View>
      {!!note && <Text variant="small" tone="brass" style={styles.note}>{`⚠️ ${note}`}</Text>}
      {groups.map((group, place) => (
        <GroupCard key={place} group={group} />
      ))}
    </GuideFrame>
  )
}

const styles = StyleSheet.create({
  head: { gap: 4, paddingVertical: 8 },
  icon: { fontSize: 40, lineHeight: 52 },
  note: {
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderLeftWidth: 3,
    borderColor: GOLD,
    backgroundColor: goldA(0.16),
  },
})
