/*
 * Picks the image and the source note for a campus map. Both lookups first ask isIllustratedZur,
 * whose one case has a record of its own; otherwise the variant is ignored and a table keyed by
 * campus answers. Both default to the official art, so a caller has to pass the same variant to
 * each, or the note would describe another image than the one shown.
 */
import type { CampusId } from "@/core/campuses"
import { type CampusMapVariant, isIllustratedZur } from "./mapSpace"

/**
 * The bundler needs a literal path in each require, so the paths cannot be built from the campus
 * id. The web version of CampusArtImage reads a uri from the result in spite of the number type.
 */
const CAMPUS_ART: Record<CampusId, number> = {
  ZUR: require("@/assets/campus-map/illustrated-zur-official-2025.webp"),
  ZUR_SIGS: require("@/assets/campus-map/illustrated-zur-sigs.webp"),
  DOD: require("@/assets/campus-map/illustrated-pku-yanyuan-v3.webp"),
  DOD_MEDICAL: require("@/assets/campus-map/illustrated-pku-medical.webp"),
  DOD_CHANGPING_NEW: require("@/assets/campus-map/illustrated-pku-changping-new.webp"),
  DOD_CHANGPING: require("@/assets/campus-map/illustrated-pku-changping.webp"),
  DOD_DAXING: require("@/assets/campus-map/illustrated-pku-daxing.webp"),
  DOD_SHENZHEN: require("@/assets/campus-map/illustrated-pku-shenzhen.webp"),
}

/**
 * The spread has to come first: the two entries after it replace the ordinary art, and a campus
 * without a larger file, such as DOD_DAXING, keeps it.
 */
const CAMPUS_ART_HD: Record<CampusId, number> = {
  ...CAMPUS_ART,
  ZUR: require("@/assets/campus-map/illustrated-zur-official-2025-hd.webp"),
  DOD: require("@/assets/campus-map/illustrated-pku-yanyuan-v3-hd.webp"),
}

const CAMPUS_MAP_SOURCE_NOTE: Record<CampusId, string> = {
  ZUR: "zu官网 2025 高清地图 · 地标与点位原位校准",
  ZUR_SIGS: "校方平面校核 · 景区手绘导览",
  DOD: "北大燕园官方资料与真实坐标校准 · © OpenStreetMap contributors",
  DOD_MEDICAL: "北医校方手绘地图母版",
  DOD_CHANGPING_NEW: "北大新燕园总体规划图校核",
  DOD_CHANGPING: "真实地理骨架手绘化",
  DOD_DAXING: "真实地理骨架手绘化",
  DOD_SHENZHEN: "北大深圳官方平面图校核",
}

const ILLUSTRATED_ZUR = {
  art: require("@/assets/campus-map/illustrated-zur.webp"),
  artHd: require("@/assets/campus-map/illustrated-zur-hd.webp"),
  note: "真实地理骨架 · 景区手绘导览 · 点位已同步校准",
}

export function campusArtSource(
  campus: CampusId,
  highResolution = false,
  variant: CampusMapVariant = "official",
): number {
  if (isIllustratedZur(campus, variant)) return highResolution ? ILLUSTRATED_ZUR.artHd : ILLUSTRATED_ZUR.art
  return (highResolution ? CAMPUS_ART_HD : CAMPUS_ART)[campus]
}

export const campusMapSourceNote = (campus: CampusId, variant: CampusMapVariant = "official"): string =>
  isIllustratedZur(campus, variant) ? ILLUSTRATED_ZUR.note : CAMPUS_MAP_SOURCE_NOTE[campus]
