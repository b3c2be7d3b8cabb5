import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type GuideSchool, ONBOARDING_SCHOOLS } from "../guide/schools"
import { PRINTED_BOX } from "./GuideFrame"

const colorOf = ({ name }: GuideSchool) => SCHOOL_TONE.get(name) ?? MARITIME.nearBlack

/** The choice of a school, and a line on what its guide holds. */
export function GuideSchoolTabs({
  chosen,
  onChoose,
}: {
  chosen: GuideSchool
  onChoose: (school: GuideSchool) => void
}) {
  return (
    <>
      <View role="tablist" style={styles.tabs}>
        {ONBOARDING_SCHOOLS.map((school) => (
          <Pressable
            key={school.key}
            role="tab"
            aria-selected={school === chosen}
            onPress={() => onChoose(school)}
            style={[
              PRINTED_BOX,
              styles.tab,
              { borderBottomColor: colorOf(school) },
              school === chosen && styles.chosen,
            ]}
          >
            <Text variant="heading" style={[styles.name, school === chosen && styles.onDark]}>
              {school.name}
            </Text>
          </Pressable>
        ))}
      </View>
      <View style={[PRINTED_BOX, styles.strip]}>
        <Text
          variant="caption"
          bold
          style={[styles.tag, styles.onDark, { backgroundColor: colorOf(chosen) }]}
        >
          导引
        </Text>
        <Text variant="caption" tone="soft" style={styles.topics}>
          {`${chosen.name} · ${chosen.sections.length} 个分区 · 报到 / 落地 / 选课 / 食堂 / 社团 / 系统 / 学长心得`}
        </Text>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  tabs: { flexDirection: "row", gap: 12 },
  tab: { flex: 1, minHeight: 48, alignItems: "center", justifyContent: "center", borderBottomWidth: 3 },
  chosen: { backgroundColor: MARITIME.nearBlack, shadowOpacity: 0, elevation: 0 },
  name: { letterSpacing: 4 },
  onDark: { color: MARITIME.onDark },
  strip: { flexDirection: "row", alignItems: "center", gap: 10, padding: 12 },
  tag: { paddingHorizontal: 8, paddingVertical: 2 },
  topics: { flex: 1 },
})
