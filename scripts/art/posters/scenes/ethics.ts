/*
 * Returns the hall picture as layers, where later entries cover earlier ones. One window path
 * first clips the night view and then draws the frame over the cut edge, so the two stay in line.
 * Floor tiles run nine to a row, 88 apart, with odd rows set back 44: tile 10 lands at x 88 - 44 =
 * 44, y 671 + 36 = 707.
 */
import { captain } from "../../motifs/captain"
import { heart } from "../../motifs/emblems"
import { lantern } from "../../motifs/lantern"
import { bookPile } from "../../motifs/props"
import { peaks } from "../../motifs/settings"
import { crescent, glow, SKIES, sky, stars } from "../../motifs/sky"
import { box, disc, drawn, INK, inked, stroke, tube } from "../../pens"
import { type Drawing, place, times, within } from "../../svg"

/**
 * The origin is the point where the chains meet the beam. The load goes in before the dish, so the
 * rim covers its foot.
 */
const pan = (x: number, y: number, load: Drawing) =>
  place(
    { x, y },
    stroke("M-52 92L0 0L52 92", INK.brassLight, 2.4),
    place({ y: 92 }, load),
    inked("M-58 92H58C46 118 -46 118 -58 92Z", INK.brass),
  )

/**
 * The pans hang from the exact ends of the beam, and the red pivot is its midpoint: (86 + 334) / 2
 * = 210, (626 + 600) / 2 = 613. Move one end and its pan and the pivot must follow. The heart's
 * end is 26 lower, so the heart outweighs the books.
 */
const scales = () =>
  tube("M210 750V606", INK.brass, 10) +
  inked("M166 764Q210 720 254 764Z", INK.brass) +
  pan(86, 626, place({ y: -26 }, heart())) +
  pan(334, 600, place({ scale: 0.6 }, bookPile(3, 1))) +
  tube("M86 626L334 600", INK.brassLight, 7) +
  disc(210, 613, 13, INK.red, "thin")

const column = (x: number) =>
  box(x - 26, 20, 52, 650, "#7f93a3", "thin") +
  drawn(`M${x - 12} 40V660M${x + 12} 40V660`, "fine") +
  box(x - 36, 646, 72, 24, "#9fb0bc", "thin")

const WINDOW = "M440 330V170C440 50 620 50 620 170V330Z"

/** Weighing a heart against the rule books by one cold lamp, in an empty hall. */
export const ethicsScene = () => [
  box(0, 0, 688, 680, "#2b3d4f"),
  drawn(times(13, (course) => `M0 ${course * 52}H688`).join(""), "fine", { opacity: 0.4 }),
  within(
    WINDOW,
    sky(SKIES.night, 330),
    stars(31, 330, 120),
    crescent([566, 150], 26),
    peaks(
      [
        [480, 250],
        [590, 270],
      ],
      332,
    ),
  ),
  tube(WINDOW, "#9fb0bc", 9),
  tube("M530 82V330M440 210H620", "#9fb0bc", 4),
  column(22),
  column(672),
  box(-6, -6, 700, 34, "#9fb0bc", "thin"),
  box(-6, 670, 700, 150, "#c9d2d6", "thin"),
  ...times(27, (tile) =>
    box(
      (tile % 9) * 88 - (Math.floor(tile / 9) % 2) * 44,
      671 + Math.floor(tile / 9) * 36,
      44,
      36,
      "#52687a",
    ),
  ),
  glow([424, 600], 190, "#cfeaf2"),
  scales(),
  captain("deck-commander", {
    at: [562, 756],
    eyes: "calm",
    lean: 7,
    left: { paw: [424, 540], holds: place({ y: 62, scale: 0.85 }, lantern(INK.furGrey)) },
    right: { paw: [566, 530] },
  }),
]
