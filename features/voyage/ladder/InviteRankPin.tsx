/*
 * Draws a rank and a number as a small pin. `lookOf` turns the tier's three colours into a
 * complete set for gradient, border, text and rules, and `MUTED` replaces that set as a whole. The
 * component adds only sizes, multiplied by `scale` for the most part, and gets its width from the
 * same rank and count that it prints.
 */
import { StyleSheet, type TextStyle, View, type ViewStyle } from "react-native"
import { FONT } from "@/ui/fonts"
import { GradientFill, type GradientStop } from "@/ui/GradientFill"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { CHART, castShadow, DIAGONAL, evenStops, textShadow } from "../brass/chartLook"
import { RankShieldMark } from "./RankShieldMark"
import { invitePinWidth, type VoyageTier } from "./voyageTiers"

/**
 * Levels count from 1, so the seventh rank is the first with the metal gradient.
 */
const FIRST_METALLIC_LEVEL = 7
const FAINT_GREY = "rgba(0,0,0,0.07)"

/**
 * Holds what depends on colour and nothing of the pin's size, so one look serves at any scale.
 */
type PinLook = {
  stops: readonly GradientStop[]
  box: ViewStyle
  text: TextStyle
  upperRule: string
  lowerRule: string
  bar: string
}

/**
 * Neither `box` nor `text` has a shadow here, so a muted pin lies flat.
 */
const MUTED: PinLook = {
  stops: evenStops("#fbf8f0", "#eee7d9", "#fffdf7"),
  box: { borderColor: "#dfd5c7" },
  text: { color: withAlpha(MARITIME.nearBlack, 0.36) },
  upperRule: FAINT_GREY,
  lowerRule: FAINT_GREY,
  bar: FAINT_GREY,
}

function lookOf({ level, dark, mid, bright }: VoyageTier): PinLook {
  const shadow = castShadow(dark, 0.16, 8, 3)
  // Shared by both looks below: the upper rule is bright and the lower one dark, as if light fell
  // from above.
  const lines = {
    upperRule: withAlpha(bright, 0.2),
    lowerRule: withAlpha(dark, 0.18),
    bar: withAlpha(mid, 0.7),
  }
  // Dark at both ends and brightest just past the middle, at 0.56, which reads as a sheen across
  // metal. The text has a dark shadow to stand out where the gradient is bright.
  if (level >= FIRST_METALLIC_LEVEL)
    return {
      ...lines,
      stops: [
        [0, dark],
        [0.3, mid],
        [0.56, bright],
        [0.78, mid],
        [1, dark],
      ],
      box: { ...shadow, borderColor: dark },
      text: { color: MARITIME.onDarkWarm, ...textShadow(withAlpha(dark, 0.78)) },
    }
  // The lower ranks run from bright to dark only once, with brown text and a border that is partly
  // transparent.
  return {
    ...lines,
    stops: [
      [0, bright, 0.45],
      [0.48, mid, 0.18],
      [1, dark, 0.18],
    ],
    box: { ...shadow, borderColor: withAlpha(mid, 0.72) },
    text: { color: CHART.brown, ...textShadow(MARITIME.surface) },
  }
}

type InviteRankPinProps = { tier: VoyageTier; count: number; muted?: boolean; scale?: number }

/** A rank with a number, as a pin to wear. Its width is made for its text, which therefore keeps its size. */
export function InviteRankPin({ tier, count, muted = false, scale = 1 }: InviteRankPinProps) {
  const look = muted ? MUTED : lookOf(tier)
  // Both outer sizes are rounded to whole numbers, while the parts inside keep their fractions: at
  // a scale of 1.02 the height is 31 instead of 30.6, and the gloss is 9.18 high.
  const size = { width: invitePinWidth(tier.rank, count, scale), height: Math.round(30 * scale) }
  return (
    <View style={[styles.pin, size, { borderRadius: 3 * scale }, look.box]}>
      <GradientFill stops={look.stops} to={DIAGONAL} radius={2 * scale} />
      <View style={[styles.gloss, { height: 9 * scale }]} />
      <View style={styles.frame} />
      <View style={[styles.rule, { top: 8 * scale, backgroundColor: look.upperRule }]} />
      <View style={[styles.rule, { bottom: 6 * scale, backgroundColor: look.lowerRule }]} />
      <View style={[styles.bar, { right: 5 * scale, width: 1.5 * scale, backgroundColor: look.bar }]} />
      <View style={styles.content}>
        <RankShieldMark tier={tier} muted={muted} size={18 * scale} />
        <Text
          allowFontScaling={false}
          numberOfLines={1}
          style={[styles.text, { fontSize: 11 * scale }, look.text]}
        >
          {tier.rank} · {count}
        </Text>
      </View>
    </View>
  )
}

/**
 * `content` is the only child in the flow and fills the pin; the others are positioned absolutely
 * and don't move it. Its right padding shifts the centred text away from the bar at that side.
 */
const styles = StyleSheet.create({
  pin: { borderWidth: StyleSheet.hairlineWidth, backgroundColor: MARITIME.notice },
  gloss: { position: "absolute", top: 0, right: 0, left: 0, backgroundColor: "rgba(255,255,255,0.3)" },
  frame: {
    position: "absolute",
    top: 2,
    right: 2,
    bottom: 2,
    left: 2,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: "rgba(255,255,255,0.58)",
  },
  rule: { position: "absolute", right: 4, left: 4, height: StyleSheet.hairlineWidth },
  bar: { position: "absolute", top: 6, bottom: 6 },
  content: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 5,
    paddingRight: 6,
  },
  text: { fontFamily: FONT.serif, fontWeight: "900" },
})
