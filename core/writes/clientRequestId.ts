import { randomness } from "@/platform/randomness"

export type RememberedRequest = { readonly key: string; readonly id: string }

/** What a write says, as one text. The separator keeps differently split parts apart. */
export const requestKeyFrom = (parts: readonly string[]): string => parts.join("\0")

/** The remembered id while the write stays the same, else a new one. */
export const resolveRequestId = (
  remembered: RememberedRequest | undefined,
  key: string,
  makeId: () => string,
): RememberedRequest => (remembered?.key === key ? remembered : { key, id: makeId() })

/** Remembers the id of the last write, and answers it again for as long as the parts stay the same. */
export function createRequestIds(): (parts: readonly string[]) => string {
  let remembered: RememberedRequest | undefined
  return (parts) => {
    remembered = resolveRequestId(remembered, requestKeyFrom(parts), randomness.randomUUID)
    return remembered.id
  }
}
