import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { Wrap } from "../../look/Wrap"
import { GALA_BIO_LINE_KEYS, type ParsedBio } from "../../rules/bioFields"
import { galaCodexExcerpt } from "../../rules/excerpt"
import type { cardColors } from "./cardColors"
import { codexTable } from "./codexTexts"

const LINE_MAX = 64
const INTRO_MAX = 92

/** What a guest wrote about themselves: their lines or the start of their prose, and the question they invite. */
export function OwnWords({ bio, colors }: { bio: ParsedBio; colors: ReturnType<typeof cardColors> }) {
  const t = useText(codexTable)
  const lines = GALA_BIO_LINE_KEYS.filter((field) => bio[field])
  const intro = lines.length === 0 && !bio.askMe && galaCodexExcerpt(bio.raw, INTRO_MAX)
  const inked = { color: colors.ink }
  const box = [styles.box, { backgroundColor: colors.tint, borderColor: colors.border }]
  return (
    <>
      <Wrap style={styles.head}>
        <GalaCopy variant="small" bold style={styles.serif}>
          {t(lines.length > 0 ? "gala.codex.signalTitle" : "gala.codex.introTitle")}
        </GalaCopy>
        <GalaCopy variant="kicker" style={inked}>
          {t("gala.codex.boardingPass")}
        </GalaCopy>
      </Wrap>
      {lines.map((field) => (
        <View key={field} style={[box, styles.line]}>
          <GalaCopy variant="meta" bold style={inked}>
            {t(`gala.codex.${field}`)}
          </GalaCopy>
          <GalaCopy variant="small" style={[styles.serif, styles.rest]}>
            {galaCodexExcerpt(bio[field], LINE_MAX)}
          </GalaCopy>
        </View>
      ))}
      {!!intro && (
        <View style={box}>
          <GalaCopy variant="meta" bold style={[styles.ruled, inked, { borderColor: colors.border }]}>
            {t("gala.codex.introDraft")}
          </GalaCopy>
          <GalaCopy variant="small" numberOfLines={3} style={styles.serif}>
            {intro}
          </GalaCopy>
        </View>
      )}
      {!!bio.askMe && (
        <View style={[styles.question, { borderColor: colors.accent }]}>
          <GalaCopy variant="meta" tone="dim">
            {t("gala.codex.askMeLead")}
          </GalaCopy>
          <GalaCopy bold style={styles.serif}>{`『${bio.askMe}』`}</GalaCopy>
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  head: { justifyContent: "space-between", rowGap: 2 },
  serif: { fontFamily: FONT.serif },
  box: { gap: 6, paddingHorizontal: 10, paddingVertical: 8, borderWidth: 1, borderRadius: 8 },
  line: { flexDirection: "row", alignItems: "baseline", gap: 10 },
  rest: { flex: 1 },
  ruled: { paddingBottom: 5, borderBottomWidth: 1 },
  question: { paddingLeft: 10, borderLeftWidth: 3 },
})
