import { clamp } from "@/core/numbers"
import type { CropArea } from "@/platform/types"

/** The side of the frame on the screen, in points. */
export const FRAME = 220
export const CROP_ZOOM = { least: 1, most: 3, step: 0.25 }

const LARGEST_STAGE = 320
/** What the dialog and its margins take of the window's width. */
const AROUND_STAGE = 92

type Size = { width: number; height: number }
export type Offset = { x: number; y: number }

/** A picture in pixels, and how it lies under the frame: enlarged about its centre, then moved by points. */
export type Placement = Size & { uri: string; zoom: number; offset: Offset }

export const CENTERED: Offset = { x: 0, y: 0 }

/** In points. At zoom 1 the picture's short side just fills the frame. */
export function drawnSize({ width, height, zoom }: Size & { zoom: number }): Size {
  const short = Math.min(width, height)
  return { width: (FRAME * zoom * width) / short, height: (FRAME * zoom * height) / short }
}

/** A long picture is clipped by the stage, never squeezed into it. */
export function stageSize(picture: Size, windowWidth: number): Size {
  const largest = clamp(windowWidth - AROUND_STAGE, FRAME, LARGEST_STAGE)
  const { width, height } = drawnSize({ ...picture, zoom: 1 })
  return { width: Math.min(width, largest), height: Math.min(height, largest) }
}

/** Zooms or moves the picture as far as it still covers the frame. */
export function movedPlacement(
  placement: Placement,
  { zoom = placement.zoom, offset = placement.offset },
): Placement {
  const zoomed = { ...placement, zoom: clamp(zoom, CROP_ZOOM.least, CROP_ZOOM.most) }
  const { width, height } = drawnSize(zoomed)
  const within = (distance: number, length: number) =>
    clamp(distance, (FRAME - length) / 2, (length - FRAME) / 2)
  return { ...zoomed, offset: { x: within(offset.x, width), y: within(offset.y, height) } }
}

/** What the frame shows. The side is rounded first: Android throws for a square that passes the edge by a pixel. */
export function cropSquare({ width, height, zoom, offset }: Placement): CropArea {
  const exactSide = Math.min(width, height) / zoom
  const side = Math.max(1, Math.round(exactSide))
  const origin = (length: number, distance: number) =>
    clamp(Math.round((length - exactSide) / 2 - (distance * exactSide) / FRAME), 0, length - side)
  return { originX: origin(width, offset.x), originY: origin(height, offset.y), width: side, height: side }
}
