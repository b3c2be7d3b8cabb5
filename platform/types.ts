// What a device facility offers. The phone's file and its browser twin are both checked against these.
import type Pusher from "pusher-js"

export type SecureStore = {
  getItemAsync(key: string): Promise<string | null>
  setItemAsync(key: string, value: string): Promise<void>
  deleteItemAsync(key: string): Promise<void>
}

/**
 * Calls back when another tab of the browser has written or deleted the key in the secure store, and whenever this
 * tab comes into view.
 */
export type WatchOtherTabs = (key: string, onChange: (isInView: boolean) => void) => void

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
  mediumTap(): void
  heavyTap(): void
  selectionTick(): void
  success(): void
  warning(): void
}

/**
 * Tells when a browser closes, reloads or leaves the page, which runs no clean-up of React's, and when its Back button
 * brings the page back as it was. Returns what unsubscribes.
 */
export type FollowPage = (listener: { onLeave(): void; onReturn(): void }) => () => void

/** Tells when the page goes out of view, after which its browser may end it without a word, and when it is back. */
export type FollowView = (onChange: (isInView: boolean) => void) => void

/** What a browser knows of its page: by the language a screen reader chooses its voice. */
export type PageFacts = { setLanguage(language: string): void; setTitle(title: string): void }

/** Has a screen reader say a text once what it is saying has ended. */
export type Announce = (text: string) => void

export type BackKey = {
  /** Android's back key calls `onPress` in place of leaving the page. Returns what unsubscribes. */
  take(onPress: () => void): () => void
}

export type SplashScreen = {
  hold(): void
  hide(): void
}

/** The size is in pixels, as the picture stands upright. It is 0 or less for a file that the device can't show. */
export type PickedPhoto =
  | { outcome: "picked"; uri: string; width?: number; height?: number }
  | { outcome: "cancelled" }
  | { outcome: "refused" }

export type PhotoLibrary = {
  pickPhoto(): Promise<PickedPhoto>
  takePhoto(): Promise<PickedPhoto>
}

export type PickedDocument = {
  /** In bytes; known before anything is read. */
  size: number
  base64(): Promise<string>
  bytes(): Promise<Uint8Array>
  /** Lets go of the app's copy, and never throws. */
  discard(): void
}

export type DocumentPicker = {
  /** "unavailable" in an app that was built without the picker. */
  pick(mimeTypes: string[]): Promise<PickedDocument | "cancelled" | "unavailable">
}

/** In whole pixels of the upright picture, and inside it. */
export type CropArea = { originX: number; originY: number; width: number; height: number }

export type JpegPicture = { base64: string | undefined; width: number; height: number }

export type ImageCodec = {
  /** The name that an error message may show to the member. */
  name: string
  /** Crops, scales to the given side, the other one following, and encodes at a quality of 0 to 1. */
  toJpeg(
    uri: string,
    scaleTo: { width: number } | { height: number },
    quality: number,
    crop?: CropArea,
  ): Promise<JpegPicture>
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

export type CalendarEvent = { title: string; start: Date; end: Date; place: string; notes: string }

export type Calendar = {
  /**
   * Hands the event over for the member to save, in a browser as an iCalendar file of `fileText`. "unknown" where
   * nothing tells whether it was saved.
   */
  offerEvent(event: CalendarEvent, fileText: string): Promise<"saved" | "unknown">
}

/** Tells whether there is a network: at once, and at every change. Returns what unsubscribes. */
export type WatchReachability = (onChange: (isOnline: boolean) => void) => () => void

/** Fetches the realtime client's code. */
export type LoadRealtimeClient = () => Promise<typeof Pusher>

/** The links that open the app. */
export type Links = {
  /** Whether the navigator opens the start link by itself, as it does with a page's address in the browser. */
  isStartPageShown: boolean
  /** What the app was started with: a link, or the address of a page in the browser. */
  startLink(): Promise<string | null>
  /** Calls back for every later link, and returns what unsubscribes. In the browser each loads the app anew. */
  onLink(listener: (link: string) => void): () => void
  /** Gives the page another address before the navigator reads it; null leaves it. The phone has no page. */
  rewriteStartPage(rewrite: (address: string) => string | null): void
}

type NoticeChannel = {
  id: string
  name: string
  /** Milliseconds of rest and buzz in turns. */
  vibrationPattern: number[]
  lightColor: string
}

/** Notices through the platform's own push service. */
export type Push = {
  /** A simulator gets no token, and neither does a browser. */
  isPhysicalDevice(): Promise<boolean>
  openChannel(channel: NoticeChannel): Promise<void>
  /** Asks the member only when they have not decided yet. */
  askPermission(): Promise<boolean>
  fetchToken(projectId: string): Promise<string>
  /**
   * Calls back with what each tapped notice carries, first of all the one that started the app. From the
   * first call on, notices also show while the app is in front. Returns what unsubscribes.
   */
  onTap(listener: (data: unknown) => void): () => void
}

export type WebPushPermission = "default" | "denied" | "granted" | "unsupported"

/** The Push API of a browser. */
export type BrowserPush = {
  permission(): WebPushPermission
  /** Some browsers ask only straight from a press. */
  askPermission(): Promise<WebPushPermission>
  /** Resolves to the endpoint at which the owner of the VAPID key reaches this browser. */
  subscribe(publicKey: string): Promise<string>
  unsubscribe(): Promise<void>
}

export type JPushEvent = { notificationEventType?: string; extras?: unknown }

/** What the app uses of the JPush client. */
export type JPushClient = {
  setLoggerEnable(isOn: boolean): void
  init(options: { appKey: string; channel: string; production: boolean }): void
  getRegistrationID(callback: (answer: { registerID?: string }) => void): void
  addNotificationListener(listener: (event: JPushEvent) => void): void
}

/** Fetches the client's code; undefined where the app was built without it. */
export type LoadJPush = () => Promise<JPushClient | undefined>

type Position = { latitude: number; longitude: number }

/** The accuracy is a radius in metres. The time is the reading's own, or 0 where the device gives none. */
export type PrecisePosition = Position & { accuracy: number | null; timestamp: number }

type PositionWatch = {
  /** The least time and way between two positions, where the device's service heeds them. */
  everyMs: number
  everyMeters: number
  onPosition(position: PrecisePosition): void
  /** The watch could not start, or has lost its permission. */
  onFailure(): void
}

export type Location = {
  permission(): Promise<"granted" | "denied" | "undetermined">
  askPermission(): Promise<boolean>
  /** Whether the member lets the app know only the district that the device is in. */
  isKeptVague(): Promise<boolean>
  /** Where the device is now, to some hundred metres. */
  position(): Promise<Position>
  /** The same as exactly as the device can tell. Fails when that takes too long. */
  precisePosition(): Promise<PrecisePosition>
  /** Follows the device while the app is in front. Returns what ends that; nothing is called afterwards. */
  watch(watch: PositionWatch): () => void
}

/** The app's own folder for files that may vanish. */
export type CacheFolder = {
  /** Fails when anything is left. */
  clear(): Promise<void>
  /** Removes what was shared: nothing tells when the other app has read it. */
  clearShared(): Promise<void>
}

export type Clipboard = {
  write(text: string): Promise<void>
}

/** Lets the member save the text as a file or send it on; false where nothing on the device can do that. */
export type ShareJsonFile = (file: { name: string; text: string; title: string }) => Promise<boolean>

/** Runs the work as soon as no other open page of the app is at work under the same name. */
export type OnePageAtATime = <Result>(name: string, work: () => Promise<Result>) => Promise<Result>

/** Whether the member has asked their device for less motion. */
export type ReducedMotion = {
  isOn(): boolean
  /** Returns what unsubscribes. */
  subscribe(onChange: () => void): () => void
}

/** Files that the app keeps among its documents, each named by its path below them. */
export type DocumentFiles = {
  /** The address that an image view takes; undefined on a device without a folder for documents. */
  uriOf(path: string): string | undefined
  /** With its parents; one that exists is left as it is. */
  makeFolder(path: string): Promise<void>
  /** In bytes; undefined for a folder and for a file that is missing. */
  sizeOf(path: string): Promise<number | undefined>
  /** Lower-case hexadecimal digits. */
  sha256Of(path: string): Promise<string>
  /** Answers the status of the response, where there was one. */
  download(
    url: string,
    path: string,
    options: { headers: Record<string, string>; signal: AbortSignal },
  ): Promise<number | undefined>
  move(from: string, to: string): Promise<void>
  /** A missing file is no failure. */
  remove(path: string): Promise<void>
}

/** "refused": the member gave no permission. "dismissed": they closed the sheet, or no longer want the picture. */
export type DeliveryOutcome = "done" | "refused" | "unavailable" | "dismissed" | "failed"

export type OutgoingImage = {
  /** A `data:image/png;base64,` address. */
  png: string
  /** Without its ending. It may come from outside: whatever is no plain part of a file's name is left out. */
  name: string
  /** Asked after every wait. */
  isWanted(): boolean
}

/** The ways of a picture out of the app. None of them throws, and none leaves a temporary file. */
export type ImageDelivery = {
  savesTo: "photos" | "downloads"
  save(image: OutgoingImage): Promise<DeliveryOutcome>
  copy(image: OutgoingImage): Promise<DeliveryOutcome>
  /** In a browser alone, for a picture that is drawn only after the tap: returns the `copy` to call then. */
  beginCopy?(): ImageDelivery["copy"]
  share(image: OutgoingImage, title: string): Promise<DeliveryOutcome>
}

export type SharedText = { title?: string; text: string; url?: string }

/** Offers a text in the system's share sheet. It never throws. */
export type ShareText = (content: SharedText) => Promise<DeliveryOutcome>

export type SilentVideoProps = {
  /** A video file as `require` gives it: a number on the phone, its address in a browser. */
  source: number | string
  loops: boolean
  isPlaying: boolean
}

export type RecordedAudio = { /** The whole recording, as base64. */ audio: string; mimeType: string }

/** A running recording. Either way of ending it frees the microphone and leaves no file. */
export type Recording = {
  durationMs(): number
  /** Null when nothing was recorded. */
  finish(): Promise<RecordedAudio | null>
  /** Never fails. */
  discard(): Promise<void>
}

export type Microphone = {
  /** Asks for the permission where needed. Fails with a `VoicePermissionError`, or with the recorder's own error. */
  record(): Promise<Recording>
}

/** Calls back once a download that nobody has asked for holds up no other: on a thin line, never. */
export type WhenLineIsFree = (use: () => void) => void
