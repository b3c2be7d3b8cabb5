/*
 * Lists the campus map pictures for the renderer, each with its file, width and view. One
 * geography can serve several pictures: the sizes differ in pixel width alone, while the variant
 * changes the aspect of the view and is passed on to drawMap. Nothing is surveyed while the list
 * is built; that starts when a picture's drawing is read.
 */
import { type CampusMapVariant, campusMapAspect } from "@/features/campusMap/mapSpace"
import type { Picture } from "../render"
import { DOD } from "./campuses/dod"
import { EXTENSIONS } from "./campuses/extensions"
import { ZUR } from "./campuses/zur"
import { MAP_PENS, TINT } from "./colours"
import { drawMap } from "./drawMap"
import { type Geography, SHEET_WIDTH } from "./geography"
import { survey } from "./survey"

const map = (
  name: string,
  width: number,
  geography: Geography,
  variant: CampusMapVariant = "official",
): Picture => ({
  file: `assets/campus-map/illustrated-${name}.webp`,
  width,
  view: [0, 0, SHEET_WIDTH, SHEET_WIDTH / campusMapAspect(geography.campus, variant)],
  pens: MAP_PENS,
  ground: TINT.paper,
  // A survey takes a moment, which drawing some other picture should not wait for.
  get drawing() {
    // The result is not kept, so reading drawing twice surveys the campus twice.
    return drawMap(survey(geography), variant)
  },
})

export const CAMPUS_MAPS: Picture[] = [
  map("zur-official-2025", 1400, ZUR),
  map("zur-official-2025-hd", 2400, ZUR),
  map("zur", 1280, ZUR, "illustrated"),
  map("zur-hd", 1920, ZUR, "illustrated"),
  map("pku-yanyuan-v3", 1500, DOD),
  map("pku-yanyuan-v3-hd", 2400, DOD),
  map("zur-sigs", 1600, EXTENSIONS.SIGS),
  map("pku-medical", 1600, EXTENSIONS.MEDICAL),
  map("pku-changping-new", 1600, EXTENSIONS.NEW_YANYUAN),
  map("pku-changping", 1600, EXTENSIONS.CHANGPING),
  map("pku-daxing", 1600, EXTENSIONS.DAXING),
  map("pku-shenzhen", 1800, EXTENSIONS.SHENZHEN),
]
