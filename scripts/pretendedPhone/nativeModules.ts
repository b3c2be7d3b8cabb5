// The native halves of the app's libraries, in memory. One that is missing here answers every call with nothing; one that
// is null is not on the phone.
import { createHash, randomUUID } from "node:crypto"
import { INSETS, SCREEN_FRAME, WINDOW } from "./viewTree"

type NativeModule = Record<string, unknown>
type NativeModules = Record<string, NativeModule | null>

/** What a phone holds and meets before the app starts. */
export type PhoneState = {
  /** The app's settings, as Gradle writes them into its package. */
  settings: string
  /** The secure store's items. */
  secrets?: Record<string, string>
  /** The link by which the app is started. */
  startLink?: string
  /** What the notice carries whose tap starts the app. */
  startNotice?: object
}

/**
 * How the modules report to startPhone: onException adds to its faults, and onSplashHidden clears
 * the flag that isSplashUp reads.
 */
type Hooks = {
  onException: (description: string) => void
  onSplashHidden: () => void
}

const constants = (values: object) => ({ getConstants: () => values })

/**
 * The window in physical pixels: 390 × 3 = 1170 wide and 844 × 3 = 2532 high. Width and height
 * must stand after the spread, or WINDOW's own would win.
 */
const PIXELS = {
  ...WINDOW,
  width: WINDOW.width * WINDOW.scale,
  height: WINDOW.height * WINDOW.scale,
  densityDpi: 480,
}

type ReportedException = { message: string; isFatal: boolean; stack?: { methodName: string }[] }

/** Those that React Native's own registry hands out. */
export function reactNativeModules({ startLink = null as string | null }, hooks: Hooks): NativeModules {
  // Made anew by each call, so a phone starts with an empty store and sees no other phone's items.
  const items = new Map<string, string>()
  const asyncStorage = {
    // Gives one row for each key asked for, in the same order, with null where nothing is stored:
    // if only a holds "1", ["a", "b"] gives [["a", "1"], ["b", null]].
    multiGet: (keys: string[], done: (error: null, rows: unknown) => void) =>
      done(
        null,
        keys.map((key) => [key, items.get(key) ?? null]),
      ),
    multiSet(rows: [string, string][], done: (error: null) => void) {
      for (const [key, value] of rows) items.set(key, value)
      done(null)
    },
    multiRemove(keys: string[], done: (error: null) => void) {
      for (const key of keys) items.delete(key)
      done(null)
    },
    getAllKeys: (done: (error: null, keys: string[]) => void) => done(null, [...items.keys()]),
  }
  return {
    PlatformConstants: constants({
      Version: 35,
      Release: "15",
      uiMode: "normal",
      isTesting: false,
      reactNativeVersion: { major: 0, minor: 85, patch: 3, prerelease: null },
    }),
    SourceCode: constants({ scriptURL: "assets://index.android.bundle" }),
    DeviceInfo: constants({
      Dimensions: {
        window: WINDOW,
        screen: WINDOW,
        windowPhysicalPixels: PIXELS,
        screenPhysicalPixels: PIXELS,
      },
    }),
    AppState: {
      ...constants({ initialAppState: "active" }),
      getCurrentAppState: (done: (state: object) => void) => done({ app_state: "active" }),
    },
    I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: "zh_CN" }),
    StatusBarManager: constants({ HEIGHT: INSETS.top, DEFAULT_BACKGROUND_COLOR: 0 }),
    BlobModule: constants({ BLOB_URI_SCHEME: "content", BLOB_URI_HOST: "blobs" }),
    Appearance: { getColorScheme: () => "light" },
    AccessibilityInfo: {
      isReduceMotionEnabled: (done: (isOn: boolean) => void) => done(false),
      isTouchExplorationEnabled: (done: (isOn: boolean) => void) => done(false),
    },
    // A link that started the activity once, before Android ended the app.
    IntentAndroid: {
      // Null when no link started the app. Otherwise deliberately not startLink, which
      // ExpoLinking.getLinkingURL gives: an app that went by this address would open another
      // screen than the one its link names.
      getInitialURL: async () => startLink && "siltpath://deeds",
      canOpenURL: async () => true,
    },
    ExceptionsManager: {
      reportException({ message, isFatal, stack = [] }: ReportedException) {
        // The screens round the component that failed are of no interest.
        const words = message.split("\n").slice(0, 8).join("\n")
        // The first five frames by name only, so that a, b and c read "thrown in a < b < c".
        // Without their positions the text stays short, and findFaults lists faults with equal
        // text once.
        const thrownIn = stack.slice(0, 5).map(({ methodName }) => methodName)
        hooks.onException(
          `${isFatal ? "crash" : "exception"}: ${words}\n    thrown in ${thrownIn.join(" < ")}`,
        )
      },
    },
    NativeMicrotasksCxx: { queueMicrotask: (work: () => void) => queueMicrotask(work) },
    NativePerformanceCxx: { now: () => performance.now() },
    NativeDOMCxx: { getBoundingClientRect: () => [0, 0, WINDOW.width, WINDOW.height] },
    RNCSafeAreaContext: constants({ initialWindowMetrics: { insets: INSETS, frame: SCREEN_FRAME } }),
    RNCNetInfo: {
      getCurrentState: async () => ({
        type: "wifi",
        isConnected: true,
        isInternetReachable: true,
        details: {},
      }),
    },
    RNCAsyncStorage: asyncStorage,
    RNC_AsyncSQLiteDBStorage: null,
    PlatformLocalStorage: null,
    EXDevLauncher: null,
    ExpoGo: null,
    ExpoUpdates: null,
  }
}

/** Those that Expo's registry hands out. A `SharedObject` is a native object that the app holds. */
export function expoModules(
  { settings, secrets = {}, startLink, startNotice }: PhoneState,
  hooks: Hooks,
  SharedObject: new () => object,
): NativeModules {
  // A copy, since main.ts hands the same secrets to several phones: what one of them writes or
  // deletes must not reach the others.
  const secureItems = new Map(Object.entries(secrets))
  // Looking up the permission and asking for it get the same answer, so a request changes nothing.
  const refused = async () => ({ granted: false, status: "denied", canAskAgain: true })
  return {
    ExponentConstants: { manifest: settings, statusBarHeight: INSETS.top, executionEnvironment: "bare" },
    ExpoSplashScreen: { hide: hooks.onSplashHidden },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secureItems.get(key) ?? null,
      // The value comes first and the key second; swapped, items would be stored under their
      // values.
      setValueWithKeyAsync: async (value: string, key: string) => void secureItems.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void secureItems.delete(key),
    },
    ExpoCrypto: {
      randomUUID,
      digestStringAsync: async (_algorithm: string, text: string) =>
        createHash("sha256").update(text).digest("hex"),
    },
    ExpoDevice: { isDevice: true },
    ExpoLinking: { getLinkingURL: () => startLink },
    ExpoFontLoader: { getLoadedFonts: () => ["NotoSerifSC", "JetBrainsMono", "MaShanZheng"] },
    FileSystem: { documentDirectory: "file:///documents/", cacheDirectory: "file:///cache/" },
    ExpoNotificationPermissionsModule: { getPermissionsAsync: refused, requestPermissionsAsync: refused },
    ExpoNotificationsEmitter: {
      // Undefined unless a notice started the app. What the notice carries travels as JSON text in
      // dataString, so { dmId: "x" } arrives as {"dmId":"x"}.
      getLastNotificationResponse: () =>
        startNotice && {
          actionIdentifier: "expo.modules.notifications.actions.DEFAULT",
          notification: {
            date: 1,
            request: { identifier: "notice", content: { dataString: JSON.stringify(startNotice) } },
          },
        },
    },
    ExpoVideo: {
      VideoPlayer: class extends SharedObject {
        /**
         * Without this class the silent module would offer the bare SharedObject as VideoPlayer,
         * and a call to play or pause would throw.
         */
        play() {}
        pause() {}
      },
    },
    ExpoGo: null,
    ExpoUpdates: null,
  }
}

/** The registry of the fast key-value store. */
export function nitroModules() {
  const stores = new Map<string, Map<string, unknown>>()
  function openStore({ id }: { id: string }) {
    // Opening an id again gives the items already there, so two handles on one id see each other's
    // writes; an unknown id starts empty.
    const items = stores.get(id) ?? new Map<string, unknown>()
    stores.set(id, items)
    // An item of another kind counts as missing: after set("a", true), getString("a") gives
    // undefined and getBoolean("a") gives true.
    const read = (type: string) => (key: string) => {
      const item = items.get(key)
      return typeof item === type ? item : undefined
    }
    return {
      id,
      getString: read("string"),
      getBoolean: read("boolean"),
      set: (key: string, value: unknown) => void items.set(key, value),
      remove: (key: string) => items.delete(key),
      clearAll: () => items.clear(),
    }
  }
  const factory = { defaultMMKVInstanceId: "default", initializeMMKV() {}, createMMKV: openStore }
  return {
    // Any name but MMKVFactory gets an object that knows just a base directory, in keeping with
    // hasHybridObject, which says yes to every name.
    createHybridObject: (name: string) =>
      name === "MMKVFactory" ? factory : { getBaseDirectory: () => "/files" },
    hasHybridObject: () => true,
  }
}
