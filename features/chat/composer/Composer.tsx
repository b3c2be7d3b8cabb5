/*
 * Draws the bar in which a question is typed, spoken or given an attachment, and hands each intent
 * to its parent. The text belongs to the parent: typing, key handling and spoken words all change
 * it through onChangeInput, and the field shows it once the chat is ready. Readiness, a running
 * reply, the voice step and the window's width together decide which controls are present or
 * disabled.
 */
import { PixelRatio, StyleSheet, View } from "react-native"
import { haptics } from "@/platform/haptics"
import { FIRST_RUN_SEED } from "@/shell/startUp/firstRun"
import { Column } from "@/ui/Column"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { TextInput } from "@/ui/TextInput"
import { useTextRatio } from "@/ui/textScale"
import { useText } from "@/ui/texts/locale"
import { useComposerKeys } from "@/ui/useComposerKeys"
import { useGrowingField } from "@/ui/useGrowingField"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { useSpokenWords } from "../voice/useSpokenWords"
import { useVoiceInput } from "../voice/useVoiceInput"
import { VOICE_SIZE, VoiceButton } from "../voice/VoiceButton"

/** Narrower windows leave the question no room beside all the buttons. */
const ROOMY_WIDTH = 320

/**
 * These three set the field's height. At normal text size a filled field grows to 3 * 22 + 2 * 12
 * = 90, and an empty one is held to 22 + 24 = 46, the same as its minHeight.
 */
const LINE_HEIGHT = 22
const MOST_LINES = 3
const PADDING = 12

/**
 * Apart from restoring, the keys are the steps of the voice input, since voice.step is used to
 * look up the entry. A further step would need its own placeholder.
 */
const PLACEHOLDERS = {
  restoring: { text: "tabs.chat.input_placeholder_restoring", color: MARITIME.dim },
  idle: { text: "tabs.chat.input_placeholder_default", color: MARITIME.dim },
  recording: { text: "tabs.chat.input_placeholder_listening", color: MARITIME.red },
  transcribing: { text: "tabs.chat.input_placeholder_transcribing", color: MARITIME.brassDeep },
} as const

/**
 * isReady closes the field as well as the buttons, whereas isReplying closes just the send button,
 * so the next question can be written while an answer is still coming.
 */
type Props = {
  input: string
  onChangeInput: (text: string) => void
  isReady: boolean
  isReplying: boolean
  onSend: () => void
  onAttach: () => void
}

/** Where the member writes a question, or speaks it. */
export function Composer({ input, onChangeInput, isReady, isReplying, onSend, onAttach }: Props) {
  const t = useText()
  // Until the chat is ready the field looks empty even if input already holds text. The parent's
  // text is left untouched and appears as soon as isReady turns true.
  const shown = isReady ? input : ""
  const field = useGrowingField(shown)
  const onKeyPress = useComposerKeys(input, onChangeInput, onSend)
  const voice = useVoiceInput(useSpokenWords(field, input, onChangeInput))
  // Restoring takes precedence over whatever the voice input is doing.
  const placeholder = PLACEHOLDERS[isReady ? voice.step : "restoring"]
  const isClosed = !isReady || isReplying
  // The styles hold the unscaled 22, so the limit has to follow both the app's own text ratio and
  // the system's font scale. Without them, enlarged text would be cut off before its third line.
  const lineHeight = LINE_HEIGHT * useTextRatio() * PixelRatio.getFontScale()
  // The placeholder keeps to one, which is drawn apart: in the field it would take several.
  const maxHeight = lineHeight * (shown ? MOST_LINES : 1) + 2 * PADDING
  const isNarrow = useResponsiveWidth() < ROOMY_WIDTH
  // In a window narrower than 320 the microphone gives way as soon as there is text. It stays
  // during recording and transcribing even then, so the control for a running recording doesn't
  // vanish when words reach the field.
  const hasVoice = !isNarrow || !input || voice.step !== "idle"

  // Input made up of spaces counts as empty. The button then puts the cursor in the field with a
  // light tick instead of sending, which is why it isn't disabled for lack of text.
  function press(): void {
    if (input.trim()) {
      onSend()
    } else {
      field.current?.focus()
      haptics.selectionTick()
    }
  }

  return (
    <Column style={styles.bar}>
      {!isNarrow && (
        <Pressable
          aria-label={t("tabs.chat.a11y_upload")}
          disabled={!isReady}
          onPress={() => {
            haptics.lightTap()
            onAttach()
          }}
          style={[styles.attach, !isReady && styles.closed]}
        >
          <Text allowFontScaling={false} style={styles.clip}>
            📎
          </Text>
        </Pressable>
      )}
      <View style={styles.question}>
        <TextInput
          ref={field}
          multiline
          value={shown}
          editable={isReady}
          // Who types something else first must not land inside this sentence; other seeds are there to be completed.
          selectTextOnFocus={input === FIRST_RUN_SEED}
          onChangeText={onChangeInput}
          {...(onKeyPress && { onKeyPress })}
          onSubmitEditing={onSend}
          submitBehavior="submit"
          returnKeyType="send"
          placeholder={t(placeholder.text)}
          placeholderTextColor="transparent"
          aria-label={t("tabs.chat.input_placeholder_default")}
          style={[styles.field, !shown && styles.empty, hasVoice && styles.besideVoice, { maxHeight }]}
        />
        {!shown && (
          <Text
            aria-hidden
            numberOfLines={1}
            style={[styles.placeholder, { color: placeholder.color }, hasVoice && styles.besideVoice]}
          >
            {t(placeholder.text)}
          </Text>
        )}
        {hasVoice && <VoiceButton voice={voice} isReady={isReady} style={styles.voice} />}
      </View>
      <Pressable
        aria-label={t("tabs.chat.a11y_send")}
        aria-busy={isReplying}
        disabled={isClosed}
        onPress={press}
        style={[styles.send, isClosed && styles.closed]}
        pressedStyle={styles.pressed}
      >
        <Text tone="gold" style={styles.arrow}>
          →
        </Text>
      </Pressable>
    </Column>
  )
}

/**
 * The field and the placeholder drawn over it must agree in padding, font size and line height, or
 * the text would jump at the first letter. Both also take the besideVoice padding, which keeps
 * words from running under the microphone.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "flex-end",
    gap: 6,
    paddingTop: 6,
    paddingBottom: 12,
  },
  attach: {
    width: VOICE_SIZE,
    height: VOICE_SIZE,
    marginBottom: 2,
    // The sign itself stands at the column's edge.
    marginLeft: -10,
    marginRight: -6,
    alignItems: "center",
    justifyContent: "center",
  },
  clip: { fontSize: 18, lineHeight: 24 },
  question: {
    flex: 1,
    minWidth: 0,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  field: {
    minHeight: 46,
    borderRadius: 23,
    paddingVertical: PADDING,
    paddingHorizontal: 14,
    // Below 16 a phone's browser zooms into the page at the first tap.
    fontSize: 16,
    lineHeight: LINE_HEIGHT,
    color: MARITIME.ink,
  },
  empty: { overflow: "hidden" },
  placeholder: {
    position: "absolute",
    left: 0,
    right: 0,
    top: PADDING,
    paddingHorizontal: 14,
    fontSize: 16,
    lineHeight: LINE_HEIGHT,
    pointerEvents: "none",
  },
  besideVoice: { paddingRight: VOICE_SIZE },
  voice: { position: "absolute", right: 1, bottom: 1 },
  send: {
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 24,
    backgroundColor: MARITIME.ink,
  },
  pressed: { backgroundColor: MARITIME.inkSoft },
  closed: { opacity: 0.55 },
  arrow: { fontFamily: FONT.mono, fontSize: 20, lineHeight: 24 },
})
