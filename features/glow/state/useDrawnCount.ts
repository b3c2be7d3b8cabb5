import { useState } from "react"
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native"

const ROWS_A_STEP = 30
const SCROLL_EVENT_MS = 100

/** How many rows of a long list are drawn, more of them towards its end: all at once would hold a phone up for seconds. */
export function useDrawnCount(total: number) {
  const [drawn, setDrawn] = useState(ROWS_A_STEP)

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    const below = contentSize.height - contentOffset.y - layoutMeasurement.height
    if (drawn < total && below < 3 * layoutMeasurement.height) setDrawn(drawn + ROWS_A_STEP)
  }

  return { drawn, scroll: { onScroll, scrollEventThrottle: SCROLL_EVENT_MS } }
}
