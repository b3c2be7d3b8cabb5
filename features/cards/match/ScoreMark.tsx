/*
 * Shows a person's score out of 100, with the lead over the next person below it where there is
 * one. A missing score replaces the whole block with a dashed "no score" tag, so neither the scale
 * nor a lead appears then. The top pick differs only in the size and colour of its number.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { FINE_PRINT } from "./finePrint"
import { MATCH_TEXTS } from "./matchTexts"

/**
 * The two nulls are independent: a null score means unscored, a null lead just leaves out the last
 * line.
 */
type ScoreMarkProps = { score: number | null; lead: number | null; isTopPick: boolean; accent: string }

/** How well somebody fits, as a number. */
export function ScoreMark({ score, lead, isTopPick, accent }: ScoreMarkProps) {
  const t = useOwnTexts(MATCH_TEXTS)
  // Compared with null, not tested for truth, because 0 is a real score and must show as 0 /100.
  if (score === null)
    return (
      <Text tone="dim" style={[FINE_PRINT, styles.unscored]}>
        {t.unscored}
      </Text>
    )
  // A lead of 0 still gets its line and reads as a tie, while 2.5 reads "2.5 ahead"; hence the
  // check against null there too.
  return (
    <View style={styles.mark}>
      <Text tone="dim" style={FINE_PRINT}>
        {t.scoreName}
      </Text>
      <Text tone="ink" style={[styles.score, isTopPick && [styles.topScore, { color: accent }]]}>
        {score}
        <Text tone="dim" style={styles.scale}>
          {" "}
          /100
        </Text>
      </Text>
      {lead !== null && (
        <Text style={[FINE_PRINT, { color: accent }]}>{lead > 0 ? t.lead(lead) : t.tied}</Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  mark: { alignItems: "flex-end" },
  score: { fontFamily: FONT.mono, fontSize: 18, fontWeight: "800" },
  topScore: { fontSize: 24 },
  scale: { fontSize: 9, fontWeight: "400" },
  unscored: {
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderWidth: 1,
    borderStyle: "dashed",
    borderColor: MARITIME.line,
    borderRadius: 3,
  },
})
