import type { ReactNode, Ref } from "react"
import {
  RefreshControl,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from "react-native"
import { MARITIME } from "@/ui/palette"

type InboxScrollProps = ScrollViewProps & {
  ref?: Ref<ScrollView>
  /** Where FlatList puts what its own scroll view would make a `RefreshControl` of. */
  refreshing?: boolean | null
  onRefresh?: (() => void) | null
  /** Scrolls away. */
  heading: ReactNode
  headingRoom: ViewProps
  /** Stays at the top, once the heading has gone. */
  tabs: ReactNode
  isLow: boolean
}

/**
 * What the inbox's list scrolls in. In a low window that holds the heading and the tabs, too; the entries are the same
 * views either way, so a window that grows or shrinks draws none of them anew.
 */
export function InboxScroll(props: InboxScrollProps) {
  const { refreshing, onRefresh, heading, headingRoom, tabs, isLow, style, children, ...scroll } = props
  return (
    <ScrollView
      {...scroll}
      refreshControl={<RefreshControl refreshing={!!refreshing} onRefresh={onRefresh ?? undefined} />}
      stickyHeaderIndices={isLow ? [1] : []}
      style={[style, isLow && styles.clearOfTabs]}
    >
      {isLow && (
        <View {...headingRoom} style={styles.heading}>
          {heading}
        </View>
      )}
      {isLow && <View style={styles.tabs}>{tabs}</View>}
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  heading: { paddingTop: 6 },
  // Entries pass below them, with their shadows.
  tabs: {
    marginHorizontal: -8,
    paddingHorizontal: 8,
    paddingTop: 10,
    paddingBottom: 14,
    backgroundColor: MARITIME.paperSoft,
  },
  // The browser scrolls to what has the focus: not to where the tabs cover it.
  clearOfTabs: { scrollPaddingTop: 76 } as ViewStyle,
})
