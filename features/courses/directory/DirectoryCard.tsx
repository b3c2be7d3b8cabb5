/*
 * Draws one course of the directory as a pressable card and passes that course to onOpen. The
 * course a visitor was sent for gets a thicker border in the course's colour, a tinted ground and
 * its own label in place of the tag.
 */
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type Course, isDodCourse } from "../record/course"
import { useCoursePeopleCount } from "../record/queries"

const TARGET_GROUND = "#fffaf1"

type DirectoryCardProps = {
  course: Course
  isTarget: boolean
  /**
   * Passed into the count hook as an argument instead of deciding whether to call it, since a hook
   * can't be called conditionally.
   */
  readsCount: boolean
  onOpen: (course: Course) => void
}

export function DirectoryCard({ course, isTarget, readsCount, onOpen }: DirectoryCardProps) {
  const { id = "", name = "", tag, thesis, subtitle, school, program, lectures } = course
  // A count of zero or one not yet known leaves out the "人看过" text.
  const count = useCoursePeopleCount(id, readsCount)
  // Either test is enough for red. The second ignores case, so a school given as "dod" becomes
  // "DOD" and matches.
  const color = isDodCourse(course) || school?.toUpperCase() === "DOD" ? MARITIME.red : MARITIME.purple
  return (
    <Pressable
      aria-label={`${name}，查看课程详情`}
      onPress={() => onOpen(course)}
      style={[styles.card, isTarget && [styles.target, { borderColor: color }]]}
    >
      <View style={styles.line}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text variant="caption" bold style={[styles.wide, { color }]}>
          {isTarget ? "你要找的课" : tag || "课程"}
        </Text>
        {!!count && <Text variant="meta" tone="dim">{`${count} 人看过`}</Text>}
      </View>
      <Text variant="title">{name}</Text>
      <Text variant="body" tone="soft" numberOfLines={2}>
        {thesis || subtitle || "打开查看课程信息与真实学习线索。"}
      </Text>
      <View style={styles.line}>
        <Text variant="meta" tone="dim" numberOfLines={1} style={styles.wide}>
          {joinFacts(school, program, lectures && `${lectures} 讲`)}
        </Text>
        <Text variant="small" bold style={{ color }}>
          查看课程 →
        </Text>
      </View>
    </Pressable>
  )
}

/**
 * target comes after card in the style array, so its border width and ground override the card's,
 * and the inline borderColor in turn overrides the hairline colour set here.
 */
const styles = StyleSheet.create({
  card: {
    gap: 6,
    padding: 16,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  target: { borderWidth: 2, backgroundColor: TARGET_GROUND },
  line: { flexDirection: "row", alignItems: "center", gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  wide: { flex: 1 },
})
