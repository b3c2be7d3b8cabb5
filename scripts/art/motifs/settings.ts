import { box, disc, drawn, flat, INK, inked, stroke } from "../pens"
import { curve, type Drawing, dice, group, onCircle, type Point, place, polygon, times, within } from "../svg"
import { crests } from "./waves"

// Grounds and rooms for a scene 688 wide and 800 high. Each reaches from its upper edge to the bottom.

export const ICE = { light: "#eef5f4", shade: "#c4d9e0", deep: "#8fb4c6" } as const

/** A range of peaks, each given by its summit, with a lit and a shaded side. */
export function peaks(
  summits: readonly Point[],
  foot: number,
  light: string = ICE.light,
  shade: string = ICE.deep,
): Drawing {
  return summits
    .map(([x, y]) => {
      const h = foot - y
      const east: Point[] = [
        [x, y],
        [x + h * 0.34, y + h * 0.42],
        [x + h * 0.46, y + h * 0.46],
        [x + h * 0.95, foot],
      ]
      const west: Point[] = [
        [x - h * 0.95, foot],
        [x - h * 0.42, y + h * 0.4],
        [x - h * 0.3, y + h * 0.36],
      ]
      const ridge: Point[] = [
        [x + h * 0.2, foot],
        [x - h * 0.06, y + h * 0.62],
        [x + h * 0.1, y + h * 0.44],
        [x - h * 0.04, y + h * 0.24],
      ]
      return flat(polygon([...east, ...west]), light) + flat(polygon([...east, ...ridge]), shade)
    })
    .join("")
}

/** Rolling ground through heights that are spread evenly from left to right. */
export function slope(heights: readonly number[], colour: string = INK.white, pen?: "thin" | "ink"): Drawing {
  const edge = heights.map((y, index): Point => [(index * 708) / (heights.length - 1) - 10, y])
  return flat(`${curve(edge)}V820H-10Z`, colour, { class: pen })
}

/** Open water with ripples that grow towards us. */
export function sea(horizon: number, colour: string = INK.sea, ripples: string = INK.seaLight): Drawing {
  const roll = dice(horizon * 977)
  const lines = times(34, () => {
    const near = roll()
    return crests([roll() * 700 - 30, horizon + 12 + near * (790 - horizon)], 2, 12 + near * 18, 4 + near * 6)
  })
  return (
    box(0, horizon, 688, 820 - horizon, colour) + group({ opacity: 0.6 }, stroke(lines.join(""), ripples, 2))
  )
}

/** A row of pointed waves, to stand before whatever floats. */
export const swell = (y: number, colour: string = INK.sea, shift = 0): Drawing =>
  flat(`${crests([-70 + shift, y], 13, 64, -26)}V820H-70Z`, colour, { class: "thin" })

/** A slab of ice whose top is round the origin. */
export function floe([x, y]: Point, width: number): Drawing {
  const top: Point[] = [
    [-1, 0],
    [-0.62, -0.17],
    [0.1, -0.21],
    [0.78, -0.13],
    [1, 0.03],
    [0.52, 0.18],
    [-0.46, 0.17],
  ]
  const slab = (drop: number) =>
    polygon(top.map(([across, down]) => [x + across * width, y + down * width + drop]))
  return flat(slab(width * 0.1), ICE.deep, { class: "thin" }) + flat(slab(0), ICE.light, { class: "thin" })
}

/** A fir under snow, 130 high at scale 1. */
export const fir = ([x, y]: Point, scale = 1, colour: string = INK.pineDeep): Drawing =>
  place(
    { x, y, scale },
    box(-4, -16, 8, 16, INK.leather),
    ...[0, 1, 2].map((tier) =>
      place(
        { y: -14 - tier * 34, scale: 1 - tier * 0.22 },
        flat("M-42 0L0 -62L42 0Z", colour),
        flat("M-24 -26L0 -62L24 -26L10 -32L0 -22L-10 -32Z", INK.white),
      ),
    ),
  )

/** Boards that run away from us: a deck, a pier or a floor. */
export function planks(top: number, colour: string = INK.wood): Drawing {
  const seams = times(15, (index) => `M${index * 56 - 48} ${top}L${(index * 56 - 392) * 1.7 + 344} 820`)
  return box(-6, top, 700, 826 - top, colour, "thin") + drawn(seams.join(""), "fine", { opacity: 0.5 })
}

/** A wall of upright boards, with a skirting on the floor. */
export function cabin(wall: string, floor: string = INK.wood, floorTop = 660): Drawing {
  const seams = times(12, (index) => `M${index * 60 + 14} 0V${floorTop}`)
  return (
    box(0, 0, 688, floorTop, wall) +
    drawn(seams.join(""), "fine", { opacity: 0.25 }) +
    box(-6, floorTop - 18, 700, 18, INK.leather, "thin") +
    planks(floorTop, floor)
  )
}

/** A round window in a brass ring; the view is drawn in the scene's measure. */
export function porthole([x, y]: Point, radius: number, ...view: Drawing[]): Drawing {
  const glass = `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${radius * 2} 0a${radius} ${radius} 0 1 0 ${-radius * 2} 0`
  const rivets = times(12, (index) => disc(...onCircle(radius + 9, index * 30, [x, y]), 3, INK.brassDeep))
  return (
    disc(x, y, radius + 18, INK.brass, "ink") + within(glass, ...view) + drawn(glass, "ink") + rivets.join("")
  )
}

/** A ship's rail across the scene, with its feet on `y`. */
export const railing = (y: number, colour: string = INK.white): Drawing =>
  times(10, (index) => box(index * 76 - 8, y - 76, 11, 78, colour, "thin")).join("") +
  box(-6, y - 44, 700, 7, colour, "thin") +
  inked(`M-6 ${y - 88}H694v14H-6Z`, INK.wood)
