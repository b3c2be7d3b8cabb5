/*
 * Turns a roster into the class flower: outlines, labels and counts for the petals, and a place
 * for every star. Unit shapes are first scaled into the view, then each class's stars are
 * scattered inside its outline, and last the stars of no class join the heart. Places follow from
 * ids, petal and rank, without randomness, so the same set of stars gives the same picture.
 */
import { CLASS_KEY, classColorOf, GALA_CLASSES } from "../../../records/classes"
import { galaStarHash, halton, round3, roundPoint, type StarPoint, unitOfText } from "./numbers"
import { type FlowerFrame, labelAt, labelBeyond, type PetalLabel } from "./petalLabel"
import { GALA_PETAL_SHAPES } from "./petalShapes"
import {
  boundsOf,
  deepestPoint,
  galaDistToPolygonEdge,
  galaPointInPolygon,
  type Polygon,
  type Vertex,
} from "./polygon"

export const GALA_FLOWER_VIEW = { width: 340, height: 300 }
export const GALA_FLOWER_MAX_H = 420
/**
 * An index into the petal shapes. This petal is the home of 1班 and also takes in the stars of no
 * class.
 */
const GALA_FLOWER_HEART = 6
/** The class label of a star that belongs to none of the seven. */
const GALA_STAR_OTHER = "其他"

/** The larger a class, the larger its petal. */
const GALA_PETAL_OF_CLASS = {
  G班: 0,
  "5班": 1,
  师兄师姐: 2,
  "4班": 3,
  "2班": 4,
  "3班": 5,
  "1班": GALA_FLOWER_HEART,
} as const

const OTHER_COLOR = "#C09A5B"
/** Between a star and its petal's outline. */
const CLEARANCE = 2.4
/** As a share of the petal's smaller side. */
const JITTER = 0.03
const ATTEMPTS = 128
/**
 * Ranks below 257 never meet an index that another star of the petal tries, because a retry jumps
 * by 257. Petal 2, rank 5, second attempt: 1 + 2018 + 5 + 257 = 2281.
 */
const HALTON_STRIDE = { petal: 1009, attempt: 257 }

/**
 * `color` is a colour key such as "c3", which `classColorOf` looks up, not a colour to paint with.
 */
export type GalaStar = { id: string; classLabel: string; lit: boolean; color?: string }

type Home = { classLabel: string; petalIndex: number }

type GalaFlowerNode = StarPoint & Home & { id: string; color: string; lit: boolean }

export type GalaFlowerPetal = Home & {
  color: string
  polygon: Polygon
  cx: number
  cy: number
  total: number
  lit: number
  label: PetalLabel
}

export type GalaFlower = { petals: GalaFlowerPetal[]; nodes: GalaFlowerNode[] }

/**
 * Equal hashes fall back to the ids, so distinct ids have one fixed order.
 */
const byHash = (a: GalaStar, b: GalaStar) => galaStarHash(a.id) - galaStarHash(b.id) || (a.id < b.id ? -1 : 1)

/** Spreads the stars evenly over a petal, in an order that doesn't depend on the roster's. */
function scatter(stars: readonly GalaStar[], outline: Polygon, home: Home): GalaFlowerNode[] {
  const box = boundsOf(outline)
  // The shift is at most 0.015 of the smaller side either way: 1.5 for a side of 100.
  const jitter = (seed: string) => (unitOfText(seed) - 0.5) * JITTER * Math.min(box.w, box.h)
  // Worked out at the first star that finds no place, then shared by the rest.
  let deepest: StarPoint | undefined

  function placeOf(id: string, rank: number): StarPoint {
    // The shift depends on the id alone and stays the same through all attempts.
    const [jx, jy] = [jitter(`${id}:jx`), jitter(`${id}:jy`)]
    for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
      const index = 1 + home.petalIndex * HALTON_STRIDE.petal + rank + attempt * HALTON_STRIDE.attempt
      const x = box.x + halton(index, 2) * box.w + jx
      const y = box.y + halton(index, 3) * box.h + jy
      if (galaPointInPolygon(x, y, outline) && galaDistToPolygonEdge(x, y, outline) >= CLEARANCE)
        return { x, y }
    }
    // Stars that end up here lie on top of one another, which is accepted for petals too small to
    // hold them.
    deepest ??= deepestPoint(outline)
    return deepest
  }

  // Sorted as a copy, since `sort` would reorder the caller's array. A newcomer can shift the
  // ranks, and so the places, of later stars in the same petal.
  return [...stars].sort(byHash).map((star, rank) => ({
    ...home,
    ...roundPoint(placeOf(star.id, rank)),
    id: star.id,
    color: classColorOf(star) ?? OTHER_COLOR,
    lit: star.lit,
  }))
}

/**
 * Fits the unit square of the petal shapes into the view, centred. For 340 by 300 the margins are
 * 44 and 16, so the side is min(252, 268) = 252 and the square starts at (44, 24). The lower
 * bounds of 1 keep a view of zero size from giving an empty square.
 */
function frameOf(view: Partial<typeof GALA_FLOWER_VIEW>) {
  const width = Math.max(1, view.width ?? GALA_FLOWER_VIEW.width)
  const height = Math.max(1, view.height ?? GALA_FLOWER_VIEW.height)
  const margin = { x: Math.min(44, 0.18 * width), y: Math.min(16, 0.12 * height) }
  const side = Math.max(1, Math.min(width - 2 * margin.x, height - 2 * margin.y))
  const toFrame = ([u, v]: Vertex): Vertex => [(width - side) / 2 + u * side, (height - side) / 2 + v * side]
  const outlines = GALA_PETAL_SHAPES.map(({ polygon }) => polygon.map(toFrame))
  const frame: FlowerFrame = { width, height, side, centre: { x: width / 2, y: height / 2 }, outlines }
  return { frame, toFrame }
}

/** The class flower: a petal for each class, and in it a star for each of the class's tickets. */
export function galaFlowerLayout(
  stars: readonly GalaStar[],
  view: Partial<typeof GALA_FLOWER_VIEW> = {},
): GalaFlower {
  const { frame, toFrame } = frameOf(view)
  const outlineOf = (petalIndex: number) => frame.outlines[petalIndex] ?? []
  const flower: GalaFlower = { petals: [], nodes: [] }

  for (const { label: classLabel, color } of GALA_CLASSES) {
    const petalIndex = GALA_PETAL_OF_CLASS[classLabel]
    const outline = outlineOf(petalIndex)
    const [x, y] = toFrame(GALA_PETAL_SHAPES[petalIndex].centroid)
    const own = stars.filter((star) => star.classLabel === classLabel)
    // Rounding is for the output. Stars and labels are placed against the unrounded outline.
    flower.petals.push({
      classLabel,
      color,
      petalIndex,
      polygon: outline.map(([px, py]) => [round3(px), round3(py)]),
      cx: round3(x),
      cy: round3(y),
      total: own.length,
      lit: own.filter(({ lit }) => lit).length,
      label:
        petalIndex === GALA_FLOWER_HEART
          ? labelAt(classLabel, { x, y }, "middle", frame)
          : labelBeyond(classLabel, outline, { x, y }, frame),
    })
    flower.nodes.push(...scatter(own, outline, { classLabel, petalIndex }))
  }

  // An own-property check, because a label like "constructor" would be found on any plain object.
  const others = stars.filter(({ classLabel }) => !Object.hasOwn(CLASS_KEY, classLabel))
  const heart = { classLabel: GALA_STAR_OTHER, petalIndex: GALA_FLOWER_HEART }
  flower.nodes.push(...scatter(others, outlineOf(GALA_FLOWER_HEART), heart))
  return flower
}
