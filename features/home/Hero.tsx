import type { RefCallback } from "react"
import { StyleSheet, View } from "react-native"
import { useDrawnInSteps } from "@/ui/useDrawnInSteps"
import { useNow } from "@/ui/useNow"
import { BridgeLog } from "./bridge/BridgeLog"
import { dateLabelOf } from "./bridge/greeting"
import { PortraitProgress } from "./portrait/PortraitProgress"
import { PortraitSection } from "./portrait/PortraitSection"
import { useStanding } from "./standing/useStanding"
import { CurrentVoyagePanel } from "./voyage/CurrentVoyagePanel"

/** The sections to which the chat can scroll: 02, 03 and 05. */
export type HomeSection = "cast" | "companion" | "probe"

export type HeroProps = {
  /** Sends the text as the member's own question. */
  onAsk: (text: string) => void
  sectionRef: (section: HomeSection) => RefCallback<View>
  onScrollTo: (section: HomeSection) => void
}

const STEPS = 4

/** The home that fills an empty chat: the bridge, and the numbered sections that lead to everything else. */
export function Hero({ onAsk, onScrollTo }: HeroProps) {
  const standing = useStanding()
  const { isMember, profile, invited } = standing
  const now = new Date(useNow())
  const dateLabel = dateLabelOf(now)
  // The greeting comes first; what lies below follows frame by frame.
  const step = useDrawnInSteps(STEPS)
  return (
    <View style={[styles.home, step < STEPS && styles.growing]}>
      <View style={styles.bridge}>
        <BridgeLog hour={now.getHours()} dateLabel={dateLabel} isMember={isMember} />
        {isMember && (
          <CurrentVoyagePanel profile={profile} invited={invited} onCastPress={() => onScrollTo("cast")} />
        )}
      </View>
      {step >= 1 && <PortraitSection standing={standing} onAsk={onAsk} />}
      {step >= STEPS && <PortraitProgress standing={standing} onAsk={onAsk} />}
    </View>
  )
}

const styles = StyleSheet.create({
  home: { gap: 24, marginBottom: 28 },
  // Keeps what stands below the home out of sight until the home is whole.
  growing: { minHeight: 1_200 },
  bridge: { gap: 14 },
})
