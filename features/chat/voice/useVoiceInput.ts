/*
 * Takes one hold of the button from idle through recording and transcribing back to idle. `press`
 * changes at once, while `step` waits for a render, so the ref decides who holds the button and
 * the state is for drawing and for refusing a press during transcription. The recorder module does
 * the audio work; a press that ends early is made known to it through `isHeld`.
 */
import { useEffect, useRef, useState } from "react"
import { type HeldIdentity, holdIdentity } from "@/core/session/session"
import { haptics } from "@/platform/haptics"
import { type MicRefusal, VoicePermissionError } from "@/platform/VoicePermissionError"
import { useToast } from "@/ui/ToastProvider"
import { lookUpText, type TextKey } from "@/ui/texts/locale"
import { useIsInFront } from "@/ui/useIsInFront"
import { TranscriptionError } from "./TranscriptionError"

export type VoiceStep = "idle" | "recording" | "transcribing"

const REFUSAL_TEXTS: Record<MicRefusal, TextKey> = {
  "mic-settings": "tabs.chat.toast_mic_settings",
  "mic-unavailable": "tabs.chat.toast_mic_unavailable",
  "mic-denied": "tabs.chat.toast_mic_denied",
}

const startFailure = (error: unknown): TextKey =>
  error instanceof VoicePermissionError ? REFUSAL_TEXTS[error.code] : "tabs.chat.toast_recording_failed"

const transcriptionFailure = (error: unknown): TextKey =>
  error instanceof TranscriptionError && error.status === 503
    ? "tabs.chat.toast_voice_no_key"
    : "tabs.chat.toast_voice_fail"

/**
 * The recorder loads at first use; later imports give the same module, and with it the same
 * running recording.
 */
const loadRecorder = () => import("./voiceRecorder")

/** Hold to talk: what was said goes to `onTranscript`, for the member to correct and send. */
export function useVoiceInput(onTranscript: (text: string) => void) {
  const { show } = useToast()
  const [step, setStep] = useState<VoiceStep>("idle")
  /** Who holds the button; each press has an object of its own. */
  const press = useRef<HeldIdentity | null>(null)
  const isInFront = useIsInFront()

  // biome-ignore lint/correctness/useExhaustiveDependencies: once the chat is hidden or gone, no release may ever come.
  useEffect(
    () => () => {
      // After a release `press` is null, so a transcription under way goes on when the chat is
      // left.
      if (!press.current) return
      press.current = null
      setStep("idle")
      loadRecorder().then(
        ({ cancelRecording }) => cancelRecording(),
        () => {}, // Without the recorder nothing was started.
      )
    },
    [isInFront],
  )

  // A message meant for a member who has since left is dropped.
  function tell(speaker: HeldIdentity, key: TextKey): void {
    if (speaker.isCurrent()) show(lookUpText(key))
  }

  function beginVoiceCapture(): void {
    if (step === "transcribing" || press.current) return
    const speaker = holdIdentity()
    // Compared by object, so a slow start from an earlier press can't pass for a later one.
    const isHeld = () => press.current === speaker
    press.current = speaker
    haptics.mediumTap()
    setStep("recording")
    loadRecorder()
      .then(({ startRecording }) => startRecording(isHeld))
      .catch((error) => {
        // After a release the step belongs to `finishVoiceCapture`, and a late failure must not
        // reset it.
        if (isHeld()) {
          press.current = null
          setStep("idle")
        }
        tell(speaker, startFailure(error))
      })
  }

  function finishVoiceCapture(): void {
    const speaker = press.current
    if (!speaker) return
    // Cleared before anything is awaited: a start still under way then finds `isHeld` false and
    // discards its recording.
    press.current = null
    haptics.success()
    setStep("transcribing")
    void loadRecorder()
      .then(({ stopAndTranscribe }) => stopAndTranscribe(speaker))
      .then((text) => {
        if (text === "") return tell(speaker, "tabs.chat.toast_no_speech")
        if (!speaker.isCurrent()) return
        onTranscript(text)
        haptics.lightTap()
      })
      .catch((error) => tell(speaker, transcriptionFailure(error)))
      .finally(() => setStep("idle"))
  }

  return { step, beginVoiceCapture, finishVoiceCapture }
}
