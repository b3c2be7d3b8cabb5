/*
 * Builds one tall chart as a list of drawings, joined in order from the sea at the bottom to the
 * clouds and the compass on top. Islands are paired with class colours by their position in the
 * list. Palette and clouds come from the banner's module, so a change there shows here too.
 */
import { compassRose } from "../motifs/compass"
import { crests } from "../motifs/waves"
import { box, disc, flat, stroke } from "../pens"
import type { Picture } from "../render"
import { group, onCircle, type Point, place, times } from "../svg"
import { CLASS_COLOURS, curledCloud, GALA } from "./galaBanner"

const SEA = "#e4e9f1"
const CHART_LINE = "#b4c0da"
/**
 * Centre of both the rays and the compass. The farthest corner, 0, 1200, is about 1249 away, so
 * rays of 1400 cross the whole sheet.
 */
const ROSE: Point = [610, 110]

/**
 * Both outlines lie round 0, 0, so that scaling one up gives a ring about the island.
 */
const COASTS = [
  "M-90 -20Q-70 -64 -22 -56Q10 -84 48 -52Q98 -48 88 -4Q104 40 52 48Q20 78 -20 52Q-84 56 -74 18Q-104 4 -90 -20Z",
  "M-100 10Q-84 -36 -36 -30Q-10 -70 34 -46Q60 -20 98 -22Q112 22 62 34Q30 30 6 56Q-44 66 -58 38Q-92 42 -100 10Z",
]

/** Where the seven classes' islands lie: x, y, size and turn. */
const ISLANDS = [
  [90, 150, 1.1, 10],
  [860, 250, 0.9, 70],
  [380, 380, 0.6, 160],
  [60, 640, 0.95, 250],
  [600, 690, 0.75, 20],
  [880, 950, 1.15, 200],
  [350, 1040, 0.9, 310],
] as const

/**
 * The index picks the colour as well as the outline, so the order of the islands must follow that
 * of the classes.
 */
const island = ([x, y, scale, turn]: (typeof ISLANDS)[number], index: number) => {
  // Even positions take the first outline, odd ones the second.
  const coast = COASTS[index % COASTS.length] ?? ""
  // The dotted rings come first, and the filled land then covers any part of them that falls
  // inside it.
  return place(
    { x, y, scale, turn },
    ...[1.5, 1.25].map((depth) => place({ scale: depth }, stroke(coast, CHART_LINE, 1, "3 7"))),
    flat(coast, GALA.wash),
    stroke(coast, GALA.gold, 2),
    group({ opacity: 0.5 }, disc(0, 0, 7, CLASS_COLOURS[index] ?? GALA.gold)),
  )
}

/** A sea chart with an island for each class and the way of a bottle between them. Pale, since texts stand on it. */
const atlas = [
  box(0, 0, 960, 1200, SEA),
  stroke(times(9, (line) => `M${line * 120} 0V1200M0 ${line * 120 + 120}H960`).join(""), GALA.paper, 1.5),
  place(
    { x: ROSE[0], y: ROSE[1] },
    stroke(times(16, (ray) => `M0 0L${onCircle(1400, ray * 22.5).join(" ")}`).join(""), CHART_LINE, 0.7),
  ),
  ...ISLANDS.map(island),
  stroke(
    "M170 210Q330 230 380 330M440 410Q700 420 640 630M520 720Q300 780 340 970M450 1050Q620 1110 760 990",
    GALA.gold,
    2.5,
    "2 12",
  ),
  ...(
    [
      [230, 530],
      [720, 520],
      [120, 890],
      [560, 900],
    ] as const
  ).map(([x, y]) => stroke(crests([x, y], 3, 26, 8) + crests([x + 13, y + 14], 2, 26, 8), CHART_LINE, 1.6)),
  group(
    { opacity: 0.55 },
    curledCloud([760, 760], 0.9),
    curledCloud([300, 70], 0.8),
    place(
      { x: ROSE[0], y: ROSE[1] },
      compassRose({ radius: 70, light: GALA.paper, dark: GALA.gold, ring: GALA.gold }),
    ),
  ),
]

export const GALA_ATLAS_PICTURES: Picture[] = [
  { file: "assets/gala/bottle-atlas.webp", width: 960, view: [0, 0, 960, 1200], drawing: atlas.join("") },
]
