/*
 * Shows the start page of the guide: a heading, the tabs for the schools and one card for each
 * section of the chosen school. The choice is state of this screen; the tabs receive it together
 * with its setter, and the cards follow from it on the next render.
 */
import { useState } from "react"
import { StyleSheet } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Titles } from "@/ui/Titles"
import { type GuideSchool, ONBOARDING_SCHOOLS } from "./guide/schools"
import { GuideFrame } from "./parts/GuideFrame"
import { GuideSchoolTabs } from "./parts/GuideSchoolTabs"
import { SectionCard } from "./parts/SectionCard"

/** The guide for new MBA students: each school's topics. */
export function FreshmanScreen() {
  // Starts at the first school, so there is always a chosen one and the cards need no empty case.
  const [school, setSchool] = useState<GuideSchool>(ONBOARDING_SCHOOLS[0])
  return (
    <GuideFrame backTo="/(tabs)/activities" footer="内容整理自清北新生导引 · 仅供参考，以学校官方通知为准">
      <Titles
        kicker="新生导引 · ONBOARDING"
        title="新生指南"
        lead="清北 MBA 新生导引 · 上岸第一课"
        variant="display"
        level={2}
        accent={MARITIME.vermilion}
        style={styles.head}
      />
      <GuideSchoolTabs chosen={school} onChoose={setSchool} />
      {school.sections.map((section) => (
        <SectionCard key={section.key} section={section} />
      ))}
    </GuideFrame>
  )
}

const styles = StyleSheet.create({
  head: { paddingVertical: 8 },
})
