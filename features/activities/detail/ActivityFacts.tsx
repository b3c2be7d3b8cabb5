/*
 * Lists an activity's speaker, host, category and tag in a box, leaving out empty ones and drawing
 * nothing when none remain. Only the category is put into the current language; the other values
 * appear as the catalog gives them.
 */
import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import type { CatalogActivity } from "../catalog/activity"
import { activityCategoryLabel } from "../decision/activityLabels"
import { DecisionFactLine } from "../decision/DecisionFactLine"
import { DETAIL_BOX } from "./look"

const TEXTS = {
  speaker: ["主讲", "SPEAKER"],
  org: ["主办", "HOST"],
  category: ["分类", "CATEGORY"],
  tag: ["标签", "TAG"],
} as const

export function ActivityFacts({ activity }: { activity: CatalogActivity }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  // Filtering comes before the rows get their index, so isFirst falls on the first fact shown:
  // without a speaker, the host's row has no rule above it. A missing category arrives as an empty
  // string and drops out too.
  const facts = [
    { label: t.speaker, value: activity.speaker },
    { label: t.org, value: activity.org },
    { label: t.category, value: activityCategoryLabel(activity.category, language) },
    { label: t.tag, value: activity.tag },
  ].filter(({ value }) => value)
  if (facts.length === 0) return null
  return (
    <View style={styles.box}>
      {facts.map(({ label, value }, index) => (
        <DecisionFactLine key={label} label={label} isFirst={index === 0}>
          <Text variant="body">{value}</Text>
        </DecisionFactLine>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ box: { ...DETAIL_BOX, paddingHorizontal: 14, paddingVertical: 2 } })
