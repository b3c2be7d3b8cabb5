import { useEffect, useRef, useState } from "react"
import type { FlatList, FlatListProps, View } from "react-native"

/** Where the sought view comes to stand, as a share of the list's height. */
const VIEW_POSITION = 0.12
const STEP_MS = 50
/** Rows around it are still being drawn when it first stands right. */
const STEADY_STEPS = 3
const MOST_STEPS = 200

/** Small batches keep scrolling smooth; large ones get to a far row sooner. */
const BATCHES = {
  resting: { maxToRenderPerBatch: 2, windowSize: 7 },
  seeking: { maxToRenderPerBatch: 20, windowSize: 21 },
}

/** React Native's types leave out the scroll view's own node and its content, which both builds give. */
type Scroller = View & { getInnerViewRef(): View | null }

/** Each key is sought once. Without an index the view lies in the list's header. */
export type Sought = { key: string; index?: number }

/**
 * Scrolls a list to the view that is given `soughtRef`. A list scrolls no further than the rows it has measured, so the
 * way to a far row takes many steps; in a browser their places may be out of date, so the last ones measure anew.
 */
export function useBringIntoSight<Item>(sought: Sought | undefined) {
  const listRef = useRef<FlatList<Item>>(null)
  const soughtRef = useRef<View>(null)
  const [reachedKey, setReachedKey] = useState<string>()
  const key = sought?.key === reachedKey ? undefined : sought?.key
  const index = sought?.index

  useEffect(() => {
    if (key === undefined) return
    const progress = { steps: 0, steady: 0, top: -1 }
    const timer = setInterval(() => {
      progress.steps += 1
      if (progress.steady >= STEADY_STEPS || progress.steps > MOST_STEPS) return setReachedKey(key)
      const list = listRef.current
      if (list && soughtRef.current) {
        alignWith(list, soughtRef.current, (top) => {
          progress.steady = top === progress.top ? progress.steady + 1 : 0
          progress.top = top
        })
      } else if (index !== undefined) {
        list?.scrollToIndex({ index, viewPosition: VIEW_POSITION, animated: false })
      }
    }, STEP_MS)
    return () => clearInterval(timer)
  }, [key, index])

  const onScrollToIndexFailed: FlatListProps<Item>["onScrollToIndexFailed"] = ({
    highestMeasuredFrameIndex,
  }) => listRef.current?.scrollToIndex({ index: highestMeasuredFrameIndex, animated: false })

  return {
    soughtRef,
    listProps: { ref: listRef, onScrollToIndexFailed, ...BATCHES[key === undefined ? "resting" : "seeking"] },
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
