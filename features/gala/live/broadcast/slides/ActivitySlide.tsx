/*
 * Shows the latest signals of the gala beside a panel of running totals. Both halves read the same
 * payload, and the failed flag decides what is said when that payload is missing or no longer
 * fresh. An earlier payload stays on screen after a failed read, with a note that it is stale, so
 * one bad read doesn't empty the hall's screen.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { GOLD, ZUR_RED } from "../../../look/palette"
import type { GalaLiveFeed, GalaSignal } from "../../../records/liveFeed"
import { feedGlyph } from "../../feed/feedGlyph"
import { ScreenText } from "../ScreenText"
import { useBroadcastText } from "../useBroadcastText"
import { SlideEyebrow } from "./SlideEyebrow"
import { slideStyles as slide } from "./slideStyles"

/**
 * Each name is both a field of the stats and the end of a translation key, and the order here is
 * the order on screen.
 */
const TOTALS = ["petalRecords", "mutualPairs", "coffeeStarted", "outcomesDone"] as const

/**
 * The two make four cases: neither is loading, failed alone is a failure, a payload alone is
 * current, and both together are an older payload marked as stale.
 */
type ActivitySlideProps = {
  /** None until a valid one has come. */
  payload: GalaLiveFeed | undefined
  /** The latest read did. */
  failed: boolean
  /**
   * Cuts the feed to its first three signals instead of five.
   */
  narrow: boolean
}

export function ActivitySlide({ payload, failed, narrow }: ActivitySlideProps) {
  const t = useBroadcastText()
  // Ends the translation keys while there is no payload. A payload without stats doesn't use it:
  // the panel then takes "activityStatsEmpty".
  const waiting = failed ? "Failure" : "Loading"
  // Red only if there is nothing to show and the read failed. With a payload this is muted, even
  // after a failure, because the stale note already carries the red.
  const waitingInk = !payload && failed ? "red" : "muted"
  // Missing both before the first payload and in a payload that has none, so the panel checks this
  // and not the payload.
  const stats = payload?.stats
  return (
    <View style={slide.columns}>
      <View style={[slide.main, styles.stream]}>
        <SlideEyebrow>LIVE SIGNALS</SlideEyebrow>
        <ScreenText kind="title">{t("gala.broadcast.activityTitle")}</ScreenText>
        <ScreenText kind="note" ink="muted">
          {t("gala.broadcast.activityPrivacy")}
        </ScreenText>
        {!payload && (
          <ScreenText kind="body" ink={waitingInk}>
            {t(`gala.broadcast.activity${waiting}`)}
          </ScreenText>
        )}
        {payload && failed && (
          <ScreenText kind="note" ink="red">
            {t("gala.broadcast.activityStale")}
          </ScreenText>
        )}
        {payload?.feed.length === 0 && (
          <ScreenText kind="body" ink="muted">
            {t("gala.broadcast.activityEmpty")}
          </ScreenText>
        )}
        <View>
          {payload?.feed.slice(0, narrow ? 3 : 5).map((signal, index) => (
            <SignalLine key={signal.id} signal={signal} position={index + 1} />
          ))}
        </View>
      </View>
      <View style={[slide.side, slide.panel]}>
        <ScreenText kind="line" ink="gold">
          {t("gala.broadcast.loopProgress")}
        </ScreenText>
        {stats ? (
          TOTALS.map((total) => (
            <View key={total} style={slide.row}>
              <ScreenText kind="body" ink="muted" style={slide.fill}>
                {t(`gala.broadcast.${total}`)}
              </ScreenText>
              <ScreenText kind="figure">{stats[total]}</ScreenText>
            </View>
          ))
        ) : (
          <ScreenText kind="body" ink={waitingInk}>
            {t(`gala.broadcast.activityStats${payload ? "Empty" : waiting}`)}
          </ScreenText>
        )}
        <ScreenText kind="note" style={styles.call}>
          {t("gala.broadcast.activityCta")}
        </ScreenText>
      </View>
    </View>
  )
}

/**
 * The position is the place among the signals shown, counted from 1, so it shifts as newer ones
 * come in. Text and detail keep to one line each, because the row can't grow.
 */
function SignalLine({ signal, position }: { signal: GalaSignal; position: number }) {
  // Petals are red in both ring and glyph; every other kind is gold.
  const isPetal = signal.kind === "petal"
  return (
    <View style={[slide.row, slide.ruled, styles.signal]}>
      <View aria-hidden style={[styles.ring, { borderColor: isPetal ? ZUR_RED : GOLD }]}>
        <ScreenText kind="body" ink={isPetal ? "red" : "gold"}>
          {feedGlyph(signal.kind)}
        </ScreenText>
      </View>
      <View style={slide.fill}>
        <ScreenText kind="line" numberOfLines={1}>
          {signal.text}
        </ScreenText>
        {!!signal.detail && (
          <ScreenText kind="note" ink="muted" numberOfLines={1}>
            {signal.detail}
          </ScreenText>
        )}
      </View>
      <ScreenText kind="counter" ink="gold">
        {twoDigits(position)}
      </ScreenText>
    </View>
  )
}

/**
 * A signal's two texts need 30 and 22, which fits its fixed 66. Five such rows take 330 of the
 * wide canvas's least height of 510, and the rest is left to the headings.
 */
const styles = StyleSheet.create({
  stream: { gap: 7 },
  signal: { height: 66 },
  ring: {
    width: 42,
    height: 42,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1.5,
    borderRadius: 21,
  },
  call: { paddingLeft: 12, borderLeftWidth: 3, borderColor: ZUR_RED },
})
