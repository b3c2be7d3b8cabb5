/*
 * Draws one archived report as a small text tile with its kind, title and day, and opens the
 * report again when pressed.
 */
import { StyleSheet } from "react-native"
import { slashedPastDayOf } from "@/core/localTime"
import { clamp } from "@/core/numbers"
import type { SpectrumArchiveCard } from "@/core/queries/spectrumArchive"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { openArchivedPoster, REPORT_TEXTS, type ReportKind } from "./reportKinds"

type ReportTileProps = { kind: ReportKind; card: SpectrumArchiveCard; cardWidth: number }

export function ReportTile({ kind, card, cardWidth }: ReportTileProps) {
  // Resolved for both kinds, then narrowed to this one, so the tile needs no branches of its own.
  const t = useOwnTexts(REPORT_TEXTS)[kind]
  const now = useNow()
  // `||` also catches a title that is present but empty, so neither the tile nor its spoken label
  // is left without a name.
  const title = card.title || t.untitled
  // A card width of 160 passes the clamp, but a 390-wide native phone leaves 302 inside the half,
  // where 48 percent caps the tile near 145. Two tiles and the gap of 8 then take about 298.
  return (
    <Pressable
      aria-label={`${t.reopen} ${title}`}
      onPress={() => openArchivedPoster(card)}
      style={[styles.tile, { width: clamp(cardWidth, 140, 170) }]}
    >
      <Text variant="kicker" tone="brass">
        {t.eyebrow}
      </Text>
      <Text variant="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text variant="meta" tone="dim">
        {slashedPastDayOf(card.createdAt, now)}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  tile: {
    // Gives way a little, so that two fit side by side within the frame on a phone.
    minWidth: 140,
    maxWidth: "48%",
    gap: 2,
    padding: 10,
    borderWidth: 1,
    borderLeftWidth: 3,
    borderRadius: 8,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.paper,
  },
  title: { fontSize: 14, fontWeight: "900" },
})
