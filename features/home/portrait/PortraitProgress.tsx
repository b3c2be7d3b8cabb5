/*
 * Picks one nudge, or none, from the member's kind and percentage. The order of the checks is the
 * rule: scouts far enough along and lurkers are dealt with before newcomers, and whoever is left
 * gets the progress line. The lurker's link and the newcomer's callout hand a ready prompt to the
 * parent, together with the card that goes with it.
 */
import { StyleSheet, View } from "react-native"
import { NEWCOMER_UP_TO_PCT } from "@/core/progression/gates"
import { haptics } from "@/platform/haptics"
import type { AskText } from "@/shell/handOffs"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { isFoundBySearch } from "@/ui/selfDiscoverable"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"
import { useText } from "@/ui/texts/locale"
import { useCompleteness } from "../standing/useCompleteness"
import type { Standing } from "../standing/useStanding"
import { ProgressLine } from "./ProgressLine"

const SCOUT_BRIEFING_PCT = 50

type Asking = { onAsk: AskText }

/** The last nudge towards a fuller profile, as loud as suits the member. */
export function PortraitProgress({ standing, onAsk }: Asking & { standing: Standing }) {
  const t = useText()
  const { pct, kind } = useCompleteness()
  // An unknown percentage shows nothing rather than passing for 0, and a complete profile needs no
  // nudge.
  if (pct === undefined || pct >= 100) return null
  // The bound itself still counts as new.
  const isNewcomer = pct <= NEWCOMER_UP_TO_PCT

  // A scout at 49 isn't caught here and goes on to the checks below.
  if (kind === "scout" && pct >= SCOUT_BRIEFING_PCT) {
    return (
      <Text variant="small" tone="success" centered>
        {t("tabs.chat.scout_briefing_unlocked")}
      </Text>
    )
  }
  // Stands before the newcomer check, so a lurker with a low percentage gets this quiet link and
  // not the callout. Without a profile to judge by, a lurker past the newcomer bound is taken as
  // known.
  if (kind === "lurker") {
    // The louder line says that the others know the member to be here.
    const isKnown = !isNewcomer && (!standing.profile || isFoundBySearch(standing.profile))
    return (
      <TextLink
        label={t(isKnown ? "tabs.chat.lurker_calm_high" : "tabs.chat.lurker_calm_low")}
        centered
        onPress={() => {
          haptics.selectionTick()
          onAsk(t("tabs.chat.lurker_seed_prompt"), { card: "match" })
        }}
      />
    )
  }
  if (isNewcomer) return <NewcomerCallout onAsk={onAsk} />
  return <ProgressLine pct={pct} kind={kind} standing={standing} />
}

/**
 * The whole panel is one button. The star is hidden from screen readers as decoration, and its
 * font doesn't scale, since it sits in a badge of fixed size.
 */
function NewcomerCallout({ onAsk }: Asking) {
  const t = useText()
  return (
    <Pressable
      onPress={() => {
        haptics.lightTap()
        onAsk(t("tabs.chat.new_user_seed_prompt"), { card: "profile_build" })
      }}
    >
      <DarkGoldPanel contentStyle={styles.callout}>
        <View style={styles.words}>
          <Text variant="heading" tone="onDark">
            {t("tabs.chat.new_user_callout_title")}
          </Text>
          <Text variant="small" tone="gold">
            {t("tabs.chat.new_user_callout_sub")}
          </Text>
        </View>
        <View aria-hidden style={styles.badge}>
          <Text allowFontScaling={false} variant="title">
            ✦
          </Text>
        </View>
      </DarkGoldPanel>
    </Pressable>
  )
}

/**
 * The badge is a circle because its radius of 22 is half its side of 44.
 */
const styles = StyleSheet.create({
  callout: { flexDirection: "row", alignItems: "center", gap: 12, padding: 18 },
  words: { flex: 1, gap: 4 },
  badge: {
    alignItems: "center",
    justifyContent: "center",
    width: 44,
    height: 44,
    borderWidth: 2,
    borderRadius: 22,
    borderColor: MARITIME.brassLight,
    backgroundColor: MARITIME.brass,
  },
})
