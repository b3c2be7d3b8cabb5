import { drawn, flat, hatched, INK, inked, stroke } from "../pens"
import { type Drawing, group, type Point, place, polyline, symmetrical, within } from "../svg"
import { type CaptainRole, OUTFITS } from "./captainRoles"
import { ARCTIC, type WolfFace, wolfHead } from "./wolf"

// The figure's own measure is the head's: the soles are on the origin and the ears reach up to y = -560.
const NECK_Y = -330
const SHOULDER: Point = [76, -292]
const BONE = 88

const COAT = symmetrical(
  [0, -16],
  [40, -16, 80, -4, 88, 30],
  [86, 100, 92, 170, 106, 214],
  [70, 228, 30, 228, 0, 228],
)
const COAT_SHADE = "M54 -20C66 60 56 160 62 240H130V-20Z"
const TAIL =
  "M60 -150C120 -130 150 -170 160 -250C200 -220 214 -176 204 -140L218 -144C206 -70 130 -50 60 -104Z"
const BOOT = "M-24 -34H24V-14C46 -12 54 -4 54 12H-26Z"
const PAW =
  "M-22 10C-28 -4 -23 -17 -13 -17C-9 -23 0 -23 3 -18C9 -23 18 -19 18 -12C26 -9 26 4 21 12C16 23 -17 23 -22 10Z"

type Leg = { line: readonly Point[]; boot: number; isHeelFirst?: boolean }

/** Hip, knee and ankle of both legs, and the turn of the boot, for a figure that faces right. */
const STANCES = {
  standing: [
    {
      line: [
        [-40, -130],
        [-46, -12],
      ],
      boot: 0,
      isHeelFirst: true,
    },
    {
      line: [
        [40, -130],
        [46, -12],
      ],
      boot: 0,
    },
  ],
  striding: [
    {
      line: [
        [-36, -130],
        [-56, -70],
        [-104, -30],
      ],
      boot: 42,
    },
    {
      line: [
        [36, -130],
        [74, -82],
        [84, -12],
      ],
      boot: -6,
    },
  ],
  leaping: [
    {
      line: [
        [-36, -130],
        [-60, -64],
        [-130, -80],
      ],
      boot: 96,
    },
    {
      line: [
        [36, -130],
        [104, -112],
        [112, -46],
      ],
      boot: -10,
    },
  ],
  /** One boot on something 50 high, in the figure's measure. */
  stepping: [
    {
      line: [
        [-40, -130],
        [-48, -12],
      ],
      boot: 0,
      isHeelFirst: true,
    },
    {
      line: [
        [36, -130],
        [108, -126],
        [112, -62],
      ],
      boot: 0,
    },
  ],
  /** The seat is 100 above the soles, in the figure's measure. */
  sitting: [
    {
      line: [
        [-36, -124],
        [14, -108],
        [10, -12],
      ],
      boot: 0,
    },
    {
      line: [
        [36, -124],
        [92, -112],
        [92, -12],
      ],
      boot: 0,
    },
  ],
  /** For a captain behind a table or in a boat. */
  hidden: [],
} satisfies Record<string, readonly Leg[]>

type Arm = {
  /** Where the paw is, in the scene's measure. It reaches about 130 from the shoulder. */
  paw: Point
  /** Drawn round the paw, in the scene's measure. */
  holds?: Drawing
  /** Bends the elbow the other way: by itself it hangs down and outwards. */
  isElbowUp?: boolean
}

export type Pose = WolfFace & {
  /** Between the soles. At the usual scale the shoulders are 222 higher and 58 to each side, the eyes 312 higher. */
  at: Point
  scale?: number
  /** Tips the whole figure, with its paws and what they hold, round `at`; in degrees. */
  turn?: number
  /** How far the head leans, in degrees. */
  lean?: number
  stance?: keyof typeof STANCES
  /** The arms as we see them; one that is left out rests on the hip. */
  left?: Arm
  right?: Arm
  /** In place of the role's own, in the head's measure. */
  hat?: Drawing
  /** Between the body and the arms, in the scene's measure: a table, a wheel, a book held in both paws. */
  before?: Drawing
}

const limb = (line: readonly Point[], width: number, colour: string) =>
  stroke(polyline(line), INK.line, width + 10) + stroke(polyline(line), colour, width)

function elbowBetween(shoulder: Point, paw: Point, side: number, isUp = false): Point {
  const [dx, dy] = [paw[0] - shoulder[0], paw[1] - shoulder[1]]
  const reach = Math.hypot(dx, dy) || 1
  const bulge = Math.sqrt(Math.max(0, BONE ** 2 - (reach / 2) ** 2)) * 0.8
  const [across, down] = [-dy / reach, dx / reach]
  const sign = across * side + down > 0 !== isUp ? 1 : -1
  return [shoulder[0] + dx / 2 + across * bulge * sign, shoulder[1] + dy / 2 + down * bulge * sign]
}

/** The white wolf from ears to boots, 425 high at the usual scale. Boots point the way of `facing`, the tail the other. */
export function captain(role: CaptainRole, pose: Pose): Drawing {
  const { at, scale = 0.76, turn = 0, lean = 0, stance = "standing", facing = -0.6, eyes = "open" } = pose
  const outfit = OUTFITS[role]
  const [x, y] = at
  const flip = facing < 0
  const figure = (...drawing: Drawing[]) => place({ x, y, scale }, group({ class: "figure" }, ...drawing))

  const leg = ({ line, boot, isHeelFirst }: Leg) => {
    const [ankleX, ankleY] = line.at(-1) ?? [0, 0]
    const foot = place({ x: ankleX, y: ankleY, turn: boot, flip: isHeelFirst }, inked(BOOT, INK.leather))
    return limb([...line.slice(0, -1), [ankleX, ankleY - 14]], 44, outfit.trousers) + foot
  }

  const arm = (side: number, given?: Arm) => {
    const shoulder: Point = [SHOULDER[0] * side, SHOULDER[1]]
    const paw: Point = given ? [(given.paw[0] - x) / scale, (given.paw[1] - y) / scale] : [84 * side, -172]
    const elbow = elbowBetween(shoulder, paw, side, given?.isElbowUp)
    const bearing = (Math.atan2(paw[0] - elbow[0], elbow[1] - paw[1]) * 180) / Math.PI
    const atPaw = (...drawing: Drawing[]) => place({ x: paw[0], y: paw[1], turn: bearing }, ...drawing)
    return (
      figure(
        limb([shoulder, elbow, paw], 38, outfit.coat),
        atPaw(inked("M-25 14H25V34H-25Z", outfit.cuffs)),
      ) +
      (given?.holds ? place({ x: given.paw[0], y: given.paw[1] }, given.holds) : "") +
      figure(atPaw(inked(PAW, INK.furLight), drawn("M-8 -16V-4M5 -17V-4")))
    )
  }

  const legs = place({ flip }, ...STANCES[stance].map(leg))
  const tail =
    inked(TAIL, INK.furShade) +
    within(TAIL, flat("M140 -190L164 -176L172 -196L186 -172L220 -186V-260H140Z", INK.white)) +
    drawn(TAIL, "ink")
  const coat =
    inked(COAT, outfit.coat) +
    within(COAT, flat(COAT_SHADE, INK.line, { opacity: 0.13 }), hatched(COAT_SHADE))
  const head = wolfHead({ facing, eyes, fur: ARCTIC }) + (pose.hat ?? outfit.hat)
  return group(
    { transform: `rotate(${turn} ${x} ${y})` },
    figure(
      place({ flip: !flip }, tail),
      stance === "sitting" ? "" : legs,
      place({ y: NECK_Y }, coat, outfit.trim),
      stance === "sitting" ? legs : "",
      place({ x: facing * 6, y: NECK_Y - 82, turn: lean, scale: 0.94 }, head),
    ),
    pose.before ?? "",
    arm(-1, pose.left),
    arm(1, pose.right),
  )
}
