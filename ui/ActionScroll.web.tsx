import { useEffect, useRef, useState } from "react"
import { StyleSheet, View, type ViewStyle } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { ACTION_BAR } from "./ActionBar"
import { ActionLine, placeArea } from "./ActionLine"
import type * as Phone from "./ActionScroll"
import { PageScroll } from "./Page"
import { useIsLow } from "./useIsLow"

/** About the bar's height, with a button of two lines. */
const BAR_ROOM = 92

export const ActionScroll: typeof Phone.ActionScroll = ({ style, ...props }) => {
  // The browser scrolls to what has the focus: not to where the bar covers it.
  const clearOfBar = { scrollPaddingBottom: useSafeAreaInsets().bottom + BAR_ROOM } as ViewStyle
  return <PageScroll {...props} style={[style, !useIsLow() && clearOfBar]} />
}

/** Sticks by the browser's own means, so the buttons keep their turn for the keyboard and for screen readers. */
export const ActionPlace: typeof Phone.ActionPlace = ({ children, beside }) => {
  const bottom = useSafeAreaInsets().bottom + ACTION_BAR.below
  const hasRoom = !useIsLow()
  const ref = useRef<View>(null)
  const [isAhead, setIsAhead] = useState(false)

  useEffect(() => {
    const area = ref.current as unknown as Element
    // While the place sticks, it reaches a pixel over the edge that is watched.
    const observer = new IntersectionObserver(
      ([entry]) =>
        setIsAhead(!!entry?.rootBounds && entry.boundingClientRect.bottom > entry.rootBounds.bottom),
      { root: scrollerOf(area), rootMargin: `0px 0px -${bottom + 1}px`, threshold: [0, 1] },
    )
    observer.observe(area)
    return () => observer.disconnect()
  }, [bottom])

  const isInBar = hasRoom && isAhead
  const area = placeArea(beside)
  return (
    <View style={hasRoom && [styles.place, { bottom }]}>
      <View ref={ref} style={area} />
      {isInBar && <View style={[ACTION_BAR.band, styles.band, { bottom: Number(area.bottom) - bottom }]} />}
      <ActionLine beside={beside} isInBar={isInBar}>
        {children}
      </ActionLine>
    </View>
  )
}

function scrollerOf(element: Element): Element | null {
  const parent = element.parentElement
  return !parent || /auto|scroll/.test(getComputedStyle(parent).overflowY) ? parent : scrollerOf(parent)
}

const styles = StyleSheet.create({
  place: { position: "sticky" as ViewStyle["position"], zIndex: 1 },
  // Spans the window, beyond the page's column.
  band: {
    position: "absolute",
    top: -ACTION_BAR.above,
    left: "calc(50% - 50vw)" as ViewStyle["left"],
    width: "100vw" as ViewStyle["width"],
  },
})
