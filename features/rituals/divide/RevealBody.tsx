/*
 * Lays out a revealed divide from top to bottom: the overall split, the member's own side, how
 * early they came, the split by cohort, their guess at the majority, a rare badge and like-minded
 * members. Apart from the overall split, a part appears only when the data has something for it.
 * An abstention, `note`, has no side, so the lines about the member's own side and guess are left
 * out for it.
 */
import { StyleSheet, View } from "react-native"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { EchoChips, ResultBlock, SampleTag } from "../daily/resultParts"
import { mineIsMinority, type Stance, type StanceReveal } from "./divideRecords"
import { DIVIDE_TEXTS, REVEAL_TEXTS } from "./divideTexts"

/** A later place is nothing to tell, once the figures are real. */
const LAST_OPENER = 12

/**
 * `echo` holds bare labels; an empty list leaves its block out.
 */
type RevealBodyProps = { stance: Stance; reveal: StanceReveal; echo: string[] }

/** How the members split, and where the member stands among them. */
export function RevealBody({ stance, reveal, echo }: RevealBodyProps) {
  const t = useOwnTexts(REVEAL_TEXTS)
  const { stances } = useOwnTexts(DIVIDE_TEXTS)
  // `seeded` marks the figures as a sample and also lifts the limit on the opener's place: place
  // 12 is shown either way, 13 only while seeded, and 0 never.
  const { split, seeded, openerOrdinal, slices, me, rareBadge } = reveal
  // Turns the cohort bars to the member's side. An abstention counts as not against, so it sees
  // the accepting share.
  const isAgainst = stance === "reject"
  return (
    <>
      <View style={styles.split}>
        <View style={styles.figures}>
          <Text variant="small" bold style={styles.accept}>{`${stances.accept} ${split.acceptPct}%`}</Text>
          <View style={styles.total}>
            <Text variant="caption" tone="dim">{`${split.total}${t.votes}`}</Text>
            {seeded && <SampleTag />}
          </View>
          <Text variant="small" bold tone="danger">{`${split.rejectPct}% ${stances.reject}`}</Text>
        </View>
        <ProgressBar percent={split.acceptPct} color={MARITIME.purple} track={MARITIME.red} height={10} />
      </View>
      {stance !== "note" && (
        <Text variant="body" tone="soft">
          {t.youAreOn}
          <Text bold>{`${stances[stance]} · ${split[`${stance}Pct`]}%`}</Text>
          {t.side + (mineIsMinority(stance, split) ? t.minority : t.fullStop)}
        </Text>
      )}
      {openerOrdinal > 0 && (seeded || openerOrdinal <= LAST_OPENER) && (
        <Text variant="caption" tone="brass">
          {t.ordinal(openerOrdinal) + (seeded ? t.willUpdate : "")}
        </Text>
      )}
      {slices.length > 0 && (
        <ResultBlock heading={t.slices[stance]}>
          {slices.map(({ label, acceptPct }) => {
            // Cohorts carry the accepting share alone. With 33, a member who rejects sees 100 - 33
            // = 67 in red, and others see 33 in purple.
            const pct = isAgainst ? 100 - acceptPct : acceptPct
            return (
              <View key={label} style={styles.figures}>
                <Text variant="caption" tone="soft" numberOfLines={1} style={styles.cohort}>
                  {label}
                </Text>
                <ProgressBar
                  percent={pct}
                  color={isAgainst ? MARITIME.red : MARITIME.purple}
                  style={styles.cohortBar}
                />
                <Text variant="meta" tone="dim" style={styles.cohortPct}>{`${pct}%`}</Text>
              </View>
            )
          })}
        </ResultBlock>
      )}
      {stance !== "note" && me.predictSide && <ReadMindResult me={me} />}
      {rareBadge && (
        <View style={[styles.box, styles.rare]}>
          <Text variant="meta" tone="gold" bold>{`◈ ${t.rare}`}</Text>
          <Text
            variant="small"
            tone="onDark"
          >{`${t.rareShare(rareBadge.pctInCohort)} · #${rareBadge.axis}`}</Text>
        </View>
      )}
      {echo.length > 0 && (
        <ResultBlock heading={t.sameSide}>
          <EchoChips labels={echo} note={t.echo} />
        </ResultBlock>
      )}
    </>
  )
}

/**
 * Drawn only when a guess was made, as the caller checks `predictSide`; a missing `correct`
 * therefore reads as a wrong guess.
 */
function ReadMindResult({ me: { correct, readMindPct } }: Pick<StanceReveal, "me">) {
  const t = useOwnTexts(REVEAL_TEXTS)
  // A share of 0 is treated like a missing one, so nobody is told that they did better than 0% of
  // members.
  const how = readMindPct ? t.betterThan(String(readMindPct)) : t.readCorrectly
  return (
    <View style={[styles.box, correct ? styles.right : styles.wrong]}>
      <Text variant="meta" tone={correct ? "brass" : "danger"} bold>
        {t.readMind}
      </Text>
      <Text variant="small" tone="soft">
        {correct ? t.right(how) : t.wrong}
      </Text>
    </View>
  )
}

/**
 * The fixed cohort width lets the bars start at the same point, whatever the length of the label;
 * the percentage has a minimum width so that they also end alike.
 */
const styles = StyleSheet.create({
  split: { gap: 6 },
  figures: { flexDirection: "row", alignItems: "center", gap: 8 },
  accept: { color: MARITIME.purple },
  total: {
    flex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
  },
  cohort: { width: 92 },
  cohortBar: { flexGrow: 1 },
  cohortPct: { minWidth: 34, textAlign: "right" },
  box: { gap: 4, padding: 12, borderRadius: 6 },
  right: { backgroundColor: MARITIME.picked },
  wrong: { backgroundColor: MARITIME.dangerSoft },
  rare: { backgroundColor: MARITIME.ink },
})
