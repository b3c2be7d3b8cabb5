/*
 * Draws a bordered box with a hard offset shadow, pressable only when it is given an onPress. The
 * remaining props, children and testID, go to whichever box is drawn.
 */
import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"

type ShadowCardProps = {
  offset?: number
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  testID?: string
  children: ReactNode
}

/** A white box over a black block, onto which it sinks while it is pressed. */
export function ShadowCard({ offset = 5, onPress, style, ...props }: ShadowCardProps) {
  const box = [styles.box, style]
  // Transforms take no room in the layout, so the margins reserve the space into which the block
  // is shifted.
  return (
    <View style={{ marginRight: offset - 1, marginBottom: offset }}>
      <View style={[styles.block, { transform: [{ translateX: offset - 1 }, { translateY: offset }] }]} />
      {onPress ? (
        <Pressable {...props} onPress={onPress} style={box} pressedStyle={styles.sunk} />
      ) : (
        <View {...props} style={box} />
      )}
    </View>
  )
}

/**
 * The sunk shift covers the block exactly at the default offset: 5 - 1 = 4 to the right and 5
 * down.
 */
const styles = StyleSheet.create({
  block: { ...StyleSheet.absoluteFill, backgroundColor: MARITIME.nearBlack },
  box: { padding: 12, borderWidth: 2, borderColor: MARITIME.ink, backgroundColor: MARITIME.surface },
  sunk: { transform: [{ translateX: 4 }, { translateY: 5 }] },
})
