/*
 * Draws a company's tile from the letters and colours that resolveCompanyBrand finds for its name.
 * The thumbnail shows the letters alone, while the card adds two faint discs, a plate behind the
 * letters, the full label and a caption. To screen readers the whole tile is one image, described
 * by the label rather than by the letters.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { resolveCompanyBrand } from "./resolveCompanyBrand"

/**
 * The description is a pair of functions because the label stands at a different place in each
 * sentence's grammar; the caption is used on the card only.
 */
const TEXTS = {
  description: [(label: string) => `${label}公司标识`, (label: string) => `${label} company mark`],
  caption: ["公司标识 · 点开看岗位详情", "Company mark · open for details"],
} as const

export type MarkVariant = "card" | "thumbnail"

/**
 * Steps the font size down as the mark gets longer, so that it fits on its single line. A mark of
 * six letters gets 9 on a thumbnail and 18 on a card, one of four gets 12 and 23, and one of two
 * gets 17 and 31.
 */
function markSize({ length }: string, variant: MarkVariant): number {
  if (variant === "thumbnail") return length > 4 ? 9 : length > 2 ? 12 : 17
  return length > 5 ? 18 : length > 3 ? 23 : 31
}

type CompanyBrandMarkProps = { company: string; variant?: MarkVariant }

/** A company as letters on colour. It fills the box that it is put in. */
export function CompanyBrandMark({ company, variant = "card" }: CompanyBrandMarkProps) {
  const t = useOwnTexts(TEXTS)
  const { mark, label, background, foreground: color } = resolveCompanyBrand(company)
  // Font scaling is off because the sizes are matched to a fixed tile; enlarged system text would
  // cut the mark short.
  const letters = (
    <Text
      numberOfLines={1}
      allowFontScaling={false}
      style={[styles.mark, { color, fontSize: markSize(mark, variant) }]}
    >
      {mark}
    </Text>
  )
  return (
    <View
      accessible
      role="img"
      aria-label={t.description(label)}
      style={[styles.tile, styles[variant], { backgroundColor: background }]}
    >
      {variant === "thumbnail" ? (
        letters
      ) : (
        <>
          <View aria-hidden style={[styles.disc, styles.upperDisc]} />
          <View aria-hidden style={[styles.disc, styles.lowerDisc]} />
          <View style={styles.plate}>{letters}</View>
          <Text numberOfLines={1} allowFontScaling={false} style={[styles.label, { color }]}>
            {label}
          </Text>
          <Text allowFontScaling={false} style={styles.caption}>
            {t.caption}
          </Text>
        </>
      )}
    </View>
  )
}

const white = (alpha: number) => withAlpha(MARITIME.onDark, alpha)

/**
 * The discs reach past the tile's edges through negative offsets, and overflow "hidden" on the
 * tile cuts them to its corner. With flex 1 the tile takes its size from its parent, so the parent
 * has to have one.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, alignItems: "center", justifyContent: "center", overflow: "hidden" },
  thumbnail: { borderRadius: 8 },
  card: { minHeight: 150, gap: 8, paddingHorizontal: 16 },
  disc: { position: "absolute", borderRadius: 999, backgroundColor: white(0.08) },
  upperDisc: { top: -56, right: -40, width: 150, height: 150 },
  lowerDisc: { bottom: -52, left: -34, width: 116, height: 116 },
  plate: {
    minWidth: 72,
    minHeight: 56,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: white(0.3),
    backgroundColor: white(0.14),
  },
  mark: { fontFamily: FONT.mono, fontWeight: "900" },
  label: { maxWidth: "100%", fontFamily: FONT.serif, fontSize: 15, lineHeight: 22, fontWeight: "800" },
  caption: {
    paddingHorizontal: 9,
    borderRadius: 10,
    overflow: "hidden",
    backgroundColor: withAlpha(MARITIME.ink, 0.78),
    color: MARITIME.onDark,
    fontSize: 10,
    lineHeight: 20,
  },
})
