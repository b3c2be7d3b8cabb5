import { useEffect, useEffectEvent, useRef } from "react"
import { type CellRendererProps, type LayoutChangeEvent, View } from "react-native"
import type * as Phone from "./ListCell"

/**
 * A browser's `onLayout` reports a change of size, never of place. FlatList would keep the old place of a row that was
 * moved by what stands above it, and leave a blank where that row belongs: so a row also reports when the list's
 * content changes its size.
 */
function PlacedCell({ onLayout, onFocusCapture, style, children }: CellRendererProps<unknown>) {
  const ref = useRef<View>(null)
  const report = useEffectEvent(({ offsetLeft, offsetTop, offsetWidth, offsetHeight }: HTMLElement) => {
    const layout = { x: offsetLeft, y: offsetTop, width: offsetWidth, height: offsetHeight }
    onLayout?.({ nativeEvent: { layout } } as LayoutChangeEvent)
  })
  useEffect(() => {
    const cell = ref.current as unknown as HTMLElement
    const observer = new ResizeObserver(() => {
      // A row that was just removed, or whose screen is hidden, would report that it lies at 0.
      if (cell.offsetParent) report(cell)
    })
    observer.observe(cell)
    if (cell.parentElement) observer.observe(cell.parentElement)
    return () => observer.disconnect()
  }, [])
  return (
    <View ref={ref} style={style} {...{ onFocusCapture }}>
      {children}
    </View>
  )
}

export const ListCell: typeof Phone.ListCell = PlacedCell
