/*
 * Lays out the scrolling page for the viewed tab. Two things decide what stands in it: whether
 * that tab has opened in the running phase, and whether the member can still claim a name. An open
 * tab gets its plan, the shortcut to the wall and its steps; one still to come gets the preview,
 * on the live tab with the rehearsal above it. The wall is drawn once, either by the first step or
 * at the end of the column.
 */
import { ScrollView, StyleSheet } from "react-native"
import { PAPER } from "../look/palette"
import { GalaWallShortcut } from "../plans/GalaWallShortcut"
import { RosterWall } from "../wall/RosterWall"
import { hasOpened } from "./anchors"
import { useGala, useGalaActions } from "./GalaContext"
import { GalaMasthead } from "./GalaMasthead"
import { MemberLoadNotice } from "./MemberLoadNotice"
import { PhasePlan } from "./phase/PhasePlan"
import { PhasePreview } from "./phase/PhasePreview"
import { PhaseTabs } from "./phase/PhaseTabs"
import { AfterSteps } from "./steps/AfterSteps"
import { BeforeSteps } from "./steps/BeforeSteps"
import { LiveSteps, RehearsalStep } from "./steps/LiveSteps"

/**
 * Each tab has a component of its own, so a change of tab unmounts the old steps and their local
 * state goes with them.
 */
const STEPS = { before: BeforeSteps, live: LiveSteps, after: AfterSteps }

/** The page's one column. */
export function GalaProgramme() {
  const { phase, viewing, canClaim, wall } = useGala()
  const { goToWall } = useGalaActions()
  // Tabs of past phases count as open too: in the phase live, before and live are open and after
  // is not.
  const isOpen = hasOpened(viewing, phase)
  const Steps = STEPS[viewing]
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.page} contentContainerStyle={styles.column}>
      <GalaMasthead phase={phase} />
      <PhaseTabs />
      <MemberLoadNotice />
      {isOpen && <PhasePlan />}
      {isOpen && <GalaWallShortcut lit={wall.lit} total={wall.total} onOpenWall={goToWall} />}
      {isOpen && <Steps />}
      {!isOpen && viewing === "live" && <RehearsalStep />}
      {!isOpen && <PhasePreview />}
      {/* Who has yet to light a name finds the wall in the first step. */}
      {!(isOpen && canClaim) && <RosterWall />}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: PAPER },
  column: { gap: 24, width: "100%", maxWidth: 1_080, alignSelf: "center", padding: 16, paddingBottom: 56 },
})
