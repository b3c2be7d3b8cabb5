/*
 * Turns ray counts, radii and bearings into star and rose shapes round the origin. A rose is built
 * from shares of one radius, so it scales as a whole, and its stars come from the same function at
 * different turns and sizes. The plain star outline also serves other motifs, such as the gold
 * star.
 */
import { disc, drawn, flat, INK } from "../pens"
import { type Drawing, group, onCircle, type Point, polygon, polyline, times } from "../svg"

/**
 * Outer and inner points take turns, 180 / rays degrees apart: five rays give ten points, 36
 * degrees from one to the next.
 */
export const starPoints = (rays: number, outer: number, inner: number, turn = 0): Point[] =>
  times(rays * 2, (index) => onCircle(index % 2 ? inner : outer, turn + (index * 180) / rays))

type Star = { rays?: number; radius: number; inner: number; turn?: number; light: string; dark: string }

/** A wind rose's star: each ray has a light and a dark half. */
export function windStar({ rays = 4, radius, inner, turn = 0, light, dark }: Star): Drawing {
  // Neighbouring rays share the inner corner halfway between their tips, so no gap opens between
  // them. With four rays, the tips are 90 degrees apart and the corners 45 to either side.
  const half = 180 / rays
  return times(rays, (index) => {
    const bearing = turn + index * half * 2
    const tip = onCircle(radius, bearing)
    return (
      flat(polygon([[0, 0], onCircle(inner, bearing - half), tip]), light, { class: "thin" }) +
      flat(polygon([[0, 0], onCircle(inner, bearing + half), tip]), dark, { class: "thin" })
    )
  }).join("")
}

type Rose = { radius?: number; light?: string; dark?: string; ring?: string }

/** A compass rose round the origin: scale, sixteen winds and a boss. */
export function compassRose({
  radius = 100,
  light = INK.brassLight,
  dark = INK.brassDeep,
  ring = INK.brass,
}: Rose = {}) {
  const pen = { style: `stroke:${ring}` }
  // A tick every 5 degrees. Each ninth one, so every 45 degrees, starts farther in and is longer;
  // all end on the ring at 0.92.
  const ticks = times(72, (index) =>
    polyline([onCircle(radius * (index % 9 ? 0.86 : 0.8), index * 5), onCircle(radius * 0.92, index * 5)]),
  )
  // The shortest star is painted first and the longest last, so the four main winds lie on top: 8
  // + 4 + 4 rays make the sixteen. The boss covers the point where they meet.
  return group(
    {},
    [0.98, 0.92, 0.56].map((share) => el(radius * share, pen)).join(""),
    drawn(ticks.join(""), "fine", pen),
    windStar({ rays: 8, radius: radius * 0.5, inner: radius * 0.16, turn: 22.5, light, dark }),
    windStar({ radius: radius * 0.66, inner: radius * 0.17, turn: 45, light, dark }),
    windStar({ radius: radius * 0.9, inner: radius * 0.2, light, dark }),
    disc(0, 0, radius * 0.07, light, "thin"),
  )
}

/**
 * A circle as two half arcs, because an SVG arc that ends where it starts draws nothing.
 */
const el = (radius: number, { style }: { style: string }) =>
  drawn(
    `M0 ${-radius}A${radius} ${radius} 0 1 1 0 ${radius}A${radius} ${radius} 0 1 1 0 ${-radius}`,
    "thin",
    { style },
  )
