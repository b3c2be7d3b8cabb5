/*
 * Draws the hero of the landing page: a tilted compass rose, and over it a column with one large
 * character, a riveted plate and the lead text. The `wide` flag picks one of two sets of sizes.
 * Each element takes its shared style first and the sized one after it, so what differs between
 * the forms stays in one table. Nothing here holds state; apart from the large character, the
 * words come from the locale texts.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { CompassRose } from "./CompassRose"

const DOT_RED = "#cc382d"

/**
 * Both forms need the same keys, because the hero picks a form once and then reads `rose`,
 * `column`, `character`, `dot` and `lead` from it. The dot's bottom margin lifts it off the lower
 * edge of the character's line box, with which the row aligns it.
 */
const FORMS = {
  upright: StyleSheet.create({
    rose: { top: -22, right: -44, width: 216, height: 216 },
    column: { width: "73%" },
    character: { fontSize: 116, lineHeight: 136 },
    dot: { width: 16, height: 16, marginBottom: 18 },
    lead: { fontSize: 18, lineHeight: 30 },
  }),
  wide: StyleSheet.create({
    rose: { top: -16, right: -10, width: 380, height: 380 },
    column: { width: "62%" },
    character: { fontSize: 168, lineHeight: 192 },
    dot: { width: 22, height: 22, marginBottom: 26 },
    lead: { fontSize: 27, lineHeight: 42 },
  }),
}

export function LandingHero({ wide }: { wide: boolean }) {
  const t = useText()
  const form = FORMS[wide ? "wide" : "upright"]
  // The rose comes before the column so that the text is painted over it. Its `size` is read from
  // the same width as its box, 216 or 380, so the two can't drift apart. The character ignores the
  // system's font scaling, which keeps its proportion to the fixed dot.
  return (
    <View>
      <CompassRose size={form.rose.width} style={[styles.rose, form.rose]} />
      <View style={[styles.column, form.column]}>
        <View style={styles.mark}>
          <Text tone="ink" allowFontScaling={false} style={[styles.character, form.character]}>
            漾
          </Text>
          <View style={[styles.dot, form.dot]} />
        </View>
        <HeroPlate>{t("auth.signin.alumni_ai_tag")}</HeroPlate>
        <Text variant="heading" style={form.lead}>
          {t("auth.signin.hero_lead_1")}
          <Text style={styles.highlight}>{t("auth.signin.hero_lead_highlight")}</Text>
          {`${t("auth.signin.hero_lead_2")}\n${t("auth.signin.hero_lead_3")}`}
          <Text style={styles.happening}>{t("auth.signin.hero_lead_happening")}</Text>
          {t("auth.signin.hero_lead_4")}
        </Text>
        <Text variant={wide ? "reading" : "body"} tone="dim">
          {t("auth.signin.hero_sub")}
        </Text>
      </View>
    </View>
  )
}

/**
 * The rivets have a fixed size and the text between them may shrink, so a long tag wraps inside
 * the plate instead of pushing the second rivet out.
 */
function HeroPlate({ children }: { children: string }) {
  return (
    <View style={styles.plate}>
      <View style={styles.rivet} />
      <Text variant="kicker" tone="onDark" style={styles.plateText}>
        {children}
      </Text>
      <View style={styles.rivet} />
    </View>
  )
}

/**
 * A radius of 11 makes the dot a circle in both forms: it is half of the wide dot's 22, and more
 * than half of the upright one's 16.
 */
const styles = StyleSheet.create({
  rose: { position: "absolute", transform: [{ rotate: "12deg" }] },
  column: { maxWidth: 480, alignItems: "flex-start", gap: 12 },
  mark: { flexDirection: "row", alignItems: "flex-end", gap: 4 },
  character: { fontFamily: FONT.serif, fontWeight: "900" },
  dot: { borderRadius: 11, backgroundColor: DOT_RED },
  highlight: { backgroundColor: MARITIME.signal },
  happening: { color: MARITIME.vermilion },
  plate: {
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: 9,
    paddingHorizontal: 9,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: MARITIME.brass,
    borderRadius: 5,
    backgroundColor: MARITIME.ink,
  },
  plateText: { flexShrink: 1 },
  rivet: { width: 4, height: 4, borderRadius: 2, backgroundColor: MARITIME.brass },
})
