import { ScrollView, StyleSheet } from "react-native"
import { PAPER } from "../look/palette"
import { RosterWall } from "../wall/RosterWall"
import { hasOpened } from "./anchors"
import { useGala } from "./GalaContext"
import { GalaMasthead } from "./GalaMasthead"
import { MemberLoadNotice } from "./MemberLoadNotice"
import { AfterSteps } from "./steps/AfterSteps"
import { BeforeSteps } from "./steps/BeforeSteps"
import { LiveSteps, RehearsalStep } from "./steps/LiveSteps"

const STEPS = { before: BeforeSteps, live: LiveSteps, after: AfterSteps }

/** The page's one column. */
export function GalaProgramme() {
  const { phase, viewing, canClaim } = useGala()
  const isOpen = hasOpened(viewing, phase)
  const Steps = STEPS[viewing]
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.page} contentContainerStyle={styles.column}>
      <GalaMasthead phase={phase} />
      <MemberLoadNotice />
      {isOpen && <Steps />}
      {!isOpen && viewing === "live" && <RehearsalStep />}
      {/* Who has yet to light a name finds the wall in the first step. */}
      {!(isOpen && canClaim) && <RosterWall />}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: PAPER },
  column: { gap: 24, width: "100%", maxWidth: 1_080, alignSelf: "center", padding: 16, paddingBottom: 56 },
})
