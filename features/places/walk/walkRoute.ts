import { type CampusId, campusSchool, type SchoolCode } from "@/core/campuses"

export type WalkFeature = "short" | "quiet" | "night" | "landmark" | "talk"

export type WalkRoute = {
  id: string
  school: SchoolCode
  /** Only on the extension campuses. */
  campus?: CampusId
  name: string
  area: string
  mood: string
  distance: string
  distanceKm: number
  duration: string
  bestTime: string
  light: string
  crowd: string
  surface: string
  summary: string
  note: string
  /** In walking order. On a main campus each is a name that `walkStopPoint` knows. */
  stops: readonly string[]
  features: readonly WalkFeature[]
  /** Where the stops stand that have no point on the map, in a space 100 wide and `LAYOUT_HEIGHT` high. */
  points: ReadonlyArray<{ x: number; y: number }>
}

export const routeCampus = (route: WalkRoute): CampusId => route.campus ?? route.school

export const LAYOUT_HEIGHT = 60

const LAYOUTS = {
  zigzag: (index: number, last: number) => ({ x: 9 + (index * 82) / last, y: index % 2 ? 39 : 24 }),
  arch: (index: number, last: number) => ({
    x: 10 + (index * 80) / last,
    y: index === 0 || index === last ? 42 : index % 2 ? 29 : 19,
  }),
}

/** A route's stops, each with its schematic position. */
export const laidOut = (layout: keyof typeof LAYOUTS, stops: readonly string[]) => ({
  stops,
  points: stops.map((_, index) => LAYOUTS[layout](index, Math.max(stops.length - 1, 1))),
})

/** A route's length and walking time, as a figure and in words. */
export const routeMeasures = ({ km, minutes: [least, most] }: { km: number; minutes: [number, number] }) => ({
  distanceKm: km,
  distance: `约 ${km.toFixed(1)} km`,
  duration: `${least}–${most} 分钟`,
})

type ShortEntry = Omit<WalkRoute, "school" | "campus" | "bestTime" | "light" | "crowd" | "surface" | "note">

/** Completes the routes of an extension campus. */
export const remoteWalkRoutes = (campus: CampusId, entries: readonly ShortEntry[]): WalkRoute[] =>
  entries.map((entry) => ({
    ...entry,
    school: campusSchool(campus),
    campus,
    bestTime: "白天或傍晚",
    light: "主路照明为主，夜间看现场",
    crowd: "随课程和园区活动变化",
    surface: "校园主路与步行道",
    note: "路线节点按校区真实底图示意；临时围挡、门禁和夜间通行以当天现场为准。",
  }))
