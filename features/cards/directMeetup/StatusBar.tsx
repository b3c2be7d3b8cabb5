/*
 * Shows how far an invitation has got: a stamp for the step, a sentence with the member's name in
 * bold and, given a delivery time, a line that shrinks as the time to take it back runs out. The
 * caller supplies the step and the sentence, and `STAMPS` supplies the look. The line alone moves
 * between the caller's renders, driven by `useSecondsLeft`.
 */
import { StyleSheet, View } from "react-native"
import { RETRACT_SECONDS, RETRACT_WINDOW_MS } from "@/core/writes/retractWindow"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useSecondsLeft } from "@/ui/useSecondsLeft"

const STRIP = { ground: "#f5efe0", beige: "#e8dcc6", line: "#22c55e" } as const

const stamp = (text: string, backgroundColor: string, color: string, rotate = "-3deg") => ({
  text,
  box: { backgroundColor, transform: [{ rotate }] },
  ink: { color },
})

/**
 * The three drafts look alike, and the sentence beside the stamp tells them apart.
 */
const STAMPS = {
  ready: stamp("✦ DRAFT", STRIP.beige, MARITIME.ink),
  sending: stamp("✦ SENDING", MARITIME.ink, MARITIME.signal),
  queued: stamp("⏳ QUEUED", MARITIME.signal, MARITIME.ink),
  replayed: stamp("↺ ALREADY SENT", STRIP.beige, MARITIME.ink),
  delivered: stamp("✓ SENT", MARITIME.ink, MARITIME.signal),
  accept: stamp("✓ ACCEPTED", MARITIME.ink, MARITIME.signal),
  decline: stamp("DECLINED", STRIP.beige, MARITIME.ink),
  closed: stamp("CLOSED", STRIP.beige, MARITIME.ink),
  /** They have another one, in other words. */
  earlier: stamp("✦ DRAFT", STRIP.beige, MARITIME.ink),
  /** They have said yes to another one, which this one changes. */
  accepted: stamp("✦ DRAFT", STRIP.beige, MARITIME.ink),
  // The palette's red: yellow on vermilion is too faint to read at this size.
  failed: stamp("! FAIL", MARITIME.red, MARITIME.signal, "3deg"),
}

/**
 * Taken from the stamps, so a new step begins there. It also needs a text under `status` in
 * `DIRECT_TEXTS`, which the card looks up by step.
 */
export type SendStep = keyof typeof STAMPS

type StatusBarProps = {
  step: SendStep
  text: string
  /** Set in bold wherever the text holds it. */
  name: string
  /**
   * In milliseconds, as the length of the window is added to it. Left out, no line is drawn.
   */
  deliveredAt?: number
}

/** What has become of the invitation; a toast tells it to a screen reader. */
export function StatusBar({ step, text, name, deliveredAt }: StatusBarProps) {
  const { text: stampText, box, ink } = STAMPS[step]
  // With "Sent to Ann now" and "Ann" this is 8, which splits the text into "Sent to ", "Ann" and "
  // now". A text without the name gives -1 and is drawn whole.
  const at = text.indexOf(name)
  return (
    <View>
      <View style={styles.strip}>
        <View style={[styles.stamp, box]}>
          <Text variant="meta" bold style={ink}>
            {stampText}
          </Text>
        </View>
        <Text variant="small" style={styles.text}>
          {at < 0 ? (
            text
          ) : (
            <>
              <Text>{text.slice(0, at)}</Text>
              <Text bold>{name}</Text>
              <Text>{text.slice(at + name.length)}</Text>
            </>
          )}
        </Text>
      </View>
      {deliveredAt !== undefined && <RunningOut endsAt={deliveredAt + RETRACT_WINDOW_MS} />}
    </View>
  )
}

function RunningOut({ endsAt }: { endsAt: number }) {
  // Capped at 1, so that a clock running behind the delivery time can't make the line wider than
  // the bar. If the window were 60 seconds, 15 left would give 25%.
  const share = Math.min(1, useSecondsLeft(endsAt) / RETRACT_SECONDS)
  // The comparison yields false at the end, not 0, which React Native would refuse to draw outside
  // a Text.
  return share > 0 && <View testID="retract-line" style={[styles.line, { width: `${share * 100}%` }]} />
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 10,
    padding: 10,
    borderWidth: 2,
    borderColor: MARITIME.ink,
    backgroundColor: STRIP.ground,
  },
  stamp: { paddingHorizontal: 7, paddingVertical: 2 },
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 150 },
  line: { position: "absolute", top: "100%", height: 3, backgroundColor: STRIP.line },
})
