import * as v from "valibot"
import { isRecord } from "@/core/json"
import {
  filledText,
  looseNumber,
  looseText,
  optionalText,
  orUndefined,
  readableList,
} from "@/core/queries/recordFields"

/** Loose, since the course's own page reads more of a line than its card shows. */
const CourseSchema = v.looseObject({
  name: filledText,
  credits: orUndefined(v.union([v.number(), v.string()])),
  level: optionalText,
  category: optionalText,
  slots: optionalText,
  teachers: optionalText,
  note: optionalText,
})

const DepartmentSchema = v.object({
  key: looseText,
  name: filledText,
  count: looseNumber,
  courses: v.fallback(readableList(CourseSchema), []),
})

const SchoolSchema = v.object({
  key: looseText,
  name: filledText,
  kind: looseText,
  total: looseNumber,
  units: v.fallback(readableList(DepartmentSchema), []),
})

/** Lists the schools, also where the answer holds only the departments of one. Without either list it is a failure. */
export const ScheduleCatalogSchema = v.pipe(
  v.custom<Record<string, unknown>>(isRecord),
  v.transform((answer): unknown => {
    const { schools, units, total } = answer
    const hasSchools = Array.isArray(schools) && schools.length > 0
    if (hasSchools || !Array.isArray(units)) return Array.isArray(schools) ? answer : null
    return { schools: [{ key: "dod", name: "北大", kind: "courses", total, units }] }
  }),
  v.object({ schools: readableList(SchoolSchema), default: optionalText }),
)

export type ScheduleCourse = v.InferOutput<typeof CourseSchema>
export type ScheduleDepartment = v.InferOutput<typeof DepartmentSchema>
export type ScheduleSchool = v.InferOutput<typeof SchoolSchema>
export type ScheduleCatalog = v.InferOutput<typeof ScheduleCatalogSchema>
