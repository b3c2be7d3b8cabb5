/*
 * Sets the contract between the list's scroll events and the end follower, and reduces an event to
 * the three vertical lengths the follower reckons with.
 */
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native"
import type { EndFollower, ScrollMetrics } from "./endFollower"

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>

/** The list's scroll handlers that tell the follower where the member drags it. */
type DragReports = {
  onScroll(event: ScrollEvent): void
  /**
   * The drag handlers are optional because the browser's version returns `onScroll` alone and
   * infers drags from it.
   */
  onScrollBeginDrag?(event: ScrollEvent): void
  onScrollEndDrag?(event: ScrollEvent): void
}

export type CreateDragReports = (follower: EndFollower) => DragReports

export const metricsOf = ({ nativeEvent }: ScrollEvent): ScrollMetrics => ({
  offset: nativeEvent.contentOffset.y,
  visible: nativeEvent.layoutMeasurement.height,
  content: nativeEvent.contentSize.height,
})
