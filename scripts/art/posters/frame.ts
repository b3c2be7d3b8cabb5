import { anchor } from "../motifs/anchor"
import { compassRose } from "../motifs/compass"
import { rope } from "../motifs/rope"
import { sparkle } from "../motifs/sky"
import { crests } from "../motifs/waves"
import { box, disc, flat, INK, inked, stroke, tube } from "../pens"
import { type Drawing, group, mirrored, place } from "../svg"

// Everything here is in the poster's pixels, 688 by 1096: twice the units in which the app lays its texts over it.

const BANNER = "M62 100H378V540L220 572L62 540Z"

/** Behind the title and the badge. */
const banner = (): Drawing =>
  group(
    {},
    rope("M96 -10V96", 4),
    rope("M344 -10V96", 4),
    place({ x: 7, y: 8 }, flat(BANNER, INK.line, { opacity: 0.22 })),
    inked(BANNER, INK.paper),
    stroke("M71 112V533L220 563L369 533V112", INK.brass, 1.4),
    place({ x: 220, y: 547 }, sparkle(8, INK.brass)),
    tube("M52 98H388", INK.wood, 10),
    disc(48, 98, 9, INK.brassLight, "thin"),
    disc(392, 98, 9, INK.brassLight, "thin"),
  )

const SHEET_EDGE = "M-10 772C120 756 220 784 344 780S570 756 698 772"

/** Behind the quote and the tags. */
const sheet = (): Drawing =>
  group(
    {},
    flat(`${SHEET_EDGE}V1100H-10Z`, INK.paper),
    place(
      { x: 344 },
      mirrored(place({ x: 344, y: 868 }, group({ opacity: 0.3 }, compassRose({ radius: 72 })))),
    ),
    rope(SHEET_EDGE, 8),
  )

const plaque = (left: number): Drawing =>
  place(
    { x: left + 60, y: 982 },
    flat("M-58 -15H58L66 0L58 15H-58L-66 0Z", INK.paperDeep, { stroke: INK.brassDeep, "stroke-width": 1.6 }),
    mirrored(disc(59, 0, 1.8, INK.brassDeep)),
  )

const footer = (): Drawing =>
  group(
    {},
    flat(`${crests([-8, 1008], 22, 32, -10)}V1130H-8Z`, "#17263a"),
    stroke(crests([-8, 1008], 22, 32, -10), INK.brass, 2),
    disc(82, 1052, 25, "#22374f"),
    place({ x: 82, y: 1052 }, anchor(INK.brassLight)),
  )

/**
 * A scene with the paper, plaques and dark band on which the app writes. The banner hides x 62 to 378 between y 100
 * and 570, and the scene ends at y 770: the captain belongs on the right, and the strip below the banner is the stage.
 */
export const framed = (scene: Drawing, lift = 0): Drawing =>
  group(
    {},
    box(0, 0, 688, 1096, INK.paper),
    scene,
    banner(),
    place({ y: -lift }, sheet(), ...[50, 200, 350, 500].map(plaque), footer()),
  )
