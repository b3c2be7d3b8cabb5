/*
 * Draws a round gold badge with one character, hidden from screen readers and not scaled with the
 * system font, because its size is fixed.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

export function Emblem() {
  return (
    <View aria-hidden style={styles.rim}>
      <View style={styles.face}>
        <Text variant="display" tone="gold" allowFontScaling={false}>
          漾
        </Text>
      </View>
    </View>
  )
}

/**
 * A radius far above half the width makes both views circles. Inside the rim's 64, two borders of
 * 1 and two paddings of 3 leave 56 for the face.
 */
const ring = { borderRadius: 999, borderWidth: 1 }

const styles = StyleSheet.create({
  rim: {
    ...ring,
    width: 64,
    height: 64,
    padding: 3,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.ink,
  },
  face: {
    ...ring,
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    borderColor: MARITIME.frameOnDark,
  },
})
