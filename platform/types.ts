// What a device facility offers. The phone's file and its browser twin are both checked against these.

export type SecureStore = {
  getItemAsync(key: string): Promise<string | null>
  setItemAsync(key: string, value: string): Promise<void>
  deleteItemAsync(key: string): Promise<void>
}

/** A named store that answers at once, so that it can be read while drawing. */
export type FastStore = {
  getString(key: string): string | undefined
  getBoolean(key: string): boolean | undefined
  set(key: string, value: string | boolean): void
  delete(key: string): void
  clearAll(): void
}

export type AsyncStore = {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
  clear(): Promise<void>
}

export type Randomness = {
  randomUUID(): string
  /** Lower-case hexadecimal digits. */
  sha256Hex(text: string): Promise<string>
}

export type Haptics = {
  lightTap(): void
  selectionTick(): void
}

export type SplashScreen = {
  hold(): void
  hide(): void
}

export type PickedPhoto =
  { outcome: "picked"; uri: string } | { outcome: "cancelled" } | { outcome: "refused" }

export type PhotoLibrary = {
  pickPhoto(): Promise<PickedPhoto>
}

export type JpegPicture = { base64: string | undefined; width: number; height: number }

export type ImageCodec = {
  /** The name that an error message may show to the member. */
  name: string
  /** Scales to the given side, the other one following, and encodes at a quality of 0 to 1. */
  toJpeg(uri: string, scaleTo: { width: number } | { height: number }, quality: number): Promise<JpegPicture>
}

export type PageStore = {
  getItem(key: string): string | null
  setItem(key: string, value: string): void
  removeItem(key: string): void
}

/** A browser's storage for its pages. The phone keeps the same in memory, for as long as the app runs. */
export type WebStorage = {
  lasting: PageStore
  /** Ends with the browser's tab. */
  perTab: PageStore & { clear(): void }
}
