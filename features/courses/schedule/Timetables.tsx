/*
 * Holds which school of the catalog is chosen and draws its timetable, with tabs above when there
 * are several schools. The source notice below is drawn even when there is no school.
 */
import { useState } from "react"
import { Text } from "@/ui/Text"
import { ScheduleSchoolTabs } from "./ScheduleSchoolTabs"
import { SchoolTimetable } from "./SchoolTimetable"
import type { ScheduleCatalog } from "./scheduleCatalog"

/**
 * findIndex gives -1 when no school has the default key, and Math.max turns that into the first
 * school.
 */
const defaultIndex = (catalog: ScheduleCatalog) =>
  Math.max(
    catalog.schools.findIndex(({ key }) => key === catalog.default),
    0,
  )

/** The first catalog chooses the school; later ones leave the choice alone. */
export function Timetables({ catalog }: { catalog: ScheduleCatalog }) {
  const { schools } = catalog
  const [chosen, setChosen] = useState(() => defaultIndex(catalog))
  const school = schools[chosen]
  // The key resets the department choice on a change of school, since an index into one school's
  // units means nothing in another's.
  return (
    <>
      {schools.length > 1 && <ScheduleSchoolTabs schools={schools} chosen={chosen} onChoose={setChosen} />}
      {school?.kind === "courses" && <SchoolTimetable key={chosen} school={school} />}
      <Text variant="caption" tone="dim" centered>
        课表整理自公开课程信息 · 非学校官方发布 · 仅供选课参考
        {school?.key === "zur" && "（zu为 2018-2019 公开学期数据）"}
      </Text>
    </>
  )
}
