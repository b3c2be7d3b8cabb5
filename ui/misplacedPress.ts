import { NavigationContext } from "expo-router/react-navigation"
import { use, useLayoutEffect, useRef } from "react"
import { getPageInFront, onNavigated } from "./navigation"

/** Two taps on one control that follow each other faster than this are one. */
const HURRIED_MS = 220

/** Nobody sees what has just come up, and decides to press it, in less time than this. */
const UNSEEN_MS = 400

/** The same for a list that has changed: its rows look alike, so it takes longer to see that they have moved. */
const UNREAD_MS = 1_000

/** No browser is busy for longer without a member's giving up. */
const LATEST_MS = 3_000

/** As far apart as two taps of one finger land. */
const SAME_PLACE = 40

/** As far as a hand moves the mouse between two clicks without meaning to. */
const TREMOR = 12

type Point = { pageX: number; pageY: number }
type Control = Pick<Element, "getBoundingClientRect" | "textContent">
type Press = Point & {
  control: Control
  /** Where the finger held the control, as its box is counted. */
  held: Point
  words: string | null
  at: number
  /** Whether it is the second of two, as a browser tells of a mouse's clicks. Without that, the time decides. */
  isSecond?: boolean
  takesFastTaps: boolean
  /** A slow device may take longer to do what was pressed for than a second tap takes to follow. */
  endedAt: number
  /** Another page has come in front since. */
  isLeft?: boolean
}

/** Since when something has been in sight, shared by all that came up with it. */
type Sight = { since: number }

let lastPress: Press | undefined
/** The last press of any control, also one that wasn't taken. */
let lastTap = { pageX: 0, pageY: 0, detail: 0, endedAt: Number.NEGATIVE_INFINITY }
let pauseMs = Number.POSITIVE_INFINITY

/** How long nothing had been pressed before the press that is now being taken. */
export const pauseBeforePress = (): number => pauseMs

/** The list that has changed last, and whether that took the control pressed before from its place. */
let listChange: { at: number; hasMovedPressed?: boolean } = { at: Number.NEGATIVE_INFINITY }
/** Of what the last control to be pressed, or its page, has left in sight by going. */
let uncovered: Sight = { since: Number.NEGATIVE_INFINITY }
let comingUp: Sight | undefined

/** For what is drawn now: nobody sees it before the next frame, which may be long in coming. */
function comeUp(): Sight {
  if (comingUp) return comingUp
  const sight = { since: Number.POSITIVE_INFINITY }
  comingUp = sight
  requestAnimationFrame(() => {
    sight.since = performance.now()
    comingUp = undefined
  })
  return sight
}

let pageInFront: string | undefined
onNavigated(() => {
  if (pageInFront === getPageInFront()) return
  pageInFront = getPageInFront()
  uncovered = comeUp()
  if (lastPress) lastPress.isLeft = true
})

const within = (least: number, value: number, most: number): number => Math.max(least, Math.min(value, most))

/** A control also takes a touch just beside its box. */
function heldAt(control: Control, { pageX, pageY }: Point): Point {
  const { left, right, top, bottom } = control.getBoundingClientRect()
  return { pageX: within(left, pageX, right), pageY: within(top, pageY, bottom) }
}

/** What React Native and a browser tell of a press. */
export type PressEvent = { currentTarget: unknown; nativeEvent: object }

/** A busy browser tells of a tap late, but knows when it was. Some count that by another clock than the page's. */
function timeOf(timeStamp = Number.POSITIVE_INFINITY): number {
  const now = performance.now()
  return now - LATEST_MS < timeStamp && timeStamp < now ? timeStamp : now
}

const distance = (one: Point, other: Point): number =>
  Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY)

/** Also of a press that won't be taken. */
function noteTap({ pageX = 0, pageY = 0, detail = 0, pointerType, timeStamp }: Partial<PointerEvent>) {
  const at = timeOf(timeStamp)
  pauseMs = at - lastTap.endedAt
  // A browser counts the clicks in one place, but begins anew after the third, and once the mouse has moved by 3 px.
  const moved = distance({ pageX, pageY }, lastTap)
  const isCountedAnew = lastTap.detail > 2 || (pauseMs < HURRIED_MS && moved > 0 && moved < TREMOR)
  lastTap = { pageX, pageY, detail, endedAt: at }
  const isCounted = pointerType === "mouse" && (detail > 1 || !isCountedAnew)
  return { at, isSecond: isCounted ? detail > 1 : undefined }
}

/** Undefined for a press by keyboard or screen reader, which meets its control wherever that is. */
function readPress(event: PressEvent | undefined, takesFastTaps: boolean): Press | undefined {
  const told: Partial<PointerEvent> = event?.nativeEvent ?? {}
  const { at, isSecond } = noteTap(told)
  const { pageX, pageY, detail } = told
  const control = event?.currentTarget as Control | undefined
  // A browser gives a place to the clicks of the keyboard and of `click()` too, but counts them as 0.
  if (!control || pageX === undefined || pageY === undefined || detail === 0) return undefined
  const held = heldAt(control, { pageX, pageY })
  return { control, pageX, pageY, held, words: control.textContent, at, isSecond, takesFastTaps, endedAt: at }
}

/** Whether a control is still where it was pressed, be it below a dialog. */
function isInPlace({ control, held }: Press): boolean {
  const { left, right, top, bottom } = control.getBoundingClientRect()
  return left <= held.pageX && held.pageX <= right && top <= held.pageY && held.pageY <= bottom
}

/** Whether a press is the second tap of a hurried two, or was meant for what has just gone from under the finger. */
function isMisplaced(press: Press, { since }: Sight): boolean {
  if (!lastPress || (press.takesFastTaps && lastPress.takesFastTaps)) return false
  const isHurried = (after: number, ms: number) => press.isSecond ?? press.at - after < ms
  if (press.control === lastPress.control)
    // With other words it does something else, such as what the first tap has only asked about.
    return isHurried(lastPress.endedAt, press.words === lastPress.words ? HURRIED_MS : UNSEEN_MS)
  if (distance(press, lastPress) >= SAME_PLACE) return false
  if (isHurried(Math.max(since, uncovered.since), UNSEEN_MS)) return true
  if (lastPress.isLeft) return false
  const hasMoved = () => lastPress !== undefined && !isInPlace(lastPress)
  if (press.at - listChange.at < UNREAD_MS && (listChange.hasMovedPressed ?? hasMoved())) return true
  return isHurried(lastPress.endedAt, UNSEEN_MS) && hasMoved()
}

const ALWAYS: Sight = { since: Number.NEGATIVE_INFINITY }

/**
 * Returns what runs a control's action, unless the press wasn't meant for it: what has just come up under the finger
 * takes none, and two taps in a hurry are one. `takesFastTaps` is for what the member steps through, tap after tap.
 */
export function useMeantPress(takesFastTaps = false) {
  const sight = useRef(ALWAYS)
  const ownPress = useRef<Press>(undefined)
  useLayoutEffect(() => {
    sight.current = comeUp()
    return () => {
      if (lastPress && lastPress === ownPress.current) uncovered = comeUp()
    }
  }, [])
  return (event: PressEvent | undefined, action: () => void): void => {
    const press = readPress(event, takesFastTaps)
    if (press && isMisplaced(press, sight.current)) return
    lastPress = press
    ownPress.current = press
    listChange = { at: Number.NEGATIVE_INFINITY }
    action()
    lastTap.endedAt = performance.now()
    if (press) press.endedAt = lastTap.endedAt
  }
}

/** Looks at once whether rows have moved: later the member may have scrolled, and see well where everything is. */
function noteListChange(): void {
  const change: typeof listChange = { at: performance.now() }
  listChange = change
  requestAnimationFrame(() => {
    change.hasMovedPressed = lastPress !== undefined && !isInPlace(lastPress)
  })
}

type ListChangeOptions = {
  /** Rows that are added at its end move nothing under a finger. */
  growsBelow?: boolean
}

/** Tells of rows that come, go or change places, and of a list that comes or goes as a whole. */
export function useListChange(keys: readonly string[] = [], { growsBelow = false }: ListChangeOptions = {}) {
  // Undefined outside the screens.
  const page = use(NavigationContext)
  const rows = keys.map((key) => `${key}\n`).join("")
  const shown = useRef("")
  useLayoutEffect(() => {
    const hasGrown = growsBelow && shown.current !== "" && rows.startsWith(shown.current)
    if (rows !== shown.current && !hasGrown && (page?.isFocused() ?? true)) noteListChange()
    shown.current = rows
  }, [rows, growsBelow, page])
  useLayoutEffect(() => noteListChange, [])
}
