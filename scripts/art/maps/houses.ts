// Houses seen from the south and a little from above. Each fills a rectangle of the given size round the origin.
import { box, disc, drawn, flat, INK, inked, stroke } from "../pens"
import { type Drawing, mirrored, place, symmetrical, times } from "../svg"
import { TINT } from "./colours"

export type House = (width: number, height: number) => Drawing

export const wall = (width: number, top: number, bottom: number, colour: string) =>
  box(-width / 2, top, width, bottom - top, colour, "ink")

/** As many rows and columns of windows as the wall holds. */
export function windows(width: number, top: number, bottom: number, colour: string = TINT.window): Drawing {
  // A wall 50 wide has 47 to share out, which gives seven columns 6.7 apart. Even a tiny wall
  // keeps two columns and one row.
  const columns = Math.max(2, Math.floor((width - 3) / 6.4))
  const rows = Math.max(1, Math.floor((bottom - top - 1) / 6.4))
  const [across, down] = [(width - 3) / columns, (bottom - top - 1) / rows]
  const panes = times(columns * rows, (index) => {
    const x = ((index % columns) + 0.5 - columns / 2) * across
    const y = top + 0.5 + (Math.floor(index / columns) + 0.5) * down
    return `M${x - 1.4} ${y - 1.8}h2.8v3.6h-2.8Z`
  })
  return flat(panes.join(""), colour)
}

/**
 * The height includes the round top, whose radius is half the width: an arch 7 wide and 10 high
 * has straight sides of 6.5. It therefore needs a height of at least half its width.
 */
export const arch = (
  x: number,
  bottom: number,
  width: number,
  height: number,
  colour: string = INK.leather,
) =>
  inked(
    `M${x - width / 2} ${bottom}v${width / 2 - height}a${width / 2} ${width / 2} 0 0 1 ${width} 0V${bottom}Z`,
    colour,
    {
      class: "fine",
    },
  )

export function columns(width: number, top: number, bottom: number, colour: string, spacing = 7): Drawing {
  // The spacing is a wish: the gaps are rounded to a whole number and stretched to fit. A width of
  // 24 at spacing 6 gives four gaps and five columns, the outer two centred on the ends of the
  // width.
  const gaps = Math.max(2, Math.round(width / spacing))
  return times(gaps + 1, (index) =>
    box(-width / 2 + (index * width) / gaps - 1.1, top, 2.2, bottom - top, colour, "fine"),
  ).join("")
}

/** The lines between rows of tiles, fanning out from the ridge to the eaves. */
function tiles(ridge: number, eaves: number, top: number, bottom: number): Drawing {
  const count = Math.round(eaves / 4.5)
  const lines = times(count, (index) => {
    // Runs evenly between -0.5 and 0.5 without reaching either. The same share is used on the
    // ridge and on the eaves, so with a ridge of 0 the lines meet in the peak.
    const share = (index + 0.5) / count - 0.5
    return `M${share * ridge} ${top + 1}L${share * eaves} ${bottom - 1}`
  })
  return drawn(lines.join(""), "fine", { opacity: 0.3 })
}

export function hippedRoof(width: number, top: number, bottom: number, colour: string): Drawing {
  // Each end slopes in by half the roof's depth: 50 wide and 13 deep leaves a ridge of 37. A roof
  // deeper than it is wide comes to a point.
  const ridge = Math.max(0, width - (bottom - top))
  const outline = symmetrical([0, top], [ridge / 2, top], [width / 2, bottom], [0, bottom])
  return inked(outline, colour) + tiles(ridge, width - 2, top, bottom)
}

/** A tiled roof whose eaves turn up at the corners. With no ridge, it ends in a point. */
export function sweptRoof(
  width: number,
  top: number,
  bottom: number,
  colour: string = TINT.tile,
  ridge = width * 0.56,
) {
  // The outline is listed for the right half, from the top middle to the bottom middle. The tips
  // end 0.3 of the rise above the eaves, and the last 6 before each tip are used for the upward
  // turn.
  const [tip, end, rise] = [width / 2, ridge / 2, bottom - top]
  const outline = symmetrical(
    [0, top],
    [end, top],
    [end + 1, top + rise * 0.5, (end + tip) / 2, bottom - rise * 0.25, tip, bottom - rise * 0.3],
    [tip - 1, bottom - 1, tip - 3, bottom, tip - 6, bottom],
    [0, bottom],
  )
  // A ridge of 0 is falsy and gets a ball on the peak in place of the crest, which rises 2 above
  // the given top.
  const crest = ridge
    ? drawn(`M${-end - 1} ${top - 2}q0 2 3 2H${end - 2}q3 0 3 -2`, "ink")
    : disc(0, top - 1, 1.7, INK.ochre, "fine")
  return inked(outline, colour) + tiles(ridge, width * 0.8, top, bottom) + crest
}

export const pediment = (width: number, top: number, bottom: number, colour: string = INK.white) =>
  inked(`M${-width / 2} ${bottom}L0 ${top}L${width / 2} ${bottom}Z`, colour, { class: "thin" })

const roofed =
  (walls: string, roof: string, panes?: string): House =>
  (width, height) => {
    // The roof takes the upper 38 % of the height and the wall the rest. The wall is 4 narrower,
    // so the roof juts out by 2 on both sides, and it is painted last to cover the wall's upper
    // edge.
    const eaves = -height * 0.12
    return (
      wall(width - 4, eaves, height / 2, walls) +
      windows(width - 4, eaves, height / 2, panes) +
      hippedRoof(width, -height / 2, eaves, roof)
    )
  }

export const brick = roofed(TINT.brick, TINT.tile, TINT.plaster)

/**
 * The roof starts 2 below the upper edge because its crest rises by that much, and it ends at 1 to
 * hide the top of the wall. The columns come after the windows and so stand in front of them.
 */
export const hall: House = (width, height) =>
  wall(width - 10, 0, height / 2 - 2, TINT.plaster) +
  windows(width - 10, 0, height / 2 - 3, INK.leather) +
  columns(width - 12, 0, height / 2 - 2, TINT.lacquer, 11) +
  wall(width - 5, height / 2 - 2.5, height / 2, TINT.stone) +
  sweptRoof(width, -height / 2 + 2, 1)

const flatRoofed =
  (walls: string, roofDepth: number): House =>
  (width, height) => {
    // The flat roof is seen as a band that takes the share roofDepth of the height, with the front
    // below it. At a height of 34 and a share of 0.36, the eaves lie at -4.8 and the front has
    // room for three floors.
    const eaves = height * (roofDepth - 0.5)
    const floors = Math.max(1, Math.floor((height / 2 - eaves - 1) / 6))
    const storey = (height / 2 - eaves - 2) / floors
    return (
      wall(width, -height / 2, eaves, TINT.stone) +
      box(-width / 2 + 2.5, -height / 2 + 2.2, width - 5, height * roofDepth - 4.4, "#d2cdbf") +
      box(width / 8, -height / 2 + 1, width / 5, height * roofDepth * 0.5, INK.white, "fine") +
      wall(width, eaves, height / 2, walls) +
      times(floors, (floor) =>
        box(-width / 2 + 3, eaves + 2.4 + floor * storey, width - 6, storey - 2.8, TINT.glass, "fine"),
      ).join("")
    )
  }

const canteen: House = (width, height) => {
  const [eaves, bottom] = [-height * 0.06, height / 2]
  // An odd number of stripes gives the awning the same colour at both ends: at a width of 50 there
  // are nine, of which the first and last are lacquer. The chimney and its smoke rise above the
  // rectangle that the canteen is given.
  const stripes = 2 * Math.round(width / 12) + 1
  const stripe = width / stripes
  const awning = times(stripes, (index) =>
    inked(
      `M${index * stripe - width / 2} ${eaves}v${height * 0.16}a${stripe / 2} 2.2 0 0 0 ${stripe} 0V${eaves}Z`,
      index % 2 ? INK.white : TINT.lacquer,
      { class: "fine" },
    ),
  )
  return (
    wall(width - 4, eaves, bottom, TINT.plaster) +
    windows(width - 4, eaves + height * 0.22, bottom, INK.ochre) +
    arch(0, bottom, 6, height * 0.28) +
    hippedRoof(width, -height / 2, eaves, TINT.awning) +
    awning.join("") +
    place(
      { x: width / 5, y: -height / 2 },
      stroke("M2 -6q-3 -3 0 -5t0 -5", INK.white, 2.4),
      box(0, -4, 4.5, 7, TINT.brick, "thin"),
    )
  )
}

const library: House = (width, height) => {
  // The porch grows with the house but stops at 30, which it reaches at a width of about 68. It is
  // laid over a complete roofed house, so its parts must come after that house.
  const [porch, eaves] = [Math.min(width * 0.44, 30), -height * 0.08]
  return (
    roofed(TINT.plaster, TINT.slate)(width, height) +
    wall(porch, eaves, height / 2, TINT.window) +
    columns(porch, eaves, height / 2, INK.white, 5.5) +
    pediment(porch + 7, eaves - height * 0.26, eaves) +
    wall(porch + 7, height / 2 - 1.5, height / 2 + 1, TINT.stone)
  )
}

const gym: House = (width, height) => {
  // The top is a control point and not the height of the vault: a curve between eaves at 0.14 and
  // controls at -0.7 peaks at -0.49 of the height, just inside the rectangle. The ribs start from
  // that peak and drop a little further out.
  const [half, eaves, top] = [width / 2, height * 0.14, -height * 0.7]
  const ribs = [0.25, 0.62].map(
    (share) =>
      `M${half * share * 0.7} ${-height * (0.49 - share * share * 0.16)}Q${half * share} ${-height * 0.2} ${half * share} ${eaves}`,
  )
  return (
    wall(width - 3, eaves, height / 2, TINT.plaster) +
    windows(width - 3, eaves, height / 2) +
    inked(`M${-half} ${eaves}C${-half} ${top} ${half} ${top} ${half} ${eaves}Z`, TINT.copper) +
    mirrored(drawn(ribs.join(""), "fine", { opacity: 0.55 })) +
    arch(0, height / 2, 8, height * 0.42, TINT.glass)
  )
}

/** A hall behind its walled yard. */
const courtyard: House = (width, height) =>
  wall(width - 2, -height * 0.1, height / 2, TINT.sand) +
  mirrored(box(width / 2 - 8, -height * 0.1, 7, height * 0.5, TINT.tile, "thin")) +
  place({ y: -height * 0.2 }, hall(width, height * 0.62)) +
  wall(width - 2, height / 2 - 4, height / 2, TINT.plaster) +
  box(-3, height / 2 - 5, 6, 5, TINT.lacquer, "fine")

/**
 * The keys make up HouseKind, so a new entry can be used in a geography at once, but it also needs
 * a roof colour in looks.ts before the types agree.
 */
export const HOUSES = {
  brick,
  hall,
  canteen,
  library,
  gym,
  courtyard,
  dorm: roofed(TINT.plaster, TINT.clay),
  college: roofed(TINT.stone, TINT.tile),
  lab: flatRoofed(INK.white, 0.36),
  tower: flatRoofed(TINT.sand, 0.2),
} satisfies Record<string, House>

export type HouseKind = keyof typeof HOUSES
