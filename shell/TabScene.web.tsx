import { type ReactNode, useState } from "react"
import { StyleSheet, View, type ViewStyle } from "react-native"
import { useIsFocused } from "@/ui/navigation"

/**
 * In a browser the navigator leaves every visited tab behind the one in front: each way back to the tabs would lay out
 * and paint them all, and the Tab key would walk through them. Unlike `display: none`, this keeps what was measured.
 */
export function TabScene({ children }: { children: ReactNode }): ReactNode {
  const isInFront = useIsFocused()
  // A tab that is drawn ahead, while the finger is still down, is laid out ahead too.
  const [wasInFront, setWasInFront] = useState(isInFront)
  if (isInFront && !wasInFront) setWasInFront(true)
  return <View style={[styles.scene, wasInFront && !isInFront && styles.resting]}>{children}</View>
}

const styles = StyleSheet.create({
  scene: { flex: 1 },
  resting: { contentVisibility: "hidden" } as ViewStyle,
})
