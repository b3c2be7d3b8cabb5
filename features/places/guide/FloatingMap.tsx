import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { maritimeShadow } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { GuidePanel } from "./GuidePanel"
import { useGuide } from "./useGuide"

/** Between a floating panel's edge and what stands on it. */
export const FLOATING_SPACING = 8

type FloatingPanelProps = { testID?: string; style?: StyleProp<ViewStyle>; children: ReactNode }

/** Stays below the top bar while the page scrolls: at the right of a wide window, across a narrow one. */
export function FloatingPanel({ style, ...props }: FloatingPanelProps) {
  const { wide } = useGuide()
  return <GuidePanel {...props} style={[styles.floating, wide ? styles.wide : styles.narrow, style]} />
}

type FloatingMapProps = {
  title: string
  subtitle: string
  /** The subtitle names what the map points at. */
  isPointing?: boolean
  /** What screen readers hear after "展开" and "收起". */
  name: string
  collapsed: boolean
  onCollapsedChange: (collapsed: boolean) => void
  /** In the head, such as the switch of the map's variant. */
  control?: ReactNode
  /** The folding control has the same with "-toggle". */
  testID?: string
  /** The small map. */
  children: ReactNode
}

/** The map that follows the member down the list, and folds into a pill. */
export function FloatingMap(props: FloatingMapProps) {
  const { title, subtitle, isPointing, name, collapsed, onCollapsedChange, control, testID, children } = props
  const { accent } = useGuide()
  const toggle = (
    <Pressable
      testID={testID && `${testID}-toggle`}
      aria-label={`${collapsed ? "展开" : "收起"}${name}`}
      aria-expanded={!collapsed}
      onPress={() => onCollapsedChange(!collapsed)}
      style={styles.toggle}
    >
      {collapsed && (
        <Text variant="small" bold>
          地图缩略图
        </Text>
      )}
      <Text variant="caption" bold style={{ color: accent }}>
        {collapsed ? "展开⌄" : "收起⌃"}
      </Text>
    </Pressable>
  )
  if (collapsed) {
    return (
      <FloatingPanel testID={testID} style={styles.pill}>
        {toggle}
      </FloatingPanel>
    )
  }
  return (
    <FloatingPanel testID={testID}>
      <View style={styles.head}>
        <View style={styles.titles}>
          <Text variant="small" bold numberOfLines={1}>
            {title}
          </Text>
          <Text
            variant="caption"
            tone="dim"
            bold={isPointing}
            numberOfLines={1}
            style={isPointing && { color: accent }}
          >
            {subtitle}
          </Text>
        </View>
        {control}
        {toggle}
      </View>
      {children}
    </FloatingPanel>
  )
}

const styles = StyleSheet.create({
  floating: {
    position: "absolute",
    top: 8,
    zIndex: 20,
    gap: 6,
    padding: FLOATING_SPACING,
    ...maritimeShadow(0.22),
  },
  wide: { right: 28, width: 470 },
  narrow: { left: 12, right: 12 },
  pill: { left: "auto", width: 154, paddingVertical: 0, borderRadius: 999 },
  head: { flexDirection: "row", alignItems: "center", gap: 6 },
  titles: { flex: 1, paddingLeft: 6 },
  toggle: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 6,
  },
})
