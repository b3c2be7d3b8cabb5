/*
 * Lays out a member's courses and spots, as one column or side by side. The outer component is the
 * gate for members, and the inner one holds the queries. Both sections fetch what they need
 * themselves, since they get no props; the lists read here serve the counts at the top and the map
 * at the bottom.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { mySpotsQuery } from "@/core/queries/mySpots"
import { MembersOnly } from "@/ui/MembersOnly"
import { Page, PageScroll } from "@/ui/Page"
import { Text } from "@/ui/Text"
import { ContextSignalMap } from "./history/ContextSignalMap"
import { CourseSection } from "./history/CourseSection"
import { HistoryHero } from "./history/HistoryHero"
import { myCoursesQuery } from "./history/queries"
import { RecordRulesPanel } from "./history/RecordRulesPanel"
import { SpotSection } from "./history/SpotSection"
import { useHistoryLayout } from "./history/useHistoryLayout"

/**
 * The queries sit in a component of their own because hooks run as soon as a component renders;
 * here they wait until the gate renders its children.
 */
export function CourseHistoryScreen() {
  return (
    <MembersOnly>
      <CourseHistory />
    </MembersOnly>
  )
}

function CourseHistory() {
  const { isWide, isSplit } = useHistoryLayout()
  // Undefined until a read has succeeded, which the counts must keep apart from zero.
  const courses = useQuery(myCoursesQuery()).data?.courses
  const spots = useQuery(mySpotsQuery()).data?.spots
  // The map needs the split layout and both lists. An empty list is still truthy, so a member with
  // no records gets the map, while an unread list brings the caption instead.
  return (
    <Page title="课程履历与点位" subtitle="个人上下文 · 由你确认" width="full">
      <PageScroll gap={isWide ? 26 : 20}>
        <HistoryHero courseCount={courses?.length} spotCount={spots?.length} />
        <View style={[styles.sections, isSplit && styles.sideBySide]}>
          <View style={isSplit && styles.courses}>
            <CourseSection />
          </View>
          <View style={isSplit && styles.spots}>
            <SpotSection />
            {isSplit && <RecordRulesPanel />}
          </View>
        </View>
        {isSplit && courses && spots ? (
          <ContextSignalMap
            courseNames={courses.map(({ courseName }) => courseName)}
            spotNames={spots.map(({ name }) => name)}
          />
        ) : (
          <Text variant="caption" tone="dim" centered>
            履历与点位只增强你的画像与找人匹配 · 心得与 tip 按上面的署名档回流
          </Text>
        )}
      </PageScroll>
    </Page>
  )
}

/**
 * The two shares add up to 2, so the courses take 61% of the width beside the gap and the spots
 * 39%.
 */
const styles = StyleSheet.create({
  sections: { gap: 22 },
  sideBySide: { flexDirection: "row" },
  courses: { flex: 1.22 },
  spots: { flex: 0.78, gap: 14 },
})
