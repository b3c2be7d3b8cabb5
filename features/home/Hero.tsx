import { useQueryClient } from "@tanstack/react-query"
import type { RefCallback } from "react"
import { Platform, StyleSheet, View } from "react-native"
import type { EchoWatch } from "@/core/queries/echo"
import type { AskText } from "@/shell/handOffs"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { useLocale } from "@/ui/texts/locale"
import { useDrawnInSteps } from "@/ui/useDrawnInSteps"
import { useNow } from "@/ui/useNow"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { BridgeLog } from "./bridge/BridgeLog"
import { dateLabelOf } from "./bridge/greeting"
import { DailyBrief } from "./brief/DailyBrief"
import { useBrief } from "./brief/useBrief"
import { AskSection } from "./companions/AskSection"
import { FindCompanionSection } from "./companions/FindCompanionSection"
import { openWatchedItem } from "./echo/openWatchedItem"
import { GalaBanner } from "./gala/GalaBanner"
import { PortraitProgress } from "./portrait/PortraitProgress"
import { PortraitSection } from "./portrait/PortraitSection"
import { CastSignalSection } from "./signals/CastSignalSection"
import { useStanding } from "./standing/useStanding"
import { PlaygroundActionTicket } from "./ticket/PlaygroundActionTicket"
import { CurrentVoyagePanel } from "./voyage/CurrentVoyagePanel"

const TodayWakeFlow = loadOnDemand(
  async () => (await import("@/features/rituals/TodayWakeFlow")).TodayWakeFlow,
)

/** Where the chat can scroll to: the sections 02 and 03, and in 05 the day's question and its divide. */
export type HomeSection = "cast" | "companion" | "probe" | "stance"

export type HeroProps = {
  /** Sends the text as the member's own question. */
  onAsk: AskText
  sectionRef: (section: HomeSection) => RefCallback<View>
  onScrollTo: (section: HomeSection) => void
  /** The section to which a link has led. */
  askedSection?: HomeSection
}

const STEPS = 5
/** From this width of a browser window on, the ticket and the guides take their wide forms. */
const WIDE_FROM = 760

/** The home that fills an empty chat: the bridge, and the numbered sections that lead to everything else. */
export function Hero({ onAsk, sectionRef, onScrollTo, askedSection }: HeroProps) {
  const standing = useStanding()
  const { isMember, profile, invited } = standing
  const now = new Date(useNow())
  const [language] = useLocale()
  const brief = useBrief(isMember)
  const dateLabel = (language === "zh" && brief?.dateLabel) || dateLabelOf(now)
  const wide = useResponsiveWidth() >= WIDE_FROM && Platform.OS === "web"
  const cache = useQueryClient()
  const onProbeWatchPress = (watch: EchoWatch) =>
    openWatchedItem(watch, { cache, scrollToProbe: () => onScrollTo("probe") })
  // The greeting comes first; what lies below follows frame by frame.
  const step = useDrawnInSteps(STEPS)
  return (
    <View style={[styles.home, step < STEPS && styles.growing]}>
      <View style={styles.bridge}>
        <GalaBanner />
        <BridgeLog hour={now.getHours()} dateLabel={dateLabel} isMember={isMember} />
        {isMember && (
          <CurrentVoyagePanel profile={profile} invited={invited} onCastPress={() => onScrollTo("cast")} />
        )}
        {isMember && step >= 1 && (
          <PlaygroundActionTicket wide={wide} onCompanionPress={() => onScrollTo("companion")} />
        )}
      </View>
      {step >= 1 && <PortraitSection standing={standing} onAsk={onAsk} />}
      {step >= 2 && <CastSignalSection ref={sectionRef("cast")} />}
      {step >= 3 && <AskSection ref={sectionRef("companion")} wide={wide} />}
      {step >= 4 && <FindCompanionSection wide={wide} />}
      {isMember && step >= STEPS && (
        <TodayWakeFlow
          onProbeWatchPress={onProbeWatchPress}
          signalLaneRef={sectionRef("probe")}
          stanceRef={sectionRef("stance")}
          isProbeAsked={askedSection === "probe"}
        />
      )}
      {step >= STEPS && <PortraitProgress standing={standing} onAsk={onAsk} />}
      {step >= STEPS && <DailyBrief brief={brief} dateLabel={dateLabel} onAsk={onAsk} />}
    </View>
  )
}

const styles = StyleSheet.create({
  home: { gap: 24, marginBottom: 28 },
  // Keeps what stands below the home out of sight until the home is whole.
  growing: { minHeight: 1_200 },
  bridge: { gap: 14 },
})
