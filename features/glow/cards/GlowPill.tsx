/*
 * Small labels shared by the glow cards, all drawn by the common `Tag`. Pills take their colours
 * from a fixed table of tones, while the school chip computes its own from the school.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { filledTag, Tag } from "@/ui/Tag"
import { glowSchoolColor } from "../model/candidate"

const { brass, brassDeep, brassLight, dim, ink, onDarkWarm, paper, purple, red } = MARITIME

/**
 * Only `ink` is a solid fill with light text; the others lay a thin wash of their colour over the
 * card, whose paper shows through.
 */
const TONES = {
  ink: { fill: ink, color: onDarkWarm, border: brass },
  red: { fill: withAlpha(red, 0.1), color: red, border: withAlpha(red, 0.32) },
  purple: { fill: withAlpha(purple, 0.09), color: purple, border: withAlpha(purple, 0.26) },
  brass: { fill: withAlpha(brassLight, 0.18), color: brassDeep, border: withAlpha(brass, 0.55) },
  soft: { fill: withAlpha(paper, 0.78), color: dim, border: withAlpha(brass, 0.34) },
}

/**
 * Derived from the table, so a new tone there can be used at once.
 */
type PillTone = keyof typeof TONES

export function GlowPill({ label, tone = "ink" }: { label: string; tone?: PillTone }) {
  return <Tag bold variant="meta" label={label} tone={TONES[tone]} />
}

/** As many of the titles as there are tones. */
export const ArchetypePills = ({
  titles,
  tones,
}: {
  /**
   * Each title is also its pill's key, so a list must not hold the same title twice.
   */
  titles: readonly string[]
  /**
   * Order matters, as the tone is matched by position. With three titles and two tones the third
   * title is dropped; with one title the second tone goes unused.
   */
  tones: readonly PillTone[]
}) =>
  titles
    .slice(0, tones.length)
    .map((title, index) => <GlowPill key={title} label={title} tone={tones[index]} />)

export const PillLine = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>

/** Stands where the name would, in the school's colour. */
export function SchoolChip({ school, label }: { school: string; label: string }) {
  return <Tag square bold variant="meta" label={label} tone={filledTag(glowSchoolColor(school))} />
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6 },
})
