import { useEffect, useRef, useState } from "react"
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent, View } from "react-native"

/** Where the sought view comes to stand, as a share of the list's height. */
const VIEW_POSITION = 0.12
const STEP_MS = 50
/** Rows around it are still being drawn when it first stands right. */
const STEADY_STEPS = 3
const MOST_STEPS = 200
/** The catalog's entry panel fills the first screen. */
const FIRST_ROWS = 2

/** React Native's types leave out the scroll view's own node and its content, which both builds give. */
type Scroller = View & { getInnerViewRef(): View | null }

/** Without an index the view lies in the list's header. */
export type Sought = {
  /** Each is sought once. */
  key: string
  index?: number
  /** False while something is still to come that makes the rows grow, and with them moves the view. */
  isSettled: boolean
}

/**
 * Scrolls a list to the view that is given `soughtRef`. A list scrolls no further than the rows it has drawn, so all those
 * before a sought row are drawn at once. In a browser their places may be out of date, so it measures anew each time.
 */
export function useBringIntoSight<Item>(sought: Sought | undefined) {
  const listRef = useRef<FlatList<Item>>(null)
  const soughtRef = useRef<View>(null)
  const offset = useRef(0)
  const [reached, setReached] = useState<{ key: string; isSettled: boolean; offset: number }>()
  const { key, index, isSettled = false } = sought ?? {}
  const last = key === reached?.key ? reached : undefined
  const isDone = key === undefined || (!!last && (last.isSettled || !isSettled))
  const restedAt = last?.offset

  useEffect(() => {
    if (isDone) return
    const finish = () => setReached({ key, isSettled, offset: offset.current })
    const progress = { steps: 0, steady: 0, top: -1 }
    const timer = setInterval(() => {
      progress.steps += 1
      // Whoever has scrolled on is reading something else. Not asked any sooner: a scroll is told of a frame later.
      const hasLeft = restedAt !== undefined && Math.abs(offset.current - restedAt) > 1
      if (progress.steps === 1 && hasLeft) return finish()
      if (progress.steady >= STEADY_STEPS || progress.steps > MOST_STEPS) return finish()
      if (!listRef.current || !soughtRef.current) return
      alignWith(listRef.current, soughtRef.current, (top) => {
        progress.steady = top === progress.top ? progress.steady + 1 : 0
        progress.top = top
      })
    }, STEP_MS)
    return () => clearInterval(timer)
  }, [isDone, key, isSettled, restedAt])

  const drawnFirst = isDone || index === undefined ? FIRST_ROWS : Math.max(FIRST_ROWS, index + 1)
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y
  }
  return {
    soughtRef,
    // Small batches keep scrolling smooth.
    listProps: {
      ref: listRef,
      initialNumToRender: drawnFirst,
      maxToRenderPerBatch: 2,
      windowSize: 7,
      onScroll,
    },
  }
}

function alignWith<Item>(list: FlatList<Item>, view: View, onAligned: (top: number) => void): void {
  const scroller = list.getNativeScrollRef() as Scroller | null
  const content = scroller?.getInnerViewRef()
  if (!scroller || !content) return
  scroller.measure((_x, _y, _width, height) => {
    // A tab that is not in front has no size.
    if (!height) return
    view.measureLayout(content, (_left, top) => {
      list.scrollToOffset({ offset: Math.max(0, top - height * VIEW_POSITION), animated: false })
      onAligned(top)
    })
  })
}
