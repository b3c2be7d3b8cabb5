import { createContext, type ReactNode, use, useLayoutEffect, useRef, useState } from "react"
import { StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { ACTION_BAR, ActionBar } from "./ActionBar"
import { PageScroll, type PageScrollProps } from "./Page"
import { useIsLow } from "./useIsLow"
import { useKeyboardTop } from "./useKeyboardTop"

type Sight = { scrolled: number; height: number; end: number }

const ActionsContext = createContext({
  /** Whether the place is still further down, so that its buttons stand in the bar. */
  isAhead: false,
  measure: (_changed: Partial<Sight>) => {},
  showInBar: (_actions: ReactNode) => {},
})

/** A page's scrolling content whose `ActionPlace` is in reach before the member has come to it. */
export function ActionScroll({ children, ...props }: PageScrollProps) {
  const room = useSafeAreaInsets().bottom + ACTION_BAR.below
  const isLow = useIsLow()
  const hasKeyboard = useKeyboardTop() < Number.POSITIVE_INFINITY
  const sight = useRef<Sight>({ scrolled: 0, height: 0, end: 0 })
  const [isBelow, setIsBelow] = useState(false)
  const [actions, setActions] = useState<ReactNode>(null)

  function measure(changed: Partial<Sight>): void {
    Object.assign(sight.current, changed)
    const { scrolled, height, end } = sight.current
    setIsBelow(height > 0 && end > scrolled + height - room)
  }

  const isAhead = isBelow && !isLow && !hasKeyboard
  return (
    <ActionsContext value={{ isAhead, measure, showInBar: setActions }}>
      <PageScroll
        {...props}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => measure({ height: nativeEvent.layout.height })}
        onScroll={({ nativeEvent }) => measure({ scrolled: nativeEvent.contentOffset.y })}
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
 * Stands directly in an `ActionScroll`, round the buttons for which the page is there. These are drawn anew when they
 * come to their place: what they remember belongs into the component that draws the `ActionPlace`.
 */
export function ActionPlace({ children }: { children: ReactNode }) {
  const { isAhead, measure, showInBar } = use(ActionsContext)
  const [height, setHeight] = useState<number>()
  useLayoutEffect(() => showInBar(isAhead ? children : null), [isAhead, children, showInBar])
  useLayoutEffect(() => () => showInBar(null), [showInBar])
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        setHeight(layout.height)
        measure({ end: layout.y + layout.height })
      }}
      style={isAhead && { height }}
    >
      {!isAhead && children}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { position: "absolute", left: 0, right: 0, bottom: 0 },
  actions: { flex: 1 },
})
