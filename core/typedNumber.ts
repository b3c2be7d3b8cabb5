/**
 * The number in what was typed or filled in, such as "+86 138-0000-0000". For a field's `onChangeText`: its own limit
 * would cut before the blanks are gone.
 */
export const mobileDigits = (typed: string): string =>
  typed
    .replace(/\D/g, "")
    .replace(/^(00)?86/, "")
    .slice(0, 11)
