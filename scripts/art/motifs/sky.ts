import { disc, flat, INK, oval, stroke } from "../pens"
import { curve, type Drawing, dice, group, onCircle, type Point, place, polygon, times } from "../svg"
import { starPoints } from "./compass"

// Skies and lights for a scene 688 wide. They are printed in flat bands: a gradient would triple the size of a PNG.

/** From the zenith to the horizon. */
export const SKIES = {
  night: ["#16243d", "#1c3050", "#243f63", "#2f5378", "#41698a"],
  violet: ["#241a42", "#33235a", "#4a2f6e", "#6b417e", "#95598a"],
  dusk: ["#4a3f6e", "#7a5580", "#b86f7c", "#e39a78", "#f3c98b"],
  dawn: ["#9dbccb", "#c5cfcf", "#ecd9c2", "#f6cfa0", "#f3b884"],
  day: ["#6fa3c0", "#88b5cb", "#a4c7d5", "#c3dadf", "#e2ece6"],
  gold: ["#d9834f", "#e59d58", "#eeb868", "#f4d08a", "#f9e5b4"],
  mist: ["#8aa3a8", "#9fb5b6", "#b5c6c3", "#cbd7d0", "#e0e5da"],
  storm: ["#2d3a4a", "#3c4c5e", "#506375", "#6a7e8d", "#8b9ca5"],
} as const

/** Fills the scene with bands of colour, the last of which lies on the horizon. */
export function sky(bands: readonly string[], horizon = 600): Drawing {
  return bands
    .map((colour, index) => {
      const top = index ? horizon * (index / bands.length) ** 0.75 : -40
      const edge = times(6, (step): Point => [step * 140 - 6, top + Math.sin(step * 1.7 + index * 2) * 9])
      return flat(`${curve(edge)}V820H-6Z`, colour)
    })
    .join("")
}

/** A four-pointed star round the origin. */
export const sparkle = (radius: number, colour: string = INK.brassLight): Drawing =>
  flat(polygon(starPoints(4, radius, radius * 0.3)), colour)

export function stars(seed: number, bottom = 480, count = 70): Drawing {
  const roll = dice(seed * 7919)
  return times(count, (index) => {
    const [x, y] = [roll() * 688, roll() * bottom]
    return index % 6 ? disc(x, y, 1 + roll() * 1.4, INK.paper) : place({ x, y }, sparkle(5 + roll() * 5))
  }).join("")
}

export function snowfall(seed: number, count = 70): Drawing {
  const roll = dice(seed * 7919)
  return times(count, () => disc(roll() * 688, roll() * 790, 1.6 + roll() * 2.6, INK.white)).join("")
}

/** Rings of light round a lamp, a fire or the moon. */
export const glow = ([x, y]: Point, radius: number, colour: string = INK.brassLight): Drawing =>
  group({ "fill-opacity": 0.17 }, ...[1, 0.72, 0.48].map((share) => disc(x, y, radius * share, colour)))

/** The sun, or the full moon, in its glow. */
export const orb = (at: Point, radius: number, colour: string = INK.paper): Drawing =>
  glow(at, radius * 2.6, colour) + disc(...at, radius, colour)

export const crescent = (at: Point, radius: number): Drawing =>
  glow(at, radius * 2.2, INK.seaLight) +
  place(
    { x: at[0], y: at[1], turn: -24, scale: radius / 40 },
    flat("M8 -39A40 40 0 1 0 8 39A46 46 0 0 1 8 -39Z", INK.brassLight),
  )

/** Beams in all directions from one point. */
export const rays = (from: Point, colour: string = INK.white, count = 14): Drawing =>
  flat(
    times(count, (index) =>
      polygon([
        from,
        onCircle(1000, (index * 360) / count, from),
        onCircle(1000, ((index + 0.45) * 360) / count, from),
      ]),
    ).join(""),
    colour,
    { opacity: 0.16 },
  )

/** A curtain of northern lights that stands on a line through the points. */
export function aurora(hem: readonly Point[], colour = "#7fd6b0"): Drawing {
  const veil = (height: number) => {
    const top = hem.map(([x, y]): Point => [x + height * 0.2, y - height]).reverse()
    return flat(`${curve(hem)}${curve(top).replace("M", "L")}Z`, colour, { opacity: 0.2 })
  }
  return [110, 62, 26].map(veil).join("") + stroke(curve(hem), colour, 3)
}

/** A long cloud with a flat underside, 170 wide at scale 1. */
export const cloud = ([x, y]: Point, scale = 1, colour: string = INK.white): Drawing =>
  place(
    { x, y, scale },
    flat(
      "M-84 0C-92 -20 -66 -32 -50 -22C-48 -56 4 -62 16 -32C30 -46 58 -38 58 -20C80 -26 94 -12 86 0Z",
      colour,
    ),
  )

export const gulls = (colour: string, ...places: Point[]): Drawing =>
  stroke(places.map(([x, y]) => `M${x - 14} ${y - 4}q8 -7 14 4q6 -11 14 -4`).join(""), colour, 2.6)

/** What something throws on the ground it stands on. */
export const shadow = ([x, y]: Point, width = 100): Drawing =>
  group({ opacity: 0.2 }, oval(x, y, width, width * 0.13, INK.seaDeep))
