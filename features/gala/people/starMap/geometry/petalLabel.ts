import { characterCount } from "@/core/cutText"
import { clamp } from "@/core/numbers"
import { pointDistance, round3, roundPoint, type StarPoint } from "./numbers"
import { extentAlong, galaPointInPolygon, type Polygon, type StarBox } from "./polygon"

export const GALA_FLOWER_LABEL_SIZE = 9.5

const CHARACTER_WIDTH = GALA_FLOWER_LABEL_SIZE * 1.06
const HEIGHT = GALA_FLOWER_LABEL_SIZE * 1.45
const GAP = 7
const PUSH = { step: 1.5, most: 60 }
/** From this share of its direction on, a label stands beside its petal and not above or below it. */
const SIDEWAYS = 0.34
/** The share of a label's width that lies left of its anchor. */
const LEAD = { start: 0, middle: 0.5, end: 1 }

type Anchor = keyof typeof LEAD

export type PetalLabel = StarPoint & { text: string; anchor: Anchor; box: StarBox }

export type FlowerFrame = {
  width: number
  height: number
  /** Of the square that the flower fills. */
  side: number
  centre: StarPoint
  outlines: readonly Polygon[]
}

function labelBoxAt({ x, y }: StarPoint, anchor: Anchor, text: string): StarBox {
  const w = characterCount(text) * CHARACTER_WIDTH
  return { x: x - w * LEAD[anchor], y: y - HEIGHT / 2, w, h: HEIGHT }
}

function boxClearOfPetals({ x, y, w, h }: StarBox, outlines: readonly Polygon[]): boolean {
  const isClear = (px: number, py: number) => !outlines.some((outline) => galaPointInPolygon(px, py, outline))
  return [x - 1, x + w / 2, x + w + 1].every((px) =>
    [y - 1, y + h / 2, y + h + 1].every((py) => isClear(px, py)),
  )
}

/** The label at a point, pushed inside the frame. */
export function labelAt(text: string, point: StarPoint, anchor: Anchor, frame: FlowerFrame): PetalLabel {
  const box = labelBoxAt(point, anchor, text)
  const corner = { x: clamp(box.x, 1, frame.width - box.w - 1), y: clamp(box.y, 1, frame.height - box.h - 1) }
  return {
    text,
    anchor,
    ...roundPoint({ x: point.x + corner.x - box.x, y: point.y + corner.y - box.y }),
    box: { ...roundPoint(corner), w: round3(box.w), h: round3(box.h) },
  }
}

/** The label on the line from the flower's centre through the petal's, at the first place that no petal covers. */
export function labelBeyond(
  text: string,
  outline: Polygon,
  centroid: StarPoint,
  frame: FlowerFrame,
): PetalLabel {
  const { centre, side, outlines } = frame
  const length = pointDistance(centroid, centre)
  const toUnit = length < 0.02 * side ? 0 : 1 / length
  const direction = { x: (centroid.x - centre.x) * toUnit, y: (centroid.y - centre.y) * toUnit }
  const sideways = direction.x > 0 ? "start" : "end"
  const anchor = Math.abs(direction.x) > SIDEWAYS ? sideways : "middle"

  const nearest = extentAlong(outline, centre, direction) + GAP
  const pushed = (steps: number): StarPoint => {
    const radius = nearest + steps * PUSH.step
    return { x: centre.x + radius * direction.x, y: centre.y + radius * direction.y }
  }
  let steps = 0
  while (steps < PUSH.most && !boxClearOfPetals(labelBoxAt(pushed(steps), anchor, text), outlines)) steps++
  return labelAt(text, pushed(steps), anchor, frame)
}
