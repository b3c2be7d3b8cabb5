import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from "react"
import {
  type LayoutChangeEvent,
  type LayoutRectangle,
  Platform,
  RefreshControl,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native"
import { MARITIME } from "./palette"
import { useResponsiveWidth } from "./useResponsiveViewport"

/** A covered page has no size in a browser. */
export const isCovered = ({ width }: LayoutRectangle): boolean => width === 0

/** What the tabs and a first entry take. */
const ENTRY_ROOM = 310

type TabbedScrollProps = ScrollViewProps & {
  ref?: Ref<ScrollView>
  /** Where FlatList puts what its own scroll view would make a `RefreshControl` of. */
  refreshing?: boolean | null
  onRefresh?: (() => void) | null
  /** Scrolls away. */
  heading: ReactNode
  /** Stay at the top, once the heading has gone. */
  tabs: ReactNode
  /** The chosen one. */
  current: string
  /** How much stands between the tabs and a tab's own entries, whichever is chosen. */
  sharedHeight?: number
}

/** For a list's `renderScrollComponent`: its page's heading and tabs scroll with it. */
export function TabbedScroll(props: TabbedScrollProps) {
  const { ref, refreshing, onRefresh, heading, tabs, current, sharedHeight = 0, ...scroll } = props
  const { style, contentContainerStyle, children, onLayout, onScroll, ...others } = scroll
  const view = useRef<ScrollView>(null)
  useImperativeHandle(ref, () => view.current as ScrollView)
  const offset = useRef(0)
  const [height, setHeight] = useState(0)
  const [headingEnd, setHeadingEnd] = useState(0)
  const [isStuck, setIsStuck] = useState(false)
  const windowWidth = useResponsiveWidth()
  const entriesStart = headingEnd + sharedHeight

  /** Another tab's entries begin where they can be seen, and the tabs stay below the finger if they can. */
  const showEntries = useEffectEvent((_of: string) => {
    const areInSight = entriesStart - offset.current < height - ENTRY_ROOM
    const y = areInSight ? Math.min(offset.current, entriesStart) : entriesStart
    if (y !== offset.current) view.current?.scrollTo({ y, animated: false })
  })
  const shown = useRef(current)
  useEffect(() => {
    if (current === shown.current) return
    shown.current = current
    showEntries(current)
  }, [current])

  return (
    <ScrollView
      {...others}
      ref={view}
      refreshControl={<RefreshControl refreshing={!!refreshing} onRefresh={onRefresh ?? undefined} />}
      stickyHeaderIndices={[1]}
      onLayout={(event: LayoutChangeEvent) => {
        const { layout } = event.nativeEvent
        if (!isCovered(layout)) setHeight(layout.height)
        onLayout?.(event)
      }}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y
        setIsStuck(offset.current > headingEnd)
        onScroll?.(event)
      }}
      style={[style, styles.clearOfTabs]}
      // Lets a list move that far whose entries are few, or not drawn yet.
      contentContainerStyle={[contentContainerStyle, { minHeight: height + entriesStart }]}
    >
      <View
        style={styles.heading}
        onLayout={({ nativeEvent: { layout } }) => {
          if (!isCovered(layout)) setHeadingEnd(layout.y + layout.height)
        }}
      >
        {heading}
      </View>
      <View style={styles.tabs}>
        <View
          style={[styles.band, { width: windowWidth, marginLeft: -windowWidth / 2 }, isStuck && styles.edge]}
        />
        {tabs}
      </View>
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // Above the tabs, which stick at 10: they would cut off its panel's shadow.
  heading: { zIndex: 11 },
  tabs: { paddingTop: 10, paddingBottom: 14 },
  // Entries pass below it. It spans the window, beyond the page's column.
  band: { position: "absolute", top: 0, bottom: 0, left: "50%", backgroundColor: MARITIME.paperSoft },
  edge: { borderBottomWidth: 1, borderBottomColor: MARITIME.line },
  // The browser scrolls to what has the focus: not to where the tabs cover it.
  clearOfTabs: Platform.OS === "web" ? ({ scrollPaddingTop: 76 } as ViewStyle) : {},
})
