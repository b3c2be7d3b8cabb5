/*
 * Shows a ship's view of a forked channel: sky, distant peaks, sea, dividing ridge, two dashed
 * courses, then the deck and helm. Both courses start at 206, 700 and end 130 to either side, at
 * 76 and 336, with separate arrowheads that must follow any change. The deck is painted after them
 * and covers their near ends where they overlap. The captain receives the helm as his before
 * drawing.
 */
import { captain } from "../../motifs/captain"
import { compassRose } from "../../motifs/compass"
import { lifeRing } from "../../motifs/props"
import { peaks, sea } from "../../motifs/settings"
import { cloud, gulls, rays, SKIES, sky } from "../../motifs/sky"
import { disc, INK, inked, oval, stroke, tube } from "../../pens"
import { place, times } from "../../svg"

/**
 * Spokes stand 45 degrees apart, offset by 12, and the rim crosses them at radius 74. The rim
 * needs two half arcs, because an SVG arc that ends where it starts draws nothing. With the hub at
 * 506, 650 the scene's paws lie about 84 and 88 away, on the handles beyond the rim, so helm and
 * paws move together.
 */
const helm = () =>
  inked("M-22 0H22L36 170H-36Z", INK.leather) +
  times(8, (index) =>
    place({ turn: index * 45 + 12 }, tube("M0 0V-100", INK.wood, 6), tube("M0 -92V-108", INK.brassLight, 10)),
  ).join("") +
  tube("M0 -74a74 74 0 1 1 0 148a74 74 0 1 1 0 -148", INK.wood, 14) +
  disc(0, 0, 20, INK.brass, "ink")

/**
 * The origin is the waterline, and the white oval is drawn last to cover the foot.
 */
const buoy = (colour: string) =>
  inked("M-14 0L-6 -38H6L14 0Z", colour, { class: "thin" }) +
  disc(0, -44, 7, INK.brassLight, "thin") +
  oval(0, 0, 20, 5, INK.white, "thin")

/** At the helm where an ice ridge parts the channel: left or right. */
export const decideScene = () => [
  sky(SKIES.dawn, 520),
  rays([560, 150], INK.white),
  place({ x: 560, y: 140 }, disc(0, 0, 90, INK.paper), compassRose({ radius: 86 })),
  cloud([190, 64], 0.9),
  peaks(
    [
      [680, 220],
      [400, 250],
      [10, 300],
    ],
    560,
    INK.white,
    "#7ba5bd",
  ),
  sea(556),
  peaks(
    [
      [200, 584],
      [160, 606],
      [244, 610],
    ],
    648,
    INK.white,
  ),
  stroke("M206 700C190 670 100 680 76 596M206 700C226 670 316 680 336 596", INK.brassLight, 5, "2 12"),
  stroke("M62 606L74 586L92 600M320 600L338 586L350 606", INK.brassLight, 5),
  place({ x: 34, y: 650 }, buoy(INK.red)),
  place({ x: 376, y: 640 }, buoy(INK.pine)),
  inked("M-10 716Q344 660 698 700V820H-10Z", INK.leather),
  tube("M-10 716Q344 660 698 700", INK.wood, 14),
  place({ x: 130, y: 738, scale: 0.8 }, lifeRing()),
  gulls(INK.seaDeep, [430, 200], [410, 60]),
  captain("voyage-strategist", {
    at: [540, 750],
    before: place({ x: 506, y: 650 }, helm()),
    left: { paw: [436, 596] },
    right: { paw: [580, 610] },
  }),
]
