/*
 * Draws the body of a loaded weekly recap from the one `recap` prop, without state or requests of
 * its own. It runs from the headline with the week's total through the figures, the chart and the
 * tags to the observation. Sections without data behave in two ways: the chart gives way to a line
 * of text under the same label, while the sister products and the focus tags drop out together
 * with their labels.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { WARM } from "../kit/Card"
import { Label } from "../kit/Label"
import { Stat } from "../kit/Stat"
import { RECAP_TEXTS } from "./recapTexts"
import { dayTotal, WeekChart } from "./WeekChart"
import type { WeeklyRecap } from "./weeklyRecapQuery"

/**
 * Order of the figures on screen. Each entry indexes both `t.counts` and `counts`, so a new kind
 * needs a text pair in `RECAP_TEXTS` and a field in the schema's `counts`.
 */
const KINDS = ["memos", "probes", "outbox", "intros", "mind"] as const
/**
 * Keys of both `matrix` and the texts. A sister at zero gets no tag: with vexo 3 and tolva 0, one
 * tag is drawn, ending in "· 3". The section as a whole depends on `matrix.total`, a field of its
 * own that is not summed here.
 */
const SISTERS = ["vexo", "tolva"] as const

export function WeekSummary({ recap }: { recap: WeeklyRecap }) {
  const t = useOwnTexts(RECAP_TEXTS)
  const { weekNo, counts, pastWeek, matrix, topTags, observation } = recap
  return (
    <>
      <Label>{`${t.label} · WEEK ${weekNo}`}</Label>
      <Text role="heading" variant="title">
        {t.headline(counts.total)}
        <Text tone="danger">。</Text>
      </Text>
      <Text variant="meta" tone="dim">
        {t.moves}
      </Text>
      <View style={[styles.row, styles.figures]}>
        {KINDS.map((kind) => (
          <View key={kind} style={styles.figure}>
            <Stat label={t.counts[kind]} value={counts[kind]} />
          </View>
        ))}
      </View>
      <Label>{t.rhythm}</Label>
      {pastWeek.some((day) => dayTotal(day) > 0) ? (
        <WeekChart days={pastWeek} />
      ) : (
        <Text variant="small" tone="dim" style={styles.dashed}>
          {t.noRhythm}
        </Text>
      )}
      {matrix && matrix.total > 0 && (
        <>
          <Label>{t.footprint}</Label>
          <View style={styles.row}>
            {SISTERS.filter((sister) => matrix[sister] > 0).map((sister) => (
              <Tag key={sister} label={`${t[sister]} · ${matrix[sister]}`} />
            ))}
          </View>
        </>
      )}
      {topTags.length > 0 && (
        <>
          <Label>{t.tags}</Label>
          <View style={styles.row}>
            {topTags.map((tag) => (
              <Tag key={tag} label={tag} />
            ))}
          </View>
        </>
      )}
      <Label>{t.insight}</Label>
      <Text variant="small" style={styles.dashed}>
        {observation}
      </Text>
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  figures: { padding: 6, borderRadius: 12, backgroundColor: WARM.ground },
  figure: { flexGrow: 1 },
  dashed: { padding: 12, borderWidth: 1, borderStyle: "dashed", borderRadius: 8, borderColor: MARITIME.line },
})
