/*
 * Draws the school tabs and below them a strip with the chosen school's name and its number of
 * sections. `SchoolTabs` works with positions and the caller with entries of the list, so the
 * choice is turned into an index on the way in and back into an entry on the way out.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"
import { SchoolTabs } from "@/ui/SchoolTabs"
import { filledTag, Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { type GuideSchool, ONBOARDING_SCHOOLS } from "../guide/schools"
import { PRINTED_BOX } from "./GuideFrame"

/**
 * Looked up by the displayed `name`, not by `key`, so a renamed school turns near black unless the
 * map follows.
 */
const colorOf = ({ name }: GuideSchool) => SCHOOL_TONE.get(name) ?? MARITIME.nearBlack

const TABS = ONBOARDING_SCHOOLS.map((school) => ({ name: school.name, color: colorOf(school) }))

/** The choice of a school, and a line on what its guide holds. */
export function GuideSchoolTabs({
  chosen,
  onChoose,
}: {
  /**
   * Must be the entry of `ONBOARDING_SCHOOLS` itself; `indexOf` gives -1 for an equal copy.
   */
  chosen: GuideSchool
  onChoose: (school: GuideSchool) => void
}) {
  return (
    <>
      <SchoolTabs
        schools={TABS}
        chosen={ONBOARDING_SCHOOLS.indexOf(chosen)}
        onChoose={(index) => onChoose(ONBOARDING_SCHOOLS[index] ?? chosen)}
        tabStyle={PRINTED_BOX}
      />
      <View style={[PRINTED_BOX, styles.strip]}>
        <Tag square bold label="导引" tone={filledTag(colorOf(chosen))} />
        <Text variant="caption" tone="soft" style={styles.topics}>
          {`${chosen.name} · ${chosen.sections.length} 个分区 · 报到 / 落地 / 选课 / 食堂 / 社团 / 系统 / 学长心得`}
        </Text>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  strip: { flexDirection: "row", alignItems: "center", gap: 10, padding: 12 },
  topics: { flex: 1 },
})
