/*
 * Draws the course cards of one department in portions, so that a long list doesn't hold up a
 * single frame. A list cut at the limit ends with a line that gives the department's own count and
 * the number listed.
 */
import { Text } from "@/ui/Text"
import { useDrawnInSteps } from "@/ui/useDrawnInSteps"
import { ScheduleCourseCard } from "./ScheduleCourseCard"
import type { ScheduleDepartment } from "./scheduleCatalog"

const SCHEDULE_COURSES_PER_DEPARTMENT = 120
const CARDS_PER_FRAME = 12

type DepartmentCoursesProps = { department: ScheduleDepartment; school: string }

export function DepartmentCourses({ department: { courses, count }, school }: DepartmentCoursesProps) {
  const shown = courses.slice(0, SCHEDULE_COURSES_PER_DEPARTMENT)
  // The first portion needs no step: 30 courses make three portions and ask for 2 later steps. At
  // laterSteps 0 the slice holds 12 cards, at 2 it holds all 30.
  const laterSteps = useDrawnInSteps(Math.ceil(shown.length / CARDS_PER_FRAME) - 1)
  const drawn = shown.slice(0, (laterSteps + 1) * CARDS_PER_FRAME)
  // The index in the key keeps two courses of the same name apart.
  return (
    <>
      {drawn.map((course, index) => (
        <ScheduleCourseCard key={`${course.name}-${index}`} course={course} school={school} />
      ))}
      {courses.length > shown.length && (
        <Text variant="caption" tone="soft" centered>
          本系共 {count} 门 · 已列前 {shown.length} 门，切院系缩小范围
        </Text>
      )}
    </>
  )
}
