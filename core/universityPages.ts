import { CAMPUS_META, type CampusId, type SchoolCode } from "./campuses"
import { settings } from "./settings"

/** The address of a page on a university's own site. The path begins with "/". */
export const universityUrl = (school: SchoolCode, path: string): string =>
  settings.universityOrigins[school] + path

export const officialUrl = (campus: CampusId): string =>
  universityUrl(CAMPUS_META[campus].school, CAMPUS_META[campus].officialPath)
