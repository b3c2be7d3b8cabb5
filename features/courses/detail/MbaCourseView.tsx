/*
 * Builds a course page from two sources: the fields carried by the route and the record read from
 * the service. The merged course feeds the hero, the workspace, the review hint, the mark and the
 * quotes, which share one accent and, where they need it, one id. The read itself is also passed
 * to the evidence panel, which reports its progress and failure.
 */
import { useQuery } from "@tanstack/react-query"
import { joinFacts } from "@/core/textLine"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { type Course, isDodCourse } from "../record/course"
import type { CourseRoute } from "../record/courseRoute"
import { courseQuery } from "../record/queries"
import { CourseHero } from "./CourseHero"
import { CourseMark } from "./CourseMark"
import { CoursePanel, SourceNote } from "./CoursePanel"
import { CourseProfsHint } from "./CourseProfsHint"
import { CourseWorkspace } from "./CourseWorkspace"
import { EvidencePanel } from "./EvidencePanel"

/**
 * Spreading an object copies undefined values too, so without this filter { name: undefined } from
 * the service would wipe out a name the route had supplied. Null and empty strings do pass and
 * replace the routed value.
 */
const givenFields = (course: Course = {}): Course =>
  Object.fromEntries(Object.entries(course).filter(([, value]) => value !== undefined))

/** Shows the route's course at once, and lays the service's answer over it. */
export function MbaCourseView({ course: routed, nav, entry }: CourseRoute) {
  // A link may carry a name without an id, in which case the name is what the service is asked
  // for.
  const askedId = routed.id || routed.name || ""
  const read = useQuery(courseQuery(askedId))
  const course = { ...routed, ...givenFields(read.data) }
  const { school, program, lectures } = course
  // routed.name is tried again because an empty name from the service survives the merge. The
  // placeholder is for display; the workspace gets course.name itself, or an empty string.
  const name = course.name || routed.name || "课程"
  const courseId = course.id || askedId
  // The course's own colour comes first, then red for a DOD course and purple for the rest.
  const accent = course.color ?? (isDodCourse(course) ? MARITIME.red : MARITIME.purple)
  return (
    <>
      <CourseHero
        accent={accent}
        kicker={course.tag || "COURSE SIGNAL · 课程信号"}
        title={name}
        meta={joinFacts(school, program, lectures && `${lectures} 讲`)}
        thesis={course.thesis}
        subtitle={course.subtitle}
      />
      {/* Its searches and invitations quote the name, which a bare link leaves to the service. */}
      {!course.name && read.isLoading ? (
        <Spinner />
      ) : (
        <CourseWorkspace
          course={course}
          nav={nav}
          entry={entry}
          courseId={courseId}
          courseName={course.name ?? ""}
          accent={accent}
        />
      )}
      <CourseProfsHint courseName={name} school={school} accent={accent} />
      <CourseMark courseId={courseId} title={name} accent={accent} />
      <EvidencePanel quotes={course.quotes ?? []} read={read} accent={accent} />
      <CoursePanel accent={accent} heading="HOW TO USE · 怎么开始" title="把课程变成一段自然的开场">
        <Text variant="body" tone="soft">
          请教经验时，问一个真实判断；找同修时，说清时间和投入。系统会把课程上下文带进邀请，不再让你从空白对话重新解释。
        </Text>
      </CoursePanel>
      <SourceNote text="来自「课」· 课程内容来自真实笔记 · 人选来自站内匹配结果" />
    </>
  )
}
