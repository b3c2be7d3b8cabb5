/*
 * Sets its children as a single text, small monospaced letters on an ink ground within a thin
 * brass border.
 */
import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { FONT } from "../fonts"
import { MARITIME } from "../palette"
import { Text } from "../Text"

type BrassPlateProps = { children?: ReactNode; style?: StyleProp<ViewStyle> }

/** A small name plate that hugs its text. */
export function BrassPlate({ children, style }: BrassPlateProps) {
  return (
    <View style={[styles.plate, style]}>
      <Text style={styles.text}>{children}</Text>
    </View>
  )
}

/**
 * flex-start keeps the plate from stretching across a column. The caller's style is applied after
 * it and may replace it, as ListHero does.
 */
const styles = StyleSheet.create({
  plate: {
    alignSelf: "flex-start",
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.ink,
  },
  text: { color: MARITIME.onDarkWarm, fontFamily: FONT.mono, fontSize: 9, letterSpacing: 1.8 },
})
