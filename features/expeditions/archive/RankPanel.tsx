/*
 * Shows a member's rank, the points behind it, the way to the next rank and four lifetime counts,
 * all taken from one archive record. It holds no state and reads nothing itself; the label and the
 * bar's percentage come from archiveRules.
 */
import { StyleSheet, View } from "react-native"
import type { ExpeditionArchive } from "@/core/queries/expeditionArchive"
import { ProgressBar } from "@/ui/ProgressBar"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { Text } from "@/ui/Text"
import { StatRow } from "../parts/StatRow"
import { nextPct, rankLabel } from "./archiveRules"

export function RankPanel({ archive }: { archive: ExpeditionArchive }) {
  // A falsy next means the top rank: the line then says so and the bar is left out. Otherwise need
  // is what is still missing, not the target, so 30 points with 70 to go fill 30 percent.
  const { resume, next } = archive.rank
  const { games, wins, landmarks, teammates } = archive.stats
  return (
    <DarkGoldPanel style={styles.panel} contentStyle={styles.content}>
      <BrassPlate>航海段位</BrassPlate>
      <View style={styles.rank}>
        <Text role="heading" aria-level={2} variant="display" tone="onDark">
          {rankLabel(archive)}
        </Text>
        <Text variant="small" tone="gold" bold>{`资历 ${resume}`}</Text>
      </View>
      <View style={styles.next}>
        <Text variant="small" tone="onDarkDim">
          {next ? `距「${next.label}」还差 ${next.need}` : "已达最高段位 · 舰长"}
        </Text>
        {next && <ProgressBar onDark label="升段进度" percent={nextPct(resume, next.need)} />}
      </View>
      <StatRow
        stats={[
          { label: "走过", value: `${games} 局` },
          { label: "拿下", value: `${wins} 次` },
          { label: "点亮", value: `${landmarks} 地标` },
          { label: "并肩", value: `${teammates} 人` },
        ]}
      />
    </DarkGoldPanel>
  )
}

/**
 * The content grows with the panel and spreads its parts, so a panel stretched by its neighbour
 * has no empty foot.
 */
const styles = StyleSheet.create({
  panel: { flexGrow: 1 },
  content: { flexGrow: 1, justifyContent: "space-between", gap: 14, padding: 20 },
  rank: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 12 },
  next: { gap: 8 },
})
