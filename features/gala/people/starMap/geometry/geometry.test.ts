/*
 * Checks the geometry of both pictures against fixed numbers and against rules that must hold for
 * a whole roster. The flower tests look at containment, counts and stability; the orbit tests turn
 * points back into angle and radius and compare these with the rings and sectors. Expected
 * coordinates depend on the hash, so a change to it or to the seed texts moves them.
 */
import { GALA_CLASSES } from "../../../records/classes"
import { type GalaStar, galaFlowerLayout } from "./flowerLayout"
import { galaStarHash, halton } from "./numbers"
import {
  GALA_ORBIT_CLASS_ANGLE,
  galaRelationshipChainGeometry,
  galaRelationshipChainOrbit,
  galaRelationshipOrbit,
} from "./orbits"
import { galaDistToPolygonEdge, galaPointInPolygon } from "./polygon"

/**
 * Every third star is lit, starting with the first, so a class of 22 has 8 lit ones.
 */
const ROSTER: GalaStar[] = GALA_CLASSES.flatMap(({ label, key, total }) =>
  Array.from({ length: total }, (_, index) => ({
    id: `${key}-${index}`,
    classLabel: label,
    lit: index % 3 === 0,
  })),
)

/**
 * Gives at most nine ids, just enough to pass the chain's limit of eight on one ring.
 */
const letters = (count: number) => [..."abcdefghi".slice(0, count)]

/** A point's angle and radius on an ellipse round a centre. */
function polar({ x, y }: { x: number; y: number }, centreY: number, squash: number) {
  // Undoes the vertical squash before measuring. Centre and squash must match the orbit under
  // test: 156 and 0.72 for the chain, 150 for the field stars.
  const [dx, dy] = [x - 170, (y - centreY) / squash]
  return { radius: Math.hypot(dx, dy), degrees: (Math.atan2(dy, dx) * 180) / Math.PI }
}

// The triangle's nearest edge is the one from its last vertex back to its first, at x = 0. A loop
// that left it out would answer about 3.9 instead of 1.
test.each([
  ["the hash of nothing", galaStarHash(""), 2166136261],
  ["the hash of a letter", galaStarHash("a"), 0xe40c292c],
  ["halton(1, 2)", halton(1, 2), 0.5],
  ["halton(2, 2)", halton(2, 2), 0.25],
  ["halton(1, 3)", halton(1, 3), 1 / 3],
  [
    "the distance to a closing edge",
    galaDistToPolygonEdge(1, 5, [
      [0, 0],
      [9, 5],
      [0, 10],
    ]),
    1,
  ],
  ["the distance to no outline", galaDistToPolygonEdge(1, 5, []), Number.POSITIVE_INFINITY],
])("%s", (_, found, expected) => expect(found).toBe(expected))

describe("the class flower", () => {
  const { petals, nodes } = galaFlowerLayout(ROSTER)

  // The columns are the label's anchor and width, then the class's stars and how many of them are
  // lit.
  test.each([
    ["1班", "middle", 20.14, 6, 2],
    ["2班", "middle", 20.14, 22, 8],
    ["3班", "end", 20.14, 10, 4],
    ["4班", "end", 20.14, 23, 8],
    ["5班", "start", 20.14, 32, 11],
    ["G班", "start", 20.14, 55, 19],
    ["师兄师姐", "middle", 40.28, 28, 10],
  ])(
    "the petal of %s holds its stars, and its label lies in the frame",
    (classLabel, anchor, w, total, lit) => {
      const petal = petals.find((one) => one.classLabel === classLabel)
      if (!petal) throw new Error("No petal")
      expect(petal).toMatchObject({ total, lit, label: { anchor, box: { w, h: 13.775 } } })
      const { box } = petal.label
      // The smallest of the four gaps between label and frame must be at least 1.
      expect(Math.min(box.x, box.y, 340 - box.x - box.w, 300 - box.y - box.h)).toBeGreaterThanOrEqual(1)
      // Searches the stars of all classes, so the comparison below catches an intruder as well as
      // a missing star. The limit is slightly under the clearance of 2.4 because coordinates are
      // rounded to three decimals.
      const inside = nodes.filter(
        ({ x, y }) =>
          galaPointInPolygon(x, y, petal.polygon) && galaDistToPolygonEdge(x, y, petal.polygon) > 2.39,
      )
      expect(inside.map((node) => node.classLabel)).toEqual(Array(total).fill(classLabel))
    },
  )

  test("the roster's order changes nothing, and a newcomer moves no star of another petal", () => {
    expect(galaFlowerLayout([...ROSTER].reverse()).nodes).toEqual(nodes)
    const grown = galaFlowerLayout([{ id: "late", classLabel: "3班", lit: true }, ...ROSTER]).nodes
    // The newcomer may change ranks within 3班, so that class is left out of the comparison.
    const isElsewhere = ({ classLabel }: GalaStar) => classLabel !== "3班"
    expect(grown.filter(isElsewhere)).toEqual(nodes.filter(isElsewhere))
  })

  // "constructor" is a name that plain objects inherit; it must not pass for a class.
  test.each([
    [undefined, "#C09A5B"],
    ["c3", "#32976C"],
  ])("a star of no class with the colour key %s lies in the heart, uncounted", (color, expected) => {
    const flower = galaFlowerLayout([{ id: "guest", classLabel: "constructor", lit: true, color }])
    expect(flower.nodes).toMatchObject([{ classLabel: "其他", petalIndex: 6, color: expected }])
    expect(flower.petals[0]).toMatchObject({ total: 0, cx: 169.269, cy: 156.854 })
  })

  test("stars for which a petal is too small share its deepest point", () => {
    // A view of 20 by 20 leaves a side of 12.8, where the clearance of 2.4 rules out every attempt
    // for these two stars.
    const tiny = galaFlowerLayout(ROSTER.slice(0, 2), { width: 20, height: 20 })
    const [{ x, y } = { x: 0, y: 0 }, second] = tiny.nodes
    expect(second).toMatchObject({ x, y })
    expect(galaPointInPolygon(x, y, tiny.petals[0]?.polygon ?? [])).toBe(true)
  })
})

describe("the orbits", () => {
  // Ids are trimmed, blanks dropped, duplicates merged and the rest sorted. The first stands at
  // -82 degrees: x = 170 + 103 · cos 82° = 184.335. With two people the step is 180, which puts b
  // opposite.
  test.each([
    [[" a ", "", "a"], [{ id: "a", x: 184.335, y: 82.562 }]],
    [
      ["b", "a"],
      [
        { id: "a", x: 184.335, y: 82.562 },
        { id: "b", x: 155.665, y: 229.438 },
      ],
    ],
    [[], []],
  ])("the chain of %j", (ids, expected) => expect(galaRelationshipChainOrbit(ids)).toEqual(expected))

  // Eight is the last count on a single ring; with nine, even ranks go to 84 and odd ones to 126.
  test.each([
    [8, [103, 103, 103]],
    [9, [84, 126, 84]],
  ])("%i people stand on the radii %j", (count, radii) => {
    const chain = galaRelationshipChainOrbit(letters(count)).slice(0, 3)
    expect(chain.map((node) => Math.round(polar(node, 156, 0.72).radius))).toEqual(radii)
  })

  test("seniors lie on the inner ring, and everybody else in their class's sector", () => {
    const sectors: Record<string, number> = GALA_ORBIT_CLASS_ANGLE
    const astray = galaRelationshipOrbit(ROSTER).filter((star) => {
      const { radius, degrees } = polar(star, 150, star.mentor ? 0.82 : 0.86)
      if (star.mentor) return radius < 45.99 || radius > 68.01
      // Adding 900, two turns and a half, keeps the remainder positive and handles the wrap at
      // 360. For a sector at 322 and a star at -40: 538 % 360 = 178, less 180 is -2, so it is 2
      // degrees off.
      const offSector = Math.abs(((degrees - Number(sectors[star.classLabel]) + 900) % 360) - 180)
      // Field stars reach from 88 to 141 and 41 degrees to either side; the extra 0.01 absorbs
      // rounding.
      return !(radius >= 87.99 && radius <= 141.01 && offSector <= 41.01)
    })
    expect(astray).toEqual([])
  })

  test("a line bends by 9 to 17, and one of no length stays a point", () => {
    for (const seed of letters(9)) {
      // The target lies level with the member and 100 away, so the bend shows in y alone and the
      // checkpoints' x is 170 + 100t, for instance 192 at 0.22.
      const { control, checkpoints } = galaRelationshipChainGeometry(seed, { x: 270, y: 156 })
      // A bend of 9 to 17, up or down, is a distance of 13 give or take 4.
      expect(Math.abs(Math.abs(control.y - 156) - 13)).toBeLessThanOrEqual(4)
      expect(checkpoints.map(({ x }) => x)).toEqual([192, 212, 232, 252])
    }
    // The target is the member's own point. The length is raised to 1 there, so the division
    // yields 0 and not NaN.
    expect(galaRelationshipChainGeometry("a", { x: 170, y: 156 }).path).toBe("M170 156 Q170 156 170 156")
  })
})
