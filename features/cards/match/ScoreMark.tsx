import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useMatchTexts } from "./matchTexts"

type ScoreMarkProps = { score: number | null; lead: number | null; isTopPick: boolean; accent: string }

/** How well somebody fits, as a number. */
export function ScoreMark({ score, lead, isTopPick, accent }: ScoreMarkProps) {
  const t = useMatchTexts()
  if (score === null) return <Text style={styles.unscored}>{t.unscored}</Text>
  return (
    <View style={styles.mark}>
      <Text style={styles.small}>{t.scoreName}</Text>
      <Text style={[styles.score, isTopPick && [styles.topScore, { color: accent }]]}>
        {score}
        <Text style={styles.scale}> /100</Text>
      </Text>
      {lead !== null && <Text style={[styles.small, { color: accent }]}>{t.lead(lead)}</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  mark: { alignItems: "flex-end" },
  small: { fontSize: 10, lineHeight: 14, color: MARITIME.dim },
  score: { fontFamily: FONT.mono, fontSize: 18, fontWeight: "800", color: MARITIME.ink },
  topScore: { fontSize: 24 },
  scale: { fontSize: 9, fontWeight: "400", color: MARITIME.dim },
  unscored: {
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderWidth: 1,
    borderStyle: "dashed",
    borderColor: MARITIME.line,
    borderRadius: 3,
    fontSize: 10,
    color: MARITIME.dim,
  },
})
