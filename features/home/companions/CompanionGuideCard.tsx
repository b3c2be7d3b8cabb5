/*
 * Draws one guide as a pressable card, with a picture that fades into the paper colour and the
 * words below it. A single flag, wide, chooses the set of measures and also whether the
 * description appears. What both forms share lives in the common styles; the chosen form comes
 * after them in each style array, so its values win where both set the same property.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { GradientFill, type GradientStop } from "@/ui/GradientFill"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, maritimeShadow, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

/**
 * Ink darkens the picture slightly down to 0.68, then paper takes over from 0.7 and is opaque at
 * the lower edge, where it meets the card's background of the same colour. The change falls where
 * both are faint, at 8 and 10 percent, so no hard edge shows. In the narrow form paper starts at
 * about 62 of 88, and the words, pulled up by 12, start at 76, well inside it.
 */
const FADE: GradientStop[] = [
  [0, MARITIME.ink, 0],
  [0.68, MARITIME.ink, 0.08],
  [0.7, MARITIME.paperDeep, 0.1],
  [1, MARITIME.paperDeep, 1],
]

// Least heights, so that a card grows with the member's text size.
const FORMS = {
  narrow: StyleSheet.create({
    card: { flexBasis: "48%", minHeight: 166, borderRadius: 15, ...maritimeShadow(0.12) },
    picture: { height: 88 },
    texts: { paddingHorizontal: 10, paddingBottom: 9 },
    title: { fontSize: 13, lineHeight: 18 },
  }),
  wide: StyleSheet.create({
    card: { flexBasis: "31.5%", minHeight: 154, borderRadius: 18, ...maritimeShadow(0.08) },
    picture: { height: 92 },
    texts: { paddingHorizontal: 13, paddingBottom: 10 },
    title: { fontSize: 14, lineHeight: 20 },
  }),
}

/**
 * All five texts are required in both forms, although the narrow one leaves the description out.
 */
type CompanionGuideCardProps = Record<
  "eyebrow" | "title" | "description" | "action" | "accessibilityLabel",
  string
> & {
  wide: boolean
  source: ImageSourcePropType
  onPress: () => void
}

export function CompanionGuideCard(props: CompanionGuideCardProps) {
  const { wide, source, eyebrow, title, description, action, accessibilityLabel, onPress } = props
  // The bases put two cards in a narrow row and three in a wide one. Three times 31.5 percent is
  // 94.5, and the rest has to hold the two gaps of 8 that the section sets; flexGrow then shares
  // out what remains. A larger basis could push the last card onto the next row.
  const form = wide ? FORMS.wide : FORMS.narrow
  return (
    <Pressable aria-label={accessibilityLabel} onPress={onPress} style={[styles.card, form.card]}>
      <View aria-hidden style={form.picture}>
        <Image source={source} style={styles.picture} />
        <GradientFill stops={FADE} to={[0, 1]} />
      </View>
      <View style={[styles.texts, form.texts]}>
        <Text numberOfLines={1} style={styles.eyebrow}>
          {eyebrow}
        </Text>
        <View style={styles.words}>
          <Text numberOfLines={2} style={[styles.title, form.title]}>
            {title}
          </Text>
          {wide && (
            <Text variant="caption" tone="soft" style={styles.description}>
              {description}
            </Text>
          )}
        </View>
        <Text numberOfLines={1} style={styles.action}>
          {action} →
        </Text>
      </View>
    </Pressable>
  )
}

/**
 * Without flex-start the pill would stretch across the whole column instead of hugging its text.
 */
const pill = { alignSelf: "flex-start", borderRadius: 12, overflow: "hidden" } as const

/**
 * Cards in one row are stretched to equal height. As both the texts and the words within them
 * grow, the spare room falls above the action, and the actions of a row line up at the bottom.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    minWidth: 0,
    borderWidth: 1,
    borderColor: MARITIME.frame,
    backgroundColor: MARITIME.paperDeep,
    overflow: "hidden",
  },
  picture: { width: "100%", height: "100%" },
  texts: { flexGrow: 1, gap: 4, marginTop: -12 },
  eyebrow: {
    ...pill,
    paddingHorizontal: 7,
    borderWidth: 1,
    borderColor: withAlpha(MARITIME.red, 0.18),
    backgroundColor: MARITIME.dangerSoft,
    color: MARITIME.red,
    fontFamily: FONT.mono,
    fontSize: 9,
    lineHeight: 15,
    letterSpacing: 0.8,
  },
  words: { flexGrow: 1 },
  title: { color: MARITIME.ink, fontFamily: FONT.serif, fontWeight: "900" },
  description: { opacity: 0.75 },
  action: {
    ...pill,
    paddingHorizontal: 10,
    backgroundColor: MARITIME.ink,
    color: MARITIME.onDarkWarm,
    fontFamily: FONT.serif,
    fontSize: 11,
    lineHeight: 22,
    fontWeight: "700",
  },
})
