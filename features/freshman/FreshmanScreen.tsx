import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type GuideSchool, ONBOARDING_SCHOOLS } from "./guide/schools"
import { GuideFrame } from "./parts/GuideFrame"
import { GuideSchoolTabs } from "./parts/GuideSchoolTabs"
import { SectionCard } from "./parts/SectionCard"

/** The guide for new MBA students: each school's topics. */
export function FreshmanScreen() {
  const [school, setSchool] = useState<GuideSchool>(ONBOARDING_SCHOOLS[0])
  return (
    <GuideFrame backTo="/(tabs)/activities" footer="内容整理自清北新生导引 · 仅供参考，以学校官方通知为准">
      <View style={styles.head}>
        <Text variant="kicker" bold style={styles.eyebrow}>
          新生导引 · ONBOARDING
        </Text>
        <Text role="heading" variant="display">
          新生指南
        </Text>
        <Text variant="body" tone="dim">
          清北 MBA 新生导引 · 上岸第一课
        </Text>
      </View>
      <GuideSchoolTabs chosen={school} onChoose={setSchool} />
      {school.sections.map((section) => (
        <SectionCard key={section.key} section={section} />
      ))}
    </GuideFrame>
  )
}

const styles = StyleSheet.create({
  head: { gap: 4, paddingVertical: 8 },
  eyebrow: { color: MARITIME.vermilion },
})
