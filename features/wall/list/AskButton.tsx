/*
 * A floating button that places itself by the window's width and the safe area, and leaves the
 * action to its caller.
 */
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Button } from "@/ui/Button"
import { maritimeShadow } from "@/ui/palette"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"

const ROOMY_WINDOW = 520

/** Floats over the wall's lower right corner. */
export function AskButton({ onPress }: { onPress: () => void }) {
  const right = useResponsiveWidth() >= ROOMY_WINDOW ? 26 : 18
  // The inset is added to the margin: an inset of 34 gives 60, none gives 26.
  const bottom = 26 + useSafeAreaInsets().bottom
  return (
    <Button
      icon="add"
      label="问所有人"
      description="发帖 · 问所有人"
      onPress={onPress}
      style={[styles.button, { right, bottom }]}
    />
  )
}

const styles = StyleSheet.create({
  button: {
    position: "absolute",
    minHeight: 48,
    paddingHorizontal: 18,
    borderRadius: 24,
    ...maritimeShadow(0.3),
  },
})
