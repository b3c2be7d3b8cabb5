/*
 * Turns the timetable's schools into coloured tabs with course totals; the order is kept, so the
 * index given to onChoose also fits the schools passed in.
 */
import { SchoolTabs } from "@/ui/SchoolTabs"
import type { ScheduleSchool } from "./scheduleCatalog"
import { scheduleSchoolTone } from "./scheduleSchoolTone"

type ScheduleSchoolTabsProps = {
  schools: ScheduleSchool[]
  chosen: number
  onChoose: (index: number) => void
}

export function ScheduleSchoolTabs({ schools, ...choice }: ScheduleSchoolTabsProps) {
  const tabs = schools.map(({ key, name, total }) => ({ name, color: scheduleSchoolTone(key), count: total }))
  return <SchoolTabs {...choice} schools={tabs} />
}
