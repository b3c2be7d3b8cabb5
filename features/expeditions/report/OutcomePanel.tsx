/*
 * Shows how a game ended: a plate with campus and mode, a stamp for the outcome, the title, the
 * medal and a row of figures. The wording comes from the report's rules and word helpers, so the
 * component itself mostly decides which blocks appear. A report without an outcome or a medal
 * leaves that block out, and an empty list of figures draws no row.
 */
import { StyleSheet, View } from "react-native"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { StatRow } from "../parts/StatRow"
import { expeditionReportPresentation } from "../rules/report"
import { campusLabel, modeShort } from "../rules/vocabulary"
import type { ExpeditionReport } from "./expeditionReport"
import { REPORT_COLORS } from "./reportScene"
import { reportMedal, reportTitle, screenStats } from "./reportWords"

export function OutcomePanel({ report }: { report: ExpeditionReport }) {
  const { outcome } = expeditionReportPresentation(report)
  const medal = reportMedal(report)
  const plate = `${campusLabel(report.campus)} · ${modeShort(report.mode)}`
  // `!!outcome` turns an empty text into false, which renders nothing, as React Native wants
  // strings inside a `Text`. The rank is read only within the medal's block, so it goes
  // unmentioned without a medal.
  return (
    <DarkGoldPanel screws={false} contentStyle={styles.panel}>
      <View style={styles.line}>
        <BrassPlate>{plate}</BrassPlate>
        {!!outcome && (
          <Tag bold label={outcome} tone={{ color: REPORT_COLORS.stamp, border: REPORT_COLORS.stamp }} />
        )}
      </View>
      <Text role="heading" aria-level={2} variant="display" tone="onDark">
        {reportTitle(report)}
      </Text>
      {medal && (
        <View style={styles.line}>
          <View style={[styles.medal, { backgroundColor: medal.color, borderColor: medal.ring }]}>
            <Text variant="title" allowFontScaling={false} style={styles.tier}>
              {medal.tier}
            </Text>
          </View>
          <View style={styles.words}>
            <Text variant="heading" style={{ color: medal.color }}>
              {medal.label}
            </Text>
            <Text variant="caption" tone="onDarkDim">{`本局第 ${report.rank} 个抵达宝藏点`}</Text>
          </View>
        </View>
      )}
      <StatRow stats={screenStats(report)} />
    </DarkGoldPanel>
  )
}

/**
 * The medal is a circle because its radius of 26 is half its side of 52; a new size has to change
 * all three numbers.
 */
const styles = StyleSheet.create({
  panel: { gap: 14, padding: 20 },
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  medal: {
    width: 52,
    height: 52,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 3,
    borderRadius: 26,
  },
  tier: { color: REPORT_COLORS.onMedal },
  words: { flex: 1 },
})
