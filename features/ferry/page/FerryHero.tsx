/*
 * Draws the ferry page's opening banner: a ruled kicker, the large title, a lead paragraph and a
 * row of marks. The width class handed in by the page decides the title size, whether the banner
 * shares a row with a neighbour, and whether the barcode appears. The bars are worked out once
 * when the module loads, since they depend on nothing that changes.
 */
import { StyleSheet, View } from "react-native"
import { Barcode } from "@/ui/Barcode"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  title: [
    "不是认识更多人。\n是找到那位走过这段路的人。",
    "Not more people.\nThe one who has walked this road.",
  ],
  lead: [
    "校友开放一段亲历，在校生带来一个具体问题。这里不打分、不排名，也不把请求扔进公开频道；先看彼此意愿，再决定是否连接。",
    "Alumni open something they have lived through, and students bring one real question. Nothing is scored, ranked or thrown into a public channel: see what the other wants, then decide whether to connect.",
  ],
  motto: ["带着一个具体问题过河", "Cross with one real question"],
  barcode: ["清北跨届连接编号", "The crossing's serial number"],
} as const

/**
 * Each class needs an entry in `TITLE_SIZES`, which is indexed by it without a fallback.
 */
export type WidthClass = "wide" | "medium" | "narrow"

const TITLE_SIZES = StyleSheet.create({
  wide: { fontSize: 44, lineHeight: 62 },
  medium: { fontSize: 38, lineHeight: 54 },
  narrow: { fontSize: 25, lineHeight: 38 },
})

const SIGNAL_BAR_WIDTHS = [2, 5, 2, 9, 3, 2, 7, 2, 4, 8, 2, 5, 3, 9, 2]

/**
 * Height and colour follow from the place alone. Place 0 is 27 high and red; place 1 is 23, place
 * 2 is 19; place 5 is 23 and red; place 9 is odd but divisible by three, so it is 27. The tallest
 * bar stays within the height of 28 given to `Barcode`.
 */
const SIGNAL_BARS = SIGNAL_BAR_WIDTHS.map((width, place) => ({
  width,
  height: place % 3 === 0 ? 27 : place % 2 === 1 ? 23 : 19,
  backgroundColor: place % 5 === 0 ? MARITIME.red : MARITIME.brassDeep,
}))

export function FerryHero({ size }: { size: WidthClass }) {
  const t = useOwnTexts(TEXTS)
  return (
    <View style={[styles.hero, size === "wide" && styles.beside]}>
      <View style={styles.eyebrow}>
        <View style={styles.rule} />
        <Text variant="kicker" tone="brass" style={styles.shrinks}>
          DU · CROSS-GENERATION PASSAGE
        </Text>
      </View>
      <Text role="heading" variant="display" style={TITLE_SIZES[size]}>
        {t.title}
      </Text>
      <Text variant="reading" tone="soft" style={styles.lead}>
        {t.lead}
      </Text>
      <View style={styles.marks}>
        <Text variant="small" bold style={styles.motto}>
          {t.motto}
        </Text>
        <Text variant="kicker" tone="soft">
          {"ZUR 01 ↔ DOD 02\nOPEN → CONSENT → MESSAGE"}
        </Text>
        {size !== "narrow" && <Barcode bars={SIGNAL_BARS} height={28} label={t.barcode} />}
      </View>
    </View>
  )
}

/**
 * `beside` lets the banner take the room left in a row, up to 860, and is applied for "wide" only.
 * `shrinks` lets the kicker wrap next to its fixed rule instead of running out of the row.
 */
const styles = StyleSheet.create({
  hero: { gap: 16 },
  beside: { flex: 1, maxWidth: 860 },
  eyebrow: { flexDirection: "row", alignItems: "center", gap: 10 },
  rule: { width: 28, height: 2, backgroundColor: MARITIME.red },
  shrinks: { flexShrink: 1 },
  lead: { maxWidth: 600 },
  marks: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 18 },
  motto: {
    paddingHorizontal: 12,
    paddingVertical: 7,
    borderLeftWidth: 3,
    borderColor: MARITIME.red,
    backgroundColor: MARITIME.notice,
    transform: [{ rotate: "-1.5deg" }],
  },
})
