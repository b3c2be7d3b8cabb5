/*
 * Renders the card for a gala phase that is still to come: a numbered head, a lead, the opening
 * time, a timeline and a footer. The phase is reduced to "live" or "after", and that one key
 * selects the look, the timeline, the opening time and the texts. The live card also carries
 * LiveSystems, which gets the link props unchanged. On wide screens the entries stand in two
 * columns.
 */
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { FONT } from "@/ui/fonts"
import { withAlpha } from "@/ui/palette"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { ARC, GOLD_DIM, ZUR_BLUE, ZUR_RED } from "../look/palette"
import { useIsBelow } from "../look/useIsBelow"
import { galaShanghaiClock, PHASE_OPENS_AT } from "../plans/galaTimes"
import { useGalaText } from "../texts/galaText"
import { type LiveSystemLinks, LiveSystems } from "./LiveSystems"
import { PreviewFooter } from "./PreviewFooter"
import { TIMELINE_FIGURES, TIMELINES } from "./timelines"

/**
 * whenWidth is the least width of the time column, so that the texts beside it line up. The after
 * list holds a full date with its year, which takes more room than an hour.
 */
const LOOKS = { live: { number: "02", whenWidth: 66 }, after: { number: "03", whenWidth: 78 } }

type GalaPhasePreviewProps = LiveSystemLinks & { phase: GalaPhase; now: number; daysLeft: number }

/** What a phase that has not opened yet will bring. It only shows: nothing here draws a prize or writes a petal. */
export function GalaPhasePreview({ phase, now, daysLeft, ...links }: GalaPhasePreviewProps) {
  const t = useGalaText()
  const hasTwoColumns = !useIsBelow(900)
  // A phase other than "live" falls to the after set, so the lookups below have an entry to find.
  const shown = phase === "live" ? "live" : "after"
  const entries = TIMELINES[shown]
  const { number, whenWidth } = LOOKS[shown]
  // An entry without a time shows the all-night text. The figures n and h are handed to each body,
  // whether its text names them or not; h is 1 for an auction from 20:30 to 21:30.
  return (
    <GalaCard
      id={shown === "live" ? "gala-live-systems" : undefined}
      arc="blue"
      style={hasTwoColumns && styles.roomy}
    >
      <PreviewHead
        number={number}
        count={t(`gala.preview.${shown}.count`, { n: entries.length })}
        title={t(`gala.preview.${shown}.title`)}
      />
      <GalaCopy variant="reading" style={styles.lead}>
        {t(`gala.preview.${shown}.lead`)}
      </GalaCopy>
      <GalaCopy variant="small" style={styles.hint}>
        {t("gala.preview.hint", { at: galaShanghaiClock(PHASE_OPENS_AT[shown]) })}
      </GalaCopy>
      <View style={styles.entries}>
        {entries.map(({ key, when }) => (
          <View key={key} style={[styles.entry, hasTwoColumns && styles.half]}>
            <GalaCopy variant="caption" tone="blue" bold style={[styles.when, { minWidth: whenWidth }]}>
              {when ?? t("gala.preview.allNight")}
            </GalaCopy>
            <View style={styles.texts}>
              <GalaCopy variant="heading">{t(`gala.preview.${key}`)}</GalaCopy>
              <GalaCopy variant="small" tone="dim">
                {t(`gala.preview.${key}Body`, TIMELINE_FIGURES)}
              </GalaCopy>
            </View>
          </View>
        ))}
      </View>
      {shown === "live" && <LiveSystems {...links} sideBySide={hasTwoColumns} />}
      <PreviewFooter now={now} daysLeft={daysLeft} opensByItself={shown === "after"} />
    </GalaCard>
  )
}

/**
 * The big numeral is decoration: screen readers skip it, and it does not grow with the system's
 * font size, so it stays within its fixed line height.
 */
function PreviewHead({ number, count, title }: Record<"number" | "count" | "title", string>) {
  return (
    <View style={styles.head}>
      <GalaCopy aria-hidden allowFontScaling={false} style={styles.number}>
        {number}
      </GalaCopy>
      <View style={styles.texts}>
        <GalaCopy variant="meta" tone="blue">
          {count}
        </GalaCopy>
        <GalaCopy variant="title" role="heading" aria-level={2}>
          {title}
        </GalaCopy>
      </View>
    </View>
  )
}

/**
 * Two halves take 97% of a row, and space-between leaves the other 3% between them as the gutter.
 * With three entries the last stands alone on the left.
 */
const styles = StyleSheet.create({
  roomy: { gap: 16, padding: 24 },
  head: { flexDirection: "row", alignItems: "center", gap: 14 },
  number: {
    fontFamily: FONT.mono,
    fontSize: 50,
    lineHeight: 56,
    fontWeight: "300",
    color: withAlpha(ZUR_BLUE, 0.6),
  },
  lead: { maxWidth: 760 },
  hint: {
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderLeftWidth: 3,
    borderLeftColor: ZUR_RED,
    backgroundColor: ARC.red,
  },
  entries: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between" },
  entry: {
    width: "100%",
    flexDirection: "row",
    gap: 8,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: GOLD_DIM,
  },
  half: { width: "48.5%" },
  when: { fontFamily: FONT.mono, lineHeight: 24 },
  texts: { flex: 1, gap: 2 },
})
