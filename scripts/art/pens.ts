import { MARITIME } from "@/ui/palette"
import { type Attributes, type Drawing, el, group, within } from "./svg"

/** The colours of all pictures: the app's own, and what stands beside them on a ship. */
export const INK = {
  ...MARITIME,
  line: "#2a2219",
  white: "#fffdf8",
  furLight: "#f7f1e6",
  furShade: "#ddd3c3",
  furGrey: "#a19a92",
  furDark: "#6b645e",
  sea: "#35607c",
  seaDeep: "#22415a",
  seaLight: "#a9c4d0",
  pine: "#55715c",
  pineDeep: "#3b5142",
  rust: "#b4573a",
  ochre: "#d9a440",
  wood: "#9c6b3f",
  leather: "#6e4a2f",
} as const

/** The widths of the pens for a picture drawn 400 units wide. */
export type Pens = { ink: number; thin: number; fine: number }
export const FIGURE: Pens = { ink: 5, thin: 3.2, fine: 1.8 }
export const CHART: Pens = { ink: 2, thin: 1.1, fine: 0.55 }
export const POSTER: Pens = { ink: 3.6, thin: 2.4, fine: 1.4 }
/** For pictures no larger than a thumb: fewer and heavier lines, and nothing in the distance. */
export const THUMB: Pens = { ink: 6.5, thin: 4.5, fine: 0 }

export const penStyles = ({ ink, thin, fine }: Pens) =>
  el(
    "style",
    {},
    `.ink,.thin,.fine{stroke:${INK.line};stroke-linejoin:round;stroke-linecap:round}`,
    `.ink{stroke-width:${ink}}.thin{stroke-width:${thin}}`,
    // A whole figure is drawn smaller than the things around it, and its lines would fade among theirs.
    `.figure .ink{stroke-width:${FIGURE.ink}}.figure .thin{stroke-width:${FIGURE.thin}}`,
    fine ? `.fine{stroke-width:${fine}}` : ".fine,.distant{display:none}",
  )

/** What stands behind the figure and is left out of small pictures. */
export const distant = (...drawing: Drawing[]): Drawing => group({ class: "distant" }, ...drawing)

type Pen = keyof Pens

/** A coloured shape with a drawn outline. */
export const inked = (d: string, fill: string, more: Attributes = {}): Drawing =>
  el("path", { d, fill, class: "ink", ...more })

/** A shape without an outline. */
export const flat = (d: string, fill: string, more: Attributes = {}): Drawing =>
  el("path", { d, fill, ...more })

/** Lines alone. */
export const drawn = (d: string, pen: Pen = "thin", more: Attributes = {}): Drawing =>
  el("path", { d, fill: "none", class: pen, ...more })

export const disc = (cx: number, cy: number, r: number, fill: string, pen?: Pen): Drawing =>
  el("circle", { cx, cy, r, fill, class: pen })

/** An engraver's shadow: slanting strokes within the outline. */
export function hatched(outline: string, spacing = 7, colour: string = INK.line): Drawing {
  const strokes = Array.from({ length: Math.ceil(1200 / spacing) }, (_, index) => {
    const x = index * spacing - 600
    return `M${x} -400L${x - 400} 400`
  })
  return within(outline, drawn(strokes.join(""), "fine", { style: `stroke:${colour}`, opacity: 0.4 }))
}

export const oval = (cx: number, cy: number, rx: number, ry: number, fill: string, pen?: Pen): Drawing =>
  el("ellipse", { cx, cy, rx, ry, fill, class: pen })

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  pen?: Pen,
  rx?: number,
): Drawing => el("rect", { x, y, width, height, rx, fill, class: pen })

/** Lines in a colour and a width of their own. */
export const stroke = (d: string, colour: string, width: number, dashes?: string): Drawing =>
  el("path", {
    d,
    fill: "none",
    stroke: colour,
    "stroke-width": width,
    "stroke-linecap": "round",
    "stroke-linejoin": "round",
    "stroke-dasharray": dashes,
  })

/** A pole, a pipe or a cable: a thick coloured line with a drawn outline. */
export const tube = (d: string, colour: string, width: number): Drawing =>
  stroke(d, INK.line, width + 5) + stroke(d, colour, width)
