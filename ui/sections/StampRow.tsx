/*
 * Lays out a pressable paper panel with a coloured rail at its left edge, then an icon box, a
 * column of texts and an arrow. The window's width chooses between two sets of sizes, and the tone
 * gives one colour to border, rail, glyph, eyebrow and arrow. What does not depend on the width
 * stands in the style sheet, and the chosen sizes are laid over it.
 */
import type { ReactNode } from "react"
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native"
import { FittedLine } from "../FittedLine"
import { FONT } from "../fonts"
import { Pressable } from "../Pressable"
import { MARITIME, maritimeShadow, withAlpha } from "../palette"
import { PaperPanel } from "../panels/PaperPanel"
import { Text } from "../Text"
import { useResponsiveWidth } from "../useResponsiveViewport"
import { type SectionTone, toneColors } from "./tones"

/**
 * Inclusive: a width of exactly 760 already gets the wide sizes.
 */
const WIDE_FROM = 760
/**
 * The rail is positioned absolutely and takes no room in the row, so both left paddings add its
 * width: 5 + 14 = 19 when wide, 5 + 12 = 17 when narrow.
 */
const RAIL = 5

const WIDE = {
  content: { minHeight: 112, gap: 15, paddingVertical: 14, paddingLeft: RAIL + 14, paddingRight: 15 },
  box: { width: 64, height: 64 },
  visualBox: { width: 112, height: 72 },
  picture: { width: 54, height: 54 },
  glyph: { fontSize: 25 },
  title: { fontSize: 18, lineHeight: 24 },
  descLines: 2,
  circle: { width: 38, height: 38 },
  arrow: { fontSize: 20 },
}

/**
 * Typed after WIDE, so a size added to one set must be added to the other. The description gets
 * three lines here instead of two, as the column beside the icon is narrower.
 */
const NARROW: typeof WIDE = {
  content: { minHeight: 92, gap: 12, paddingVertical: 12, paddingLeft: RAIL + 12, paddingRight: 12 },
  box: { width: 56, height: 56 },
  visualBox: { width: 78, height: 60 },
  picture: { width: 46, height: 46 },
  glyph: { fontSize: 22 },
  title: { fontSize: 15.5, lineHeight: 21 },
  descLines: 3,
  circle: { width: 32, height: 32 },
  arrow: { fontSize: 17 },
}

type StampRowProps = {
  title: string
  desc: string
  eyebrow?: string
  /** A pill below the description. */
  meta?: string
  tone?: SectionTone
  /** The icon box shows the first of `visual`, `image` and `glyph` that is given. */
  visual?: ReactNode
  image?: ImageSourcePropType
  glyph?: string
  style?: StyleProp<ViewStyle>
  /**
   * Required, unlike a pin's handler: the whole row is one button, and the arrow is only
   * decoration hidden from screen readers.
   */
  onPress: () => void
}

/** A way into a feature, drawn like a postage stamp on paper. */
export function StampRow({
  title,
  desc,
  eyebrow,
  meta,
  tone,
  visual,
  image,
  glyph,
  style,
  onPress,
}: StampRowProps) {
  // Read on each render, so the row changes its sizes when the hook reports another width.
  const sizes = useResponsiveWidth() >= WIDE_FROM ? WIDE : NARROW
  const color = toneColors(tone).stamp
  // The fallback for a missing visual. The glyph ignores the phone's font scale because its box
  // has a fixed size and clips what overflows. With neither image nor glyph the box stays, but
  // empty.
  const icon = image ? (
    <Image source={image} resizeMode="contain" style={[styles.picture, sizes.picture]} />
  ) : (
    <Text allowFontScaling={false} style={[sizes.glyph, { color }]}>
      {glyph}
    </Text>
  )
  // A visual gets a wider box, 112 by 72 instead of 64 by 64 on a wide screen, and is stretched
  // across it, whereas an icon is centred.
  return (
    <Pressable onPress={onPress} style={style} pressedStyle={styles.pressed}>
      <PaperPanel
        textureOpacity={0.08}
        style={[styles.panel, { borderColor: color }]}
        contentStyle={[styles.content, sizes.content]}
      >
        <View style={[styles.rail, { backgroundColor: color }]} />
        <View aria-hidden style={[styles.box, visual ? [styles.filledBox, sizes.visualBox] : sizes.box]}>
          {visual || icon}
        </View>
        <View style={styles.texts}>
          {!!eyebrow && (
            <Text numberOfLines={1} style={[styles.eyebrow, { color }]}>
              {eyebrow}
            </Text>
          )}
          <FittedLine smallestScale={0.82} style={[styles.title, sizes.title]}>
            {title}
          </FittedLine>
          <Text variant="caption" tone="dim" numberOfLines={sizes.descLines}>
            {desc}
          </Text>
          {!!meta && (
            <View style={styles.pill}>
              <FittedLine smallestScale={0.78} style={styles.meta}>
                {meta}
              </FittedLine>
            </View>
          )}
        </View>
        <View aria-hidden style={[styles.circle, sizes.circle, { borderColor: color }]}>
          <Text allowFontScaling={false} style={[sizes.arrow, { color }]}>
            →
          </Text>
        </View>
      </PaperPanel>
    </Pressable>
  )
}

/**
 * The text column takes the width that icon and arrow leave; its minWidth of 0 lets it become
 * narrower than its content, so a long title shrinks or is cut instead of pushing the arrow out.
 * The pill hugs its text at the left but never exceeds the column.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.76, transform: [{ translateY: 1 }] },
  panel: { backgroundColor: withAlpha(MARITIME.notice, 0.96) },
  content: { flexDirection: "row", alignItems: "center" },
  rail: { position: "absolute", top: 0, bottom: 0, left: 0, width: RAIL, opacity: 0.92 },
  box: {
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderWidth: 1,
    borderRadius: 7,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.paper,
    ...maritimeShadow(0.1),
  },
  filledBox: { alignItems: "stretch" },
  picture: { borderRadius: 4 },
  texts: { flex: 1, minWidth: 0, gap: 3 },
  eyebrow: { fontFamily: FONT.mono, fontSize: 9, letterSpacing: 1.4 },
  title: { color: MARITIME.ink, fontFamily: FONT.serif, fontWeight: "900" },
  pill: {
    alignSelf: "flex-start",
    maxWidth: "100%",
    marginTop: 3,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: MARITIME.picked,
  },
  meta: { color: MARITIME.brassDeep, fontFamily: FONT.mono, fontSize: 9 },
  circle: { alignItems: "center", justifyContent: "center", borderWidth: 1, borderRadius: 999 },
})
