/*
 * Stacks sea, deck, sail, three penguins with mops and the captain, in painting order. The
 * penguins come from one list of x positions: the middle one is scaled to 0.92 against 1.1 for its
 * neighbours, and the third alone lifts its wing.
 */
import { anchor } from "../../motifs/anchor"
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { garland, pennant } from "../../motifs/props"
import { planks, sea } from "../../motifs/settings"
import { cloud, SKIES, shadow, sky } from "../../motifs/sky"
import { box, disc, INK, inked, stroke, tube } from "../../pens"
import { place } from "../../svg"

/**
 * Drawn in scene coordinates, so it is used without being placed. The sail covers the mast, and
 * the yard goes on last to hide the sail's top edge.
 */
const mainsail = () =>
  tube("M560 700V-10", INK.wood, 16) +
  inked("M430 60H690C716 140 710 220 690 290Q560 250 420 290C446 220 450 140 430 60Z", INK.white) +
  stroke("M494 64C510 140 506 210 490 270M630 64C650 140 646 210 630 272", INK.furShade, 3) +
  place({ x: 568, y: 166, scale: 2.8 }, anchor(INK.red)) +
  tube("M416 58H700", INK.wood, 9)

/**
 * The head widens from 16 to 36 units, centred on x.
 */
const mop = (x: number) =>
  tube(`M${x} 734V610`, INK.wood, 3) + inked(`M${x - 8} 722h16l10 30h-36Z`, INK.paperDeep, { class: "thin" })

/**
 * Lies wholly to the left of its origin, the point held by the paw, because the captain faces left
 * here.
 */
const whistle = () =>
  box(-38, -16, 34, 12, INK.brassLight, "thin") +
  disc(-34, -4, 13, INK.brassLight, "thin") +
  stroke("M-58 -18l-18 -10M-60 -2h-22M-56 12l-16 10", INK.white, 4)

/** Piping the crew into line at the start of the day. */
export const deckCommanderScene = () => [
  sky(SKIES.day),
  garland([-10, 30], [430, 14], 9, pennant, 16),
  cloud([410, 380], 0.8),
  sea(570),
  box(-6, 634, 700, 50, INK.paperDeep, "thin"),
  planks(680, "#b98652"),
  mainsail(),
  ...[66, 170, 274].map(
    (x, index) =>
      mop(x + 44) +
      penguin([x, 750], { scarf: INK.red, wing: index === 2 ? 150 : 0, scale: 1.1 - (index % 2) * 0.18 }),
  ),
  shadow([530, 746]),
  captain("deck-commander", {
    at: [530, 742],
    facing: -1,
    lean: -4,
    left: { paw: [416, 616], holds: whistle() },
    right: { paw: [640, 430] },
  }),
]
