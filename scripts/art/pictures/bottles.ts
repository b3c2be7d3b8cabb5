/*
 * Draws two looping scenes with the captain and a bottle, and a still stamp. casting and catching
 * turn a moment from 0 to 1 into a whole frame, painted from the sky forwards, and keep nothing
 * from one frame to the next. Both exports read the same SCENES: a picture is the frame at moment
 * 0, a clip gets the function itself. For a loop without a jump, whatever moves must look the same
 * at moment 1 as at 0.
 */
import { type Clip, swing } from "../clip"
import { sailingBoat } from "../motifs/boat"
import { captain } from "../motifs/captain"
import { penguin } from "../motifs/crew"
import { lantern } from "../motifs/lantern"
import { barrel, bottle, lighthouse } from "../motifs/props"
import { sea } from "../motifs/settings"
import { cloud, glow, gulls, orb, SKIES, shadow, sky, sparkle, stars } from "../motifs/sky"
import { crests } from "../motifs/waves"
import { box, disc, drawn, flat, INK, stroke } from "../pens"
import type { Picture } from "../render"
import { curve, type Drawing, group, onCircle, type Point, place, times } from "../svg"

// A wide window shows only y 400 to 648, and lays its caption over the lower right: what matters stands left of 400.
const TOP = 330
/**
 * In the scene's measure. The sky is moved down by TOP and therefore gets HORIZON - TOP, 206; the
 * sea and the headland take the value as it is.
 */
const HORIZON = 536
/**
 * The view ends at y 717. Its 688 by 387 is 16 to 9, so 1280 across gives 720 down.
 */
const LOOK = { width: 1280, view: [0, TOP, 688, 387], pens: { ink: 2.4, thin: 1.6, fine: 0.9 } } as const
const CAPTAIN_SCALE = 0.37

/** How far a moment has come from one mark to the next, from 0 to 1. */
const between = (moment: number, from: number, to: number) =>
  Math.min(1, Math.max(0, (moment - from) / (to - from)))
/**
 * Starts and stops gently: 0.25 becomes about 0.16, while 0, 0.5 and 1 stay. It expects a share
 * from 0 to 1, as between returns.
 */
const eased = (share: number) => share * share * (3 - 2 * share)
const mix = (from: number, to: number, share: number) => from + (to - from) * share

/** A prop drawn small, with lines as heavy as the captain's. */
const small = (placing: Parameters<typeof place>[0], drawing: Drawing) =>
  place(placing, group({ class: "figure" }, drawing))

/** A row of waves that has moved on by one wave when the loop ends. */
const rolling = (y: number, drift: number, colour: string, length = 56) =>
  place(
    { x: drift * length },
    flat(`${crests([-2 * length, y], 20, length, -length / 4)}V820H-200Z`, colour, { class: "fine" }),
  )

const headland = (colour: string) =>
  flat(`M540 ${HORIZON}Q570 512 606 514T700 500V${HORIZON}Z`, colour) +
  small({ x: 632, y: 516, scale: 0.24 }, lighthouse())

/**
 * Built once, since nothing on it moves. The boards come after the posts and hide their tops.
 */
const JETTY =
  [22, 104, 186].map((x) => box(x, 622, 13, 110, INK.leather, "thin")).join("") +
  box(-10, 618, 226, 14, INK.wood, "thin") +
  drawn(times(8, (plank) => `M${12 + plank * 26} 618v14`).join(""), "fine") +
  small({ x: 36, y: 618, scale: 0.52 }, barrel()) +
  glow([36, 550], 46) +
  small({ x: 36, y: 550, scale: 0.38 }, lantern())

/**
 * Shares of the whole loop. They must rise, for each span is measured from one mark to the next
 * and two equal marks would divide by zero.
 */
const THROW = { woundUp: 0.14, released: 0.24, landed: 0.5, fetches: 0.66, fetched: 0.8 }
const RELEASE: Point = [218, 462]
/**
 * The end of the flight, the centre of the splash and the start of the drift, so the three join
 * without a jump.
 */
const LANDING: Point = [352, 606]

/** The bottle from the captain's paw into the water, and out to the horizon. */
function thrownBottle(moment: number): Drawing {
  // Until then the bottle is in the paw; casting makes the same test, so the two never show at
  // once.
  if (moment < THROW.released) return ""
  const flight = between(moment, THROW.released, THROW.landed)
  if (flight < 1) {
    const [x, y] = [mix(RELEASE[0], LANDING[0], flight), mix(RELEASE[1], LANDING[1], flight)]
    // The arc lifts the bottle 100 above the straight line halfway, to about [285, 434]. The turn
    // ends at 420 degrees, which looks like the 60 about which it then rocks.
    return small({ x, y: y - 400 * flight * (1 - flight), turn: 50 + 370 * flight, scale: 0.5 }, bottle())
  }
  const away = between(moment, THROW.landed, 1)
  // The drops shrink to radius 0 at moment 0.66 and so need no test to end them.
  const splash = between(moment, THROW.landed, THROW.landed + 0.16)
  const drops = times(7, (drop) =>
    disc(...onCircle(10 + 40 * splash, (drop - 3) * 22, LANDING), 4 * (1 - splash), INK.white),
  )
  // Only the bottle is turned; the wave line beneath it shares the drift and the shrinking but
  // stays level.
  const afloat = place(
    { x: mix(LANDING[0], 440, away), y: mix(LANDING[1], HORIZON + 8, away), scale: 1 - 0.8 * away },
    small({ turn: 60 + 10 * swing(away, 2), scale: 0.5 }, bottle()),
    stroke(crests([-36, 14], 3, 24, 8), INK.white, 2.4),
  )
  // Fades from moment 0.9 to 1, so the bottle is gone before the loop starts again without it.
  return group({ opacity: 1 - between(away, 0.8, 1) }, afloat) + drops.join("")
}

/** At dusk the captain throws a bottle from the jetty, and takes the next one from his coat. */
function casting(moment: number): Drawing {
  const phase = (from: number, to: number) => eased(between(moment, from, to))
  // A finished phase stays at 1, so the steps add up: 48, 18, 60, 170 and back to 48. The four
  // changes must sum to zero, or the arm jumps when the loop restarts.
  const bearing =
    48 -
    30 * phase(0, THROW.woundUp) +
    42 * phase(THROW.woundUp, THROW.released) +
    110 * phase(THROW.landed, THROW.fetches) -
    122 * phase(THROW.fetched, 1)
  // Full size before the throw, nothing until 0.66, then growing until 0.8. It ends at 1, as the
  // loop begins.
  const held = moment < THROW.released ? 1 : phase(THROW.fetches, THROW.fetched)
  const holds = held > 0 ? small({ x: 4, y: -12, turn: 24, scale: 0.5 * held }, bottle()) : undefined
  return [
    place({ y: TOP }, sky(SKIES.dusk, HORIZON - TOP), stars(5, 90, 26)),
    orb([452, HORIZON - 12], 30),
    cloud([330 + 6 * swing(moment), 446], 0.5, "#f0bfa4"),
    gulls(INK.white, [520, 440 + 3 * swing(moment, 2)], [556, 424 - 3 * swing(moment, 2)]),
    headland("#4a3f6e"),
    sea(HORIZON),
    ...times(5, (row) =>
      stroke(
        `M${420 + row * 5 + 5 * swing(moment + row / 3)} ${543 + row * 9}h${64 - row * 10}`,
        INK.brassLight,
        2.6,
      ),
    ),
    thrownBottle(moment),
    rolling(646, moment, "#2c526d"),
    JETTY,
    captain("bottle-messenger", {
      at: [146, 615],
      scale: CAPTAIN_SCALE,
      facing: 0.8,
      lean: 3 * swing(moment),
      eyes: moment > 0.52 && moment < 0.64 ? "winking" : "open",
      right: { paw: onCircle(62, bearing + 14, [174, 506]), holds },
    }),
    rolling(690, -moment, INK.seaDeep, 72),
  ].join("")
}

/** The sand left of the waterline, which reaches so much farther out. */
function shore(reach: number, colour: string): Drawing {
  const line: Point[] = [
    [-10, 556],
    [130, 566],
    [236, 596],
    [276, 640],
    [400, 684],
    [490, 750],
  ]
  // More reach moves the line right and a quarter as far up. At 80 its first point lies at y 536,
  // on the horizon; beyond that it would climb into the sky.
  return flat(`${curve(line.map(([x, y]) => [x + reach, y - reach / 4]))}H-20V556Z`, colour)
}

/** At dawn a bottle rocks in the surf, and the captain holds his lantern out to it. */
function catching(moment: number): Drawing {
  // One swing moves water, clouds, boat and lantern together. The shore bands are painted from the
  // farthest reach to the least, so a rim of each stays visible: 80, 38, 18 and -8 when surf is 1.
  const surf = swing(moment)
  const at: Point = [322 + 12 * surf, 596 + 3 * swing(moment, 2)]
  // The index sets the three sparkles a third of a loop apart, so they do not twinkle together.
  const twinkle = (bearing: number, index: number) => {
    const [x, y] = onCircle(54, bearing, at)
    return place({ x, y }, sparkle(6 + 4 * swing(moment + index / 3, 2), INK.white))
  }
  return [
    place({ y: TOP }, sky(SKIES.dawn, HORIZON - TOP)),
    orb([420, HORIZON - 40], 28, INK.white),
    cloud([300 + 6 * surf, 432], 0.55),
    cloud([560 - 6 * surf, 410], 0.4),
    gulls(INK.sea, [490, 452 + 3 * swing(moment, 2)], [526, 468 - 3 * swing(moment, 2)]),
    headland(INK.pine),
    sea(HORIZON, "#4f94a3", INK.white),
    small({ x: 506, y: HORIZON + 4, turn: 3 * surf, scale: 0.34 }, sailingBoat()),
    shore(62 + 18 * surf, "#86bcc0"),
    shore(24 + 14 * surf, INK.white),
    shore(8 + 10 * surf, "#d9bb82"),
    shore(-8, "#ecd29b"),
    glow(at, 58, INK.white),
    place(
      { x: at[0], y: at[1] },
      small({ turn: -52 + 9 * swing(moment, 2), scale: 0.78 }, bottle()),
      stroke(crests([-30, 30], 4, 20, 8), INK.white, 3.4),
    ),
    ...[-20, 36, 84].map(twinkle),
    shadow([150, 630], 48),
    small(
      { x: 52, y: 636, scale: 0.5 },
      penguin([0, 0], { scarf: INK.red, wing: 110 + 30 * swing(moment, 4) }),
    ),
    captain("bottle-messenger", {
      at: [150, 624],
      scale: CAPTAIN_SCALE,
      facing: 0.9,
      lean: 8 + 3 * surf,
      right: {
        paw: [238, 500 + 3 * surf],
        holds: place({ turn: 7 * surf }, glow([0, 28], 38), small({ y: 28, scale: 0.4 }, lantern())),
      },
    }),
  ].join("")
}

/**
 * The keys become part of the file names in both exports, so renaming one moves its picture and
 * its clip.
 */
const SCENES = Object.entries({ cast: casting, catch: catching })

/** A bottle under the moon, for the stamp that leads to the glow pool. */
const BOTTLE_STAMP: Picture = {
  file: "assets/landing/feature-bottle.png",
  width: 320,
  drawing: [
    sky(SKIES.night, 280),
    stars(3, 220, 40),
    glow([200, 200], 170),
    rolling(286, 0.4, INK.sea, 80),
    place({ x: 200, y: 212, turn: 26, scale: 2.5 }, bottle()),
    rolling(312, 0, INK.seaDeep, 100),
    place({ x: 96, y: 120 }, sparkle(26)),
    place({ x: 318, y: 196 }, sparkle(17)),
  ].join(""),
}

export const BOTTLE_PICTURES: Picture[] = [
  ...SCENES.map(([mode, frame]) => ({
    ...LOOK,
    file: `assets/gala/gala-bottle-${mode}-image2-v1.webp`,
    drawing: frame(0),
  })),
  BOTTLE_STAMP,
]

/**
 * The marks in THROW are shares, so seconds sets the pace: at 4 the bottle leaves at 0.96 and
 * lands at 2.
 */
export const BOTTLE_CLIPS: Clip[] = SCENES.map(([mode, frame]) => ({
  ...LOOK,
  file: `assets/gala/gala-bottle-${mode}-vidu-v1.mp4`,
  ground: INK.sea,
  seconds: 4,
  frame,
}))
