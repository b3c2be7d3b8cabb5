/*
 * Lists the four things a guest can do next, in order, with a button for each. The table of stages
 * drives everything: the texts, the name sent to telemetry, and which callback a button calls. The
 * props type is derived from that same table, so the parent passes callbacks under the names
 * written there. In a rehearsal the buttons are disabled and carry other labels.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { events, track } from "@/core/telemetry/track"
import { GalaBtn } from "../../look/GalaBtn"
import { GalaCopy } from "../../look/GalaCopy"
import { GOLD, ZUR_RED } from "../../look/palette"
import { usePulseText } from "./usePulseText"

/**
 * `words` is the stem of two texts: "record" gives `recordTitle` and `recordBody`. `live` and
 * `rehearsed` are whole text names for the button, and `calls` is the prop to run. The order here
 * is the order on screen; the first stage also gets the red accent and the number 01.
 */
const STAGES = [
  { step: "petals", words: "record", live: "record", rehearsed: "opensLive", calls: "onRecordPetals" },
  {
    step: "connections",
    words: "connect",
    live: "connections",
    rehearsed: "opensAfter",
    calls: "onOpenConnections",
  },
  {
    step: "auction",
    words: "auction",
    live: "openAuction",
    rehearsed: "opensAuction",
    calls: "onOpenAuction",
  },
  {
    step: "message",
    words: "message",
    live: "openMessage",
    rehearsed: "messagePreview",
    calls: "onOpenMessage",
  },
] as const

/** By the panel's columns: one, two or all four in a line. */
const WIDTHS = ["100%", "45%", "20%"] as const

/**
 * Optional throughout: a stage whose callback is left out keeps its place but has a disabled
 * button.
 */
export type StageCallbacks = Partial<Record<(typeof STAGES)[number]["calls"], () => void>>

/**
 * `columns` must be 1, 2 or 3, since `columns - 1` picks the width. At 3, four stages of 20% leave
 * room for the gaps and then grow to fill the line; 25% would leave none and push the last one
 * down.
 */
export function StageActions({
  preview,
  columns,
  ...callbacks
}: StageCallbacks & { preview: boolean; columns: number }) {
  const t = usePulseText()
  return (
    <>
      <GalaCopy role="heading" aria-level={4} variant="heading">
        {t("gala.livePulse.next")}
      </GalaCopy>
      <View style={styles.stages}>
        {STAGES.map(({ step, words, live, rehearsed, calls }, index) => (
          <View
            key={step}
            style={[styles.stage, { flexBasis: WIDTHS[columns - 1] }, index === 0 && styles.first]}
          >
            <View style={styles.title}>
              <GalaCopy variant="meta" tone={index === 0 ? "red" : "gold"}>
                {twoDigits(index + 1)}
              </GalaCopy>
              <GalaCopy bold style={styles.fill}>
                {t(`gala.livePulse.${words}Title`)}
              </GalaCopy>
            </View>
            <GalaCopy variant="small" tone="dim" style={styles.body}>
              {t(`gala.livePulse.${words}Body`)}
            </GalaCopy>
            <GalaBtn
              label={t(`gala.livePulse.${preview ? rehearsed : live}`)}
              disabled={preview || !callbacks[calls]}
              onPress={() => {
                // Tracked before the callback runs, so the press is recorded even if the callback
                // leads away from this screen.
                track(events.galaPhaseAction, { phase: "live", step, surface: "action_desk" })
                callbacks[calls]?.()
              }}
            />
          </View>
        ))}
      </View>
    </>
  )
}

/**
 * The stages in a line stretch to equal height, and `body` grows to take up the slack, which lines
 * the buttons up along the bottom.
 */
const styles = StyleSheet.create({
  stages: { flexDirection: "row", flexWrap: "wrap", gap: 16 },
  stage: { flexGrow: 1, gap: 6, paddingTop: 10, borderTopWidth: 2, borderColor: GOLD },
  first: { borderColor: ZUR_RED },
  title: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  fill: { flex: 1 },
  body: { flexGrow: 1 },
})
