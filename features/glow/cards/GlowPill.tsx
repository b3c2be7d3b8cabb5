import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { glowSchoolColor } from "../model/candidate"

const { brass, brassDeep, brassLight, dim, ink, onDarkWarm, paper, purple, red } = MARITIME

const TONES = {
  ink: { fill: ink, text: onDarkWarm, border: brass },
  red: { fill: withAlpha(red, 0.1), text: red, border: withAlpha(red, 0.32) },
  purple: { fill: withAlpha(purple, 0.09), text: purple, border: withAlpha(purple, 0.26) },
  brass: { fill: withAlpha(brassLight, 0.18), text: brassDeep, border: withAlpha(brass, 0.55) },
  soft: { fill: withAlpha(paper, 0.78), text: dim, border: withAlpha(brass, 0.34) },
}

type PillTone = keyof typeof TONES

export function GlowPill({ label, tone = "ink" }: { label: string; tone?: PillTone }) {
  const { fill, text, border } = TONES[tone]
  return (
    <View style={[styles.pill, { backgroundColor: fill, borderColor: border }]}>
      <Text variant="meta" bold style={{ color: text }}>
        {label}
      </Text>
    </View>
  )
}

/** As many of the titles as there are tones. */
export const ArchetypePills = ({
  titles,
  tones,
}: {
  titles: readonly string[]
  tones: readonly PillTone[]
}) =>
  titles
    .slice(0, tones.length)
    .map((title, index) => <GlowPill key={title} label={title} tone={tones[index]} />)

export const PillLine = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>

/** Stands where the name would, in the school's colour. */
export function SchoolChip({ school, label }: { school: string; label: string }) {
  return (
    <View style={[styles.chip, { backgroundColor: glowSchoolColor(school) }]}>
      <Text variant="meta" bold style={styles.chipText}>
        {label}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: { maxWidth: "100%", paddingHorizontal: 9, paddingVertical: 3, borderWidth: 1, borderRadius: 999 },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6 },
  chip: { maxWidth: "100%", paddingHorizontal: 7, paddingVertical: 2, borderRadius: 4 },
  chipText: { color: MARITIME.onDark },
})
