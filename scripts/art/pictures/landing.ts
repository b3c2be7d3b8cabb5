/*
 * Draws three small feature pictures and one wide strip for the landing page. A scene is a list of
 * fragments in paint order, joined into one string when its picture is built. The features share
 * their settings through `feature`; the strip sets its own.
 */
import { sailingBoat } from "../motifs/boat"
import { domedHall, lakePagoda } from "../motifs/campus"
import { captain } from "../motifs/captain"
import { land } from "../motifs/coast"
import { lighthouse, questionMark } from "../motifs/props"
import { glow, gulls, SKIES, sky, stars } from "../motifs/sky"
import { crests } from "../motifs/waves"
import { box, CHART, disc, flat, INK, inked, stroke, THUMB, tube } from "../pens"
import type { Picture } from "../render"
import { type Drawing, place, times } from "../svg"

/**
 * Six crests of 80 from -40 reach 440, and the shape closes at 420. Its sides and bottom thus fall
 * outside the 400-unit square, and just the crest line shows its outline.
 */
const waves = (y: number, fill: string) =>
  inked(`${crests([-40, y], 6, 80, -28)}V420H-40Z`, fill, { class: "thin" })

/**
 * The captain's anchor lies 240 units below the square's lower edge, so the frame cuts the figure
 * off.
 */
const captainAtTheRail = [
  box(0, 0, 400, 400, INK.sea),
  disc(200, 200, 176, INK.seaLight),
  captain("deck-commander", { at: [200, 640], scale: 1.3, stance: "hidden", facing: 0.2 }),
]

/** A tear-off calendar whose leaf asks a question. */
const daily = [
  sky(SKIES.gold, 400),
  place(
    { x: 200, y: 212, turn: -5 },
    box(-112, -116, 240, 268, INK.paperDeep, "ink", 18),
    box(-124, -128, 240, 268, INK.white, "ink", 18),
    inked("M-124 -62V-110q0 -18 18 -18H98q18 0 18 18V-62Z", INK.red),
    tube("M-64 -152V-108M56 -152V-108", INK.brass, 14),
    place({ x: -4, y: 38, scale: 3.2 }, questionMark(INK.purple)),
  ),
]

/** A lighthouse that keeps watch through the night. */
const nightWatch = [
  sky(SKIES.violet, 330),
  stars(7, 260, 30),
  flat("M130 100L420 30V220Z", INK.brassLight, { opacity: 0.55 }),
  glow([130, 100], 90),
  place({ x: 130, y: 370 }, lighthouse()),
  place({ x: 304, y: 326, scale: 1.5 }, sailingBoat()),
  waves(334, INK.sea),
]

/** The two campuses on their shores and a boat between them, below a sky that is left free for the words. */
const gateStrip = [
  land("M-40 262C120 236 330 240 500 262C560 272 560 330 540 360H-40Z", { reach: 22 }),
  land("M1480 262C1300 240 1100 240 930 266C880 276 880 330 900 360H1480Z", { reach: 22 }),
  place({ x: 510, y: 276, scale: 0.6 }, domedHall()),
  place({ x: 930, y: 286, scale: 0.62 }, lakePagoda()),
  stroke("M580 288C660 310 790 262 880 296", INK.red, 3, "1 9"),
  place({ x: 722, y: 284, scale: 0.8 }, sailingBoat()),
  ...times(3, (index) => stroke(crests([610 + index * 84, 308 - (index % 2) * 4], 3, 18, 7), INK.sea, 1.5)),
  gulls(INK.brassDeep, [800, 214], [1120, 170], [1170, 196]),
]

/**
 * `name` becomes part of the file name, so renaming a feature moves its output.
 */
const feature = (name: string, drawing: Drawing[]): Picture => ({
  file: `assets/landing/feature-${name}.png`,
  width: 240,
  pens: THUMB,
  drawing: drawing.join(""),
})

/**
 * The strip draws no sky and therefore needs a `ground`. Its 1440 units on 1800 pixels give 1.25
 * pixels a unit. The land runs past the view at both sides and below, which keeps its outer edges
 * out of sight.
 */
export const LANDING_PICTURES: Picture[] = [
  feature("captain", captainAtTheRail),
  feature("daily", daily),
  feature("async", nightWatch),
  {
    file: "assets/landing/gate-access-strip.png",
    width: 1800,
    view: [0, 0, 1440, 324],
    pens: CHART,
    ground: INK.paper,
    drawing: gateStrip.join(""),
    colours: 32,
  },
]
