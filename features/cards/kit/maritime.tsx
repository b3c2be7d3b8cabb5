import type { ReactNode } from "react"
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"

export { MARITIME, SCHOOL_TONE }

// The look of the cards that stand on chart-room paper.

/** Dividers. */
export const HAIR = "rgba(117,83,35,0.18)"
export const FIELD_LINE = "rgba(117,83,35,0.3)"
export const FIELD_BG = "rgba(255,252,245,0.72)"
export const PICKED_FILL = "rgba(240,213,139,0.34)"
const DISABLED_FILL = "rgba(117,107,94,0.1)"

export const TEXT = {
  body: MARITIME.ink,
  dim: MARITIME.dim,
  serif: FONT.serif,
  mono: FONT.mono,
} as const

type MCardProps = {
  children: ReactNode
  style?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
}

export function MCard({ children, style, contentStyle }: MCardProps) {
  return (
    <PaperPanel style={[styles.card, style]} contentStyle={[styles.content, contentStyle]}>
      {children}
    </PaperPanel>
  )
}

const IDEOGRAPH = /[\u4e00-\u9fff]/

/** The small line above a card's title. */
export function MKicker({ children, style }: { children: string; style?: StyleProp<TextStyle> }) {
  const letterSpacing = IDEOGRAPH.test(children) ? 0.6 : 1.8
  return <Text style={[styles.kicker, { letterSpacing }, style]}>{children}</Text>
}

type MBtnProps = {
  onPress: () => void
  children: ReactNode
  primary?: boolean
  disabled?: boolean
  /** Takes the whole line. */
  full?: boolean
}

export function MBtn({ onPress, children, primary, disabled = false, full }: MBtnProps) {
  const look = disabled ? "disabled" : primary ? "primary" : "secondary"
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        full && styles.full,
        buttons[look],
        pressed && pressedButtons[look],
      ]}
    >
      <Text style={[styles.buttonText, buttonTexts[look]]}>{children}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: { marginTop: 8 },
  content: { paddingHorizontal: 15, paddingVertical: 14 },
  kicker: { fontFamily: FONT.mono, fontSize: 9.5, lineHeight: 15, color: MARITIME.brassDeep },
  button: {
    alignItems: "center",
    alignSelf: "flex-start",
    justifyContent: "center",
    minHeight: 44,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 6,
  },
  full: { flexGrow: 1, alignSelf: "stretch" },
  buttonText: { fontFamily: FONT.serif, fontSize: 13, textAlign: "center" },
})

const buttons = StyleSheet.create({
  disabled: { borderColor: FIELD_LINE, backgroundColor: DISABLED_FILL },
  primary: { borderColor: MARITIME.brass, backgroundColor: MARITIME.ink },
  secondary: { borderColor: FIELD_LINE, backgroundColor: FIELD_BG },
})

const pressedButtons = StyleSheet.create({
  disabled: {},
  primary: { backgroundColor: MARITIME.inkSoft },
  secondary: { backgroundColor: PICKED_FILL },
})

const buttonTexts = StyleSheet.create({
  disabled: { color: MARITIME.dim },
  primary: { color: MARITIME.brassLight, fontWeight: "900" },
  secondary: { color: MARITIME.ink, fontWeight: "700" },
})
