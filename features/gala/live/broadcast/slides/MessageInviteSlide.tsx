/*
 * Invites the hall to send a message: the pitch and its three steps on one side, a code to scan on
 * the other. The code leads to the message wall in every phase; the phase only changes the line
 * below it. Narrow screens get smaller type and a smaller code.
 */
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { GOLD, ZUR_RED } from "../../../look/palette"
import { ScreenText } from "../ScreenText"
import { useBroadcastText } from "../useBroadcastText"
import { GALA_MESSAGE_WALL_URL, ScanCode } from "./ScanCards"
import { SlideEyebrow } from "./SlideEyebrow"
import { slideStyles as slide } from "./slideStyles"

/**
 * Each name ends a translation key, as in messageStepWrite, and the steps are shown in this order.
 */
const STEPS = ["Write", "Consent", "Review"] as const

export function MessageInviteSlide({ phase, narrow }: { phase: GalaPhase; narrow: boolean }) {
  const t = useBroadcastText()
  // Only the live phase counts as open. Any other, also one after the gala, shows the rehearsal
  // text.
  const isOpen = phase === "live"
  return (
    <View testID="gala-message-invite-slide" style={slide.columns}>
      <View style={slide.main}>
        <SlideEyebrow dot={ZUR_RED}>MESSAGE WALL / 留言上墙</SlideEyebrow>
        <ScreenText kind={narrow ? "title" : "hero"} style={narrow ? styles.narrowTitle : styles.title}>
          {t("gala.broadcast.messageTitle")}
        </ScreenText>
        <ScreenText kind="body" ink="muted">
          {t("gala.broadcast.messageBody")}
        </ScreenText>
        <View style={styles.steps}>
          {STEPS.map((step) => (
            <ScreenText key={step} kind={narrow ? "note" : "line"}>
              {t(`gala.broadcast.messageStep${step}`)}
            </ScreenText>
          ))}
        </View>
      </View>
      <View style={[slide.side, slide.paper, styles.card]}>
        <ScanCode link={GALA_MESSAGE_WALL_URL} size={narrow ? 112 : 180} />
        <ScreenText kind="title" ink="dark" centered>
          {t("gala.broadcast.messageQr")}
        </ScreenText>
        <ScreenText kind="note" ink={isOpen ? "darkRed" : "blue"} bold centered>
          {t(isOpen ? "gala.broadcast.messageOpen" : "gala.broadcast.messageRehearsal")}
        </ScreenText>
      </View>
    </View>
  )
}

/**
 * The widths go with the type sizes. At 58, eight full-width characters take 464 and a ninth would
 * need 522, just over 520; at 38 they take 304, and nine need 342, just over 340. Changing a size
 * in ScreenText means working these out again.
 */
const styles = StyleSheet.create({
  // Eight characters, so that the Chinese breaks at its comma.
  title: { maxWidth: 520 },
  narrowTitle: { maxWidth: 340 },
  steps: {
    flexDirection: "row",
    justifyContent: "space-between",
    gap: 14,
    marginTop: 10,
    paddingTop: 18,
    borderTopWidth: 2,
    borderColor: GOLD,
  },
  card: { alignItems: "center", justifyContent: "center", gap: 22 },
})
