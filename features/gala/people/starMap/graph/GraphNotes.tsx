/*
 * Writes the texts of the graph: a title and a legend in the canvas's left corners, and a hint
 * about the selected star. The hint takes its place from the caller, either floating over the
 * drawing or standing below it.
 */
import { StyleSheet, View } from "react-native"
import { GalaCopy } from "../../../look/GalaCopy"
import { CARD, LINE } from "../../../look/palette"
import { useStarText } from "../starText"

/** The words in the canvas's left corners. They are part of the drawing: they keep their size and take no touch. */
export function GraphNotes({ links, total }: { links: number; total: number }) {
  const t = useStarText()
  return (
    <>
      <View style={[styles.note, styles.upper]}>
        <GalaCopy variant="kicker" tone="blue" bold allowFontScaling={false}>
          {t("gala.star.privateAtlas")}
        </GalaCopy>
        <GalaCopy tone="dim" allowFontScaling={false} style={styles.words}>
          {t("gala.star.privateAtlasSub")}
        </GalaCopy>
      </View>
      <GalaCopy tone="dim" allowFontScaling={false} style={[styles.note, styles.lower, styles.words]}>
        {t("gala.star.chainLegend", { n: links, total })}
      </GalaCopy>
    </>
  )
}

/**
 * Inside the canvas the hint is a one-line pill that lets touches through to the stars beneath.
 * Below it, the hint is plain text in the normal flow and may take two lines.
 */
export function SelectedHint({ name, isInside }: { name: string; isInside: boolean }) {
  const t = useStarText()
  return (
    <View style={isInside && styles.band}>
      <GalaCopy
        variant="caption"
        tone="blue"
        centered
        numberOfLines={isInside ? 1 : 2}
        style={isInside && styles.pill}
      >
        {t("gala.star.selectedHint", { name })}
      </GalaCopy>
    </View>
  )
}

/**
 * The right insets leave room for the buttons: three controls of 36, the read-out of 32, borders
 * of 2 and an inset of 6 make 148, within the legend's 154.
 */
const styles = StyleSheet.create({
  note: { position: "absolute", left: 10, pointerEvents: "none" },
  upper: { top: 8, right: 96 },
  lower: { bottom: 10, right: 154 },
  words: { fontSize: 10, lineHeight: 14 },
  band: { position: "absolute", top: 72, left: 12, right: 12, alignItems: "center", pointerEvents: "none" },
  pill: {
    maxWidth: "68%",
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 10,
    backgroundColor: CARD,
  },
})
