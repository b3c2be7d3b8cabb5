/*
 * Sets a flag signaller on a quay against a misty sea. Two garlands call signalFlag by index, the
 * second adding 2 so that it starts with a different flag. Fog bars are listed after the boat but
 * before the whale and captain, which veils the distance and leaves the foreground clear. The
 * whale's spout and speech bubble are separate drawings positioned by hand, so they must be moved
 * along with it.
 */
import { sailingBoat } from "../../motifs/boat"
import { captain } from "../../motifs/captain"
import { whale } from "../../motifs/crew"
import { garland, speech } from "../../motifs/props"
import { sea, swell } from "../../motifs/settings"
import { orb, SKIES, sky } from "../../motifs/sky"
import { box, drawn, flat, INK, inked, stroke, tube } from "../../pens"
import { group, place } from "../../svg"

/**
 * Each path fits a 36-unit square with x from -18 to 18 and y from 0 to 36, matching the cloth in
 * signalFlag.
 */
const SIGNS = [
  "M-18 0H18L-18 36Z",
  "M-4 0H4V14H18V22H4V36H-4V22H-18V14H-4Z",
  "M-8 10H8V26H-8Z",
  "M-18 0H0V36H18V18H-18Z",
  "M0 2L16 18L0 34L-16 18Z",
]

/**
 * Background, sign and sign colour cycle by 2, 5 and 3, so a combination returns only after 30
 * flags. Index 3 gives white cloth, the fourth sign and seaDeep. The modulo keeps the lookup in
 * range, and the empty fallback satisfies the type.
 */
const signalFlag = (index: number) =>
  box(-18, 0, 36, 36, index % 2 ? INK.white : INK.ochre, "thin") +
  flat(SIGNS[index % SIGNS.length] ?? "", index % 3 ? INK.red : INK.seaDeep)

/**
 * The origin lies on the pole, 16 above its lower end, so the turn swings the flag around the
 * grip.
 */
const handFlag = (turn: number, flip: boolean) =>
  place(
    { turn, flip },
    tube("M0 16V-110", INK.wood, 3),
    box(2, -110, 60, 56, INK.ochre, "thin"),
    flat("M2 -110H62L2 -54Z", INK.red, { class: "thin" }),
  )

/**
 * Takes scene coordinates; several bars can share one path string.
 */
const fog = (d: string) => group({ opacity: 0.55 }, stroke(d, INK.white, 26))

/** Signalling through the fog, to a whale who answers in song. */
export const commScene = () => [
  sky(SKIES.mist),
  orb([470, 210], 40),
  garland([-10, 20], [380, 30], 7, signalFlag, 16),
  garland([380, 30], [700, 110], 6, (index) => signalFlag(index + 2), 30),
  sea(590, "#5f8790", INK.white),
  place({ x: 40, y: 604, scale: 0.5 }, sailingBoat()),
  fog("M420 240H560M500 276H700M-10 400H80M380 480H700M-10 590H150M330 580H460"),
  whale([170, 724]),
  stroke("M206 644V618M206 630q-10 -26 -28 -14M206 630q10 -26 28 -14", INK.white, 5),
  place({ x: 290, y: 650, turn: 4 }, speech(stroke("M-24 0q6 -22 12 0t12 0t12 0t12 0", INK.sea, 4))),
  swell(730, "#4b7482"),
  inked("M400 800L420 716H700V800Z", INK.furGrey),
  drawn("M414 746H700M480 716V746M570 716V746M650 716V746M520 746V790M610 746V790"),
  captain("bottle-messenger", {
    at: [530, 722],
    scale: 0.72,
    left: { paw: [392, 596], holds: handFlag(-150, true) },
    right: { paw: [634, 420], holds: handFlag(-4, true) },
  }),
]
