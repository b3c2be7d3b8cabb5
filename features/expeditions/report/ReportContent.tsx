/*
 * Lays out one game's report as a scrolling page: the outcome paired with the poster, the badges
 * paired with the mates, and two buttons onward. The expedition layout supplies the padding, the
 * gap and whether the window counts as wide. Both buttons track where the member is heading and
 * then replace the page.
 */
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { useExplorationReflectionEnabled } from "@/features/reflections/useExplorationReflectionEnabled"
import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { PageScroll } from "@/ui/Page"
import { SideBySide } from "@/ui/SideBySide"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { useOwnPage } from "@/ui/useOwnPage"
import { useExpeditionLayout } from "../parts/useExpeditionLayout"
import { ExpeditionReflectionPrompt } from "./ExpeditionReflectionPrompt"
import type { ExpeditionReport } from "./expeditionReport"
import { OutcomePanel } from "./OutcomePanel"
import { ReportBadges } from "./ReportBadges"
import { ReportMates } from "./ReportMates"
import { ReportPoster } from "./ReportPoster"

/**
 * Because the page is replaced, going back from there doesn't return to the report.
 */
function openPokedex() {
  track(events.expeditionReportNavigate, { destination: "pokedex" })
  openPage("/expedition/pokedex", { replace: true })
}

function playAgain() {
  track(events.expeditionReportNavigate, { destination: "expedition" })
  openPage("/expedition", { replace: true })
}

export function ReportContent({ report }: { report: ExpeditionReport }) {
  const { id, badges, mates } = report
  const page = useOwnPage()
  const { contentPadding, gap, wide } = useExpeditionLayout()
  // An organiser gets no sign-up id here even if the report carries one. The reflection switch
  // then counts as not needed, and the prompt isn't mounted.
  const signupId = report.organizer ? undefined : report.signupId
  const hasReflections = useExplorationReflectionEnabled({ isNeeded: !!signupId })

  // The comparison with false is strict on purpose: where it is unknown whether the viewer is the
  // author, the actions stay hidden rather than being shown to the author. The way back to the
  // expeditions goes through `whenUncovered` instead of being taken straight from the handler.
  const outcome = (
    <>
      <OutcomePanel report={report} />
      {report.isUserAuthored && report.viewerIsAuthor === false && (
        <UgcContentActions
          targetType="expedition"
          targetId={id}
          refreshes={[{ queryKey: ["expedition"] }]}
          onHandled={() => page.whenUncovered(() => openPage("/expedition", { replace: true }))}
          style={styles.safety}
        />
      )}
      {!!signupId && (
        <ExpeditionReflectionPrompt expeditionId={id} signupId={signupId} enabled={hasReflections} />
      )}
    </>
  )
  // The lengths are compared with 0 so that an empty list yields false; a bare `badges.length &&`
  // would pass on the number 0 as if it were a block.
  return (
    <PageScroll gap={gap} contentContainerStyle={{ paddingHorizontal: contentPadding, paddingTop: 16 }}>
      <SideBySide wide={wide} gap={gap} shares={[1.08, 0.92]}>
        {outcome}
        <ReportPoster report={report} />
      </SideBySide>
      <SideBySide wide={wide} gap={gap}>
        {badges.length > 0 && <ReportBadges badges={badges} />}
        {mates.length > 0 && <ReportMates report={report} />}
      </SideBySide>
      <View style={styles.ways}>
        <Button look="secondary" icon="compass" label="回航海档案" onPress={openPokedex} style={styles.way} />
        <Button icon="flag" label="再找一局玩" onPress={playAgain} style={styles.way} />
      </View>
    </PageScroll>
  )
}

/**
 * The negative margin draws the neighbours of the actions 10 closer above and below. The two
 * buttons share the row equally, up to 280 each.
 */
const styles = StyleSheet.create({
  safety: { justifyContent: "flex-end", marginVertical: -10 },
  ways: { flexDirection: "row", justifyContent: "center", gap: 10, marginTop: 6 },
  way: { flex: 1, maxWidth: 280 },
})
