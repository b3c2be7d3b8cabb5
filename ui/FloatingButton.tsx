import { StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { ACTION_BAR } from "./ActionBar"
import { Button, type ButtonProps } from "./Button"
import { maritimeShadow } from "./palette"
import { useResponsiveWidth } from "./useResponsiveViewport"

const ROOMY_WINDOW = 520

/** Always in reach at a list's lower right. It stands on ground of its own, so that it covers none of the list's buttons. */
export function FloatingButton(props: ButtonProps) {
  const paddingHorizontal = useResponsiveWidth() >= ROOMY_WINDOW ? 26 : 18
  const paddingBottom = 26 + useSafeAreaInsets().bottom
  return (
    <View style={[ACTION_BAR.band, styles.band, { paddingHorizontal, paddingBottom }]}>
      <Button {...props} style={styles.button} />
    </View>
  )
}

const styles = StyleSheet.create({
  band: { alignItems: "flex-end" },
  button: { minHeight: 48, paddingHorizontal: 18, borderRadius: 24, ...maritimeShadow(0.3) },
})
