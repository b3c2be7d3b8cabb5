/*
 * Spreads a chart across the foreground under a day sky, clips its lines and islands to the sheet,
 * and stands the captain over it. The island group is halved in height and moved down by 350 so
 * that it lies flat: a centre at y 600 lands at 650, close to the pin at 656. Route and pins are
 * drawn outside that group and use plain scene coordinates.
 */
import { sailingBoat } from "../../motifs/boat"
import { captain } from "../../motifs/captain"
import { island, rhumbLines } from "../../motifs/coast"
import { cloud, gulls, SKIES, shadow, sky } from "../../motifs/sky"
import { box, disc, drawn, flat, INK, inked, stroke, tube } from "../../pens"
import { group, place, within } from "../../svg"

/**
 * The given point is the tip, where the pin enters the chart; the flag flies 52 units above. The
 * two pins mark points on the dotted route, so they must move with it.
 */
const pin = (x: number, y: number, colour: string) =>
  tube(`M${x} ${y}v-52`, INK.white, 1.5) + inked(`M${x} ${y - 52}l34 11l-34 11Z`, colour, { class: "thin" })

/**
 * The hinge is drawn last to cover the joint of the legs.
 */
const dividers = () =>
  tube("M-44 150L0 -10L36 156", INK.brass, 7) +
  stroke("M-22 70Q0 80 18 70", INK.line, 3) +
  disc(0, -20, 16, INK.brassLight, "ink")

/**
 * The ropes come first, so the envelope and the basket hide their ends.
 */
const balloon = () =>
  drawn("M-34 60L-16 104M34 60L16 104") +
  inked("M-32 64C-130 -10 -70 -90 0 -90C70 -90 130 -10 32 64Z", INK.paper) +
  inked("M-12 64C-60 -10 -36 -90 0 -90C36 -90 60 -10 12 64Z", INK.red, { class: "thin" }) +
  box(-19, 102, 38, 26, INK.wood, "thin", 4)

/** Pacing out the next leg on a chart as wide as the sea. */
export const voyageStrategistScene = () => [
  sky(SKIES.day),
  cloud([460, 250], 0.9),
  cloud([170, 62], 1),
  place({ x: 580, y: 130, turn: 5 }, balloon()),
  gulls(INK.white, [440, 90], [466, 124]),
  box(-6, 590, 700, 230, INK.paperDeep, "ink"),
  within(
    "M0 592H688V800H0Z",
    rhumbLines([240, 690]),
    group(
      { transform: "translate(0 350) scale(1 .5)" },
      flat(island([70, 740], 70, 3), "#9dbb8e", { class: "thin" }),
      flat(island([250, 600], 66, 9), "#9dbb8e", { class: "thin" }),
      flat(island([650, 580], 70, 5), "#9dbb8e", { class: "thin" }),
    ),
  ),
  stroke("M70 724C150 760 150 660 250 656C320 660 300 730 356 744", INK.red, 4, "1 11"),
  pin(70, 724, INK.purple),
  pin(250, 656, INK.red),
  place({ x: 176, y: 736, scale: 0.6 }, sailingBoat()),
  shadow([540, 744]),
  captain("voyage-strategist", {
    at: [540, 740],
    stance: "striding",
    lean: -5,
    left: { paw: [404, 590], holds: dividers() },
  }),
]
