/*
 * Condenses a decision record into three lines: the time, the place with the state of its source,
 * and the radius with the effort. At normal text size each value keeps to one line and is cut
 * where it doesn't fit. Once the text ratio exceeds 1 the limits are lifted and the lines may
 * wrap. The parts read the ratio themselves, so they switch layout together.
 */
import { PixelRatio, StyleSheet, type TextStyle, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { TEXT_VARIANTS, Text } from "@/ui/Text"
import { useTextRatio } from "@/ui/textScale"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { VERIFIED_GREEN } from "../catalog/look"
import type { DecisionItem, DecisionRecord } from "./decisionRecord"

const TEXTS = {
  hasSource: ["来源可核对", "Source available"],
  checkSource: ["来源请核对", "Verify source"],
} as const

/**
 * The least width of a label in each language, so that the values of the three lines start at the
 * same place.
 */
const LABEL_WIDTHS = { zh: 26, en: 44 }

/** The check in three lines, for a row of the catalog. Enlarged texts take more lines, of which nothing is cut. */
export function CompactDecisionInfo({ decision }: { decision: DecisionRecord }) {
  const { time, location, radius, effort } = decision
  const isEnlarged = useTextRatio() > 1
  // At normal size the radius and the effort are separate texts, and the radius is held to about a
  // third of the line so that the effort keeps some room. Enlarged, they are nested in one Text,
  // which lets them wrap like a single sentence. The dot between the separate texts is hidden from
  // screen readers.
  return (
    <View testID="activity-decision-info" style={styles.lines}>
      <View testID="activity-decision-time-row" style={styles.line}>
        <Label item={time} />
        <Value item={time} style={styles.rest} />
      </View>
      <View testID="activity-decision-place-source-row" style={[styles.line, isEnlarged && styles.wrapping]}>
        <Label item={location} />
        <Value item={location} style={styles.place} />
        <SourceStatus decision={decision} />
      </View>
      <View testID="activity-decision-radius-effort-row" style={styles.line}>
        <Label item={radius} />
        {isEnlarged ? (
          <Text variant="small" style={styles.rest}>
            <Value item={radius} />
            {" · "}
            <Value item={effort} />
          </Text>
        ) : (
          <>
            <Value item={radius} style={styles.radius} />
            <Text aria-hidden variant="meta" tone="dim">
              ·
            </Text>
            <Value item={effort} style={styles.rest} />
          </>
        )}
      </View>
    </View>
  )
}

/** A date that doesn't fit wraps into a second line, of which nothing shows: half a date tells nothing. */
function SourceStatus({ decision: { source, freshness } }: { decision: DecisionRecord }) {
  const t = useOwnTexts(TEXTS)
  const ratio = useTextRatio()
  // `maxHeight` is a layout size that the system's font setting doesn't scale, while the text
  // inside does grow with it, so both factors are multiplied in here. A line height of 16 at a
  // ratio of 1.5 and a font scale of 1.2 gives 28.8. Without the scale the visible line itself
  // would be clipped.
  const lineHeight = TEXT_VARIANTS.caption.lineHeight * ratio * PixelRatio.getFontScale()
  const look = [styles.source, source.needsCheck && styles.missing]
  // The separator belongs to the date's text, so when the date wraps out of sight no stray dot is
  // left behind the status.
  return (
    <View
      testID="activity-source-status"
      style={[styles.sourceLine, ratio > 1 && styles.enlargedSource, { maxHeight: lineHeight }]}
    >
      <Text variant="caption" numberOfLines={1} style={look}>
        {source.needsCheck ? t.checkSource : t.hasSource}
      </Text>
      {freshness && (
        <Text variant="caption" style={look}>
          {` · ${freshness.short}`}
        </Text>
      )}
    </View>
  )
}

function Label({ item }: { item: DecisionItem }) {
  const [language] = useLocale()
  // Grows with the text: 44 at a ratio of 1.5 becomes 66. As a minimum it still lets a longer
  // label take more room.
  const minWidth = LABEL_WIDTHS[language] * useTextRatio()
  return (
    <Text variant="meta" tone="dim" style={[styles.label, { minWidth }]}>
      {item.label}
    </Text>
  )
}

/**
 * The warning styles come after the caller's, so a value that needs checking turns red wherever it
 * is placed.
 */
function Value({ item, style }: { item: DecisionItem; style?: TextStyle }) {
  const isEnlarged = useTextRatio() > 1
  return (
    <Text
      variant="small"
      numberOfLines={isEnlarged ? undefined : 1}
      style={[style, item.needsCheck && [styles.prompt, styles.missing]]}
    >
      {item.value}
    </Text>
  )
}

/**
 * The place may take up to 60% and the source up to 46%, more than the line holds together. Only
 * the source shrinks, down to 68, so it is the one that gives way. Its `overflow: "hidden"` works
 * with the `maxHeight` set in `SourceStatus` to hide a wrapped date.
 */
const styles = StyleSheet.create({
  lines: {
    gap: 3,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: MARITIME.hairline,
  },
  line: { flexDirection: "row", alignItems: "center", columnGap: 6 },
  wrapping: { flexWrap: "wrap" },
  label: { flexShrink: 0 },
  rest: { flex: 1 },
  // The place comes first; the source keeps the room for its status.
  place: { flexGrow: 1, flexShrink: 0, maxWidth: "60%" },
  sourceLine: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "flex-end",
    flexShrink: 1,
    minWidth: 68,
    maxWidth: "46%",
    overflow: "hidden",
  },
  // Room for the status without its date; where that isn't left beside the place, it takes the next line.
  enlargedSource: { flexGrow: 1, flexBasis: 108, marginLeft: "auto" },
  source: { fontSize: 11, color: VERIFIED_GREEN },
  radius: { maxWidth: "34%" },
  prompt: { fontFamily: FONT.mono, fontSize: 12 },
  missing: { color: MARITIME.red },
})
