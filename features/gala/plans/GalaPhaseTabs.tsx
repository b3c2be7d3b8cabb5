/*
 * Shows a tab for each gala phase and lets the member look at another phase than the real one. The
 * parent holds the viewed phase and changes it through onView. Two marks are kept apart
 * throughout: the real phase has the red dot, the viewed one the underline. When they differ, a
 * bar below the tabs says whether this is a preview or a replay.
 */
import { StyleSheet, View } from "react-native"
import { GALA_PHASES, type GalaPhase, galaDaysLeft } from "@/core/gala/clock"
import { Pressable } from "@/ui/Pressable"
import { Dot } from "../look/Dot"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { ARC, CARD, GOLD, LINE, ZUR_BLUE, ZUR_RED } from "../look/palette"
import { useIsBelow } from "../look/useIsBelow"
import { useGalaText } from "../texts/galaText"
import { galaShanghaiClock, PHASE_OPENS_AT } from "./galaTimes"

type GalaPhaseTabsProps = {
  /** The real one. */
  phase: GalaPhase
  /**
   * The one on show, which may lie before or after the real one.
   */
  viewing: GalaPhase
  onView: (phase: GalaPhase) => void
  /**
   * Used for the days left in the preview bar; it doesn't decide the phase, which comes in
   * separately.
   */
  now: number
}

/**
 * Compares positions in GALA_PHASES, so that list must stay in order of time. The first phase
 * can't be ahead of any other, which is why the guard may narrow to the two that are looked up in
 * PHASE_OPENS_AT. The compiler doesn't check this claim.
 */
const isAhead = (tab: GalaPhase, phase: GalaPhase): tab is "live" | "after" =>
  GALA_PHASES.indexOf(tab) > GALA_PHASES.indexOf(phase)

export function GalaPhaseTabs(props: GalaPhaseTabsProps) {
  const { phase, viewing, onView } = props
  return (
    <View style={styles.frame}>
      <View role="tablist" style={styles.strip}>
        {GALA_PHASES.map((tab) => (
          <PhaseTab
            key={tab}
            tab={tab}
            phase={phase}
            isViewed={tab === viewing}
            onPress={() => onView(tab)}
          />
        ))}
      </View>
      {viewing !== phase && <OtherPhaseBar {...props} />}
    </View>
  )
}

type PhaseTabProps = { tab: GalaPhase; phase: GalaPhase; isViewed: boolean; onPress: () => void }

/**
 * A future phase can be pressed like the others; it then opens as a preview.
 */
function PhaseTab({ tab, phase, isViewed, onPress }: PhaseTabProps) {
  const t = useGalaText()
  const isCompact = useIsBelow(520)
  const isNow = tab === phase
  const label = t(`gala.phase.${tab}`)
  // False for a phase that has come, otherwise its opening time. With "live" as the real phase,
  // "after" gets a time, "live" reads as now and the tab before it as done.
  const at = isAhead(tab, phase) && galaShanghaiClock(PHASE_OPENS_AT[tab])
  const state = at ? t("gala.phase.unlockAt", { at }) : t(isNow ? "gala.phase.now" : "gala.phase.done")
  // The real phase stays highlighted while another is viewed, so two tabs can be blue at once. The
  // tinted ground is for the viewed one when it is not the real one.
  const isMarked = isNow || isViewed
  const tone = isMarked ? "blue" : "dim"
  return (
    <Pressable
      role="tab"
      aria-selected={isViewed}
      aria-label={t("gala.phase.tabA11y", { label, state })}
      onPress={onPress}
      style={[
        styles.tab,
        !isCompact && styles.roomy,
        isViewed && styles.viewed,
        isViewed && !isNow && styles.tinted,
      ]}
    >
      <View style={styles.line}>
        <GalaCopy variant="meta" tone={tone}>{`0${GALA_PHASES.indexOf(tab) + 1}`}</GalaCopy>
        {isNow && <Dot color={ZUR_RED} size={6} />}
      </View>
      <GalaCopy
        variant={isCompact ? "small" : "reading"}
        tone={isMarked ? "blue" : "ink"}
        bold={isMarked}
        style={styles.label}
      >
        {label}
      </GalaCopy>
      <View style={styles.line}>
        <View style={[styles.rule, isNow && styles.ruleNow]} />
        <GalaCopy variant="meta" tone={tone} style={styles.shrinks}>
          {(isCompact && at) || state}
        </GalaCopy>
      </View>
    </Pressable>
  )
}

/** Says that a preview or a replay is shown, and leads back from a replay. */
function OtherPhaseBar({ phase, viewing, onView, now }: GalaPhaseTabsProps) {
  // A preview has no button, so it is left by pressing a tab. At zero days or fewer the count
  // gives way to the text for today.
  const t = useGalaText()
  const n = galaDaysLeft(now)
  const label = t(`gala.phase.${phase}`)
  const isPreview = isAhead(viewing, phase)
  return (
    <View style={styles.bar}>
      <GalaCopy variant="small" tone="gold">
        {isPreview
          ? `${t("gala.phase.previewBar")} · ${n > 0 ? t("gala.phase.daysLeft", { n }) : t("gala.phase.today")}`
          : t("gala.phase.replayBar")}
      </GalaCopy>
      {!isPreview && (
        <GalaBtn
          size="small"
          label={`${t("gala.phase.returnNow", { label })} ↗`}
          a11y={t("gala.phase.returnNowA11y", { label })}
          onPress={() => onView(phase)}
          style={styles.back}
        />
      )}
    </View>
  )
}

/**
 * Every tab has the 3 point bottom border, transparent until it is viewed, so that choosing a tab
 * doesn't shift its content. On a narrow tab the time stands alone, while the spoken label keeps
 * the whole sentence.
 */
const styles = StyleSheet.create({
  frame: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: GOLD },
  strip: { flexDirection: "row", backgroundColor: CARD },
  tab: {
    flex: 1,
    gap: 2,
    paddingHorizontal: 8,
    paddingVertical: 10,
    borderBottomWidth: 3,
    borderBottomColor: "transparent",
  },
  roomy: { paddingHorizontal: 20 },
  viewed: { borderBottomColor: ZUR_BLUE },
  tinted: { backgroundColor: ARC.blue },
  line: { flexDirection: "row", alignItems: "center", gap: 6 },
  label: { flexGrow: 1 },
  shrinks: { flexShrink: 1 },
  rule: { width: 10, height: 1.5, backgroundColor: LINE },
  ruleNow: { backgroundColor: ZUR_BLUE },
  bar: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: ARC.gold,
  },
  back: { flexShrink: 1, backgroundColor: CARD },
})
