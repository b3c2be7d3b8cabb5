/*
 * Shows an animated scene for the current moment of the mailbox, together with a caption. The
 * moment picks mode, playback and texts from one table, and the window width decides on height and
 * on where the caption goes. The scene gets title and body as its label, so the visible caption is
 * hidden from screen readers.
 */
import { StyleSheet, View } from "react-native"
import { clamp } from "@/core/numbers"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { bottleTexts } from "@/ui/texts/dictionary/bottle"
import { useText } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { BottleMotionScene } from "../BottleMotionScene"

/**
 * A window of exactly 720 counts as wide.
 */
const WIDE_WINDOW = 720
const WIDE_HEIGHT = 260

/**
 * The keys are the moments a parent may pass, and as const keeps the text keys literal. The unread
 * and cast moments differ in their title alone.
 */
const MOMENTS = {
  /** Until the mailbox has been read, nobody knows whether the water is quiet. */
  unread: { mode: "cast", playback: "ambient", title: "bottle.writeEyebrow", body: "bottle.motionCastBody" },
  cast: { mode: "cast", playback: "ambient", title: "bottle.motionCastTitle", body: "bottle.motionCastBody" },
  catch: {
    mode: "catch",
    playback: "action",
    title: "bottle.motionCatchTitle",
    body: "bottle.motionCatchBody",
  },
  sent: { mode: "cast", playback: "action", title: "bottle.motionSentTitle", body: "bottle.motionSentBody" },
} as const

/**
 * Keyed by mode, so unread, cast and sent share one line. Narrow windows leave it out.
 */
const EYEBROWS = { cast: "CAST · WAIT", catch: "CATCH · REPLY" }

/**
 * Takes 16:9 of the width less 44, held between 168 and 210. A width of 390 gives 346 * 9 / 16,
 * about 195; 320 would give 155 and is raised to 168; 430 would give 217 and is lowered to 210.
 */
const compactHeight = (width: number) => clamp(((width - 44) * 9) / 16, 168, 210)

/** The scene of the mailbox, with its caption: on it in a wide window, below it in a narrow one. */
export function MotionBox({ moment }: { moment: keyof typeof MOMENTS }) {
  const t = useText(bottleTexts)
  const width = useResponsiveWidth()
  const compact = width < WIDE_WINDOW
  const { mode, playback, title, body } = MOMENTS[moment]
  // The scene's own label says the same.
  const caption = (
    <View aria-hidden style={[styles.caption, !compact && styles.card]}>
      {!compact && (
        <Text variant="kicker" tone="gold">
          {EYEBROWS[mode]}
        </Text>
      )}
      <Text variant="heading" tone="onDark">
        {t(title)}
      </Text>
      <Text variant="caption" tone="onDarkDim">
        {t(body)}
      </Text>
    </View>
  )
  // The moment is also the replay key, so going from cast to sent changes the key although the
  // mode stays the same.
  return (
    <View style={styles.box}>
      <BottleMotionScene
        testID="bottle-home-motion-scene"
        mode={mode}
        playback={playback}
        replayKey={moment}
        compact={compact}
        accessibilityLabel={`${t(title)}。${t(body)}`}
        style={{ height: compact ? compactHeight(width) : WIDE_HEIGHT }}
      >
        {!compact && caption}
      </BottleMotionScene>
      {compact && caption}
    </View>
  )
}

/**
 * The card style comes after the caption style, so in a wide window its translucent background
 * replaces the solid one.
 */
const styles = StyleSheet.create({
  box: { overflow: "hidden", borderWidth: 1, borderRadius: 8, borderColor: MARITIME.brass },
  caption: { gap: 2, paddingHorizontal: 16, paddingVertical: 10, backgroundColor: MARITIME.ink },
  card: {
    position: "absolute",
    right: 14,
    bottom: 14,
    width: 316,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.frameOnDark,
    backgroundColor: withAlpha(MARITIME.ink, 0.9),
  },
})
