// The buildings by which a campus is known. Each stands on the origin, and is drawn in the size that its entry names.
import { domedHall, lakePagoda } from "../motifs/campus"
import { box, disc, drawn, INK, inked, oval } from "../pens"
import {
  type Drawing,
  el,
  group,
  mirrored,
  onCircle,
  place,
  polyline,
  symmetrical,
  times,
  within,
} from "../svg"
import { MAP_PENS, TINT } from "./colours"
import { arch, brick, columns, hall, hippedRoof, pediment, sweptRoof, wall, windows } from "./houses"

const thin = { class: "thin" }

/** A motif of the posters, drawn small but with lines as wide as those around it. */
export function small(scale: number, ...drawing: Drawing[]): Drawing {
  // A style element applies to the whole picture, so the rules are tied to a class named after the
  // scale: 0.25 gives small25. Two scales that round to the same hundredth would share a name, and
  // the later rules would win.
  const name = `small${Math.round(scale * 100)}`
  // Widths are divided by the scale because the drawing is shrunk afterwards: at 0.25 a line is
  // made four times as wide and comes out as wide as before.
  const widths = Object.entries(MAP_PENS).map(
    ([pen, width]) => `.${name} .${pen}{stroke-width:${width / scale}}`,
  )
  return el("style", {}, ...widths) + place({ scale }, group({ class: name }, ...drawing))
}

/**
 * The pole starts at y and rises 11, with the cloth flying to the right. The heights in SIGHTS
 * don't count it: the arch gate's 38 ends where its flag begins.
 */
const flag = (y: number, colour: string) =>
  drawn(`M0 ${y}v-11`) + inked(`M0 ${y - 11}l8 2.5l-8 2.5Z`, colour, { class: "fine" })

/**
 * Stands on 0 and carries a cornice 2 above the given top and 1 wider on both sides, so a top of
 * -54 reaches -56.
 */
const storeys = (width: number, top: number, colour: string, panes?: string) =>
  wall(width, top, 0, colour) + windows(width, top + 1, -1, panes) + wall(width + 2, top - 2, top, INK.white)

/**
 * The wings come first, since the middle block is painted over their inner edges. They reach 29
 * from the centre, which makes the 58 in SIGHTS.
 */
const archGate =
  mirrored(
    box(13, -17, 14, 17, INK.white, "ink"),
    arch(20, 0, 6, 11, TINT.window),
    box(12, -20, 17, 3, INK.white, "thin"),
    inked("M14 -20V-28Q16 -21 24 -20Z", INK.white, thin),
  ) +
  wall(28, -27, 0, INK.white) +
  arch(0, 0, 11, 19, TINT.window) +
  mirrored(box(7.5, -25, 2.2, 25, TINT.stone, "fine"), box(11, -25, 2.2, 25, TINT.stone, "fine")) +
  wall(32, -30, -26, INK.white) +
  inked(symmetrical([0, -38], [4, -38, 6, -36, 8, -34], [12, -34], [12, -30], [0, -30]), INK.white, thin) +
  flag(-38, INK.purple)

const palaceGate =
  mirrored(box(18, -11, 11, 11, TINT.plaster, "thin"), box(17, -14, 13, 3, TINT.tile, "thin")) +
  wall(38, -17, 0, TINT.lacquer) +
  [-12, 0, 12].map((x) => box(x - 3.5, -12, 7, 12, "#6d2620", "fine")).join("") +
  box(-5, -16.5, 10, 3.4, INK.seaDeep, "fine") +
  sweptRoof(52, -32, -17) +
  mirrored(box(20, -1, 6, 4, TINT.stone, "fine"), disc(23, -3.5, 3, INK.white, "fine"))

/**
 * Five bars stand 3.4 apart from -6.8 to 6.8, between piers that begin at 9. The beam comes later
 * and covers the tops of the piers.
 */
const gate =
  mirrored(box(9, -22, 8, 22, TINT.stone, "ink"), box(17, -10, 7, 10, TINT.stone, "thin")) +
  drawn(times(5, (bar) => `M${bar * 3.4 - 6.8} 0V-11`).join(""), "fine") +
  wall(40, -27, -21, INK.white) +
  flag(-27, INK.red)

/**
 * The dial is drawn round its own centre and then raised by 18, so its radius of 8 ends at the
 * sight's height of 26. Its twelve marks are 30 degrees apart.
 */
const sundial =
  wall(16, -3, 0, TINT.stone) +
  inked("M-5 -3L-3 -12H3L5 -3Z", INK.white, thin) +
  place(
    { y: -18 },
    disc(0, 0, 8, INK.white, "ink"),
    disc(0, 0, 4.6, INK.brassLight, "fine"),
    drawn(times(12, (hour) => polyline([onCircle(4.6, hour * 30), onCircle(8, hour * 30)])).join(""), "fine"),
    inked("M0 0L7 -9L2 1Z", INK.brassDeep, { class: "fine" }),
  )

/**
 * What stands inside comes after the floor but before the columns and the roof, which are painted
 * over it. The ridge of 0 makes the roof end in a point.
 */
const pavilion = (...inside: Drawing[]) =>
  wall(22, -2.5, 0, TINT.stone) +
  inside.join("") +
  columns(15, -13, -2.5, TINT.lacquer, inside.length ? 15 : 5) +
  sweptRoof(28, -25, -12, TINT.copper, 0)

const bell = inked("M-4.5 -4Q-3 -6 -3 -10Q0 -14 3 -10Q3 -6 4.5 -4Z", INK.ochre, { class: "fine" })

/**
 * One column is drawn at 7 and mirrored, so the pair stands 14 apart and the carved wings point
 * opposite ways.
 */
const cloudColumns = mirrored(
  place(
    { x: 7 },
    wall(8, -3, 0, TINT.stone),
    inked("M-6 -22q3 -4 6 -2t6 -1q-2 5 -6 4t-6 -1Z", INK.white, { class: "fine" }),
    box(-1.7, -27, 3.4, 24, INK.white, "thin"),
    oval(0, -27, 3.6, 1.3, INK.white, "fine"),
    disc(0, -30, 1.8, INK.white, "fine"),
  ),
)

/**
 * The roof ends at -17, inside the cornice that runs from -18 to -16, so no gap shows between
 * them. The middle bay follows, as it stands in front of both.
 */
const mansardSchool =
  storeys(50, -16, "#b9bcb8", INK.white) +
  hippedRoof(54, -28, -17, TINT.lacquer) +
  wall(16, -22, 0, INK.white) +
  arch(0, 0, 7, 10) +
  windows(16, -21, -12) +
  inked(symmetrical([0, -37], [5, -37], [7, -34, 9, -28, 10, -22], [0, -22]), TINT.lacquer) +
  disc(0, -28, 2.4, INK.white, "fine")

/**
 * Houses are drawn round their centre and sights stand on their foot, so the brick house of 28 is
 * raised by 14. The middle arch starts at the ground and the outer two 7 higher, but they are
 * shorter by as much and all end at -21.
 */
const oldLibrary =
  place({ y: -14 }, brick(68, 28)) +
  wall(22, -26, 0, TINT.brick) +
  [-6.5, 0, 6.5].map((x) => arch(x, x ? -7 : 0, 4.6, x ? 14 : 21, TINT.plaster)).join("") +
  hippedRoof(28, -38, -26, TINT.tile) +
  wall(20, -1, 2, TINT.stone)

/**
 * The arches follow the curved foot of the drum: the middle one stands at -2, and the outermost,
 * three places away, at -5.6.
 */
const rotunda =
  inked("M-25 -26V-5Q0 6 25 -5V-26Z", TINT.brick) +
  times(7, (index) => arch(index * 6.4 - 19.2, -2 - (index - 3) ** 2 * 0.4, 3.8, 13, TINT.plaster)).join("") +
  oval(0, -26, 25, 7, TINT.stone, "ink") +
  inked("M-13 -33V-26Q0 -21 13 -26V-33Z", TINT.brick, thin) +
  oval(0, -33, 13, 3.6, TINT.glass, "thin")

/**
 * Painted from back to front: the far wings, the near wings, the tower and then the lower block
 * that hides the tower's foot. Another order would put the tower in front.
 */
const mainBuilding =
  mirrored(place({ x: 45 }, storeys(22, -28, TINT.stone)), place({ x: 26 }, storeys(20, -21, TINT.stone))) +
  storeys(22, -54, TINT.stone) +
  storeys(36, -43, TINT.stone) +
  wall(22, -12, 0, TINT.window) +
  columns(22, -12, 0, INK.white, 5.5) +
  wall(27, -15, -12, INK.white) +
  flag(-56, INK.red)

/**
 * The lower roof has a ridge of 34 in place of the usual 0.56 of its width, about 29, so that the
 * storey of 28 above it stands on the ridge.
 */
const palaceLibrary =
  mirrored(place({ x: 27, y: -13 }, hall(28, 26))) +
  storeys(38, -22, TINT.stone) +
  columns(20, -12, 0, INK.white, 5) +
  sweptRoof(52, -31, -22, TINT.tile, 34) +
  wall(28, -35, -31, TINT.lacquer) +
  sweptRoof(44, -47, -34) +
  wall(30, -1, 2, INK.white)

/**
 * A width of 28 at spacing 5.6 gives five gaps and so six columns, which leaves the middle open.
 */
const lectureHall =
  storeys(56, -16, TINT.stone) +
  hippedRoof(60, -28, -17, TINT.tile) +
  wall(28, -22, 0, TINT.glass) +
  columns(28, -22, 0, INK.white, 5.6) +
  pediment(38, -36, -22, TINT.plaster) +
  disc(0, -27, 2.6, INK.ochre, "fine")

/**
 * The hands are one line from 3 above the centre down to it and 2.4 to the right, which reads as
 * three o'clock.
 */
const clockHall =
  place({ y: -15 }, brick(72, 30)) +
  wall(16, -44, 0, TINT.plaster) +
  arch(0, 0, 8, 12) +
  windows(16, -30, -15) +
  disc(0, -37, 4.6, INK.white, "thin") +
  drawn("M0 -40V-37H2.4", "fine") +
  pediment(22, -56, -44, TINT.copper)

/**
 * The cross is 10 by 10 round -36, the centre of the disc behind it.
 */
const hospital =
  storeys(70, -22, INK.white) +
  storeys(28, -44, INK.white) +
  disc(0, -36, 7.5, TINT.leafDeep, "thin") +
  inked("M-1.6 -41h3.2v3.4h3.4v3.2h-3.4v3.4h-3.2v-3.4h-3.4v-3.2h3.4Z", INK.white, { class: "fine" }) +
  arch(0, 0, 9, 11, TINT.glass)

/** Long, low and glazed, under a roof like a wave. */
const waveLibrary =
  inked("M-42 0V-20C-20 -40 8 -10 42 -28V0Z", TINT.glass) +
  drawn(`M-42 -8H42M-42 -15H42${times(11, (index) => `M${index * 7 - 35} 0V-23`).join("")}`, "fine", {
    opacity: 0.5,
  }) +
  inked("M-45 -18C-20 -38 8 -8 45 -27V-35C8 -19 -20 -47 -45 -25Z", INK.white) +
  box(-5, -9, 10, 9, TINT.window, "fine")

/**
 * Struts, bowl and tip are drawn upright and turned together, so the tip at -17 stays where the
 * struts meet.
 */
const radioDish =
  inked("M-8 0L-2 -18H2L8 0Z", TINT.stone, thin) +
  place(
    { y: -22, turn: 30 },
    drawn("M-11 -5L0 -17L11 -5", "fine"),
    inked("M-16 -5Q0 14 16 -5Z", INK.white),
    disc(0, -17, 1.6, INK.red),
  )

/**
 * The size is the room that a sight claims on the sheet, not a limit on its drawing. The sight
 * function in geography.ts turns it into a plot: a gate 28 high at y 100 gets its centre at 90 and
 * covers 76 to 104.
 */
type Sight = { width: number; height: number; drawing: Drawing }
const sight = (width: number, height: number, drawing: Drawing): Sight => ({ width, height, drawing })

export const SIGHTS = {
  auditorium: sight(
    58,
    42,
    small(0.25, domedHall(TINT.brick, TINT.copper)) +
      columns(24, -18, 0, INK.white, 6) +
      pediment(40, -25, -18),
  ),
  // The motif's own waves are left out: on a map the lake lies beside the pagoda.
  pagoda: sight(36, 82, small(0.42, within("M-60 -210H60V11H-60Z", lakePagoda(TINT.sand, TINT.tile)))),
  archGate: sight(58, 38, archGate),
  palaceGate: sight(58, 33, palaceGate),
  gate: sight(48, 28, gate),
  sundial: sight(18, 26, sundial),
  pavilion: sight(28, 26, pavilion()),
  bellPavilion: sight(28, 26, pavilion(bell)),
  cloudColumns: sight(26, 32, cloudColumns),
  mansardSchool: sight(54, 37, mansardSchool),
  oldLibrary: sight(68, 38, oldLibrary),
  rotunda: sight(50, 37, rotunda),
  mainBuilding: sight(114, 56, mainBuilding),
  palaceLibrary: sight(82, 47, palaceLibrary),
  lectureHall: sight(60, 36, lectureHall),
  clockHall: sight(72, 56, clockHall),
  hospital: sight(72, 46, hospital),
  waveLibrary: sight(90, 36, waveLibrary),
  radioDish: sight(32, 38, radioDish),
}

export type SightKind = keyof typeof SIGHTS
