/*
 * Draws the small square pictures for the kinds of shout, each one a single object on a coloured
 * ground with a halo. A picture is a list of shapes in painting order, in a space of 400 by 400.
 * The lists are keyed by kind in one table, and the export joins each into a drawing and derives
 * the file name from its key.
 */
import { HEART, speech, steam } from "../motifs/props"
import { box, disc, drawn, flat, INK, inked, oval, stroke, THUMB, tube } from "../pens"
import type { Picture } from "../render"
import { type Drawing, place } from "../svg"

/**
 * Has to be the first shape of a list, since it fills the whole square. The halo leaves a rim of
 * 28 on each side.
 */
const ground = (colour: string, halo: string) => box(0, 0, 400, 400, colour) + disc(200, 200, 172, halo)

/** A visitor's pass on its lanyard, with the gate that it opens. */
const campusPass = [
  ground(INK.purple, "#7f2f8c"),
  tube("M130 -20L196 104M270 -20L204 104", INK.ochre, 18),
  place(
    { x: 200, y: 226, turn: -6 },
    box(-128, -116, 256, 236, INK.white, "ink", 22),
    box(-24, -132, 48, 34, INK.brass, "ink", 8),
    inked("M-84 56V-30H84V56H34V20C34 -20 -34 -20 -34 20V56Z", INK.paperDeep),
    inked("M-102 -30L-72 -72H72L102 -30Z", INK.red),
    stroke("M-84 88H10", INK.line, 12),
    disc(84, 78, 38, INK.pine, "ink"),
    stroke("M66 78l13 14l24 -28", INK.white, 11),
  ),
]

/**
 * Painted from back to front: the white heap hides the lower ends of the two sticks, and the bowl,
 * whose rim is at 208, hides the heap's lower edge at 214. In the wave, each t mirrors the curve
 * before it, so humps and dips alternate.
 */
const meal = [
  ground(INK.red, "#b4423e"),
  place({ x: 140, y: 132, scale: 2.6 }, steam()),
  tube("M214 190L330 52", INK.ochre, 12),
  tube("M238 198L364 84", INK.ochre, 12),
  inked("M84 214C76 168 122 146 146 158C166 120 228 122 246 156C286 142 326 176 314 214Z", INK.white),
  box(150, 322, 100, 30, INK.seaLight, "ink", 6),
  inked("M54 208H346C344 286 284 330 200 330C116 330 56 286 54 208Z", INK.seaLight),
  stroke("M92 252q18 -16 36 0t36 0t36 0t36 0t36 0t36 0", INK.sea, 12),
]

/**
 * The handle comes before the cup, which covers both its ends. The oval on top spans x 84 to 296,
 * exactly the cup's rim, so the two have to change together.
 */
const coffee = [
  ground(INK.pine, "#6f8f76"),
  place({ x: 188, y: 142, scale: 2.8 }, steam()),
  oval(196, 322, 142, 30, INK.paperDeep, "ink"),
  tube("M284 196C362 184 356 280 266 276", INK.white, 18),
  inked("M84 176H296C296 268 256 320 190 320C124 320 84 268 84 176Z", INK.white),
  oval(190, 176, 106, 24, INK.leather, "ink"),
  place({ x: 190, y: 260, scale: 1.9 }, flat(HEART, INK.red)),
]

/** A magnifying glass that has found somebody. */
const find = [
  ground(INK.sea, "#4f7d99"),
  tube("M252 258L338 346", INK.wood, 38),
  disc(176, 182, 122, INK.brass, "ink"),
  disc(176, 182, 98, INK.paper, "ink"),
  inked("M110 254C112 186 240 186 242 254C204 289 148 289 110 254Z", INK.red),
  disc(176, 156, 42, "#f0c9a0", "ink"),
  drawn("M160 168q16 14 32 0"),
  place({ x: 306, y: 118, scale: 1.4 }, speech([-18, 0, 18].map((x) => disc(x, 0, 5, INK.line)).join(""))),
]

/** A briefcase with a sealed letter of recommendation, for the stamp beside the public search. */
const referral = [
  ground(INK.ochre, "#e8c06c"),
  tube("M138 130V98Q138 82 154 82H216Q232 82 232 98V130", INK.leather, 14),
  box(52, 124, 266, 186, INK.leather, "ink", 22),
  inked("M52 146Q52 124 74 124H296Q318 124 318 146V196Q185 240 52 196Z", INK.wood),
  box(165, 196, 40, 42, INK.brassLight, "ink", 7),
  place(
    { x: 274, y: 290, turn: -10 },
    box(-84, -56, 168, 112, INK.white, "ink", 8),
    drawn("M-80 -52L0 10L80 -52"),
    disc(0, 10, 22, INK.red, "thin"),
  ),
]

/**
 * The keys become part of the file names, as in feature-campus-pass.png. Where the shorthand is
 * used, renaming the constant renames the file too.
 */
const KINDS: Record<string, Drawing[]> = { "campus-pass": campusPass, meal, coffee, find, referral }

/** One object each on a plain ground, since the composer shows them no larger than a fingertip. */
export const SHOUT_KIND_PICTURES: Picture[] = Object.entries(KINDS).map(([name, drawing]) => ({
  file: `assets/landing/feature-${name}.png`,
  width: 240,
  pens: THUMB,
  drawing: drawing.join(""),
}))
