/*
 * Builds a lake scene as a list of drawings whose order is the stacking order, because later
 * layers paint over earlier ones. The open books go in before the shore and the water, and the
 * last swell crosses in front of the captain. Helpers return strings that are added together, so
 * order matters inside them too.
 */
import { lakePagoda } from "../../motifs/campus"
import { captain } from "../../motifs/captain"
import { fish } from "../../motifs/crew"
import { bookPile, openBook } from "../../motifs/props"
import { sea, slope, swell } from "../../motifs/settings"
import { orb, SKIES, sky } from "../../motifs/sky"
import { INK, inked, stroke, tube } from "../../pens"
import { place, times, within } from "../../svg"

/**
 * Serves both as clip and as outline. Its neck at 190 596 meets the end of the captain's pole at
 * 190 594, so the two must move together.
 */
const NET = "M190 596C130 640 110 730 190 736C270 730 250 640 190 596Z"

/**
 * The diagonals overshoot the net and are cut to it; the outline follows outside the clip, so it
 * keeps its full width.
 */
const catchOfBooks = () =>
  place({ x: 190, y: 728, turn: -8, scale: 0.8 }, bookPile(4, 1)) +
  within(
    NET,
    stroke(
      times(14, (index) => `M${index * 24 - 30} 590l150 150M${index * 24 + 100} 590l-150 150`).join(""),
      INK.brassLight,
      2,
    ),
  ) +
  stroke(NET, INK.brassLight, 3)

const page = (x: number, y: number, turn: number, scale: number, cover: string) =>
  place({ x, y, turn, scale }, openBook(cover))

/** Hauling a net of books out of the lake, while others take wing. */
export const academicDiverScene = () => [
  sky(SKIES.dawn),
  orb([620, 90], 40),
  page(470, 110, -18, 0.6, INK.red),
  page(580, 210, 14, 0.75, INK.sea),
  page(440, 250, -8, 0.45, INK.ochre),
  slope([570, 586, 580, 560, 540], "#8ba694"),
  place({ x: 32, y: 574, scale: 0.7 }, lakePagoda()),
  sea(600, "#5d93a3", INK.white),
  catchOfBooks(),
  captain("academic-diver", {
    at: [540, 750],
    facing: -1,
    eyes: "smiling",
    lean: 6,
    before: tube("M520 640Q380 570 190 594", INK.wood, 7),
    left: { paw: [420, 604] },
    right: { paw: [500, 630] },
  }),
  inked("M350 672Q520 700 700 676V790H420Q370 750 350 672Z", INK.rust),
  tube("M350 672Q520 700 700 676", INK.white, 9),
  swell(744, "#47798f"),
  fish([70, 680], INK.ochre, { turn: -40 }),
]
