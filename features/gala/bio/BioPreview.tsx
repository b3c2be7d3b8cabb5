/*
 * Shows a bio in the shapes it can take: labelled rows for the lines that are filled, an excerpt
 * of running text when there is neither a filled line nor an opener, the opener itself, and a dim
 * notice when the bio is blank. All of it is derived from the one string on each render, so no
 * state has to be kept in step.
 */
import { StyleSheet, View } from "react-native"
import { GalaCopy } from "../look/GalaCopy"
import { GOLD_DIM, PAPER } from "../look/palette"
import { Wrap } from "../look/Wrap"
import { galaCodexExcerpt } from "../rules/excerpt"
import { galaAskMeOpener } from "../rules/openers"
import { triLineBioCompleteness } from "../rules/triLineBio"
import { useGalaText } from "../texts/galaText"
import { BioRow, BioRows } from "./BioRows"

const INTRO_LIMIT = 116

/** The member's bio as others will read it. */
export function BioPreview({ bio }: { bio: string }) {
  const t = useGalaText()
  const filled = triLineBioCompleteness(bio)
  const opener = galaAskMeOpener(bio, t)
  // Running text is the fallback: a single filled line or an opener is enough to leave it out. The
  // count in the head and the intro row test this same value in opposite ways, so they never
  // appear together.
  const prose = filled === 0 && !opener ? galaCodexExcerpt(bio, INTRO_LIMIT) : ""
  return (
    <View style={styles.preview}>
      <Wrap style={styles.head}>
        <GalaCopy variant="caption" tone="dim">
          {t("gala.bioEdit.previewLead")}
        </GalaCopy>
        {!prose && (
          <GalaCopy variant="meta" tone="gold">
            {t("gala.bioEdit.count", { n: filled })}
          </GalaCopy>
        )}
      </Wrap>
      <BioRows bio={bio} />
      {!!prose && (
        <BioRow label={t("gala.person.introLabel")} lines={3}>
          {prose}
        </BioRow>
      )}
      {!!opener && <GalaCopy tone="deep">{opener}</GalaCopy>}
      {!bio.trim() && <GalaCopy tone="dim">{t("gala.bioEdit.previewEmpty")}</GalaCopy>}
    </View>
  )
}

const styles = StyleSheet.create({
  preview: {
    gap: 6,
    padding: 12,
    borderWidth: 1,
    borderColor: GOLD_DIM,
    borderRadius: 6,
    backgroundColor: PAPER,
  },
  head: { justifyContent: "space-between" },
})
