/*
 * Draws a round button around the glyph it is given, and with `accent` turns it red, with a pale
 * ring and a small badge. The pressable area is `hit` wide and the visible circle inside it has
 * its own size, both taken from the bar's sizes. What the badge means is told to screen readers by
 * `hint`.
 */
import { type ReactNode, useId } from "react"
import { StyleSheet, View } from "react-native"
import { FONT } from "../fonts"
import { Pressable } from "../Pressable"
import { MARITIME, withAlpha } from "../palette"
import { Text } from "../Text"
import { useOwnTexts } from "../texts/locale"
import { barSizes } from "./sizeClass"

type HdrIconProps = {
  onPress: () => void
  children: ReactNode
  /** Draws the mark of something new. */
  accent?: boolean
  label: string
  hint?: string
  narrow?: boolean
}

/** A circular button of the top bar. */
export function HdrIcon({ onPress, children, accent = false, label, hint, narrow = false }: HdrIconProps) {
  const t = useOwnTexts({ new: ["新", "NEW"] })
  // Only narrow or not is known here, so the icons of a wide bar get the regular sizes.
  const { hit, circle } = barSizes(narrow ? "narrow" : "regular")
  const markId = useId()
  // `aria-describedby` is set only with `accent`, as the badge it points to isn't drawn otherwise.
  // The badge bears `hint` as its label, so the description is "New broadcast", say, and not just
  // "NEW". The ring comes before the glyph and the badge after it, so the badge lies on top.
  return (
    <Pressable
      aria-label={label}
      accessibilityHint={hint}
      aria-describedby={accent ? markId : undefined}
      onPress={onPress}
      style={[styles.button, { width: hit }]}
    >
      <View style={[styles.circle, { width: circle, height: circle }, accent && styles.accent]}>
        {accent && <View style={styles.ring} />}
        {children}
        {accent && (
          <View id={markId} aria-label={hint} style={styles.mark}>
            <Text allowFontScaling={false} style={styles.markText}>
              {t.new}
            </Text>
          </View>
        )}
      </View>
    </Pressable>
  )
}

/**
 * `accent` is applied after `circle` and overrides its border and background. The badge is placed
 * from inside the border of 2 as well: -8 and -9 put it 6 above the circle and 7 to its right.
 */
const styles = StyleSheet.create({
  // A narrow bar has no room for the least width.
  button: { minWidth: 0, alignItems: "center", justifyContent: "center" },
  circle: {
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 999,
    borderWidth: 1,
    borderColor: MARITIME.frame,
    backgroundColor: MARITIME.veil,
  },
  accent: {
    borderWidth: 2,
    borderColor: MARITIME.red,
    backgroundColor: MARITIME.red,
    shadowColor: MARITIME.red,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.38,
    shadowRadius: 7,
    elevation: 4,
  },
  ring: {
    position: "absolute",
    // Five pixels outside the circle, whose border the position doesn't count.
    top: -7,
    right: -7,
    bottom: -7,
    left: -7,
    borderRadius: 999,
    borderWidth: 2,
    borderColor: withAlpha(MARITIME.red, 0.18),
  },
  mark: {
    position: "absolute",
    top: -8,
    right: -9,
    paddingHorizontal: 4,
    borderRadius: 7,
    borderWidth: 1,
    borderColor: MARITIME.paperSoft,
    backgroundColor: MARITIME.brassLight,
  },
  markText: { color: MARITIME.red, fontFamily: FONT.mono, fontSize: 8, lineHeight: 12, fontWeight: "900" },
})
