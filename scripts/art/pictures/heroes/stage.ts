import { cloud } from "../../motifs/sky"
import { box, disc, drawn, flat, INK, inked, stroke, tube } from "../../pens"
import { type Drawing, dice, type Point, place, times, within } from "../../svg"

// A hero is 1600 by 480. A phone shows its right 650, a wide window the band from 80 to 400 with the texts over its
// left half; so the students stay right of 980, their heads below 100, and all on the left is pale.

export const WIDTH = 1600
export const HEIGHT = 480
export const thin = { class: "thin" }
export const PALE_SKY = "#d9e6e4"
export const PALE_LEAVES = "#c3cfae"

/** A wall with its panelling, and a floor of boards. */
export const room = (wall: string, panelling: string): Drawing =>
  box(0, 0, WIDTH, HEIGHT, wall) +
  box(-5, 290, WIDTH + 10, 100, panelling, "fine") +
  stroke(times(40, (index) => `M${index * 42} 296V384`).join(""), wall, 1.5) +
  box(-5, 390, WIDTH + 10, 100, "#dcc29a", "fine") +
  stroke("M0 414H1600M0 446H1600", "#c9a97a", 2)

/** The crown of a tree in dabs of leaves, round `at`. */
export function crown([x, y]: Point, radius: number, colour: string, light = "#dfe3b8"): Drawing {
  const roll = dice(x * 131 + y)
  const lobes = times(
    9,
    (index): Point => [x + Math.cos(index * 0.7) * radius * 0.72, y + Math.sin(index * 0.7) * radius * 0.5],
  )
  const dabs = times(
    16,
    () => `M${x + (roll() - 0.5) * radius * 1.7} ${y + (roll() - 0.6) * radius * 1.1}q6 5 12 0`,
  )
  return (
    lobes.map((lobe) => disc(...lobe, radius * 0.44, colour)).join("") +
    disc(x, y, radius * 0.6, colour) +
    stroke(dabs.join(""), light, 2.5)
  )
}

/** Stands on `at`. */
export const tree = ([x, y]: Point, height: number, colour: string, trunk: string = INK.leather): Drawing =>
  stroke(
    `M${x} ${y}V${y - height}M${x} ${y - height * 0.5}l${height * 0.16} ${-height * 0.3}`,
    trunk,
    height / 16,
  ) + crown([x, y - height], height * 0.48, colour)

/** An arched window on the campus, with its sill's middle on `at`; the view is drawn round that too. */
export function archedWindow([x, y]: Point, width: number, view: Drawing = "", sky = PALE_SKY): Drawing {
  const half = width / 2
  const glass = `M${-half} 0V${half - 230}a${half} ${half} 0 0 1 ${width} 0V0Z`
  return place(
    { x, y },
    within(
      glass,
      flat(glass, sky),
      sky === PALE_SKY ? cloud([-20, -170], 0.5) + crown([half, -10], 70, PALE_LEAVES) : "",
      view,
    ),
    stroke(`M0 0V-230M${-half} ${half - 230}H${half}`, INK.paperSoft, 5),
    tube(glass, INK.paperSoft, 6),
    box(-half - 14, 0, width + 28, 10, INK.paperSoft, "thin"),
  )
}

/** Hangs from the ceiling down to `at`. */
export const pendant = ([x, y]: Point, colour: string): Drawing =>
  drawn(`M${x} 0V${y - 24}`) +
  place(
    { x, y },
    flat("M-30 0L-80 150H80L30 0Z", INK.white, { opacity: 0.22 }),
    disc(0, 2, 10, INK.brassLight, "fine"),
    inked("M-34 0C-30 -34 30 -34 34 0Z", colour, thin),
  )

/** Seen a little from above: its far edge at `top`, its near edge 50 lower. */
export const table = (left: number, right: number, top: number, colour: string = "#e2b97f"): Drawing =>
  [left + 10, right - 28].map((x) => box(x, top + 60, 18, 130, INK.leather, "thin")).join("") +
  box(left + 28, top + 60, right - left - 56, 70, INK.wood, "thin") +
  inked(`M${left + 20} ${top}H${right - 20}L${right + 14} ${top + 50}H${left - 14}Z`, colour, thin) +
  box(left - 14, top + 50, right - left + 28, 13, INK.wood, "thin")

/** Stands on `at`, 130 high. */
export const pottedPlant = ([x, y]: Point, scale = 1): Drawing =>
  place(
    { x, y, scale },
    ...[-52, 50, -26, 24, 0].map((turn) =>
      place(
        { y: -36, turn },
        inked("M0 0C-20 -36 -14 -74 0 -94C14 -74 20 -36 0 0Z", INK.pine, { class: "fine" }),
        stroke("M0 -8V-74", PALE_LEAVES, 1.5),
      ),
    ),
    inked("M-26 -42H26L19 0H-19Z", INK.rust, thin),
  )
