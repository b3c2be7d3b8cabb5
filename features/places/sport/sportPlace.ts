import type { CampusId, SchoolCode } from "@/core/campuses"

export const SPORT_PROJECTS = [
  "跑步/田径",
  "足球",
  "羽毛球",
  "网球",
  "篮球",
  "游泳",
  "健身/体能",
  "乒乓/其他",
] as const
export type SportProject = (typeof SPORT_PROJECTS)[number]

/** How an invitation's detail begins. */
export const SPORT_INVITE_VERBS: Record<SportProject, string> = {
  "跑步/田径": "跑步或练田径",
  足球: "踢球",
  羽毛球: "打羽毛球",
  网球: "打网球",
  篮球: "打篮球",
  游泳: "游泳",
  "健身/体能": "健身或练体能",
  "乒乓/其他": "打乒乓或做其他训练",
}

export type SportPlace = {
  school: SchoolCode
  /** Only on the extension campuses. */
  campus?: CampusId
  /** Unique within its campus. */
  name: string
  area: string
  bestFor: string
  note: string
  sports: readonly SportProject[]
  /** On the official map; only the venues of ZUR's main campus have one. */
  point?: { x: number; y: number }
}

export const placeCampus = (place: SportPlace): CampusId => place.campus ?? place.school
