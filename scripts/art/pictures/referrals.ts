/*
 * Draws the ground of the referral poster, a night harbour with sea routes, and three recruiting
 * sheets. The poster is a stack of full-width layers painted from the sky down to the near shore,
 * each hiding the lower part of the one before, so their order matters. The sheets share one
 * layout, which takes its words from RECRUITING_SHEETS and gets an accent colour and an emblem
 * from here. Words go into a separate print list and not into the drawing. Everything is built as
 * the module loads.
 */
import { RECRUITING_SHEETS, type RecruitingSheet } from "@/service/features/referrals/sheets"
import { sailingBoat } from "../motifs/boat"
import { land } from "../motifs/coast"
import { compassRose, starPoints } from "../motifs/compass"
import { barrel, cottage, lighthouse } from "../motifs/props"
import { glow, gulls, SKIES, sparkle } from "../motifs/sky"
import { crests } from "../motifs/waves"
import { box, disc, drawn, flat, INK, inked, POSTER, stroke, tube } from "../pens"
import type { Picture, PrintedLine } from "../render"
import { curve, type Drawing, dice, group, type Point, place, polygon, times } from "../svg"

// The poster's ground is drawn 780 by 1170, two units to one of the poster's grid.

const HORIZON = 186
/** From the horizon towards us. It pales quickly, since the cards let it shine through. */
const WATER = ["#5d86a2", "#86a9bb", "#a9c4d0", "#c3d7dc", "#d3e1e0"]

/**
 * Fills from a wavy upper edge right down to y 1180, past the poster's lower end at 1170, so bands
 * have to be painted from the highest to the lowest. The edge runs from x -6 to 786, which hides
 * both sides. As top also shifts the sine, neighbouring edges do not run parallel. A sway of 0
 * gives a straight line.
 */
const band = (top: number, colour: string, sway: number) =>
  flat(
    `${curve(times(7, (step): Point => [step * 132 - 6, top + Math.sin(step * 1.7 + top) * sway]))}V1180H-6Z`,
    colour,
  )

function nightSky(): Drawing {
  const roll = dice(4099)
  // All 46 places are rolled before the filter, and the sizes after it, so another roll or a
  // changed filter alters the stars that follow. Of those that remain, indexes 0, 5, 10 and so on
  // become sparkles and the others plain dots.
  const stars = times(46, (): Point => [roll() * 780, roll() * 150])
    // The poster's own line stands there.
    .filter(([x, y]) => x < 490 || y < 62 || y > 116)
    .map(([x, y], index) => (index % 5 ? disc(x, y, 0.9 + roll(), INK.paper) : place({ x, y }, sparkle(6))))
  // The tops belong to the colours by index. A colour without a top of its own would start at 0
  // and cover the earlier bands.
  return [
    ...SKIES.night.map((colour, index) => band([-20, 58, 118, 148, 170][index] ?? 0, colour, 5)),
    ...stars,
  ].join("")
}

/**
 * The bands start at 186, 195, 222, 267 and 330, so they widen towards the viewer, and their sway
 * grows from 0, which keeps the horizon itself straight. The ripples are joined into one path and
 * laid over all bands.
 */
function water(): Drawing {
  const roll = dice(977)
  const ripples = times(90, () => crests([roll() * 800 - 30, 200 + roll() * 900], 3, 16, 5))
  return (
    WATER.map((colour, index) => band(HORIZON + index * index * 9, colour, index * 1.5)).join("") +
    group({ opacity: 0.22 }, stroke(ripples.join(""), INK.sea, 1.4))
  )
}

/** From the harbour's mouth to the far shore; they show in the margins and between the cards. */
const ROUTES: Point[][] = [
  [
    [430, 1085],
    [250, 1020],
    [22, 880],
    [110, 680],
    [20, 460],
    [150, 196],
  ],
  [
    [450, 1085],
    [470, 940],
    [330, 700],
    [430, 430],
    [530, 196],
  ],
  [
    [470, 1085],
    [620, 990],
    [762, 800],
    [650, 640],
    [760, 400],
    [690, 196],
  ],
]

/**
 * Dots mark the points between the second and the last of a route: the first route, with six
 * points, gets three. All lines are painted before the first dot, so no line crosses one.
 */
const routes = () =>
  group(
    { opacity: 0.75 },
    ...ROUTES.map((route) => stroke(curve(route), INK.brassDeep, 2, "2 9")),
    ...ROUTES.flatMap((route) => route.slice(2, -1).map(([x, y]) => disc(x, y, 4, INK.brass))),
  )

/**
 * The glow comes before the lighthouse and so lies behind it. It sits about 270 of the
 * lighthouse's own units above the foot: 34 / 0.125 = 272 here, 86 / 0.32 = 269 in the harbour.
 * Whoever changes a scale has to move the glow as well.
 */
const farShore = () =>
  flat(
    `${curve([
      [560, HORIZON + 2],
      [620, 172],
      [690, 176],
      [790, 160],
    ])}V${HORIZON + 2}Z`,
    INK.seaDeep,
  ) +
  glow([726, 140], 22) +
  place({ x: 726, y: 174, scale: 0.125 }, lighthouse()) +
  place({ x: 530, y: 192, scale: 0.36 }, sailingBoat())

/**
 * The sides and the closing line lie outside the 780 by 1170 view. The point at x 450 dips to
 * 1200, below the lower edge, which leaves open water for the two boats.
 */
const COAST = `${curve([
  [-20, 1104],
  [110, 1116],
  [260, 1150],
  [450, 1200],
  [600, 1156],
  [700, 1126],
  [800, 1106],
])}V1220H-20Z`

const HOUSES: [x: number, y: number, wall: string][] = [
  [40, 1154, INK.rust],
  [104, 1158, INK.sea],
  [168, 1164, INK.ochre],
  [668, 1164, INK.pine],
]

/**
 * The land lies under all the rest and is given the nearest water colour, the one it borders on.
 * The jetty's posts start at 1134 and its deck, painted later, ends at 1136, so their tops are
 * hidden.
 */
const harbour = () =>
  [
    land(COAST, { water: WATER.at(-1), reach: 22 }),
    drawn(times(5, (post) => `M${252 + post * 24} 1134v16`).join(""), "ink"),
    box(232, 1128, 126, 8, INK.wood, "fine"),
    place({ x: 262, y: 1128, scale: 0.26 }, barrel()),
    ...HOUSES.map(([x, y, wall]) => place({ x, y, scale: 0.52 }, cottage(wall))),
    glow([762, 1074], 30),
    place({ x: 762, y: 1160, scale: 0.32 }, lighthouse()),
    place({ x: 410, y: 1156, scale: 0.54 }, sailingBoat(INK.rust)),
    place({ x: 510, y: 1146, scale: 0.42, flip: true }, sailingBoat(INK.sea)),
    gulls(INK.seaDeep, [590, 1060], [624, 1078], [190, 1066]),
  ].join("")

const POSTER_GROUND: Picture = {
  file: "assets/referrals/referral-poster-harbor-routes-v1.png",
  width: 1560,
  view: [0, 0, 780, 1170],
  pens: POSTER,
  drawing: [
    nightSky(),
    water(),
    group({ opacity: 0.4 }, place({ x: 390, y: 660 }, compassRose({ radius: 150 }))),
    routes(),
    farShore(),
    harbour(),
  ].join(""),
}

// The sheets' emblems stand round the origin, about 300 wide.

const robotArm = () =>
  inked("M-150 130L-130 92H-50L-30 130Z", INK.furGrey) +
  tube("M-90 92L-110 -40L30 -110L80 -50", INK.ochre, 26) +
  [
    disc(-90, 86, 20, INK.white, "ink"),
    disc(-110, -40, 22, INK.white, "ink"),
    disc(30, -110, 19, INK.white, "ink"),
  ].join("") +
  inked("M50 -14L10 6L-6 48L22 58L32 36V128H128V36L138 58L166 48L150 6L110 -14Q80 12 50 -14Z", INK.seaLight) +
  tube("M56 -8L58 -44H102L104 -8", INK.furGrey, 7)

/**
 * Takes the upper left corner. The paper strip is a fifth of the width and starts at 0.4, which
 * centres it.
 */
const parcel = (x: number, y: number, size: number) =>
  box(x, y, size, size, INK.brass, "ink") + box(x + size * 0.4, y, size * 0.2, size * 0.4, INK.paper, "fine")

const warehouseCart = () =>
  parcel(-116, -34, 96) +
  parcel(-14, -54, 116) +
  parcel(-80, -114, 76) +
  box(-146, 62, 292, 50, INK.rust, "ink", 20) +
  disc(116, 84, 9, INK.brassLight, "thin") +
  [-86, 66].map((x) => disc(x, 116, 22, INK.furDark, "ink") + disc(x, 116, 7, INK.paper)).join("")

/**
 * One tooth is drawn at the top, from 1.2 down to 0.8 of the radius, and turned round the origin.
 * The disc is painted over the teeth and hides their roots, so 0.2 of the radius shows. The star
 * of equal inner and outer radius is a hexagon.
 */
function gear(radius: number, teeth: number, colour: string): Drawing {
  const tooth = box(-radius * 0.13, -radius * 1.2, radius * 0.26, radius * 0.4, colour, "ink", 4)
  return (
    times(teeth, (index) => place({ turn: (index * 360) / teeth }, tooth)).join("") +
    disc(0, 0, radius, colour, "ink") +
    disc(0, 0, radius * 0.7, "none", "fine") +
    inked(polygon(starPoints(3, radius * 0.34, radius * 0.34)), INK.paper)
  )
}

/**
 * The centres are about 167 apart: more than the radii together, 146, but less than the radii with
 * teeth, about 175, so the teeth interlock while the wheels stay clear of each other.
 */
const gears = () =>
  place({ x: -46, y: 30 }, gear(88, 12, INK.furGrey)) +
  place({ x: 86, y: -72, turn: 14 }, gear(58, 9, INK.brass))

const MARGIN = 70

/** A page 1200 by 900, in pixels: its words at the left, its emblem at the right. */
function recruitingSheet(sheet: RecruitingSheet, accent: string, emblem: Drawing): Picture {
  // The defaults come first, so whatever is in more replaces them.
  const line = (text: string, top: number, size: number, more: Partial<PrintedLine> = {}): PrintedLine => ({
    ...{ text, top, size, left: MARGIN, colour: INK.ink },
    ...more,
  })
  const heading = { colour: accent, heavy: true }
  // Four rows start at 545, 607, 669 and 731. A fifth would start at 793, inside the footer band
  // that begins at 780.
  const rowTop = (row: number) => 545 + row * 62
  return {
    file: `public/${sheet.path}`,
    width: 1200,
    view: [0, 0, 1200, 900],
    ground: INK.paperSoft,
    drawing: [
      box(0, 0, 1200, 290, accent),
      group({ opacity: 0.3 }, stroke(crests([-10, 268], 26, 48, 14), INK.paper, 3)),
      disc(950, 540, 200, INK.paperDeep),
      place({ x: 950, y: 536 }, emblem),
      ...sheet.requirements.map((_, row) =>
        place({ x: MARGIN + 12, y: rowTop(row) + 18 }, sparkle(13, accent)),
      ),
      box(0, 780, 1200, 120, INK.paperDeep),
    ].join(""),
    print: [
      line(`${sheet.company} · 招人`, 56, 40, { colour: INK.brassLight }),
      line(sheet.position, 128, 96, { colour: INK.white, heavy: true }),
      line("我们在做", 336, 32, heading),
      line(sheet.business.join(" · "), 388, 36),
      line("希望你", 486, 32, heading),
      ...sheet.requirements.map((wish, row) => line(wish, rowTop(row), 38, { left: MARGIN + 42 })),
      line(`下一步：${sheet.nextStep}`, 822, 36),
    ],
  }
}

export const REFERRAL_PICTURES: Picture[] = [
  POSTER_GROUND,
  recruitingSheet(RECRUITING_SHEETS.lab, INK.seaDeep, robotArm()),
  recruitingSheet(RECRUITING_SHEETS.warehouse, INK.rust, warehouseCart()),
  recruitingSheet(RECRUITING_SHEETS.workshop, INK.pineDeep, gears()),
]
