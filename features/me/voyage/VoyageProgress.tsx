/*
 * Shows the member's two ways forward, their portrait and their invitations, as a card that opens
 * the voyage map. Both axes are worked out from the props in the chosen language, then drawn
 * either as a full card with two rows and the next step, or as a compact one with a single goal.
 * Nothing is fetched or kept here, so the card is as fresh as its props.
 */
import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { socialAllDone } from "@/core/progression/stages"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { NextStep } from "../parts/NextStep"
import { AxisRow } from "./AxisRow"
import { type Axis, nextActionText, portraitAxis, socialAxis } from "./axes"

/**
 * Chinese comes first in each pair, English second. `figures` holds functions, which `useOwnTexts`
 * hands over uncalled, so both must take the same arguments in the same order.
 */
const TEXTS = {
  open: ["打开出航地图", "Open voyage map"],
  title: ["出航地图", "VOYAGE MAP"],
  figures: [
    (pct: number, invited: number) => `画像 ${pct}% · 邀请 ${invited} 人  ›`,
    (pct: number, invited: number) => `PROFILE ${pct}% · ${invited} INVITED  ›`,
  ],
  portrait: ["自身画像", "MY PROFILE"],
  social: ["带人入圈", "MY CIRCLE"],
} as const

type VoyageProgressProps = {
  portraitPct: number
  /** Whether the card says enough for others to find the member. */
  discoverable: boolean
  /**
   * Counts as 0 when left out, which puts the social axis at its start.
   */
  inviteCount?: number
  /** One line about the nearer goal, and nothing once both are reached. */
  compact?: boolean
  /** Within another panel. */
  embedded?: boolean
}

/** How far the member has come with their own portrait and with inviting others. It opens the voyage map. */
export function VoyageProgress(props: VoyageProgressProps) {
  const { portraitPct, discoverable, inviteCount = 0, compact = false, embedded = false } = props
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  // Both axes are computed even for the compact card, which needs `portrait.done` to choose
  // between them.
  const portrait = portraitAxis(discoverable, portraitPct, language)
  const social = socialAxis(inviteCount, language)

  // This stands below the hooks, because React needs them to run in the same order on each render.
  // The full card has no such exit: with both goals reached it still shows its rows. In the
  // compact card the portrait goes first, and the invitations take its place once it is done,
  // however few are missing there.
  if (compact && portrait.done && socialAllDone(inviteCount)) return null
  return (
    <VoyageEntry style={embedded && styles.embedded}>
      {compact ? (
        <CompactCard axis={portrait.done ? social : portrait} />
      ) : (
        <PaperPanel texture={false} contentStyle={styles.card}>
          <View style={styles.header}>
            <Text variant="heading">{t.title}</Text>
            <Text variant="meta" tone="brass">
              {t.figures(portraitPct, inviteCount)}
            </Text>
          </View>
          <AxisRow axis={t.portrait} {...portrait} />
          <AxisRow axis={t.social} {...social} />
          <NextStep text={nextActionText(discoverable, portraitPct, inviteCount, language)} />
        </PaperPanel>
      )}
    </VoyageEntry>
  )
}

/**
 * The whole card is one link with one label, so a screen reader hears where it leads instead of
 * its figures. Children and style pass through the spread; role, label and press come after it and
 * can't be overridden by the props.
 */
function VoyageEntry(props: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const t = useOwnTexts(TEXTS)
  return <Pressable {...props} role="link" aria-label={t.open} onPress={() => openPage("/voyage")} />
}

/**
 * Takes just the gap and the stage's name, so it looks the same for either axis and shows no
 * progress bar.
 */
function CompactCard({ axis: { gap, stageName } }: { axis: Axis }) {
  const t = useOwnTexts(TEXTS)
  return (
    <DarkGoldPanel contentStyle={styles.compact}>
      <View style={styles.compactTexts}>
        <Text variant="kicker" tone="gold">
          {t.title} · {gap}
        </Text>
        <Text variant="heading" tone="onDark">
          {stageName}
        </Text>
      </View>
      <View style={styles.square}>
        <Text variant="body" bold appSizeOnly>
          →
        </Text>
      </View>
    </DarkGoldPanel>
  )
}

const styles = StyleSheet.create({
  embedded: { maxWidth: 440 },
  card: { gap: 10, paddingHorizontal: 18, paddingVertical: 16 },
  header: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 12,
  },
  compact: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 18,
    paddingVertical: 14,
  },
  compactTexts: { flex: 1, gap: 2 },
  square: {
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 4,
    backgroundColor: MARITIME.brassLight,
  },
})
