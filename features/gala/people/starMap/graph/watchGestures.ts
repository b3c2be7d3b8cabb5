import { pointDistance, type StarPoint } from "../geometry/numbers"

/** In pixels. Up to here a press is a tap, and belongs to the star under it. */
const CLAIM_DISTANCE = 5
/** One notch of a mouse wheel, about 100 px, zooms as far as a press of a button. */
const WHEEL_ZOOM_PER_PIXEL = 0.002
const WHEEL_LINE_PIXELS = 33

/** Points and distances are in pixels, from the surface's upper left corner. */
export type Gestures = {
  /** A drag begins; says what is done with each of its steps. `from` is absent for the finger that a pinch leaves. */
  beginDrag: (from?: StarPoint) => (by: StarPoint) => void
  /** A pinch begins; says what is done with the fingers' distance, as a multiple of their first. */
  beginPinch: () => (spread: number) => void
  /** Answers whether it has taken the tap, which otherwise goes on to what lies under it. */
  tap: (at: StarPoint) => boolean
  wheel: (factor: number, at: StarPoint) => void
}

/** Turns an element's pointer and wheel events into taps, drags, pinches and zooms. Returns what removes the listeners. */
export function watchGestures(surface: HTMLElement, gestures: Gestures): () => void {
  /** Where each pressed pointer was when it last counted. */
  const pointers = new Map<number, StarPoint>()
  let isClaimed = false
  let drag: ((by: StarPoint) => void) | undefined
  let pinch: { apply: (spread: number) => void; firstGap: number } | undefined

  function pointOf({ clientX, clientY }: MouseEvent): StarPoint {
    const { left, top } = surface.getBoundingClientRect()
    return { x: clientX - left, y: clientY - top }
  }

  // Not before the gesture is known to be no tap: the click goes to whichever element holds the pointer.
  function claim(): void {
    isClaimed = true
    for (const id of pointers.keys()) surface.setPointerCapture(id)
  }

  function press(event: PointerEvent): void {
    if (event.button !== 0) return
    if (event.isPrimary) {
      pointers.clear()
      isClaimed = false
    }
    pointers.set(event.pointerId, pointOf(event))
    drag = pinch = undefined
    if (pointers.size > 1) claim()
  }

  function movePinch(gap: number): void {
    pinch ??= { apply: gestures.beginPinch(), firstGap: Math.max(1, gap) }
    pinch.apply(gap / pinch.firstGap)
  }

  function move(event: PointerEvent): void {
    // The button was let go outside, before the pointer was captured.
    if (event.buttons === 0) release(event)
    const last = pointers.get(event.pointerId)
    if (!last) return
    const now = pointOf(event)
    const by = { x: now.x - last.x, y: now.y - last.y }
    if (!isClaimed) {
      if (Math.abs(by.x) + Math.abs(by.y) <= CLAIM_DISTANCE) return
      claim()
      drag = gestures.beginDrag(last)
    }
    pointers.set(event.pointerId, now)
    const [first, second] = pointers.values()
    if (first && second) {
      movePinch(pointDistance(first, second))
    } else {
      drag ??= gestures.beginDrag()
      drag(by)
    }
  }

  function release({ pointerId }: PointerEvent): void {
    if (pointers.delete(pointerId)) drag = pinch = undefined
  }

  /** A short drag by finger still ends in a click. One made by the keyboard has no `detail`. */
  function click(event: MouseEvent): void {
    if (event.detail > 0 && (isClaimed || gestures.tap(pointOf(event)))) event.stopPropagation()
  }

  function wheel(event: WheelEvent): void {
    event.preventDefault()
    const pixels = event.deltaY * (event.deltaMode === event.DOM_DELTA_PIXEL ? 1 : WHEEL_LINE_PIXELS)
    gestures.wheel(Math.exp(-pixels * WHEEL_ZOOM_PER_PIXEL), pointOf(event))
  }

  const listeners = [
    ["pointerdown", press],
    ["pointermove", move],
    ["pointerup", release],
    ["pointercancel", release],
    ["click", click],
    ["wheel", wheel],
    // Focusing a star that is half cut off makes the browser scroll the surface from under its own drawing.
    ["scroll", () => surface.scrollTo(0, 0)],
  ] as [string, EventListener][]
  // React's own wheel listener is passive, and would let the page scroll along.
  for (const [name, listener] of listeners) surface.addEventListener(name, listener, { passive: false })
  return () => {
    for (const [name, listener] of listeners) surface.removeEventListener(name, listener)
  }
}
