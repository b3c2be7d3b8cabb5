import { SafeAreaInsetsContext, useSafeAreaInsets } from "react-native-safe-area-context"
import { ActionScroll } from "./ActionScroll"
import type { PageScrollProps } from "./Page"

type ActionListScrollProps = PageScrollProps & {
  /** Where FlatList puts what its own scroll view would make a `RefreshControl` of. */
  refreshing?: boolean | null
  onRefresh?: (() => void) | null
}

/** An `ActionScroll` for a tab's list, as its `renderScrollComponent`. */
export function ActionListScroll({ refreshing, onRefresh, ...scroll }: ActionListScrollProps) {
  // The tabs below it keep clear of the phone's lower edge.
  const insets = { ...useSafeAreaInsets(), bottom: 0 }
  const refresh = onRefresh ? { isRefreshing: !!refreshing, onRefresh } : undefined
  return (
    <SafeAreaInsetsContext value={insets}>
      <ActionScroll {...scroll} gap={0} refresh={refresh} />
    </SafeAreaInsetsContext>
  )
}
