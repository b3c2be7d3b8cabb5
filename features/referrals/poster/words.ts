/** One line without control characters; anything but a string is empty. */
export const cleanInlineText = (value: unknown): string =>
  typeof value === "string" ? value.replace(/[\s\p{Cc}]+/gu, " ").trim() : ""

/** A pattern for any of the words. The longest is tried first, or half of it would be left behind. */
export const anyOf = (...words: string[]): string =>
  `(?:${words.sort((one, other) => other.length - one.length).join("|")})`
