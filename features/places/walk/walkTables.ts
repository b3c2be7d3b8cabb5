import type { CampusId } from "@/core/campuses"
import { officialUrl, universityUrl } from "@/core/universityPages"
import type { WalkFeature } from "./walkRoute"

export type WalkFilter = WalkFeature | "all"

/** In the order of their chips. */
export const WALK_FILTERS: Record<WalkFilter, string> = {
  all: "全部",
  short: "30 分钟内",
  quiet: "安静",
  night: "适合夜走",
  landmark: "地标多",
  talk: "适合聊天",
}

/** Where the university says who may come in, and when. */
export const visitUrl = (campus: CampusId): string =>
  campus === "ZUR" || campus === "DOD" ? universityUrl(campus, "/visit") : officialUrl(campus)
