import { CAMPUS_META, type CampusId, campusSchool, type SchoolCode } from "@/core/campuses"

export type StudyFeature = "silent" | "power" | "discussion" | "walkin" | "late"

export type StudyPlace = {
  id: string
  school: SchoolCode
  /** Only on the extension campuses. */
  campus?: CampusId
  name: string
  area: string
  zone: string
  kind: "图书馆" | "公共空间" | "预约空间" | "教学楼"
  location: string
  bestFor: string
  summary: string
  access: string
  time: string
  noise: "极静" | "安静" | "适中" | "可讨论"
  power: "多" | "部分" | "少"
  /** Its wording decides the card's `bookingBadge`. */
  reserve: string
  peak: string
  tip: string
  features: readonly StudyFeature[]
  /** In percent of the official map's width. */
  x: number
  /** In percent of its height: not in map units, of which the height has 62. */
  y: number
}

export const studyCampus = (place: StudyPlace): CampusId => place.campus ?? place.school

export function bookingBadge(reserve: string): "免预约" | "需预约" | "看现场" {
  if (/免预约|通常不约/.test(reserve)) return "免预约"
  return /必须|需要/.test(reserve) ? "需预约" : "看现场"
}

type ShortEntry = Pick<
  StudyPlace,
  "id" | "name" | "area" | "kind" | "bestFor" | "summary" | "features" | "x" | "y"
>

const NOISE_BY_KIND = { 图书馆: "极静", 预约空间: "可讨论", 公共空间: "适中", 教学楼: "适中" } as const

/** Completes the entries of an extension campus, where rules change too often to be written place by place. */
export const remoteStudyPlaces = (campus: CampusId, entries: readonly ShortEntry[]): StudyPlace[] =>
  entries.map((entry) => ({
    ...entry,
    school: campusSchool(campus),
    campus,
    zone: CAMPUS_META[campus].shortName,
    location: `${CAMPUS_META[campus].name}校内`,
    access: "本校区师生 · 具体门禁看现场",
    time: "随校区与场馆当天安排",
    noise: NOISE_BY_KIND[entry.kind],
    power: "部分",
    reserve: entry.kind === "预约空间" ? "按校区规则预约" : "通常免预约或现场选位",
    peak: "考试季与课程间隙更拥挤。",
    tip: "扩展校区开放与座位变化更快，出发前先看校方当天公告和现场标识。",
  }))
