/*
 * Records sound with the browser's MediaRecorder. `record` opens a stream and hands it to
 * `recordFrom`, whose recording ends through one `stop`, whether it is finished or discarded; that
 * ends the recorder and frees the microphone. A stream that can't be opened fails with a
 * `VoicePermissionError`, while the recorder's own errors pass through once the stream is closed.
 */
import { blobAsBase64 } from "./blobAsBase64"
import type { Microphone, Recording } from "./types"
import { type MicRefusal, VoicePermissionError } from "./VoicePermissionError"

const MEDIA_TYPES = ["audio/webm;codecs=opus", "audio/webm", "audio/mp4", "audio/mpeg"]

async function isBlocked(): Promise<boolean> {
  try {
    return (await navigator.permissions.query({ name: "microphone" })).state === "denied"
  } catch {
    return false // Not every browser tells.
  }
}

/**
 * The permission is asked first, because the error looks the same for a lasting block and for a
 * prompt that was just turned down.
 */
async function refusalFor(error: unknown): Promise<MicRefusal> {
  if (await isBlocked()) return "mic-settings"
  const isRefused = !/NotFound/.test(String(error)) && /NotAllowed|Security|Permission/.test(String(error))
  return isRefused ? "mic-denied" : "mic-unavailable"
}

async function openStream(): Promise<MediaStream> {
  if (!navigator.mediaDevices || typeof MediaRecorder === "undefined")
    throw new VoicePermissionError("mic-unavailable")
  try {
    return await navigator.mediaDevices.getUserMedia({ audio: true })
  } catch (error) {
    throw new VoicePermissionError(await refusalFor(error))
  }
}

/** The browser shows the microphone as in use for as long as one track lives. */
function closeStream(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop()
}

function recordFrom(stream: MediaStream): Recording {
  // Where none is supported this is undefined and the browser chooses; `finish` then takes the
  // type from the first chunk.
  const mimeType = MEDIA_TYPES.find((type) => MediaRecorder.isTypeSupported(type))
  const recorder = new MediaRecorder(stream, { mimeType })
  const chunks: Blob[] = []
  recorder.ondataavailable = ({ data }) => chunks.push(data)
  // Also comes by itself, when the device is unplugged.
  const stopped = new Promise((resolve) => recorder.addEventListener("stop", resolve))
  recorder.start()
  const startedAt = performance.now()

  async function stop(): Promise<void> {
    if (recorder.state !== "inactive") recorder.stop()
    closeStream(stream)
    // The recorder hands over its last data before it fires `stop`, so `chunks` is complete only
    // after this wait.
    await stopped
  }

  return {
    durationMs: () => performance.now() - startedAt,
    async finish() {
      await stop()
      const whole = new Blob(chunks)
      if (whole.size === 0) return null
      return { audio: await blobAsBase64(whole), mimeType: mimeType ?? chunks[0]?.type ?? "" }
    },
    discard: stop,
  }
}

export const microphone: Microphone = {
  async record() {
    const stream = await openStream()
    try {
      return recordFrom(stream)
    } catch (error) {
      closeStream(stream)
      throw error
    }
  },
}
