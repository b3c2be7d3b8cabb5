/*
 * Shows the latest winner of the draw in large type, beside the number of draws so far and a short
 * history. Everything comes from the one list of draws, which is read as oldest first. Until the
 * first draw the main half says that it is waiting, and the count reads 0.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import type { GalaDraw } from "../../../records/draws"
import { ScreenText } from "../ScreenText"
import { useBroadcastText } from "../useBroadcastText"
import { SlideEyebrow } from "./SlideEyebrow"
import { slideStyles as slide } from "./slideStyles"

/** Longer names get smaller type, still the deck's largest. */
const SHORT_NAME = 4

/**
 * The count uses the full list, while the history shows at most four.
 */
export function DrawSlide({ draws }: { draws: readonly GalaDraw[] }) {
  const t = useBroadcastText()
  // The slice makes a new array, so reversing it leaves the caller's list in order. Of rounds 1 to
  // 6 this gives 6, 5, 4, 3.
  const recent = draws.slice(-4).reverse()
  // Undefined while there are no draws, which picks the waiting texts. The latest draw also stays
  // at the top of the history.
  const [latest] = recent
  return (
    <View style={slide.columns}>
      <View style={slide.main}>
        <SlideEyebrow>LIVE DRAW</SlideEyebrow>
        <ScreenText kind="title">
          {t(latest ? "gala.broadcast.drawLatest" : "gala.broadcast.drawWaiting")}
        </ScreenText>
        {latest ? (
          <>
            <ScreenText kind="name" style={latest.name.length > SHORT_NAME && styles.longName}>
              {latest.name}
            </ScreenText>
            <ScreenText kind="figure" ink="gold">{`ROUND ${twoDigits(latest.round)}`}</ScreenText>
            <ScreenText kind="line" ink="muted">{`${latest.classLabel} · NO.${latest.serial}`}</ScreenText>
          </>
        ) : (
          <ScreenText kind="body" ink="muted">
            {t("gala.broadcast.drawWaitingBody")}
          </ScreenText>
        )}
      </View>
      <View style={[slide.side, slide.panel, styles.history]}>
        <ScreenText kind="line" ink="gold">
          {t("gala.broadcast.drawHistory")}
        </ScreenText>
        <View style={slide.baseline}>
          <ScreenText kind="giant">{draws.length}</ScreenText>
          <ScreenText kind="body" ink="muted">
            {t("gala.broadcast.rounds")}
          </ScreenText>
        </View>
        {recent.map(({ round, ticketId, name, classLabel }) => (
          <View key={`${round} ${ticketId}`} style={[slide.row, slide.ruled, styles.round]}>
            <ScreenText kind="line" numberOfLines={1} style={slide.fill}>
              {name}
            </ScreenText>
            <ScreenText kind="counter" ink="muted">{`R${twoDigits(round)} · ${classLabel}`}</ScreenText>
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * Replaces the 104 of the name's kind, since ScreenText puts the passed style last. A name of four
 * characters keeps 104, one of five gets 68.
 */
const styles = StyleSheet.create({
  longName: { fontSize: 68, lineHeight: 84 },
  history: { justifyContent: "flex-start" },
  round: { paddingTop: 12 },
})
