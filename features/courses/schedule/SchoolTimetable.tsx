/*
 * Shows a school's totals, a strip of its departments and the cards of the department picked
 * there. The choice is an index into units, held here and starting at the first department.
 */
import { useState } from "react"
import { StyleSheet } from "react-native"
import { Choices } from "@/ui/Choices"
import { filledTag, Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { DepartmentCourses } from "./DepartmentCourses"
import { ShadowCard } from "./ShadowCard"
import type { ScheduleSchool } from "./scheduleCatalog"
import { scheduleSchoolTone } from "./scheduleSchoolTone"

/** One school's figures and departments, with the courses of the chosen one. */
export function SchoolTimetable({ school: { key, name, total, units } }: { school: ScheduleSchool }) {
  const [chosen, setChosen] = useState(0)
  // Undefined when the school has no departments; the summary and the strip are then drawn without
  // courses below.
  const department = units[chosen]
  // The key on DepartmentCourses mounts it anew for each department, so the drawing in portions
  // starts over instead of carrying on from the previous department's step.
  return (
    <>
      <ShadowCard offset={4} style={styles.summary}>
        <Tag square bold label={name} tone={filledTag(scheduleSchoolTone(key))} />
        <Text variant="body" bold>
          {total} 门课 · {units.length} 个院系
        </Text>
      </ShadowCard>
      <Choices
        look="strip"
        label="院系"
        options={units.map((unit, value) => ({ value, label: `${unit.name} ${unit.count}` }))}
        value={chosen}
        onChange={setChosen}
      />
      {department && <DepartmentCourses key={chosen} department={department} school={name} />}
    </>
  )
}

const styles = StyleSheet.create({
  summary: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
})
