/*
 * Draws small props as strings of SVG, joined from the shapes that the pens give. SVG paints in
 * the order of the string, so in a sum a later term lies over an earlier one, and swapping two
 * terms changes what is hidden. y grows downwards, which is why things that stand on the origin
 * have negative heights. Nothing is kept between calls: variety comes from an index through
 * clothColour or a sine, so equal arguments give equal drawings.
 */
import { box, disc, drawn, flat, INK, inked, oval, stroke, tube } from "../pens"
import { type Drawing, group, onCircle, type Point, place, polyline, times } from "../svg"
import { sparkle } from "./sky"

// Things that stand in more than one scene. Each is drawn round the origin, or stands on it.

const thin = { class: "thin" }
const CLOTH_COLOURS = [INK.red, INK.ochre, INK.sea, INK.white, INK.pine, INK.purple, INK.rust]
/**
 * Index 8 wraps round to 1, ochre. A negative or broken index can miss the list, and then red
 * steps in.
 */
export const clothColour = (index: number) => CLOTH_COLOURS[index % CLOTH_COLOURS.length] ?? INK.red

/**
 * A bare outline, not yet a drawing: hand it to a pen such as inked or flat.
 */
export const HEART = "M0 16C-30 -4 -14 -26 0 -10C14 -26 30 -4 0 16Z"

export const envelope = (): Drawing =>
  box(-30, -20, 60, 40, INK.white, "thin", 2) + drawn("M-30 -20L0 4L30 -20") + disc(0, 4, 6, INK.red, "fine")

/** With a rolled letter inside; 100 high. */
export const bottle = (): Drawing =>
  box(-7, -58, 14, 14, INK.wood, "thin") +
  inked(
    "M-9 -46H9V-28C22 -22 23 -12 23 -4V34Q23 42 15 42H-15Q-23 42 -23 34V-4C-23 -12 -22 -22 -9 -28Z",
    "#bfe3d6",
    thin,
  ) +
  place({ turn: 12 }, box(-6, -16, 16, 50, INK.paper, "fine"), box(-6, 5, 16, 6, INK.red)) +
  stroke("M-16 -6V22", INK.white, 3)

/** Lying one on the other, each 24 high. */
export const bookPile = (count: number, first = 0): Drawing =>
  times(count, (index) =>
    place(
      { x: Math.sin((index + first) * 2.4) * 9, y: -24 * (index + 1) },
      box(-56, 0, 112, 24, clothColour((index + first) * 2), "thin", 4),
      box(-42, 6, 98, 12, INK.paper, "fine"),
    ),
  ).join("")

/** Side by side from the origin to the right, each 19 wide. */
export const bookRow = (count: number, first = 0): Drawing =>
  times(count, (index) => {
    // The sine keeps heights between 44 and 64 without a dice roll: with first at 0, book 0 is 54
    // high and book 1 about 63.
    const height = 54 + Math.sin((index + first) * 2.1) * 10
    return (
      box(index * 19, -height, 19, height, clothColour(index * 3 + first), "thin") +
      stroke(`M${index * 19 + 5} ${12 - height}h9m-9 6h9`, INK.brassLight, 2)
    )
  }).join("")

/** 130 wide, with its pages towards us. */
export const openBook = (cover: string = INK.red): Drawing =>
  inked("M-68 -30H68V44H-68Z", cover, thin) +
  inked(
    "M0 -30C-20 -44 -44 -42 -61 -38V34C-40 30 -20 30 0 40C20 30 40 30 61 34V-38C44 -42 20 -44 0 -30V40",
    INK.white,
    thin,
  ) +
  stroke("M-50 -22h38M-50 -8h38M-50 6h28M12 -22h38M12 -8h38M12 6h38M12 19h20", INK.furGrey, 2.4)

export const steam = (colour: string = INK.white): Drawing =>
  group({ opacity: 0.8 }, stroke("M-9 0c-10 -14 10 -20 0 -36M9 -4c-10 -14 10 -20 0 -36", colour, 4))

/**
 * The handle comes first, so that the body covers the places where it joins.
 */
export const mug = (colour: string = INK.white): Drawing =>
  tube("M-18 -30c-20 -2 -20 22 0 20", colour, 3) +
  inked("M-20 -40H20L16 0H-16Z", colour, thin) +
  box(-17, -26, 34, 8, INK.red) +
  place({ y: -46 }, steam())

/** 80 wide, with its tip on the origin; the drawing goes round its middle. */
export const speech = (inside?: Drawing, fill: string = INK.white): Drawing =>
  inked("M-22 -66H22C48 -66 48 -16 22 -16H14L0 0L-2 -16H-22C-48 -16 -48 -66 -22 -66Z", fill, thin) +
  place({ y: -41 }, inside ?? [-16, 0, 16].map((x) => disc(x, 0, 4, INK.sea)).join(""))

/**
 * The dot is a line only 0.1 long; the round caps of stroke swell it to a spot 5 wide.
 */
export const questionMark = (colour: string = INK.red): Drawing =>
  stroke("M-8 -8C-8 -20 10 -20 9 -8C8 -2 0 -2 0 5M0 14v.1", colour, 5)

/**
 * The arm is drawn 20 long, hence the division: radius 10 gives scale 0.5.
 */
export const snowflake = (radius: number, colour: string = INK.white): Drawing =>
  times(6, (index) =>
    place({ turn: index * 60, scale: radius / 20 }, stroke("M0 0V-20M-5 -16L0 -11L5 -16", colour, 2.4)),
  ).join("")

/** A line that sags between two points, with something hung from it at even steps. */
export function garland(
  from: Point,
  to: Point,
  count: number,
  hung: (index: number) => Drawing,
  sag = 40,
): Drawing {
  // A parabola added to the straight line: the extra drop is nothing at shares 0 and 1 and the
  // full sag at 0.5. With sag 40, share 0.25 hangs 30 lower.
  const at = (share: number): Point => [
    from[0] + (to[0] - from[0]) * share,
    from[1] + (to[1] - from[1]) * share + sag * 4 * share * (1 - share),
  ]
  // Things hang in the middle of equal parts, so none sits on an end: four of them get the shares
  // 0.125, 0.375, 0.625 and 0.875.
  const things = times(count, (index) => {
    const [x, y] = at((index + 0.5) / count)
    return place({ x, y }, hung(index))
  })
  // 25 points make 24 straight pieces, and dividing by 24 lets the last one reach the far end
  // exactly.
  return drawn(polyline(times(25, (step) => at(step / 24)))) + things.join("")
}

/**
 * Takes just an index, so it can be passed to garland as the thing hung; its upper edge lies on
 * the line.
 */
export const pennant = (index: number): Drawing => inked("M-15 0H15L0 36Z", clothColour(index), thin)

/** Hangs from the origin, 110 long. */
export const paperLantern = (colour: string = INK.red): Drawing =>
  tube("M0 74V106", INK.ochre, 5) +
  box(-15, 2, 30, 76, INK.brass, "thin", 3) +
  oval(0, 40, 42, 31, colour, "thin") +
  stroke("M-6 11C-32 24 -32 56 -6 69M6 11C32 24 32 56 6 69M0 11V69", INK.ochre, 1.8)

/** 330 high; its lamp is 270 above its foot. */
export const lighthouse = (): Drawing =>
  inked("M-46 0L-28 -240H28L46 0Z", INK.white) +
  flat("M-42 -48L-39 -96H39L42 -48ZM-35 -144L-32 -192H32L35 -144Z", INK.red, thin) +
  box(-22, -292, 44, 44, INK.brassLight, "thin") +
  place({ y: -270 }, sparkle(17, INK.white)) +
  box(-40, -250, 80, 11, INK.seaDeep, "thin") +
  inked("M-32 -292L0 -326L32 -292Z", INK.red) +
  flat("M-10 0V-22Q0 -36 10 -22V0ZM-5 -128H5V-110H-5Z", INK.line)

/** Under snow and with its windows lit; 110 wide. */
export const cottage = (wall: string = INK.rust): Drawing =>
  box(18, -98, 14, 34, INK.leather, "thin") +
  box(-44, -52, 88, 52, wall, "thin") +
  inked("M-56 -46L-34 -84H34L56 -46Z", INK.white, thin) +
  box(-32, -36, 20, 20, INK.brassLight, "fine") +
  box(8, -36, 20, 36, INK.brassLight, "fine")

/**
 * The sides bulge to 39 from the middle at half height and to nearly 37 where the hoops lie, so
 * hoops drawn to 36 end at the outline. A hoop moved up or down needs another length.
 */
export const barrel = (): Drawing =>
  inked("M-30 0C-42 -28 -42 -60 -30 -88H30C42 -60 42 -28 30 0Z", INK.wood) +
  drawn("M-12 0C-17 -28 -17 -60 -12 -88M12 0C17 -28 17 -60 12 -88", "fine") +
  tube("M-36 -22H36M-36 -66H36", INK.furGrey, 4)

export const lifeRing = (): Drawing => {
  const ring = "M0 -30a30 30 0 1 1 0 60a30 30 0 1 1 0 -60"
  // The red goes over the white at the same width and leaves the dark rim of the tube free. The
  // circle is about 188.5 round, so dashes of 23.56 make four red and four white bands. Butt ends
  // matter: round ones would add 8.5 to both ends of a band and nearly close the gaps. The colours
  // stand in a style because the rules of the pen class would override plain attributes.
  return (
    tube(ring, INK.white, 17) +
    drawn(ring, "thin", {
      style: `stroke:${INK.red};stroke-width:17;stroke-linecap:butt;stroke-dasharray:23.56`,
    })
  )
}

/** A round instrument with a scale and a needle on the given bearing. */
export const dial = (radius: number, bearing: number): Drawing =>
  disc(0, 0, radius, INK.brass, "thin") +
  disc(0, 0, radius * 0.82, INK.paper, "fine") +
  drawn(
    times(12, (index) =>
      polyline([onCircle(radius * 0.62, index * 30), onCircle(radius * 0.74, index * 30)]),
    ).join(""),
  ) +
  stroke(polyline([[0, 0], onCircle(radius * 0.6, bearing)]), INK.red, 2 + radius / 24) +
  disc(0, 0, radius * 0.09, INK.line)

export const pawPrint = (colour: string): Drawing =>
  oval(0, 0, 7, 5, colour) + disc(-8, -7, 2.6, colour) + disc(0, -10, 2.6, colour) + disc(8, -7, 2.6, colour)
