export type HandOff<Value> = { put(value: Value): void; take(): Value | undefined }

/** A message from one screen to another, kept in memory: put by the first, taken once by the second. */
export function createHandOff<Value>(): HandOff<Value> {
  let held: Value | undefined
  return {
    put(value) {
      held = value
    },
    take() {
      const value = held
      held = undefined
      return value
    },
  }
}

/** The card editor's request: the answer to this seed is to become the member's own introduction. */
export const bioDraftRequest = createHandOff<{ seed: string }>()

/** The introduction that the assistant has drafted, for the card editor. */
export const bioDraft = createHandOff<string>()
