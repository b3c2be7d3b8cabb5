export type Language = "zh" | "en"

// Kept in memory alone: the local service loads this file too, for the words of failures.
let current: Language = "zh"

export const getLocale = (): Language => current

/** For `setLocale` alone, which keeps the choice on the device and redraws the app. */
export function noteLanguage(language: Language): void {
  current = language
}
