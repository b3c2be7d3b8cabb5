import { Image, StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { Course } from "../record/course"

const ATLAS = require("@/assets/course-atlas/course-to-people-field-v2.png")

export function DirectoryHero({ courses }: { courses: readonly Course[] }) {
  const themes = new Set(courses.map(({ tag }) => tag).filter(Boolean))
  return (
    <View style={styles.hero}>
      <Image aria-hidden source={ATLAS} resizeMode="cover" style={styles.picture} />
      <View style={styles.wash}>
        <Text variant="kicker" tone="brass">
          COURSE INDEX · 清北课程
        </Text>
        <Text role="heading" variant="display">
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
      </View>
    </View>
  )
}

function StatPill({ value, label }: { value: number; label: string }) {
  return (
    <Text variant="caption" style={styles.pill}>
      <Text bold>{value || "—"}</Text> {label}
    </Text>
  )
}

const styles = StyleSheet.create({
  hero: { overflow: "hidden", borderWidth: 1, borderRadius: 10, borderColor: MARITIME.line },
  picture: { position: "absolute", width: "100%", height: "100%" },
  wash: { gap: 10, padding: 18, backgroundColor: withAlpha(MARITIME.paperSoft, 0.72) },
  pills: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  pill: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 14, backgroundColor: MARITIME.surface },
})
