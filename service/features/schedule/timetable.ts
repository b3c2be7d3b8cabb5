/*
 * Turns compact course rows, grouped by level and category within departments, into flat course
 * lists with ids and counts.
 */
import type { ScheduleSchool } from "@/features/courses/schedule/scheduleCatalog"

type Line = [name: string, credits: number, slots: string, teachers: string, note?: string]

export type Department = {
  key: string
  name: string
  groups: { level: string; category: string; lines: Line[] }[]
}

export function school(key: string, name: string, departments: Department[]): ScheduleSchool {
  const units = departments.map(({ groups, ...unit }) => {
    // Numbered across the department's groups: after a group of two, the next begins with 3. A
    // line put in between shifts the ids after it.
    const courses = groups
      .flatMap(({ lines, ...kind }) =>
        lines.map(([name, credits, slots, teachers, note]) => ({
          name,
          credits,
          ...kind,
          slots,
          teachers,
          note,
        })),
      )
      .map((course, index) => ({ id: `${key}-${unit.key}-${index + 1}`, ...course }))
    return { ...unit, count: courses.length, courses }
  })
  return { key, name, kind: "courses", total: units.reduce((sum, { count }) => sum + count, 0), units }
}
