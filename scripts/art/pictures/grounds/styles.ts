// The scenes of a result poster that belongs to no test, in the measure of the tests' own: 688 wide, ending at y 770.
import { anchor } from "../../motifs/anchor"
import { sailingBoat } from "../../motifs/boat"
import { domedHall, lakePagoda } from "../../motifs/campus"
import { captain } from "../../motifs/captain"
import { island, land, rhumbLines } from "../../motifs/coast"
import { compassRose, starPoints } from "../../motifs/compass"
import { lantern } from "../../motifs/lantern"
import { rope } from "../../motifs/rope"
import { waxSeal } from "../../motifs/seal"
import { cabin, planks, porthole, railing, sea, swell } from "../../motifs/settings"
import { cloud, crescent, glow, gulls, orb, rays, SKIES, shadow, sky, stars } from "../../motifs/sky"
import { box, disc, drawn, flat, INK, inked, oval, stroke, tube } from "../../pens"
import { type Drawing, dice, mirrored, place, polygon, times, within } from "../../svg"
import { beacon, dinghy, ring } from "./kit"

/** The captain walks the course across the chart itself. */
const voyageMap = () => [
  box(0, 0, 688, 800, "#c9dcdc"),
  rhumbLines([540, 150]),
  land(island([90, 730], 170, 8), { water: "#c9dcdc", reach: 44 }),
  land(island([560, 760], 170, 5), { water: "#c9dcdc", reach: 44 }),
  land(island([690, 300], 80, 11), { water: "#c9dcdc", reach: 36 }),
  place({ x: 530, y: 140 }, compassRose({ radius: 104, ring: INK.brassDeep })),
  stroke("M190 700C260 760 300 640 380 690S440 740 470 730", INK.red, 7, "0.1 16"),
  place({ x: 104, y: 726, scale: 0.62 }, domedHall()),
  place({ x: 654, y: 320, scale: 0.55 }, lakePagoda()),
  place({ x: 318, y: 676, scale: 0.8 }, sailingBoat()),
  shadow([520, 744]),
  captain("voyage-strategist", {
    at: [520, 736],
    stance: "striding",
    facing: 0.7,
    right: {
      paw: [640, 470],
      holds: tube("M0 60V-90", INK.wood, 5) + inked("M-2 -92L-62 -70L-2 -48Z", INK.red),
    },
  }),
]

/**
 * Origin is the middle of the ball. The outline given to within keeps the land inside the ball:
 * the second island sits 50 from the middle with a size of 38, so it would spill past the radius
 * of 74. The ring is inked again afterwards, on top of the land and the fine lines. The brass arc
 * is half a circle of radius 85, as (34, -78) lies about 85 from the origin, which leaves 11
 * between it and the ball. The foot ends at y 130, so at scale 0.8 from y 648 it meets the shadow
 * at 752.
 */
const globe = (): Drawing =>
  inked("M-46 130C-36 108 -12 112 -8 84H8C12 112 36 108 46 130Z", INK.brass) +
  within(
    ring(0, 0, 74),
    disc(0, 0, 74, INK.seaLight),
    flat(island([-34, -24], 36, 8) + island([40, 30], 38, 5), INK.pine, { class: "thin" }),
    oval(0, 0, 36, 74, "none", "fine"),
    drawn("M-74 0H74M-70 -36H70M-70 36H70M0 -74V74", "fine"),
  ) +
  drawn(ring(0, 0, 74), "ink") +
  tube("M34 -78A85 85 0 0 1 -34 78", INK.brass, 7)

/**
 * Just the right half is spelled out, starting at x 0 so that it joins its mirror image at the
 * spine. The dotted course stays outside mirrored because it crosses both pages, from one island
 * to the other. The pages reach x 84, and atlasCard puts the paws 82 either side of the book at
 * scale 0.95, about 86 in these units, so both numbers must change together.
 */
const openBook = (cover: string): Drawing =>
  mirrored(
    inked("M0 8L92 0V-84L0 -76Z", cover),
    inked("M0 0C26 -14 56 -14 84 -8V-96C56 -102 26 -100 0 -84Z", INK.white),
    flat(island([44, -52], 22, 3), INK.paperDeep, { class: "fine" }),
  ) + stroke("M-44 -52Q0 -20 44 -52", INK.red, 4, "0.1 9")

/** The chart room, with a globe and an open atlas. */
const atlasCard = () => [
  cabin("#3f6172"),
  porthole(
    [536, 170],
    94,
    sky(SKIES.dawn, 220),
    orb([570, 206], 24),
    sea(208),
    place({ x: 502, y: 230, scale: 0.6 }, sailingBoat()),
  ),
  shadow([300, 752], 60),
  place({ x: 300, y: 648, scale: 0.8 }, globe()),
  ...[INK.red, INK.pine, INK.purple].map(
    (cover, n) =>
      box(70 + n * 9, 722 - n * 27, 130 - n * 12, 27, cover, "ink", 4) +
      box(82 + n * 9, 731 - n * 27, 104 - n * 12, 9, INK.paper, "fine"),
  ),
  shadow([524, 748]),
  captain("voyage-strategist", {
    at: [524, 742],
    eyes: "smiling",
    before: place({ x: 524, y: 630, scale: 0.95 }, openBook(INK.red)),
    left: { paw: [442, 604] },
    right: { paw: [606, 604] },
  }),
]

/**
 * The two ribbons cross, red over purple, and end at y -50 where the brass star painted next
 * covers their ends. Their tops are 150 above the origin, so in captainMedal, at y 146, they start
 * at y -4 and seem to hang from beyond the upper edge.
 */
const medal = (): Drawing =>
  inked("M-70 -150H-20L22 -50H-26Z", INK.purple) +
  inked("M70 -150H20L-22 -50H26Z", INK.red) +
  inked(polygon(starPoints(16, 92, 76)), INK.brass) +
  disc(0, 0, 64, INK.brassLight, "ink") +
  disc(0, 0, 52, INK.seaDeep, "thin") +
  place({ y: 2, scale: 2.3 }, anchor(INK.brassLight))

function confetti(): Drawing {
  // One sequence of rolls serves all sixty pieces, taken in the order x, y, turn. An extra roll,
  // or another order, would rearrange the whole scatter.
  const roll = dice(4242)
  // The 4 in the remainder below is this list's length, which gives each colour 15 of the 60
  // pieces. A fifth colour would go unused until that number is raised too.
  const colours = [INK.white, INK.red, INK.purple, INK.sea]
  // The box is centred on its origin, so it turns in place, and half a turn covers all its
  // positions. The scatter runs to y 620, a little past the horizon at 600, and the sea painted
  // later covers the overlap.
  return times(60, (n) =>
    place(
      { x: roll() * 688, y: roll() * 620, turn: roll() * 180 },
      box(-6, -3, 12, 6, colours[n % 4] ?? INK.white),
    ),
  ).join("")
}

/** On deck, dressed overall, under a medal. */
const captainMedal = () => [
  sky(SKIES.gold),
  rays([530, 170]),
  confetti(),
  place({ x: 530, y: 146 }, medal()),
  sea(600),
  railing(700),
  planks(700),
  stroke(ring(190, 668, 34), INK.line, 25),
  stroke(ring(190, 668, 34), INK.white, 20),
  flat(ring(190, 668, 34), "none", { stroke: INK.red, "stroke-width": 20, "stroke-dasharray": "26.7" }),
  shadow([524, 750]),
  captain("deck-commander", { at: [524, 744], eyes: "winking", right: { paw: [650, 420] } }),
]

/** A lantern held out over the night sea. */
const nightVoyage = () => [
  sky(SKIES.night),
  stars(12),
  crescent([570, 130], 46),
  sea(600, INK.seaDeep),
  place({ x: 110, y: 716, scale: 0.8 }, beacon()),
  glow([110, 620], 70),
  glow([398, 604], 130),
  captain("night-watch", {
    at: [540, 740],
    stance: "hidden",
    left: { paw: [404, 546], holds: place({ y: 56, scale: 0.76 }, lantern()) },
  }),
  place({ x: 520, y: 664, scale: 2.4 }, dinghy()),
  swell(744, INK.sea),
]

/**
 * Origin is the middle of the bottom edge, with the case rising to -height and its handle 14 above
 * that. Cases therefore stack by height: boardingPass lifts the second by 78, the height of the
 * first, and it hides the lower handle. The straps scale with the width: at 150 they begin 39 from
 * the middle.
 */
const suitcase = (width: number, height: number, leather: string): Drawing =>
  drawn(`M-18 ${-height}v-14h36v14`, "ink") +
  box(-width / 2, -height, width, height, leather, "ink", 8) +
  mirrored(box(width * 0.26, -height, 10, height, INK.brassLight, "thin"))

/**
 * The ticket lies wholly above its origin, from y -58 to -8, so a paw at the origin holds it by
 * the lower edge and a turn swings it about that paw. The red stub ends at x 46 with the ticket,
 * and the printed lines stop at 6, short of the stub's 20.
 */
const TICKET =
  box(-46, -58, 92, 50, INK.white, "ink", 4) +
  box(20, -58, 26, 50, INK.red, "thin", 4) +
  drawn("M-34 -42H6M-34 -26H-6")

/** On the quay, ticket in paw, with the steamer behind. */
const boardingPass = () => [
  sky(SKIES.day),
  cloud([520, 120], 1.1),
  cloud([620, 60], 0.7),
  gulls(INK.white, [440, 200], [480, 176]),
  sea(590),
  inked("M560 330L570 190H640L650 330Z", INK.red),
  inked("M570 190H640L642 222H568Z", INK.inkSoft),
  box(420, 320, 290, 110, INK.white, "ink", 10),
  ...times(5, (n) => disc(452 + n * 54, 366, 14, INK.seaLight, "thin")),
  inked("M200 420H700V680H330C270 620 226 520 200 420Z", INK.seaDeep),
  stroke("M216 452H700", INK.brassLight, 7),
  planks(676),
  rope("M300 590C240 670 150 690 84 690", 7),
  inked("M62 724V686C44 672 124 672 106 686V724Z", INK.inkSoft),
  place({ x: 300, y: 752 }, suitcase(150, 78, INK.rust), place({ y: -78 }, suitcase(104, 48, INK.pine))),
  shadow([520, 750]),
  captain("bottle-messenger", {
    at: [520, 744],
    eyes: "smiling",
    right: { paw: [636, 490], holds: place({ turn: 10, scale: 0.9 }, TICKET) },
  }),
]

/**
 * y is the top of the board the books stand on. academicDossier hands this function straight to
 * map, so the seed is the index of the shelf, 0 to 3, and a third parameter would receive the
 * whole array.
 */
function bookshelf(y: number, seed: number): Drawing {
  const roll = dice(seed * 7919)
  const covers = [INK.red, INK.sea, INK.ochre, INK.purple, INK.pine, INK.paperDeep]
  // 24 books of 29 make 696, enough to fill the width of 688. Heights run from 76 to just under
  // 112. With shelves 150 apart and boards 16 thick there are 134 free, so the tallest book still
  // clears the board above by 22.
  const books = times(24, (n) => {
    const height = 76 + roll() * 36
    // The second roll of each book picks the cover: 0.5 times 6 gives index 3, purple. It must
    // stay after the height roll for the shelves to keep their look.
    const cover = covers[Math.floor(roll() * covers.length)] ?? INK.red
    return (
      box(n * 29, y - height, 29, height, cover, "thin") +
      stroke(`M${n * 29 + 7} ${y - height + 16}h15M${n * 29 + 7} ${y - 14}h15`, INK.brassLight, 2.4)
    )
  })
  // The board comes last, over the feet of the books, and runs from -6 to 694 so that its outlined
  // ends fall outside the picture.
  return books.join("") + box(-6, y, 700, 16, INK.wood, "thin")
}

/** The library, and a sealed file on the desk. */
const academicDossier = () => [
  cabin("#4a3526"),
  ...[130, 280, 430, 580].map(bookshelf),
  flat("M0 0H688V660H0Z", INK.line, { opacity: 0.3 }),
  glow([110, 650], 110),
  captain("academic-diver", {
    at: [524, 800],
    stance: "hidden",
    eyes: "calm",
    before:
      box(-6, 694, 700, 110, INK.wood, "ink") +
      place(
        { x: 500, y: 730, scale: 0.9 },
        inked("M-100 20L-84 -26H84L100 20Z", INK.white),
        drawn("M-60 -12H50M-66 2H20"),
      ),
    left: { paw: [440, 694] },
    right: { paw: [590, 690], holds: inked("M-14 34C0 -20 24 -70 66 -96C66 -50 40 -10 -14 34Z", INK.white) },
  }),
  place({ x: 110, y: 668, scale: 0.9 }, lantern()),
  place(
    { x: 276, y: 690, turn: -5 },
    inked("M-80 44V-58H-30L-20 -46H80V44Z", INK.ochre),
    box(-70, -38, 140, 60, INK.white, "thin"),
    box(-80, -26, 160, 72, INK.brassLight, "ink"),
    stroke("M-80 10H80", INK.red, 5),
    place({ y: 10 }, waxSeal(25, INK.red, place({ scale: 0.8 }, anchor(INK.brassLight)))),
  ),
]

/**
 * The values are the functions themselves, so a scene is drawn when its function is called. The
 * result is a list of pieces from back to front, still to be joined, in which a later piece covers
 * an earlier one. The dice are made anew inside each call and carry nothing over from one scene to
 * the next.
 */
export const STYLE_SCENES = {
  "voyage-map": voyageMap,
  "atlas-card": atlasCard,
  "captain-medal": captainMedal,
  "night-voyage": nightVoyage,
  "boarding-pass": boardingPass,
  "academic-dossier": academicDossier,
}
