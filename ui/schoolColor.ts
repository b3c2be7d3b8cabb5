import { type CampusId, campusSchool } from "@/core/campuses"
import { MARITIME } from "./palette"

const SCHOOL_COLORS = { ZUR: MARITIME.purple, DOD: MARITIME.red }

/** The same by the names that shouts and expeditions give the schools. */
export const CAMPUS_TONE = { zur: SCHOOL_COLORS.ZUR, dod: SCHOOL_COLORS.DOD }

/** The colour of a campus's school. A school's code is the id of its main campus, and will do too. */
export const schoolColor = (campus: CampusId): string => SCHOOL_COLORS[campusSchool(campus)]
