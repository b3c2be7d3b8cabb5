import { ownValue } from "@/core/ownValue"
import { CLASS_COLOR, classColorOf, type OfClass } from "../../../records/classes"
import type { GalaStar } from "./flowerLayout"
import { galaStarHash, roundPoint, type StarPoint, unitOfText } from "./numbers"

export const GALA_RELATIONSHIP_VIEW = { width: 340, height: 300 }
/** The centre of the field stars' rings. */
const GALA_MENTOR_HUB: StarPoint = { x: 170, y: 150 }
/** The member's own point, where every line begins. */
export const GALA_RELATIONSHIP_SELF: StarPoint = { x: 170, y: 156 }

/** The seniors have no sector: theirs is the inner ring. */
export const MENTOR_LABEL = "师兄师姐"

/** The middle of each class's sector, in degrees clockwise from the right. */
export const GALA_ORBIT_CLASS_ANGLE = { "1班": 205, "2班": 150, "3班": 235, "4班": 82, "5班": 25, G班: 322 }

const SECTOR_DEGREES = 82
const MENTOR_RING = { inner: 46, breadth: 22, squash: 0.82 }
const FIELD_RING = { inner: 88, breadth: 53, squash: 0.86 }
/** Up to `evenUpTo` people stand evenly on one ring; more take turns on two, a golden angle apart. */
const CHAIN = { firstAngle: -82, evenUpTo: 8, radius: 103, inner: 84, outer: 126, squash: 0.72 }
const GOLDEN_ANGLE = 137.507764
const BEND = { least: 9, range: 8 }
const CHECKPOINTS = [0.22, 0.42, 0.62, 0.82]

export type GalaOrbitStar = StarPoint & {
  id: string
  color: string
  lit: boolean
  classLabel: string
  mentor: boolean
}
export type GalaChainNode = StarPoint & { id: string }
export type GalaChainGeometry = { path: string; control: StarPoint; checkpoints: StarPoint[] }

export const isMentor = (ticket: OfClass | undefined): boolean => ticket?.classLabel === MENTOR_LABEL

export const ticketColor = (ticket: OfClass): string => classColorOf(ticket) ?? CLASS_COLOR.cs

function onEllipse(centre: StarPoint, degrees: number, radius: number, squash: number): StarPoint {
  const angle = (degrees * Math.PI) / 180
  return roundPoint({
    x: centre.x + Math.cos(angle) * radius,
    y: centre.y + Math.sin(angle) * radius * squash,
  })
}

function orbitStar(ticket: GalaStar): GalaOrbitStar {
  const { id, classLabel, lit } = ticket
  const mentor = isMentor(ticket)
  const turn = unitOfText(`${id}:orbit-angle`)
  const sector = ownValue(GALA_ORBIT_CLASS_ANGLE, classLabel) ?? galaStarHash(classLabel) % 360
  const degrees = mentor ? turn * 360 : sector + (turn - 0.5) * SECTOR_DEGREES
  const { inner, breadth, squash } = mentor ? MENTOR_RING : FIELD_RING
  const radius = inner + Math.sqrt(unitOfText(`${id}:orbit-radius`)) * breadth
  return {
    id,
    ...onEllipse(GALA_MENTOR_HUB, degrees, radius, squash),
    color: ticketColor(ticket),
    lit,
    classLabel,
    mentor,
  }
}

/** The whole roster as faint stars, each class in its own sector. */
export const galaRelationshipOrbit = (tickets: readonly GalaStar[]): GalaOrbitStar[] =>
  [...tickets].sort((a, b) => a.id.localeCompare(b.id)).map(orbitStar)

/** The people round the member. Each one's place depends on the whole set, but not on its order. */
export function galaRelationshipChainOrbit(ticketIds: readonly string[]): GalaChainNode[] {
  const ids = [...new Set(ticketIds.map((id) => id.trim()).filter(Boolean))].sort()
  const isEven = ids.length <= CHAIN.evenUpTo
  const step = isEven ? 360 / ids.length : GOLDEN_ANGLE
  const [ofEven, ofOdd] = isEven ? [CHAIN.radius, CHAIN.radius] : [CHAIN.inner, CHAIN.outer]
  return ids.map((id, rank) => ({
    id,
    ...onEllipse(
      GALA_RELATIONSHIP_SELF,
      CHAIN.firstAngle + rank * step,
      rank % 2 ? ofOdd : ofEven,
      CHAIN.squash,
    ),
  }))
}

/** The gently bent line from the member to somebody's star, with its four checkpoints. */
export function galaRelationshipChainGeometry(seed: string, to: StarPoint): GalaChainGeometry {
  const from = GALA_RELATIONSHIP_SELF
  const [dx, dy] = [to.x - from.x, to.y - from.y]
  const length = Math.max(1, Math.hypot(dx, dy))
  const side = galaStarHash(`${seed}:chain-bend`) % 2 ? -1 : 1
  const bend = side * (BEND.least + unitOfText(`${seed}:chain-bend-size`) * BEND.range)
  const control = roundPoint({
    x: (from.x + to.x) / 2 - (dy / length) * bend,
    y: (from.y + to.y) / 2 + (dx / length) * bend,
  })
  const pointAt = (t: number): StarPoint => {
    const along = (axis: keyof StarPoint) =>
      (1 - t) ** 2 * from[axis] + 2 * (1 - t) * t * control[axis] + t ** 2 * to[axis]
    return roundPoint({ x: along("x"), y: along("y") })
  }
  return {
    path: `M${from.x} ${from.y} Q${control.x} ${control.y} ${to.x} ${to.y}`,
    control,
    checkpoints: CHECKPOINTS.map(pointAt),
  }
}
