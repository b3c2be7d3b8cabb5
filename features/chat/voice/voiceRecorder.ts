/*
 * Keeps the one running recording in `active` between the start of a hold and its end. Whoever
 * ends it, by sending or cancelling, first takes it out of there, so it is never finished and
 * discarded both.
 */
import { requestDirectly } from "@/core/api/directRequest"
import type { HeldIdentity } from "@/core/session/session"
import { microphone } from "@/platform/microphone"
import type { RecordedAudio, Recording } from "@/platform/types"
import { lookUpText } from "@/ui/texts/locale"
import { TranscriptionError } from "./TranscriptionError"

const SHORTEST_SPEECH_MS = 300
const UPLOAD_TIME_LIMIT_MS = 60_000

let active: Recording | undefined

/**
 * Reads and empties in one go, with no await between, so a second caller gets undefined.
 */
function takeActive(): Recording | undefined {
  const recording = active
  active = undefined
  return recording
}

export async function cancelRecording(): Promise<void> {
  await takeActive()?.discard()
}

/** A start can outlast its press, as under the permission dialog: nobody would then ever stop the microphone. */
export async function startRecording(isWanted: () => boolean): Promise<void> {
  await cancelRecording()
  const recording = await microphone.record()
  // Asked only after the wait, when the press may be long over.
  if (isWanted()) active = recording
  else await recording.discard()
}

async function uploadForTranscription(recorded: RecordedAudio, token: string | null): Promise<string> {
  const { response, reply } = await requestDirectly("/api/transcribe", {
    headers: token ? { Authorization: `Bearer ${token}` } : {},
    body: recorded,
    timeLimitMs: UPLOAD_TIME_LIMIT_MS,
    unreachableText: lookUpText("tabs.chat.toast_voice_fail"),
  })
  // A good answer without a text counts as nothing said, not as a failure.
  if (response.ok) return typeof reply.text === "string" ? reply.text.trim() : ""
  if (__DEV__) console.warn("[voice] transcribe error", response.status, reply)
  throw new TranscriptionError(response.status)
}

/** What was said; "" when there was nothing to send. */
export async function stopAndTranscribe(speaker: HeldIdentity): Promise<string> {
  const recording = takeActive()
  if (!recording) return ""
  // 299 ms is discarded, 300 ms is sent.
  if (recording.durationMs() < SHORTEST_SPEECH_MS) {
    await recording.discard()
    return ""
  }
  const recorded = await recording.finish()
  // The speaker may have left while the file was being finished; the recording is then not
  // uploaded.
  return recorded && speaker.isCurrent() ? uploadForTranscription(recorded, speaker.token) : ""
}
