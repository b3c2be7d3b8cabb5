import type { SchoolCode } from "@/core/campuses"
import { clamp } from "@/core/numbers"
import { CAMPUS_VIEWBOX_HEIGHT, type CampusMapPoint } from "@/features/campusMap/mapSpace"
import { campusMapPointFromWgs84 } from "@/features/campusMap/wgs84"
import type { LatLng } from "../rules/gates"

export const GAME_MAP_ZOOM = { least: 1, most: 2.2, step: 0.3 }

/** The member's own marker and pointer. */
export const SELF_BLUE = "#1677d2"
/** The same where it is a small text or lies under one. */
export const SELF_BLUE_DEEP = "#115fa8"

export type Size = { width: number; height: number }
export type Mapped<Item> = Item & LatLng & CampusMapPoint

/** Those that have a position, and whose position lies on the campus's map. */
export function onMap<Item extends Partial<LatLng>>(
  school: SchoolCode,
  items: readonly Item[],
): Mapped<Item>[] {
  return items.flatMap((item) => {
    const { lat = Number.NaN, lng = Number.NaN } = item
    const point = campusMapPointFromWgs84(school, lat, lng)
    return point ? [{ ...item, lat, lng, ...point }] : []
  })
}

/** To one decimal, since steps of 0.3 don't add up exactly. */
export const heldZoom = (zoom: number): number =>
  clamp(Math.round(zoom * 10) / 10, GAME_MAP_ZOOM.least, GAME_MAP_ZOOM.most)

/** At zoom 1 the whole campus fits the frame. */
export function canvasSize(frame: Size, aspect: number, zoom: number): Size {
  const width = Math.max(1, Math.min(frame.width, frame.height * aspect)) * zoom
  return { width, height: width / aspect }
}

/** How far to scroll for the point to stand as near the frame's middle as the canvas's edges allow. */
export function centringOffset({ x, y }: CampusMapPoint, canvas: Size, frame: Size) {
  const along = (share: number, side: keyof Size) =>
    clamp(share * canvas[side] - frame[side] / 2, 0, canvas[side] - frame[side])
  return { x: along(x / 100, "width"), y: along(y / CAMPUS_VIEWBOX_HEIGHT, "height") }
}

/** A marker's tag at its widest. */
export const TAG_SIZE: Size = { width: 92, height: 17 }

/** How many lines down each marker's tag stands: a team walks together, and a tag keeps clear of those before it. */
export function tagLines(markers: readonly CampusMapPoint[], canvas: Size): number[] {
  const tags: { x: number; y: number }[] = []
  return markers.map((marker) => {
    const x = (marker.x / 100) * canvas.width
    const top = (marker.y / CAMPUS_VIEWBOX_HEIGHT) * canvas.height
    const y = (line: number) => top + line * TAG_SIZE.height
    const isCovered = (line: number) =>
      tags.some((tag) => Math.abs(tag.x - x) < TAG_SIZE.width && Math.abs(tag.y - y(line)) < TAG_SIZE.height)
    let line = 0
    while (isCovered(line)) line++
    tags.push({ x, y: y(line) })
    return line
  })
}

export function ageLabel(stamp: string | undefined, now: number): string {
  const seconds = Math.round((now - Date.parse(stamp ?? "")) / 1000)
  if (!(seconds >= 5)) return "刚刚"
  return seconds < 60 ? `${seconds} 秒前` : `${Math.floor(seconds / 60)} 分钟前`
}
