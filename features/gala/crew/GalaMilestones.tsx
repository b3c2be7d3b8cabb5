/*
 * Shows how far the number of lit names has come along a fixed ladder of promises: the count, a
 * rail of stops, a sentence about the next promise and a row for each tier. The tiers and the next
 * one are worked out from the same count on each render, so the parts agree. One table of looks,
 * picked by a tier's state, colours the dots on the rail and in the rows.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { Dot } from "../look/Dot"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { ARC, CARD, GOLD, LINE, ZUR_BLUE, ZUR_RED } from "../look/palette"
import { Rail } from "../look/Rail"
import { useGalaText } from "../texts/galaText"
import { GALA_MILESTONES, galaMilestoneNext, galaMilestones } from "./milestones"

/**
 * Derived from the function's result, so a tier's key stays one of the literal keys of the ladder
 * and not just a string.
 */
type Tier = ReturnType<typeof galaMilestones>[number]

/**
 * The badge of "ahead" is spelled out as undefined so that each look has the field; the row can
 * then destructure it and test it before drawing.
 */
const LOOKS = {
  reached: { dot: { color: ZUR_BLUE }, badge: { text: "stateDone", tone: "blue", ground: ARC.blue } },
  current: { dot: { color: ZUR_RED }, badge: { text: "stateNext", tone: "red", ground: ARC.red } },
  ahead: { dot: { color: CARD, ring: GOLD }, badge: undefined },
} as const

/**
 * At 45 lit names the tier at 30 is reached, the one at 60 is current, and those at 100 and 150
 * are ahead. From 150 on no tier is current.
 */
const lookOf = ({ reached, current }: Tier) => LOOKS[reached ? "reached" : current ? "current" : "ahead"]

/**
 * On the rail, a stop's onward colour depends on the tier after it: at 45 the first dot is blue
 * but its onward colour is still plain, and it turns blue at 60. The last stop has no tier after
 * it and stays plain.
 */
export function GalaMilestones({ litCount }: { litCount: number }) {
  const t = useGalaText()
  const tiers = galaMilestones(litCount)
  const next = galaMilestoneNext(litCount)
  // Zero means fewer than 30 names, and only then is the line with the first threshold shown.
  const done = tiers.filter(({ reached }) => reached).length
  return (
    <GalaCard arc="blue">
      <View style={styles.titles}>
        <View style={styles.line}>
          <Dot color={ZUR_RED} />
          <GalaCopy variant="heading" role="heading" aria-level={3}>
            {t("gala.milestones.title")}
          </GalaCopy>
        </View>
        <GalaCopy variant="small" tone="dim">
          {t("gala.milestones.sub")}
        </GalaCopy>
      </View>
      <GalaCopy tone="dim">
        <GalaCopy tone="blue" style={styles.count}>
          {litCount}
        </GalaCopy>{" "}
        {t("gala.milestones.litLabel")}
      </GalaCopy>
      <Rail
        role="img"
        aria-label={t("gala.milestones.a11y", { lit: litCount, done, total: tiers.length })}
        stops={tiers.map((tier, index) => ({
          key: tier.key,
          node: <Dot {...lookOf(tier).dot} size={13} />,
          label: (
            <GalaCopy variant="meta" tone="dim" centered>
              {t("gala.milestones.at", { n: tier.at })}
            </GalaCopy>
          ),
          onward: tiers[index + 1]?.reached ? ZUR_BLUE : LINE,
        }))}
      />
      <GalaCopy tone="deep" bold>
        {next
          ? t("gala.milestones.next", { n: next.remaining, what: t(`gala.milestones.${next.key}`) })
          : t("gala.milestones.allDone")}
      </GalaCopy>
      {done === 0 && (
        <GalaCopy variant="small" tone="gold">
          {t("gala.milestones.mobilize", { n: GALA_MILESTONES[0].at })}
        </GalaCopy>
      )}
      <View>
        {tiers.map((tier) => (
          <TierRow key={tier.key} tier={tier} />
        ))}
      </View>
    </GalaCard>
  )
}

function TierRow({ tier }: { tier: Tier }) {
  const t = useGalaText()
  const { dot, badge } = lookOf(tier)
  return (
    <View style={[styles.line, styles.tier]}>
      <Dot {...dot} />
      <GalaCopy variant="meta" tone="dim" style={styles.at}>
        {t("gala.milestones.at", { n: tier.at })}
      </GalaCopy>
      <GalaCopy variant="small" tone={tier.reached ? "ink" : "dim"} style={styles.fills}>
        {t(`gala.milestones.${tier.key}`)}
      </GalaCopy>
      {badge && (
        <GalaCopy variant="meta" tone={badge.tone} style={[styles.badge, { backgroundColor: badge.ground }]}>
          {t(`gala.milestones.${badge.text}`)}
        </GalaCopy>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  titles: { gap: 4 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  count: { fontFamily: FONT.mono, fontSize: 38, lineHeight: 44, fontWeight: "700" },
  tier: { paddingVertical: 9, borderTopWidth: 1, borderTopColor: LINE },
  at: { minWidth: 68 },
  fills: { flex: 1 },
  badge: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 999 },
})
