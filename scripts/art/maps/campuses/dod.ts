/*
 * Lays out the DOD campus as plain data in sheet units, where x grows to the right and y grows
 * downwards. The sights, along with some houses and fields, take their places from the shared walk
 * stops, so they follow when a stop's coordinates change. Streets, water, grounds and the
 * remaining plots are literal numbers and stay where they are. A change to the stops or to the
 * campus aspect can therefore pull the buildings away from the roads drawn beside them.
 */
import { CAMPUS_ASPECT } from "@/features/campusMap/mapSpace"
import { OSM_WALK_STOP_COORDS } from "@/features/campusMap/walkStops"
import type { Point } from "../../svg"
import { type Geography, onSheet, plot, sight } from "../geography"

/**
 * The name is checked against the DOD stops at compile time, so a renamed stop breaks the build
 * instead of losing a building. The offset is in sheet units: [8, 0] moves a drawing 8 to the
 * right at the same height, and [0, 18] moves it 18 down. Without one, the drawing sits exactly on
 * the stop.
 */
function stop(name: keyof typeof OSM_WALK_STOP_COORDS.DOD, [right, down]: Point = [0, 0]): Point {
  // The aspect has to be that of the campus the coordinates belong to, since both serve to place
  // the point on the sheet.
  const [x, y] = onSheet(OSM_WALK_STOP_COORDS.DOD[name], CAMPUS_ASPECT.DOD)
  return [x + right, y + down]
}

/**
 * Several lists depend on each other's numbers. The bridge runs from 365,350, beside the start of
 * the footpath at 365,349 and just north of the lake's shore, to 365,381, which lies inside the
 * island. The river ends at 322,378, inside the same lake, so that no gap shows at its mouth. Move
 * the lake and these must move with it. Ends such as x = -30 lie beyond the sheet, so that a
 * street or river leaves the map without a visible tip.
 */
export const DOD: Geography = {
  campus: "DOD",
  scale: 0.92,
  grounds: [
    "212,742 212,230 290,120 560,100 690,140 690,230 634,280 634,470 584,476 584,526 642,560 642,742",
    "676,300 945,280 945,575 690,575 668,520",
    "60,350 196,350 196,520 90,520",
  ],
  streets: [
    "-30,548 170,548 186,600 186,800",

    "-30,322 186,322 186,220 274,94 565,72 720,120 720,240 655,292 652,520 664,570 664,800",
    "664,600 1030,600",
    "720,240 1030,240",
  ],
  roads: [
    "120,440 213,432 270,440 300,470 330,502 450,502 577,501 700,470 940,470",
    "300,470 306,520 308,742",
    "453,502 454,600 443,630 440,742",
    "212,574 307,574",
    "453,550 630,556",
    "218,700 436,700",
    "540,501 520,420 505,340 486,250 486,130",
    "270,440 250,340 290,280 384,262 486,236 600,236 680,232",
    "760,292 760,470 770,572",
    "520,420 630,400",
  ],
  paths: ["365,349 318,350 290,390 310,436 365,449 425,442 452,423"],
  rivers: ["-30,270 110,280 240,296 270,330 322,378"],
  lakes: [
    "296,392 306,356 340,352 366,358 400,352 452,352 444,388 428,404 428,438 372,438 340,426 312,428",
    "350,172 396,150 432,160 428,200 470,204 462,222 400,226 372,204",
    "300,228 340,212 368,236 352,254 306,258",
    "222,498 246,486 276,496 270,514 246,512 226,522",
  ],
  islands: ["338,396 350,374 384,376 394,404 366,418"],
  bridges: ["365,350 365,381"],
  parks: ["225,240 295,130 480,115 480,270 420,310 440,450 225,450"],
  quarters: [
    ["490,110 690,140 634,470 450,490", "hall", "college", "hall"],
    ["212,450 584,450 642,570 212,570", "hall", "courtyard", "college"],
    ["212,570 642,570 642,742 212,742", "dorm", "college", "dorm"],
    ["668,280 945,280 945,575 668,575", "lab", "college", "brick"],
    ["60,350 196,350 196,520 60,520", "dorm"],
  ],
  sights: [
    sight("palaceGate", stop("西门", [8, 0]), 0.85),
    sight("cloudColumns", stop("华表"), 0.9),
    sight("pagoda", stop("博雅塔", [-2, 2]), 0.86),
    sight("pavilion", stop("湖心岛视角")),
    sight("bellPavilion", stop("钟亭"), 1.1),
    sight("palaceLibrary", stop("图书馆", [0, 18]), 0.88),
    sight("lectureHall", stop("百年纪念讲堂", [10, 8]), 0.92),
    sight("gate", stop("东门"), 0.9),
  ],
  houses: [
    plot("hall", stop("办公楼", [2, -6]), 38, 30),
    plot("hall", stop("朗润园", [6, -8]), 38, 28),
    plot("courtyard", stop("镜春园", [8, -24]), 36, 28),
    plot("courtyard", stop("燕南园外侧", [-10, -14]), 34, 28),
    plot("courtyard", [378, 524], 32, 26),
    plot("canteen", [388, 559], 36, 24),
    plot("canteen", [374, 620], 36, 26),
    plot("canteen", [416, 642], 36, 26),
    plot("canteen", [474, 642], 46, 32),
    plot("canteen", [336, 664], 42, 32),
    plot("canteen", [268, 546], 56, 32),
    plot("canteen", [174, 414], 36, 28),
    plot("canteen", [568, 604], 44, 30),
    plot("library", [617, 610], 40, 28),
    plot("library", [488, 584], 46, 32),
    plot("library", [484, 375], 38, 30),
    plot("library", [524, 298], 46, 34),
    plot("canteen", [278, 647], 46, 36),
    plot("gym", stop("体育馆", [8, 4]), 58, 40),
  ],
  fields: [
    plot("lawn", stop("静园", [4, 10]), 36, 36),
    plot("track", stop("五四场", [0, 6]), 88, 50),
    plot("basketball", [574, 710], 40, 24),
    plot("tennis", [614, 710], 24, 38),
    plot("track", [568, 430], 60, 34),
  ],
  trees: ["leafy", "leafy", "shady", "ginkgo", "pine", "ginkgo"],
  hills: "60,110 160,90 120,170 60,230",
  boats: "412,400",
  compass: [880, 125],
  visitors: [850, 715],
}
