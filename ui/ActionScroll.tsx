/*
 * Shows a page's main buttons in a bar at the lower edge until the member has scrolled to their
 * place. `ActionPlace` hands its buttons up through the context, and `ActionScroll` draws them in
 * the bar while the place is ahead. Layout, scrolling and changes of the content each update one
 * part of the measures, from which it is decided anew whether the place is out of sight. The
 * buttons are drawn either in the bar or in their place, and the place keeps its height meanwhile.
 */
import {
  createContext,
  type ReactNode,
  type Ref,
  use,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from "react"
import { type ScrollView, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { ACTION_BAR, ActionBar } from "./ActionBar"
import { ActionLine, type ActionPlaceProps, placeArea } from "./ActionLine"
import { PageScroll, type PageScrollProps } from "./Page"
import { useIsLow } from "./useIsLow"
import { useKeyboardTop } from "./useKeyboardTop"
import { useScrollToSection } from "./useScrollToSection"

/**
 * How far the content is scrolled, how high the visible part is, and where the place ends, counted
 * from the top of the content.
 */
type Sight = { scrolled: number; height: number; end: number }

/**
 * With these defaults an `ActionPlace` outside an `ActionScroll` simply draws its buttons where it
 * stands.
 */
const ActionsContext = createContext({
  /** Whether the place is still further down, so that its buttons stand in the bar. */
  isAhead: false,
  placeRef: undefined as Ref<View> | undefined,
  measurePlace: () => {},
  showInBar: (_actions: ReactNode) => {},
})

/**
 * A page's scrolling content whose `ActionPlace` is in reach before the member has come to it. Also for a list's
 * `renderScrollComponent`, without a `gap`.
 */
export function ActionScroll({
  ref,
  children,
  onLayout,
  onScroll,
  onContentSizeChange,
  ...props
}: PageScrollProps) {
  const room = useSafeAreaInsets().bottom + ACTION_BAR.below
  const isLow = useIsLow()
  const hasKeyboard = useKeyboardTop() < Number.POSITIVE_INFINITY
  const { scrollRef, sectionRef, measureSection } = useScrollToSection<"place">()
  useImperativeHandle(ref, () => scrollRef.current as ScrollView)
  // A ref, since it changes with every scroll event; only a change of `isBelow` has to draw the
  // page again.
  const sight = useRef<Sight>({ scrolled: 0, height: 0, end: 0 })
  const [isBelow, setIsBelow] = useState(false)
  const [actions, setActions] = useState<ReactNode>(null)

  function see(changed: Partial<Sight>): void {
    Object.assign(sight.current, changed)
    const { scrolled, height, end } = sight.current
    // Before the first layout the height is 0 and nothing counts as below. With a height of 600, a
    // room of 42 and a place that ends at 700, the bar stands while less than 142 is scrolled: 700
    // > 142 + 600 - 42 no longer holds.
    setIsBelow(height > 0 && end > scrolled + height - room)
  }
  const measurePlace = () => measureSection("place", (top, height) => see({ end: top + height }))

  const isAhead = isBelow && !isLow && !hasKeyboard
  return (
    <ActionsContext value={{ isAhead, placeRef: sectionRef("place"), measurePlace, showInBar: setActions }}>
      <PageScroll
        scrollEventThrottle={16}
        {...props}
        ref={scrollRef}
        onLayout={(event) => {
          see({ height: event.nativeEvent.layout.height })
          onLayout?.(event)
        }}
        onScroll={(event) => {
          see({ scrolled: event.nativeEvent.contentOffset.y })
          onScroll?.(event)
        }}
        onContentSizeChange={(width, height) => {
          // Content that grows or shrinks above the place moves it without a scroll or a layout of
          // its own.
          measurePlace()
          onContentSizeChange?.(width, height)
        }}
      >
        {children}
      </PageScroll>
      {isAhead && !!actions && <Bar>{actions}</Bar>}
    </ActionsContext>
  )
}

function Bar({ children }: { children: ReactNode }) {
  return (
    <View style={styles.bar}>
      <ActionBar>
        <View style={styles.actions}>{children}</View>
      </ActionBar>
    </View>
  )
}

/**
 * Stands in an `ActionScroll`, round the buttons for which the page is there. These are drawn anew when they come to their
 * place: what they remember belongs into the component that draws the `ActionPlace`.
 */
export function ActionPlace({ children, beside }: ActionPlaceProps) {
  const { isAhead, placeRef, measurePlace, showInBar } = use(ActionsContext)
  const [height, setHeight] = useState<number>()
  // Runs before the phone paints, so the buttons don't vanish for a moment between place and bar.
  // When the place is reached it sends false, which empties the bar. Drawing the bar leaves
  // `children` as they were, so the effect doesn't set itself off again.
  useLayoutEffect(
    () =>
      showInBar(
        isAhead && (
          <ActionLine isInBar beside={beside}>
            {children}
          </ActionLine>
        ),
      ),
    [isAhead, children, beside, showInBar],
  )
  // Kept apart from the effect above: as its cleanup, this would empty the bar at every change of
  // the buttons, not just when the place goes away.
  useLayoutEffect(() => () => showInBar(null), [showInBar])
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        // Remembered for the time when the buttons are in the bar. Without it the empty place
        // would collapse, the content would get shorter and the measured end would jump.
        setHeight(layout.height)
        measurePlace()
      }}
      style={isAhead && { height }}
    >
      <View ref={placeRef} collapsable={false} style={placeArea(beside)} />
      {!isAhead && children}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { position: "absolute", left: 0, right: 0, bottom: 0 },
  actions: { flex: 1 },
})
