/*
 * Shows an alert while the member's record has failed to load, and nothing otherwise. A lost
 * session gets its own words and a button to sign in again; other failures get a retry.
 */
import { StyleSheet } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { ARC, GOLD } from "../look/palette"
import { useGalaText } from "../texts/galaText"
import { useGala, useGalaActions } from "./GalaContext"

/** Says that the member's record is missing, or may be old, so that nobody takes that for a missing ticket. */
export function MemberLoadNotice() {
  const t = useGalaText()
  const { meFailed, meState, hasLostSession } = useGala()
  const { reloadMe, signInAgain } = useGalaActions()
  if (!meFailed) return null
  // The state `failed` gives the words for a ticket that was not loaded; a failed load in another
  // state, such as `ready`, gives `loadFailed`. A lost session comes before both.
  const missing = meState === "failed" ? "ticketNotLoaded" : "loadFailed"

  // The tap is tracked before the load starts, so a retry that fails again is counted too. Nothing
  // here waits for the load: the notice goes once `meFailed` is false.
  function retry() {
    track(events.galaMeRetry)
    void reloadMe()
  }
  return (
    <GalaCard role="alert" style={styles.notice}>
      <GalaCopy style={styles.words}>{t(`gala.err.${hasLostSession ? "meetup401" : missing}`)}</GalaCopy>
      {hasLostSession ? (
        <GalaBtn tone="solid" label={t("gala.common.signInAgain")} onPress={signInAgain} />
      ) : (
        <GalaBtn tone="solid" label={t("gala.common.retry")} onPress={retry} />
      )}
    </GalaCard>
  )
}

const styles = StyleSheet.create({
  notice: { flexDirection: "row", alignItems: "center", borderColor: GOLD, backgroundColor: ARC.gold },
  words: { flex: 1 },
})
