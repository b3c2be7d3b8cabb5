/*
 * Sums up the stance cards in a heading, a statement and a note, with a button that opens the full
 * summary. The heading and statement come from a poster model built from the spectrum, the note
 * from the archive summary. Opening is left to the caller through `onOpen`.
 */
import { StyleSheet, View } from "react-native"
import type { StanceSpectrum } from "@/core/queries/stanceSpectrum"
import { buildSpectrumPosterModel, type SpectrumPosterModel } from "@/features/posters/spectrumPosterModel"
import { stanceFigures } from "@/features/posters/stancePosterPage"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { PillButton } from "../parts/PillButton"
import type { StanceArchiveSummary } from "./stanceCards"

/**
 * Both languages are called with the same arguments, but only the Chinese title and statement read
 * the model; the English ones are fixed sentences that also show without it.
 */
const TEXTS = {
  title: [
    (model?: SpectrumPosterModel) => `汇总底色 · ${model?.title ?? "待显影"}`,
    () => "Stance summary · Your stance profile",
  ],
  statement: [
    (model?: SpectrumPosterModel) => model?.statement ?? "",
    () => "A combined view of the positions you have recorded.",
  ],
  note: [
    ({ rarityNote }: StanceArchiveSummary) => `${rarityNote} · 每次作答新增一张卡`,
    ({ generated }: StanceArchiveSummary) => `${generated} cards generated · each answer adds one card`,
  ],
  open: ["打开汇总档案", "Open summary"],
  openDescription: ["打开立场汇总档案", "Open stance summary"],
} as const

type StanceSummaryLineProps = { spectrum: StanceSpectrum; summary: StanceArchiveSummary; onOpen: () => void }

/** What the stance cards add up to. */
export function StanceSummaryLine({ spectrum, summary, onOpen }: StanceSummaryLineProps) {
  const t = useOwnTexts(TEXTS)
  // From 560 up the button stands beside the words; below that it goes under them.
  const isRoomy = useResponsiveWidth() >= 560
  // With no answers there is no model: the Chinese title then falls back to its placeholder, and
  // the empty statement is left out below, so that it adds no blank line or gap.
  const model =
    spectrum.answered > 0
      ? buildSpectrumPosterModel({ ...stanceFigures(spectrum), rows: spectrum.spectrum })
      : undefined
  const statement = t.statement(model)
  return (
    <View style={[styles.line, isRoomy && styles.sideBySide]}>
      <View style={styles.words}>
        <Text variant="heading">{t.title(model)}</Text>
        {statement !== "" && (
          <Text variant="small" tone="soft">
            {statement}
          </Text>
        )}
        <Text variant="meta" tone="dim">
          {t.note(summary)}
        </Text>
      </View>
      <View>
        <PillButton
          label={t.open}
          description={t.openDescription}
          accent={MARITIME.purple}
          onPress={onOpen}
        />
      </View>
    </View>
  )
}

/**
 * `words` may shrink, so in the row layout a long statement wraps and does not push the button
 * out.
 */
const styles = StyleSheet.create({
  line: { gap: 10, paddingTop: 12, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  sideBySide: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  words: { flexShrink: 1, gap: 3 },
})
