/** The service did not turn the recording into words. With 503 it has no key for its speech service. */
export class TranscriptionError extends Error {
  override readonly name = "TranscriptionError"

  constructor(readonly status: number) {
    super(`transcribe-${status}`)
  }
}
