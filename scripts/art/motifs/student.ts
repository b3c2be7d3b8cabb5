import { disc, drawn, flat, INK, inked, oval, stroke, tube } from "../pens"
import { type Drawing, group, type Point, place } from "../svg"

const SKIN = "#f3d2b0"
const HAIR_COLOUR = "#3a2d26"
const thin = { class: "thin" }

const SIDE_PARTING = "M-35 4C-46 -52 44 -56 35 0C30 -8 26 -14 22 -20C6 -8 -16 -8 -28 -12Z"
const FRINGE = "M-36 6C-46 -54 46 -54 36 6L28 -12Q0 -6 -4 -22Q-14 -8 -28 -10Z"

/** What hangs behind the head, and what lies over the brow. */
const HAIR = {
  short: ["", SIDE_PARTING],
  tousled: [
    "",
    "M-35 4L-42 -20L-32 -24L-30 -42L-16 -38L-4 -50L6 -40L24 -44L26 -32L40 -24L35 2L26 -16L12 -10L4 -18L-10 -10L-26 -14Z",
  ],
  bob: ["M-36 -10C-50 20 -44 38 -26 38H26C44 38 50 20 36 -10Z", FRINGE],
  long: ["M-36 -10C-50 30 -52 60 -40 76H40C52 60 50 30 36 -10Z", FRINGE],
  ponytail: ["M-24 -30C-60 -56 -76 -10 -66 34C-46 24 -44 0 -30 -10Z", SIDE_PARTING],
  bun: ["M-22 -34a17 17 0 1 1 22 -6Z", FRINGE],
} as const

type Student = {
  /** The hips. The shoulders are 80 higher, the eyes 128, and a standing student's soles 104 lower. */
  at: Point
  coat: string
  hair: keyof typeof HAIR
  hairColour?: string
  /** Faces left. */
  flip?: boolean
  eyes?: "open" | "lowered" | "laughing"
  glasses?: boolean
  /** How far the head leans, in degrees. */
  lean?: number
  /** Left and right as we see them, in the scene's measure. An arm reaches about 85. */
  hands: readonly [Point, Point]
  /** Without them the legs are behind something. */
  feet?: readonly [Point, Point]
  trousers?: string
  /** Between the body and the arms: a table, a guitar. */
  before?: Drawing
}

function head({ hair, hairColour = HAIR_COLOUR, eyes = "open", glasses }: Student): Drawing {
  const eye = (x: number) =>
    ({
      open: oval(x, 4, 3, 4, INK.line),
      lowered: drawn(`M${x - 5} 5q5 5 10 0`),
      laughing: drawn(`M${x - 5} 6q5 -7 10 0`),
    })[eyes]
  return [
    oval(0, 0, 34, 35, SKIN, "thin"),
    group({ opacity: 0.55 }, disc(-14, 16, 6, "#eb9c88"), disc(25, 16, 5, "#eb9c88")),
    eye(-6),
    eye(18),
    eyes === "laughing"
      ? inked("M-1 17H15C14 29 0 29 -1 17Z", INK.red, { class: "fine" })
      : drawn("M1 19q6 6 12 0"),
    glasses
      ? disc(-7, 4, 11, "none", "fine") +
        disc(19, 4, 11, "none", "fine") +
        drawn("M4 3h4M-18 2l-14 -3", "fine")
      : "",
    inked(HAIR[hair][1], hairColour, thin),
  ].join("")
}

/** A limb that bends by `bow` to one side. */
function limb([x, y]: Point, [toX, toY]: Point, bow: Point, colour: string, width: number): Drawing {
  return tube(`M${x} ${y}Q${(x + toX) / 2 + bow[0]} ${(y + toY) / 2 + bow[1]} ${toX} ${toY}`, colour, width)
}

/** A student from hair to shoes, 275 high. */
export function student(pose: Student): Drawing {
  const { at, coat, hair, flip = false, lean = 0, hands, feet, trousers = INK.seaDeep, before = "" } = pose
  const [x, y] = at
  const ahead = flip ? -1 : 1
  const atHead = (drawing: Drawing) => place({ x: x + ahead * 3, y: y - 128, turn: lean, flip }, drawing)
  const leg = (foot: Point, side: number) =>
    limb([x + side * 14, y - 4], [foot[0], foot[1] - 12], [ahead * 16, -4], trousers, 24) +
    place({ x: foot[0], y: foot[1], flip }, inked("M-15 -14H10C24 -12 28 -6 28 2H-15Z", INK.white, thin))
  const arm = (hand: Point, side: number) =>
    limb([x + side * 29, y - 76], hand, [side * 20, 22], coat, 18) + disc(...hand, 10, SKIN, "thin")
  return [
    atHead(inked(HAIR[hair][0], pose.hairColour ?? HAIR_COLOUR, thin)),
    feet ? leg(feet[0], -1) + leg(feet[1], 1) : "",
    place(
      { x, y },
      inked("M-34 4C-38 -40 -42 -88 -14 -92H14C42 -88 38 -40 34 4Z", coat, thin),
      flat("M-15 -92L0 -74L15 -92Z", INK.white, { class: "fine" }),
      stroke("M-32 -5H32", INK.white, 2, "1 6"),
    ),
    atHead(head(pose)),
    before,
    arm(hands[0], -1),
    arm(hands[1], 1),
  ].join("")
}
