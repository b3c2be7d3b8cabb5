import { type Ref, useRef } from "react"
import { type PointerEvent, ScrollView, type ScrollViewProps, StyleSheet, type ViewStyle } from "react-native"
import { useColumnMargin } from "./Column"

/** A press that moves less is still a press. */
const LEAST_DRAG = 5
const MAIN_BUTTON = 1

type SidewaysScrollProps = ScrollViewProps & {
  ref?: Ref<ScrollView>
  /** How far the content stands from the edge that the row runs to: a panel's inner spacing. Without it, that of the column. */
  inset?: number
}

const keepFromRow = (click: Event) => click.stopPropagation()

/**
 * A row that runs out of the window or the panel, without a scroll bar; its content lines up with what stands above and below.
 * A finger drags it by itself; a mouse doesn't.
 */
export function SidewaysScroll({ inset, style, contentContainerStyle, ...props }: SidewaysScrollProps) {
  const columnMargin = useColumnMargin()
  const margin = inset ?? columnMargin
  /** What the mouse holds, by its distance from the row's start. */
  const grip = useRef<number>(undefined)

  function grab({ nativeEvent, currentTarget }: PointerEvent) {
    const row = currentTarget as unknown as HTMLElement
    row.removeEventListener("click", keepFromRow, true)
    const isDraggable = nativeEvent.pointerType === "mouse" && row.scrollWidth > row.clientWidth
    grip.current = isDraggable ? row.scrollLeft + nativeEvent.clientX : undefined
  }
  /** Outside the row, where the next press may pass over it. */
  function letGo() {
    grip.current = undefined
  }
  function drag({ nativeEvent: { buttons, clientX, pointerId }, currentTarget }: PointerEvent) {
    if (buttons !== MAIN_BUTTON) letGo()
    if (grip.current === undefined) return
    const row = currentTarget as unknown as HTMLElement
    const offset = grip.current - clientX
    if (!row.hasPointerCapture(pointerId)) {
      if (Math.abs(offset - row.scrollLeft) < LEAST_DRAG) return
      // From now on nothing in the row is pressed.
      row.setPointerCapture(pointerId)
      // WebKit clicks what the mouse is over all the same.
      row.addEventListener("click", keepFromRow, { capture: true, once: true })
    }
    row.scrollLeft = offset
  }

  return (
    <ScrollView
      {...props}
      horizontal
      showsHorizontalScrollIndicator={false}
      onPointerDown={grab}
      onPointerMove={drag}
      onPointerUp={letGo}
      style={[styles.row, { marginHorizontal: -margin }, style]}
      contentContainerStyle={[{ paddingHorizontal: margin }, contentContainerStyle]}
    />
  )
}

const styles = StyleSheet.create({ row: { userSelect: "none" } as ViewStyle })
