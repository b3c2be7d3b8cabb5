/*
 * Draws the round button that calls `goBack`, with a label in two languages for screen readers in
 * place of the bare chevron.
 */
import { StyleSheet } from "react-native"
import { goBack } from "../navigation"
import { Pressable } from "../Pressable"
import { MARITIME } from "../palette"
import { Text } from "../Text"
import { useOwnTexts } from "../texts/locale"

export function BackButton({ size }: { size: number }) {
  const t = useOwnTexts({ back: ["返回", "Back"] })
  return (
    <Pressable
      aria-label={t.back}
      hitSlop={10}
      takesFastTaps
      onPress={() => goBack()}
      style={[styles.circle, { width: size, height: size }]}
    >
      <Text allowFontScaling={false} style={styles.chevron}>
        ‹
      </Text>
    </Pressable>
  )
}

/**
 * The radius is larger than half of any `size` in use, which keeps the button round. The chevron
 * has fixed measures and ignores the system's text size, because the circle doesn't grow with it.
 */
const styles = StyleSheet.create({
  circle: {
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 999,
    borderWidth: 1,
    borderColor: MARITIME.frame,
  },
  chevron: { marginTop: -3, color: MARITIME.ink, fontSize: 22, lineHeight: 24 },
})
