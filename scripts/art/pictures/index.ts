/*
 * Gathers the pictures and clips of the sibling modules into two lists, and adds the charts, icons
 * and wolves that need their settings spelled out here. An entry pairs a drawing with its output
 * file and pixel width, and may set a view, pens, ground colour and number of colours. Importing
 * the module already does work: it reads the app's avatar table and builds the wolves. The table's
 * path is relative, so the process must start in the project root.
 */
import { readFileSync } from "node:fs"
import type { Clip } from "../clip"
import { CAMPUS_MAPS } from "../maps"
import { CHART, THUMB } from "../pens"
import { POSTER_PICTURES } from "../posters"
import type { Picture } from "../render"
import { BOTTLE_CLIPS, BOTTLE_PICTURES } from "./bottles"
import { CAPTAIN_CLIP, CAPTAIN_STILL } from "./captainWave"
import { uprightChart, wideChart } from "./chart"
import { COURSE_ATLAS } from "./courseAtlas"
import { FLEET_PICTURES } from "./fleet"
import { GALA_ATLAS_PICTURES } from "./galaAtlas"
import { GALA_BANNER_PICTURES } from "./galaBanner"
import { GALA_CODEX_GROUND } from "./galaCodexGround"
import { GALA_PAGE_PICTURES } from "./galaPage"
import { GALA_RELATIONSHIP_FIELD } from "./galaRelationshipField"
import { GALA_TICKET } from "./galaTicket"
import { GROUND_PICTURES } from "./grounds"
import { COMPANION_CARDS, COMPANION_STRIP, DEEDS_HERO, GUIDE_HEROES } from "./heroes"
import { LANDING_PICTURES } from "./landing"
import { LANE_PICTURES } from "./lanes"
import { appIcon, iconFigure, iconGround, iconStencil, splash } from "./marks"
import { MEDALS } from "./medals"
import { PIN_PLATES } from "./pinPlates"
import { PORTRAIT_STAMP_PICTURES } from "./portraitStamps"
import { PORTRAITS } from "./portraits"
import { REFERRAL_PICTURES } from "./referrals"
import { SHOUT_KIND_PICTURES } from "./shoutKinds"
import { UNDERTOW_PICTURES } from "./undertow"
import { drawWolves } from "./wolves"

/** Each wolf's colour, from the app's own table, which can't be loaded outside the app. */
const GROUNDS = new Map(
  [...readFileSync("ui/avatarValue.ts", "utf8").matchAll(/wolf\("([\w-]+)",.*"(#\w{6})"\)/g)].map(
    ([, id = "", colour = ""]) => [id, colour],
  ),
)

/**
 * Makes two files from one drawing: a large one, and a compact one cropped to a 296-unit square
 * with the thumbnail pens.
 */
const wolves = drawWolves().flatMap(([id, drawing]): Picture[] => {
  // The pattern behind this map needs the whole `wolf(...)` call on one line with the colour as
  // its last argument. A call wrapped over several lines is not found.
  const ground = GROUNDS.get(id)
  // Stops the import, so a wolf without a colour can't slip through to the renderer.
  if (!ground) throw new Error(`The app knows no wolf ${id}`)
  const folder = "public/avatar-presets"
  return [
    { file: `${folder}/wolf-${id}-v1.png`, width: 512, drawing, ground, colours: 64 },
    {
      file: `${folder}/wolf-${id}-compact-v1.png`,
      width: 224,
      view: [52, 42, 296, 296],
      pens: THUMB,
      drawing,
      ground,
      colours: 48,
    },
  ]
})

/**
 * Views crop a drawing without changing it. The app icon's 268 units from 66 on are the middle two
 * thirds of 400, centred on 200, while figure and ground set no view.
 */
export const PICTURES: Picture[] = [
  ...PIN_PLATES,
  GALA_TICKET,
  ...MEDALS,
  {
    file: "assets/landing/hero-brackenwell-map-mobile.png",
    width: 780,
    view: [0, 0, 600, 1000],
    pens: CHART,
    drawing: uprightChart(),
    colours: 16,
  },
  {
    file: "assets/landing/hero-brackenwell-map.png",
    width: 1600,
    view: [0, 0, 1600, 1000],
    pens: CHART,
    drawing: wideChart(),
    colours: 16,
  },
  { file: "assets/icon/icon.png", width: 1024, view: [66, 66, 268, 268], drawing: appIcon() },
  { file: "assets/icon/figure.png", width: 1024, drawing: iconFigure() },
  { file: "assets/icon/ground.png", width: 1024, drawing: iconGround() },
  { file: "assets/icon/stencil.png", width: 1024, drawing: iconStencil(), colours: 8 },
  { file: "assets/icon/notice.png", width: 96, view: [88, 78, 224, 224], drawing: iconStencil(), colours: 8 },
  { file: "assets/icon/splash.png", width: 1024, drawing: splash() },
  { file: "public/favicon.png", width: 64, view: [80, 80, 240, 240], pens: THUMB, drawing: appIcon() },
  CAPTAIN_STILL,
  COURSE_ATLAS,
  ...wolves,
  ...BOTTLE_PICTURES,
  ...REFERRAL_PICTURES,
  ...SHOUT_KIND_PICTURES,
  ...PORTRAIT_STAMP_PICTURES,
  ...PORTRAITS,
  ...UNDERTOW_PICTURES,
  ...FLEET_PICTURES,
  ...GROUND_PICTURES,
  ...GUIDE_HEROES,
  ...COMPANION_CARDS,
  COMPANION_STRIP,
  ...GALA_ATLAS_PICTURES,
  ...GALA_BANNER_PICTURES,
  GALA_CODEX_GROUND,
  ...GALA_PAGE_PICTURES,
  GALA_RELATIONSHIP_FIELD,
  ...LANDING_PICTURES,
  ...LANE_PICTURES,
  DEEDS_HERO,
  ...CAMPUS_MAPS,
  ...POSTER_PICTURES,
]

/**
 * Clips have a type of their own and so stay out of `PICTURES`; the captain and the bottles appear
 * in both lists.
 */
export const CLIPS: Clip[] = [CAPTAIN_CLIP, ...BOTTLE_CLIPS]
