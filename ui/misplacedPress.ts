import { NavigationContext } from "expo-router/react-navigation"
import { use, useLayoutEffect, useRef } from "react"
import type { GestureResponderEvent } from "react-native"
import { onNavigated } from "./navigation"

/** Nobody can read a list that has changed, and choose from it, in less time than this. */
const UNREAD_MS = 1_000

/** The same for a question that comes or goes: its buttons may lie where the last press was. */
const UNREAD_QUESTION_MS = 400

/** As far apart as two taps of one finger land. */
const SAME_PLACE = 40

type Point = { pageX: number; pageY: number }
type Control = Pick<Element, "getBoundingClientRect">
/** `held` is where the finger held the control, as its box is counted. */
type Press = Point & { control: Control; held: Point }

let lastPress: Press | undefined
let listChangedAt = Number.NEGATIVE_INFINITY
let questionChangedAt = Number.NEGATIVE_INFINITY

function noteListChange(): void {
  listChangedAt = performance.now()
}

/** Tells `isMisplaced` of a question that comes up or goes. */
export function noteQuestionChange(): void {
  questionChangedAt = performance.now()
}

// On another page, a press in the same place was meant.
onNavigated(() => {
  lastPress = undefined
})

const within = (least: number, value: number, most: number): number => Math.max(least, Math.min(value, most))

/** A control also takes a touch just beside its box. */
function heldAt(control: Control, { pageX, pageY }: Point): Point {
  const { left, right, top, bottom } = control.getBoundingClientRect()
  return { pageX: within(left, pageX, right), pageY: within(top, pageY, bottom) }
}

/** Undefined for a press by keyboard or screen reader, which meets its control wherever that is. */
function readPress(event: GestureResponderEvent | undefined): Press | undefined {
  const { pageX, pageY, detail } = (event?.nativeEvent ?? {}) as Partial<Point> & { detail?: number }
  const control = event?.currentTarget as unknown as Control | undefined
  // A browser gives a place to the clicks of the keyboard and of `click()` too, but counts them as 0.
  if (!control || pageX === undefined || pageY === undefined || detail === 0) return undefined
  return { control, pageX, pageY, held: heldAt(control, { pageX, pageY }) }
}

const isSamePlace = (one: Point, other: Point): boolean =>
  Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) < SAME_PLACE

/** Whether a control is still where it was pressed, be it below a dialog. */
function isInPlace({ control, held }: Press): boolean {
  const { left, right, top, bottom } = control.getBoundingClientRect()
  return left <= held.pageX && held.pageX <= right && top <= held.pageY && held.pageY <= bottom
}

/**
 * Whether a press was meant for what has just gone from under the finger: a list has changed or a question has come up or
 * gone, and where the member pressed last lies another control. Every other press is noted as the last one.
 */
export function isMisplaced(event: GestureResponderEvent | undefined): boolean {
  const press = readPress(event)
  const isUnread = performance.now() - listChangedAt < UNREAD_MS
  const isUnreadQuestion = performance.now() - questionChangedAt < UNREAD_QUESTION_MS
  if (
    press &&
    lastPress &&
    press.control !== lastPress.control &&
    isSamePlace(press, lastPress) &&
    (isUnreadQuestion || (isUnread && !isInPlace(lastPress)))
  )
    return true
  lastPress = press
  listChangedAt = Number.NEGATIVE_INFINITY
  return false
}

type ListChangeOptions = {
  /** Rows that are added at its end move nothing under a finger. */
  growsBelow?: boolean
}

/** Tells `isMisplaced` of rows that come, go or change places, and of a list that comes or goes as a whole. */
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
