/*
 * Provides the paper panels from which the report pages are put together. The title and metric
 * panels take plain values, so a kept card can use them without a full report. The other two read
 * the report itself and colour their details with the accent that the page passes in.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import type { VoyageReport } from "./voyageReport"

type PanelProps = { report: VoyageReport; accent: string }

export function TitlePanel({ title, children }: { title: string; children: ReactNode }) {
  return (
    <PaperPanel screws={false} contentStyle={[styles.content, styles.centred]}>
      <Text role="heading" aria-level={2} tone="ink" centered style={styles.title}>
        {title}
      </Text>
      {children}
    </PaperPanel>
  )
}

/**
 * Headline and hue are independent, and either may be absent; with neither, nothing is drawn below
 * the title. The headline's value is a nested Text, so it flows within the sentence despite its
 * larger size.
 */
export function QuarterLines({ report: { headline, hue }, accent }: PanelProps) {
  return (
    <>
      {headline && (
        <Text variant="reading" tone="soft" centered>
          这一季 · <Text style={[styles.headline, { color: accent }]}>{headline.value}</Text> {headline.label}
        </Text>
      )}
      {hue && (
        <>
          <View style={[styles.hue, { backgroundColor: accent }]} />
          <Text variant="meta" tone="dim" centered>
            航向主导色 · {hue.leanLabel}
          </Text>
        </>
      )}
    </>
  )
}

/**
 * The heading is drawn even for an empty narrative, so the caller checks the length first.
 * Sentences double as keys and must differ from one another. The dash is hidden from screen
 * readers, which would otherwise read it before each sentence.
 */
export function HighlightsPanel({ report, accent }: PanelProps) {
  return (
    <PaperPanel screws={false} texture={false} contentStyle={styles.content}>
      <Text role="heading" variant="heading">
        本季高光
      </Text>
      {report.narrative.map((sentence) => (
        <View key={sentence} style={styles.highlight}>
          <Text aria-hidden variant="body" style={{ color: accent }}>
            —
          </Text>
          <Text variant="body" tone="soft" style={styles.sentence}>
            {sentence}
          </Text>
        </View>
      ))}
    </PaperPanel>
  )
}

type Metric = { label: string; value: number | string }

/**
 * Labels serve as keys, so they must be unique. `accessible` joins a number and its label into one
 * element, and a screen reader then speaks them together.
 */
export function MetricPanel({ metrics }: { metrics: readonly Metric[] }) {
  return (
    <PaperPanel screws={false} texture={false} contentStyle={styles.metrics}>
      {metrics.map(({ label, value }) => (
        <View key={label} accessible style={styles.metric}>
          <Text variant="display">{value}</Text>
          <Text variant="caption" tone="dim">
            {label}
          </Text>
        </View>
      ))}
    </PaperPanel>
  )
}

/**
 * Three metrics of 33.33% add up to 99.99% and fit on one line; a fourth wraps. Seven metrics
 * would give rows of 3, 3 and 1.
 */
const styles = StyleSheet.create({
  content: { gap: 10, padding: 20 },
  centred: { alignItems: "center", paddingVertical: 24 },
  title: { fontFamily: FONT.calligraphy, fontSize: 26, lineHeight: 36 },
  headline: { fontSize: 20, fontWeight: "900" },
  hue: { width: "62%", height: 8, marginTop: 4, borderRadius: 4, opacity: 0.92 },
  highlight: { flexDirection: "row", gap: 8 },
  sentence: { flex: 1 },
  metrics: { flexDirection: "row", flexWrap: "wrap", padding: 10 },
  metric: { width: "33.33%", alignItems: "center", paddingVertical: 8 },
})
