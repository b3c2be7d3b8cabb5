export type Language = "zh" | "en"

// Without a store of the device: the local service loads what words a failure, too.
let current: Language = "zh"

export const getLocale = (): Language => current

/** For `setLocale` alone, which keeps the choice on the device and redraws the app. */
export function noteLanguage(language: Language): void {
  current = language
}
