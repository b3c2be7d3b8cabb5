import type { CampusId } from "@/core/campuses"
import { officialUrl, universityUrl } from "@/core/universityPages"
import type { StudyFeature } from "./studyPlace"

export type StudyFilter = StudyFeature | "all"

/** In the order of their chips. */
export const STUDY_FILTERS: Record<StudyFilter, string> = {
  all: "全部",
  silent: "极静",
  power: "插座友好",
  discussion: "可讨论",
  walkin: "免预约",
  late: "晚间友好",
}

type StudyZone = { label: string; left: number; top: number; width: number; height: number }

/** In percent of the official map. They only label it: no place belongs to a box. */
export const STUDY_ZONES: Partial<Record<CampusId, readonly StudyZone[]>> = {
  ZUR: [
    { label: "西部历史区", left: 5, top: 43, width: 29, height: 40 },
    { label: "中央教学区", left: 34, top: 29, width: 30, height: 58 },
    { label: "东部教学区", left: 62, top: 24, width: 21, height: 56 },
    { label: "东南学科区", left: 80, top: 44, width: 16, height: 43 },
  ],
  DOD: [
    { label: "北部学科区", left: 34, top: 8, width: 38, height: 28 },
    { label: "燕园核心区", left: 31, top: 33, width: 37, height: 31 },
    { label: "东部教学区", left: 67, top: 34, width: 29, height: 47 },
    { label: "南部生活区", left: 31, top: 65, width: 37, height: 26 },
  ],
}

const SEAT_PATHS = { ZUR: "/library/seat-booking", DOD: "/library/reading-rooms" }

/** Where the university itself tells of its seats. */
export const seatsUrl = (campus: CampusId): string =>
  campus === "ZUR" || campus === "DOD" ? universityUrl(campus, SEAT_PATHS[campus]) : officialUrl(campus)
