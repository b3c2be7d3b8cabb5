/*
 * Draws two pictures for each merit tier, a pin and a strip, by stacking a plate, a ribbon and a
 * medal. `DESIGNS` holds the look of a tier under its id, and its `body` receives the tier itself
 * to use the metal colours kept in the app. Bodies are built round the origin from a few shared
 * shapes, and the last step moves them onto the ribbon.
 */
import { type MeritTier, type MeritTierId, PORTRAIT_MERIT_TIERS } from "@/core/progression/merit"
import { anchor } from "../motifs/anchor"
import { sailingBoat } from "../motifs/boat"
import { starPoints, windStar } from "../motifs/compass"
import { lantern } from "../motifs/lantern"
import { PLATE_PENS, plate } from "../motifs/plate"
import { crests } from "../motifs/waves"
import { disc, drawn, flat, INK, inked } from "../pens"
import type { Picture } from "../render"
import { type Drawing, mirrored, onCircle, place, polygon, polyline, times } from "../svg"

type Medal = {
  /** The plate beside the medal. */
  face: string
  rim: string
  /** The ribbon's stripes, from its edge to its middle. */
  ribbon: string[]
  /** Round the origin, within a radius of 140. */
  body: (tier: MeritTier) => Drawing
}

/**
 * The gap between the two radii sets the look: 120 and 106 give a shallow milled edge, 126 and 70
 * long points.
 */
const rays = (count: number, outer: number, inner: number, fill: string, turn = 0) =>
  inked(polygon(starPoints(count, outer, inner, turn)), fill)

/**
 * The edge shows as a ring 20 wide, so `radius` must be above 20.
 */
const coin = (radius: number, edge: string, field: string) =>
  disc(0, 0, radius, edge, "ink") + disc(0, 0, radius - 20, field, "thin")

const laurel = (colour: string): Drawing =>
  mirrored(
    ...times(7, (index) => {
      // Runs from 44 to 164 in steps of 20 for one side; the mirror adds the other.
      const bearing = 44 + index * 20
      const [x, y] = onCircle(102, bearing)
      const leaf = flat("M0 10C-21 -8 -14 -34 0 -46C14 -34 21 -8 0 10Z", colour, { class: "thin" })
      // Taking a fixed 52 off the bearing gives the leaves the same slant along the curve.
      return place({ x, y, turn: bearing - 52 }, leaf)
    }),
  )

/**
 * A stroked circle has no outline of its own, so the ring is drawn twice: 20 wide in ink, then 11
 * wide in metal, which leaves 4.5 of ink on either side.
 */
const helm = (metal: string): Drawing =>
  times(8, (index) =>
    place({ turn: index * 45 }, flat("M-6 0V-52L-9 -66L0 -76L9 -66L6 -52V0Z", metal, { class: "thin" })),
  ).join("") +
  drawn("M0 -44A44 44 0 1 1 0 44A44 44 0 1 1 0 -44", "thin", { style: "stroke-width:20" }) +
  drawn("M0 -44A44 44 0 1 1 0 44A44 44 0 1 1 0 -44", "thin", { style: `stroke-width:11;stroke:${metal}` }) +
  disc(0, 0, 14, metal, "thin")

/** From a porcelain button to a black star: each tier has an outline and an emblem of its own. */
const DESIGNS: Record<MeritTierId, Medal> = {
  seed: {
    face: INK.white,
    rim: "#e6dabb",
    ribbon: [INK.paperDeep, INK.white],
    // Three crests of 34 from -51 end at 51, which centres both lines.
    body: ({ bright }) =>
      coin(100, bright, INK.white) +
      drawn(crests([-51, -8], 3, 34, 26) + crests([-51, 26], 3, 34, 26), "ink", {
        style: `stroke:${INK.sea}`,
      }),
  },
  ready: {
    face: "#fbf2d6",
    rim: "#EAD18B",
    ribbon: [INK.seaLight, INK.white],
    body: ({ mid, bright }) => coin(108, mid, bright) + place({ y: 42, scale: 1.15 }, sailingBoat()),
  },
  bronze: {
    face: "#f6dfbd",
    rim: "#B87840",
    ribbon: [INK.leather, INK.paperDeep, INK.leather],
    body: ({ dark, mid, bright }) =>
      rays(18, 120, 106, mid) + disc(0, 0, 86, bright, "thin") + place({ scale: 3.4 }, anchor(dark, 4.5)),
  },
  silver: {
    face: "#f3f6f7",
    rim: "#9EA6AC",
    ribbon: [INK.sea, INK.white, INK.sea],
    // Equal radii turn the four-pointed star into an octagon, and 22.5 degrees set it on a flat
    // side.
    body: ({ mid, bright }) =>
      rays(4, 124, 124, mid, 22.5) + disc(0, 0, 94, INK.sea, "thin") + place({ scale: 1.12 }, helm(bright)),
  },
  gold: {
    face: "#fdefc0",
    rim: "#C89A2A",
    ribbon: [INK.purple, INK.brassLight, INK.red],
    body: ({ dark, mid, bright }) =>
      rays(12, 134, 102, bright) +
      coin(96, mid, bright) +
      windStar({ radius: 74, inner: 24, light: INK.white, dark }),
  },
  honor: {
    face: "#fff1e2",
    rim: "#C84A34",
    ribbon: [INK.red, INK.brassLight, INK.red, INK.white],
    // The coin of 82 covers the star's notches at 76, so its points stand free of one another.
    body: ({ dark, mid }) =>
      rays(4, 126, 70, INK.brassLight, 45) +
      windStar({ radius: 138, inner: 76, light: mid, dark }) +
      coin(82, INK.brassLight, dark) +
      place({ y: 8, scale: 0.72 }, lantern(INK.brassLight)),
  },
  exemplar: {
    face: "#fffbea",
    rim: "#D2B95F",
    ribbon: [INK.pine, INK.white, INK.brassLight, INK.white],
    body: ({ mid }) =>
      laurel("#8fa86f") +
      coin(90, mid, INK.white) +
      windStar({ rays: 5, radius: 62, inner: 27, light: INK.brassLight, dark: INK.brass }),
  },
  legacy: {
    face: "#171717",
    rim: "#dcdfe2",
    ribbon: [INK.ink, INK.brassLight, INK.purple, INK.red],
    // The rays' notches and the coin's edge share the radius 92. The small star is turned by 45
    // and painted before the large one, to show between its points.
    body: ({ dark, bright }) =>
      rays(16, 132, 92, "#dcdfe2") +
      laurel(bright) +
      coin(92, bright, dark) +
      drawn(times(8, (index) => polyline([[0, 0], onCircle(58, 22.5 + index * 45)])).join(""), "fine", {
        style: `stroke:${bright}`,
      }) +
      windStar({ radius: 52, inner: 20, turn: 45, light: INK.brass, dark: INK.brassDeep }) +
      windStar({ radius: 72, inner: 22, light: INK.white, dark: bright }),
  },
}

/**
 * Medals are centred at 150, so a radius of 140 fits but overhangs the plate, which spans 26 to
 * 274.
 */
const HEIGHT = 300

/** The ribbon that runs over the plate, behind the medal. */
function ribbon(middle: number, width: number, stripes: string[]): Drawing {
  const band = (half: number) => `M${middle - half} 8H${middle + half}V${HEIGHT - 8}H${middle - half}Z`
  // Bands are nested, widest first, and the narrower ones cover the middle. Three stripes on a
  // width of 150 have half widths of 75, 50 and 25.
  const bands = stripes.map((colour, index) => flat(band((width / 2) * (1 - index / stripes.length)), colour))
  return bands.join("") + drawn(band(width / 2), "ink")
}

/** Words begin at 336 of the pin's 817 units, and at 383 of the strip's 969. */
const FORMS = [
  {
    name: "portrait-merit-entry/pin",
    across: 817,
    width: 328,
    middle: 164,
    ribbonWidth: 150,
    pens: PLATE_PENS,
  },
  {
    name: "portrait-merit/strip",
    across: 969,
    width: 698,
    middle: 196,
    ribbonWidth: 230,
    pens: { ink: 5.5, thin: 3.8, fine: 2.2 },
  },
]

export const MEDALS: Picture[] = PORTRAIT_MERIT_TIERS.flatMap((tier) => {
  // Renamed because `ribbon` is also the function called below.
  const { face, rim, ribbon: stripes, body } = DESIGNS[tier.id]
  // `across` counts drawing units and `width` pixels: the pin gets about 0.4 pixel a unit, the
  // strip 0.72.
  return FORMS.map(({ name, across, width, middle, ribbonWidth, pens }) => ({
    file: `assets/${name}-${tier.id}.png`,
    width,
    view: [0, 0, across, HEIGHT] as const,
    pens,
    colours: 48,
    drawing:
      plate({ left: 8, right: across - 5, top: 26, bottom: HEIGHT - 26, rim, face }) +
      ribbon(middle, ribbonWidth, stripes) +
      place({ x: middle, y: HEIGHT / 2 }, body(tier)),
  }))
})
