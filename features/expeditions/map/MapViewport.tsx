/*
 * Shows a window onto a larger canvas by nesting a horizontal scroller in a vertical one. The
 * scrollers report their offsets into a ref, a mouse drag starts from those offsets, and both the
 * drag and the `centre` handle move the canvas through `scrollTo`. The measured width goes up
 * through `onWidth` and comes back as part of `frame`.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from "react"
import { type PointerEvent, ScrollView, StyleSheet, View } from "react-native"
import type { CampusMapPoint } from "@/features/campusMap/mapSpace"
import { MARITIME } from "@/ui/palette"
import { centringOffset, type Size } from "./mapModel"

export type MapViewportHandle = { centre: (point: CampusMapPoint) => void }

type MapViewportProps = {
  ref: Ref<MapViewportHandle>
  frame: Size
  canvas: Size
  onWidth: (width: number) => void
  children: ReactNode
}

const SCROLLER = {
  nestedScrollEnabled: true,
  showsHorizontalScrollIndicator: false,
  showsVerticalScrollIndicator: false,
  scrollEventThrottle: 16,
}
/**
 * The value of `buttons` while the main button alone is held; it is a bit mask, so two buttons
 * together give another number.
 */
const MAIN_BUTTON = 1

/** The frame in which the canvas is moved both ways. Moving it draws nothing anew. */
export function MapViewport({ ref, frame, canvas, onWidth, children }: MapViewportProps) {
  const across = useRef<ScrollView>(null)
  const down = useRef<ScrollView>(null)
  const offset = useRef({ x: 0, y: 0 })
  /** The spot of the canvas that the mouse holds. */
  const grip = useRef<{ x: number; y: number }>(undefined)

  function scrollTo({ x, y }: { x: number; y: number }, { animated }: { animated: boolean }) {
    across.current?.scrollTo({ x, animated })
    down.current?.scrollTo({ y, animated })
  }
  // Without a dependency list the handle is rebuilt on each render, so `centre` uses the current
  // canvas and frame sizes.
  useImperativeHandle(ref, () => ({
    centre: (point) => scrollTo(centringOffset(point, canvas, frame), { animated: true }),
  }))

  // A finger drags a scroller by itself; a mouse doesn't.
  function grab({ nativeEvent: { pointerType, clientX, clientY } }: PointerEvent) {
    // Adding the offset gives the canvas spot under the mouse. Grabbed at x 40 with offset 100,
    // the grip is 140; moving to 30 then scrolls to 110.
    if (pointerType === "mouse")
      grip.current = { x: offset.current.x + clientX, y: offset.current.y + clientY }
  }
  function drag({ nativeEvent: { buttons, clientX, clientY } }: PointerEvent) {
    // A release outside the frame isn't seen here, so the next move without the button lets go.
    if (buttons !== MAIN_BUTTON) grip.current = undefined
    if (grip.current)
      scrollTo({ x: grip.current.x - clientX, y: grip.current.y - clientY }, { animated: false })
  }

  return (
    <View
      testID="expedition-map-frame"
      onLayout={({ nativeEvent: { layout } }) => {
        // Differences of up to one unit are ignored, so rounding in the layout can't set off one
        // render after another; a width of 0 is not taken as a measurement.
        if (layout.width > 0 && Math.abs(layout.width - frame.width) > 1) onWidth(layout.width)
      }}
      onPointerDown={grab}
      onPointerMove={drag}
      style={[styles.frame, { height: frame.height }]}
    >
      <ScrollView
        {...SCROLLER}
        ref={down}
        onScroll={({ nativeEvent }) => {
          offset.current.y = nativeEvent.contentOffset.y
        }}
        contentContainerStyle={[styles.middle, { minHeight: frame.height }]}
      >
        <ScrollView
          {...SCROLLER}
          ref={across}
          horizontal
          onScroll={({ nativeEvent }) => {
            offset.current.x = nativeEvent.contentOffset.x
          }}
          style={styles.across}
          contentContainerStyle={[styles.middle, { minWidth: frame.width }]}
        >
          {children}
        </ScrollView>
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: "hidden", borderRadius: 8, backgroundColor: MARITIME.paperDeep, userSelect: "none" },
  across: { flexGrow: 0 },
  middle: { justifyContent: "center" },
})
