/** No recorder here; blocked until it is allowed in the settings; refused just now. */
export type MicRefusal = "mic-unavailable" | "mic-settings" | "mic-denied"

export class VoicePermissionError extends Error {
  override readonly name = "VoicePermissionError"

  constructor(readonly code: MicRefusal) {
    super(code)
  }
}
