/*
 * Wraps its children in a view that fills the screen and reports touches as activity, using the
 * capture handlers that React Native asks from the outermost view inward.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { nativeUserActivity } from "@/core/activity/userActivity"

/** Sees every touch on its way down and claims none. */
function noteTouch(): false {
  nativeUserActivity.markActivity()
  // True would make this view the responder and keep the touch from the buttons below.
  return false
}

export function NativeUserActivityBoundary({ children }: { children: ReactNode }) {
  return (
    <View
      collapsable={false}
      onStartShouldSetResponderCapture={noteTouch}
      onMoveShouldSetResponderCapture={noteTouch}
      style={styles.whole}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ whole: { flex: 1 } })
