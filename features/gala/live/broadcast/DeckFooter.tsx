/*
 * Shows where the slide rotation stands and lets the operator steer it, with a bar for each slide,
 * a counter, and buttons to go back, pause or resume, and go forward. It keeps no state: position
 * and pause come in with the rotation, and a press goes through operated, which records it before
 * calling back into that same rotation.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { Pressable } from "@/ui/Pressable"
import { BROADCAST, ZUR_RED } from "../../look/palette"
import { DeckButton } from "./DeckButton"
import { operated } from "./operated"
import { ScreenText } from "./ScreenText"
import { useBroadcastText } from "./useBroadcastText"
import type { SlideRotation } from "./useRotation"

export function DeckFooter({ rotation, narrow }: { rotation: SlideRotation; narrow: boolean }) {
  const t = useBroadcastText()
  // The index starts at 0 but people read from 1: index 0 of 12 gives "01 / 12", and its bar is
  // labelled with n = 1.
  const { index, count, isPaused, jumpTo, step } = rotation
  // Names what a press will do, not the present state. The one word picks the label, the
  // accessible name, the recorded action and the method of the rotation, so a new value needs all
  // four.
  const toggle = isPaused ? "resume" : "pause"
  return (
    <View style={styles.footer}>
      <View style={[styles.bars, narrow && styles.ownLine]}>
        {Array.from({ length: count }, (_, place) => place).map((place) => (
          <Pressable
            key={place}
            aria-label={t("gala.broadcast.goSlideA11y", { n: place + 1 })}
            aria-current={place === index}
            onPress={operated("jump", () => jumpTo(place))}
            style={styles.target}
          >
            <View style={[styles.bar, place === index && styles.current]} />
          </Pressable>
        ))}
      </View>
      <ScreenText kind="counter" ink="muted">{`${twoDigits(index + 1)} / ${twoDigits(count)}`}</ScreenText>
      <DeckButton
        icon="arrow-back"
        a11y={t("gala.broadcast.prevA11y")}
        takesFastTaps
        onPress={operated("prev", () => step(-1))}
      />
      <DeckButton
        label={t(`gala.broadcast.${toggle}`)}
        a11y={t(`gala.broadcast.${toggle}A11y`)}
        onPress={operated(toggle, rotation[toggle])}
      />
      <DeckButton
        icon="arrow-forward"
        a11y={t("gala.broadcast.nextA11y")}
        takesFastTaps
        onPress={operated("next", () => step(1))}
      />
    </View>
  )
}

/**
 * A bar is only 3 high but its target is 28, so that it can be hit. On a narrow screen the bars
 * claim a full line, and counter and buttons wrap below it.
 */
const styles = StyleSheet.create({
  footer: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "flex-end",
    columnGap: 10,
    marginTop: 12,
  },
  bars: { flex: 1, flexDirection: "row", flexWrap: "wrap", columnGap: 5 },
  ownLine: { flexBasis: "100%" },
  target: { flex: 1, minWidth: 24, maxWidth: 54, minHeight: 28, justifyContent: "center" },
  bar: { height: 3, borderRadius: 2, backgroundColor: BROADCAST.line },
  current: { backgroundColor: ZUR_RED },
})
