/*
 * Builds the page of a course from the public schedule out of the fields the route carries,
 * without reading a course record of its own. One derived id goes to both the workspace and the
 * peer roster, so they speak of the same course. Below them come the review hint, the facts and,
 * if there is one, the description.
 */
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { CourseRoute } from "../record/courseRoute"
import { CourseHero } from "./CourseHero"
import { CoursePanel, SourceNote } from "./CoursePanel"
import { CoursePeerRoster } from "./CoursePeerRoster"
import { CourseProfsHint } from "./CourseProfsHint"
import { CourseWorkspace } from "./CourseWorkspace"

const accent = MARITIME.purple

/**
 * The workspace gets the route's name or an empty string, not the placeholder, so the placeholder
 * isn't passed off as a real course name.
 */
export function ScheduleCourseView(route: CourseRoute) {
  const { id, code, school, credits, level, category, slots, teachers, location, note, desc } = route.course
  const name = route.course.name || "课程"
  // The first non-empty value wins: a course with no id but with code "80512" is known by "80512".
  const courseId = id || code || name
  // Used twice, under the title and as the first fact, so the two can't disagree.
  const levelLine = joinFacts(level, category)
  return (
    <>
      <CourseHero
        accent={accent}
        kicker="COURSE SIGNAL · 公开课表"
        title={name}
        meta={joinFacts(credits && `${credits} 学分`, levelLine)}
        thesis={desc}
      />
      <CourseWorkspace {...route} courseId={courseId} courseName={route.course.name ?? ""} accent={accent} />
      <CoursePeerRoster courseId={courseId} accent={accent} />
      <CourseProfsHint courseName={name} school={school} accent={accent} />
      <CoursePanel accent={accent} heading="COURSE FACTS · 课程事实">
        <InfoRow label="类别" value={levelLine} />
        <InfoRow label="时间" value={slots} />
        <InfoRow label="教师" value={teachers} />
        <InfoRow label="地点" value={location} />
        <InfoRow label="课号" value={code} />
        <InfoRow label="选课说明" value={note} />
      </CoursePanel>
      {!!desc && (
        <CoursePanel accent={accent} heading="WHY IT MATTERS · 课程介绍">
          <Text variant="body">{desc}</Text>
        </CoursePanel>
      )}
      <SourceNote text="zovi · 公开课程信息 · 找人结果来自站内真实档案" />
    </>
  )
}

/**
 * An absent or empty value removes the whole row, so callers can list every fact without checking
 * it first.
 */
function InfoRow({ label, value }: { label: string; value?: string }) {
  if (!value) return null
  return (
    <View style={styles.row}>
      <Text variant="body" tone="dim" style={styles.label}>
        {label}
      </Text>
      <Text variant="body" style={styles.value}>
        {value}
      </Text>
    </View>
  )
}

/**
 * The label's minimum width lines up the values beside short labels; a longer label may still
 * grow. The value takes the remaining width and wraps there.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 10 },
  label: { minWidth: 68 },
  value: { flex: 1 },
})
