/*
 * Gives cards their paper look: a panel, a small heading and a button, with the line and fill
 * colours that go with them. The components read `LOOKS` and `styles` when they render, so those
 * may stand further down. The caller's style comes last in each list and wins over the defaults.
 */
import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from "react-native"
import { Button, type ButtonLook, type ButtonProps } from "@/ui/Button"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"

// The look of the cards that stand on chart-room paper.

export const HAIR = MARITIME.hairline
export const FIELD_LINE = MARITIME.frame
export const FIELD_BG = MARITIME.veil
export const PICKED_FILL = MARITIME.picked

type MCardProps = {
  children: ReactNode
  contentStyle?: StyleProp<ViewStyle>
  /** Its chart is drawn large behind small texts, and so fainter. */
  tall?: boolean
}

export function MCard({ children, contentStyle, tall }: MCardProps) {
  return (
    <PaperPanel
      textureOpacity={tall ? 0.06 : undefined}
      style={styles.card}
      contentStyle={[styles.content, contentStyle]}
    >
      {children}
    </PaperPanel>
  )
}

/**
 * One character from U+4E00 to U+9FFF is enough for a match. It has no `g` flag, so `test` keeps
 * no position between calls.
 */
const IDEOGRAPH = /[\u4e00-\u9fff]/

/** The small line above a card's title. */
export function MKicker({ children, style }: { children: string; style?: StyleProp<TextStyle> }) {
  // "航海 LOG" gets the tight 0.6, "LOG" the wide 1.8.
  const letterSpacing = IDEOGRAPH.test(children) ? 0.6 : 1.8
  return (
    <Text variant="kicker" tone="brass" style={[styles.kicker, { letterSpacing }, style]}>
      {children}
    </Text>
  )
}

type MBtnProps = Omit<ButtonProps, "look" | "size"> & {
  primary?: boolean
  /** Takes the whole line. */
  full?: boolean
}

export function MBtn({ primary, full, style, ...props }: MBtnProps) {
  // Without `full` the button keeps to the start of a column instead of stretching; with it, it
  // also grows along a row.
  const place = full ? styles.full : styles.atStart
  return <Button {...props} look={LOOKS[primary ? "primary" : "secondary"]} style={[place, style]} />
}

/**
 * `SERIF` and `DISABLED` are read while the module loads, so they must stay above `LOOKS`.
 */
const SERIF = { fontFamily: FONT.serif, fontSize: 13 }
const DISABLED: ButtonLook["disabled"] = {
  box: { borderColor: FIELD_LINE, backgroundColor: MARITIME.disabled },
  text: { color: MARITIME.dim, fontWeight: "400" },
}

/**
 * Both looks share `DISABLED`, so a disabled primary button can't be told from a secondary one by
 * these colours.
 */
const LOOKS = {
  primary: {
    box: { borderColor: MARITIME.brass, backgroundColor: MARITIME.ink },
    text: { ...SERIF, color: MARITIME.brassLight, fontWeight: "900" },
    pressed: { backgroundColor: MARITIME.inkSoft },
    disabled: DISABLED,
  },
  secondary: {
    box: { borderColor: FIELD_LINE, backgroundColor: FIELD_BG },
    text: { ...SERIF, color: MARITIME.ink },
    pressed: { backgroundColor: PICKED_FILL },
    disabled: DISABLED,
  },
} satisfies Record<string, ButtonLook>

const styles = StyleSheet.create({
  card: { marginTop: 8 },
  content: { paddingHorizontal: 15, paddingVertical: 14 },
  kicker: { fontSize: 9.5 },
  atStart: { alignSelf: "flex-start" },
  full: { flexGrow: 1, alignSelf: "stretch" },
})
