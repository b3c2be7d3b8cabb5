import type { AudioRecorder, PermissionResponse } from "expo-audio"
import { File } from "expo-file-system"
import type { Microphone, Recording } from "./types"
import { VoicePermissionError } from "./VoicePermissionError"

type Audio = typeof import("expo-audio")

/** The module throws as it loads where its native half is missing. */
const loadAudio = (): Promise<Audio> =>
  import("expo-audio").catch(() => {
    throw new VoicePermissionError("mic-unavailable")
  })

const isGranted = (answer?: PermissionResponse) => answer?.granted || answer?.status === "granted"
const isBlocked = (answer?: PermissionResponse) => answer?.status === "denied" && !answer.canAskAgain

async function ensureMicPermission(audio: Audio): Promise<void> {
  if (isGranted(await audio.getRecordingPermissionsAsync().catch(() => undefined))) return
  // Only the answer to a request tells what is blocked: before it, whoever chose "Only this time" seems to be, too.
  const answer = await audio.requestRecordingPermissionsAsync()
  if (!isGranted(answer)) throw new VoicePermissionError(isBlocked(answer) ? "mic-settings" : "mic-denied")
}

function recordingOf(recorder: AudioRecorder, audio: Audio): Recording {
  async function cleanUp(): Promise<void> {
    try {
      if (recorder.uri) new File(recorder.uri).delete()
    } catch {
      // It was never written, or the system has emptied the cache.
    }
    recorder.release()
    await audio.setAudioModeAsync({ allowsRecording: false }).catch(() => {})
  }

  return {
    durationMs: () => recorder.getStatus().durationMillis,
    async finish() {
      try {
        await recorder.stop()
        return recorder.uri ? { audio: await new File(recorder.uri).base64(), mimeType: "audio/m4a" } : null
      } finally {
        await cleanUp()
      }
    },
    async discard() {
      await recorder.stop().catch(() => {})
      await cleanUp().catch(() => {})
    },
  }
}

export const microphone: Microphone = {
  async record() {
    const audio = await loadAudio()
    await ensureMicPermission(audio)
    await audio.setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true })
    const preset = audio.RecordingPresets.HIGH_QUALITY
    const recorder = new audio.AudioModule.AudioRecorder(preset)
    const recording = recordingOf(recorder, audio)
    try {
      // Only here does expo-audio pick this platform's half of the preset.
      await recorder.prepareToRecordAsync(preset)
      recorder.record()
      return recording
    } catch (error) {
      await recording.discard()
      throw error
    }
  },
}
