/*
 * Draws the hold-to-talk button for the step that `useVoiceInput` reports, and hands it the two
 * ends of a hold: pressing in begins the capture, letting go finishes it. It keeps no state of its
 * own; icon, ground, ring and whether it can be pressed all follow from `step` and `isReady`.
 */
import { StyleSheet, type ViewStyle } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { PulseRing } from "./PulseRing"
import type { useVoiceInput } from "./useVoiceInput"

/** How wide and high the button is. */
export const VOICE_SIZE = 44

/**
 * The keys are the values of `VoiceStep`, so a new step needs its look here. `icon` is a text key,
 * not a picture.
 */
const LOOKS = {
  idle: { icon: "tabs.chat.input_icon_mic", ground: null },
  recording: { icon: "tabs.chat.input_icon_recording", ground: { backgroundColor: MARITIME.red } },
  transcribing: {
    icon: "tabs.chat.input_icon_transcribing",
    ground: { backgroundColor: MARITIME.paperDeep, opacity: 0.7 },
  },
} as const

/** Without a handler for it, a touch browser ends a long press with its context menu. */
const keepHolding = () => {}

type Props = { voice: ReturnType<typeof useVoiceInput>; isReady: boolean; style: ViewStyle }

export function VoiceButton({
  voice: { step, beginVoiceCapture, finishVoiceCapture },
  isReady,
  style,
}: Props) {
  const t = useText()
  const { icon, ground } = LOOKS[step]
  // While recording the button stays enabled, as its release is what ends the hold. The ring is
  // mounted for that step alone, so its animation stops with it.
  return (
    <Pressable
      role="button"
      aria-label={t("tabs.chat.a11y_voice")}
      aria-busy={step === "transcribing"}
      disabled={!isReady || step === "transcribing"}
      onPressIn={beginVoiceCapture}
      onPressOut={finishVoiceCapture}
      onLongPress={keepHolding}
      style={[styles.button, ground, !isReady && styles.closed, style]}
      pressedStyle={step === "idle" && styles.pressed}
    >
      <Text allowFontScaling={false} selectable={false} tone="onDark" style={styles.icon}>
        {t(icon)}
      </Text>
      {step === "recording" && <PulseRing style={styles.ring} />}
    </Pressable>
  )
}

/**
 * The ring covers the whole button, so it must let touches through.
 */
const styles = StyleSheet.create({
  button: {
    width: VOICE_SIZE,
    height: VOICE_SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: VOICE_SIZE / 2,
  },
  pressed: { backgroundColor: MARITIME.paperDeep },
  closed: { opacity: 0.55 },
  icon: { fontSize: 18, lineHeight: 24 },
  ring: {
    ...StyleSheet.absoluteFill,
    borderRadius: VOICE_SIZE / 2,
    borderWidth: 1.5,
    borderColor: MARITIME.red,
    pointerEvents: "none",
  },
})
