import { useEffect, useEffectEvent, useRef, useState } from "react"
import type { LayoutChangeEvent, View } from "react-native"
import type { StarPoint } from "../geometry/numbers"
import { GALA_RELATIONSHIP_VIEW, type GalaChainNode } from "../geometry/orbits"
import {
  chainNodeAt,
  changeZoom,
  clampScale,
  HIT_SIZE,
  scaledPoint,
  shiftedPoint,
  WHOLE_VIEW,
} from "./viewport"
import { watchGestures } from "./watchGestures"

const UNMOVED: StarPoint = { x: 0, y: 0 }
const NO_OFFSETS: ReadonlyMap<string, StarPoint> = new Map()

/** How the member has panned and zoomed the graph, and where they have dragged its stars. */
export function useGraphView(orbit: readonly GalaChainNode[], onTapStar: (id: string) => void) {
  const surface = useRef<View>(null)
  const [width, setWidth] = useState(GALA_RELATIONSHIP_VIEW.width)
  const [viewport, setViewport] = useState(WHOLE_VIEW)
  const [offsets, setOffsets] = useState(NO_OFFSETS)
  const unitsPerPixel = GALA_RELATIONSHIP_VIEW.width / Math.max(1, width)
  const nodes = orbit.map((node) => shiftedPoint(node, offsets.get(node.id) ?? UNMOVED))

  const starNear = (point: StarPoint, reach: number) =>
    chainNodeAt(scaledPoint(point, unitsPerPixel), reach * unitsPerPixel, nodes, viewport)
  const pan = (by: StarPoint) => setViewport((now) => shiftedPoint(now, scaledPoint(by, unitsPerPixel)))
  const moveStar = useEffectEvent((id: string, by: StarPoint) => {
    const step = scaledPoint(by, unitsPerPixel / viewport.scale)
    setOffsets((now) => new Map(now).set(id, shiftedPoint(now.get(id) ?? UNMOVED, step)))
  })
  const beginDrag = useEffectEvent((from?: StarPoint) => {
    const star = from && starNear(from, HIT_SIZE)
    return star ? (by: StarPoint) => moveStar(star.id, by) : pan
  })
  const beginPinch = useEffectEvent(() => {
    const { scale } = viewport
    return (spread: number) => setViewport((now) => ({ ...now, scale: clampScale(scale * spread) }))
  })
  // On a phone the stars' buttons overlap, and the uppermost may be a neighbour's.
  const tap = useEffectEvent((at: StarPoint) => {
    const star = starNear(at, HIT_SIZE / 2)
    if (star) onTapStar(star.id)
    return !!star
  })
  const wheel = useEffectEvent((factor: number, at: StarPoint) =>
    setViewport((now) => changeZoom(now, factor, scaledPoint(at, unitsPerPixel))),
  )

  // In the browser, where alone the gala is drawn, a view is its element.
  useEffect(
    () => watchGestures(surface.current as unknown as HTMLElement, { beginDrag, beginPinch, tap, wheel }),
    [],
  )

  return {
    surface,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
    /** Of the canvas, in pixels. */
    width,
    viewport,
    /** The orbit's stars, where they have been dragged to. */
    nodes,
    zoom: (factor: number) => setViewport((now) => changeZoom(now, factor)),
    reset(): void {
      setViewport(WHOLE_VIEW)
      setOffsets(NO_OFFSETS)
    },
  }
}
