import { StyleSheet } from "react-native"
import { FONT } from "@/ui/fonts"
import { Text, type TextProps } from "@/ui/Text"
import { BROADCAST, DIM, GOLD, GOLD_INK, RED_INK, ZUR_BLUE } from "../../look/palette"

const serif = (fontSize: number, lineHeight: number, fontWeight: "400" | "700" | "900" = "400") => ({
  fontFamily: FONT.serif,
  fontSize,
  lineHeight,
  fontWeight,
})
const mono = (fontSize: number, lineHeight: number) => ({ fontFamily: FONT.mono, fontSize, lineHeight })

/** On the stage these are the sizes of its smallest canvas, which grows with the screen. */
const KINDS = StyleSheet.create({
  name: serif(104, 128, "900"),
  hero: serif(58, 74, "900"),
  title: serif(38, 50, "900"),
  line: serif(22, 30, "700"),
  body: serif(20, 31),
  note: serif(15, 22),
  eyebrow: { ...mono(15, 22), letterSpacing: 2 },
  counter: mono(18, 26),
  figure: mono(38, 48),
  giant: mono(96, 106),
})

/** The first four stand on the dark ground, the others on paper. */
const INKS = StyleSheet.create({
  light: { color: BROADCAST.ink },
  muted: { color: BROADCAST.muted },
  gold: { color: GOLD },
  red: { color: "#FF7A7C" },
  dark: { color: BROADCAST.bg },
  dim: { color: DIM },
  darkGold: { color: GOLD_INK },
  darkRed: { color: RED_INK },
  blue: { color: ZUR_BLUE },
})

export type ScreenInk = keyof typeof INKS

type ScreenTextProps = TextProps & { kind: keyof typeof KINDS; ink?: ScreenInk }

/** A text of the big screen. The operator's own text size would push it over the edge, so it doesn't apply. */
export function ScreenText({ kind, ink = "light", style, ...props }: ScreenTextProps) {
  return <Text {...props} allowFontScaling={false} style={[KINDS[kind], INKS[ink], style]} />
}
