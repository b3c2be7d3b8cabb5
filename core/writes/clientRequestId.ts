export type RememberedRequest = { readonly key: string; readonly id: string }

/** What a write says, as one text. The separator keeps differently split parts apart. */
export const requestKeyFrom = (parts: readonly string[]): string => parts.join("\0")

/** The remembered id while the write stays the same, else a new one. */
export const resolveRequestId = (
  remembered: RememberedRequest | undefined,
  key: string,
  makeId: () => string,
): RememberedRequest => (remembered?.key === key ? remembered : { key, id: makeId() })
