/*
 * Introduces the directory with a slogan and three figures. The courses and themes are counted
 * from the list passed in, while the number of schools is fixed at two.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { AtlasPanel } from "../record/AtlasPanel"
import type { Course } from "../record/course"

export function DirectoryHero({ courses }: { courses: readonly Course[] }) {
  // Courses without a tag are dropped and repeats merge: tags "A", "A" and "" make one theme.
  const themes = new Set(courses.map(({ tag }) => tag).filter(Boolean))
  return (
    <AtlasPanel>
      <Text variant="kicker" tone="brass">
        COURSE INDEX · 清北课程
      </Text>
      <Text role="heading" aria-level={2} variant="display">
        {"从一门课，\n找到可以行动的人"}
      </Text>
      <Text variant="small" tone="soft">
        这里负责换课和探索；进入课程后，找人、看理由、发邀请都在同一页完成。
      </Text>
      <View style={styles.pills}>
        <StatPill value={courses.length} label="门课程" />
        <StatPill value={themes.size} label="个知识主题" />
        <StatPill value={2} label="所学校" />
      </View>
    </AtlasPanel>
  )
}

/**
 * Zero is drawn as a dash, so an empty list or one without tags doesn't announce "0".
 */
function StatPill({ value, label }: { value: number; label: string }) {
  return (
    <Text variant="caption" style={styles.pill}>
      <Text bold>{value || "—"}</Text> {label}
    </Text>
  )
}

const styles = StyleSheet.create({
  pills: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  pill: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 14, backgroundColor: MARITIME.surface },
})
