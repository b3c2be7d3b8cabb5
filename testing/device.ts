// The device's own facilities, replaced by stores in memory. No module of this project is replaced.

const mockStores: Map<string, unknown>[] = []

/**
 * Hands out a map and registers it in `mockStores`, so that the hook below can empty it. Jest
 * lifts `jest.mock` calls to the top of a file and lets their factories use outer names only if
 * these begin with "mock", so both names have to keep that prefix.
 */
function mockStore<Value>() {
  const items = new Map<string, Value>()
  mockStores.push(items)
  return items
}

// What one test leaves on the device would be there for the next, and the outcome would hang on their order.
afterEach(() => {
  // Empties the maps in place: the factories hold on to these same objects for as long as their
  // module lives, so a fresh map here would not reach them.
  for (const items of mockStores) items.clear()
})

jest.mock("expo-secure-store", () => {
  const items = mockStore<string>()
  return {
    // `??` gives null for a missing key alone; a stored empty string comes back as it is.
    getItemAsync: async (key: string) => items.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void items.set(key, value),
    deleteItemAsync: async (key: string) => void items.delete(key),
  }
})

jest.mock("@react-native-async-storage/async-storage", () => {
  const items = mockStore<string>()
  return {
    getItem: async (key: string) => items.get(key) ?? null,
    setItem: async (key: string, value: string) => void items.set(key, value),
    removeItem: async (key: string) => void items.delete(key),
    clear: async () => items.clear(),
  }
})

jest.mock("expo-crypto", () => {
  const { createHash, randomUUID } = jest.requireActual("node:crypto")
  return {
    CryptoDigestAlgorithm: { SHA256: "SHA-256" },
    randomUUID,
    // Hashes with SHA-256 whatever algorithm is asked for. Node may cut a small Buffer from a
    // larger shared pool, so the bytes are copied first: `.buffer` then holds just the 32 bytes of
    // the digest.
    digest: async (_algorithm: string, bytes: Uint8Array) =>
      Uint8Array.from(createHash("sha256").update(bytes).digest()).buffer,
    digestStringAsync: async (_algorithm: string, text: string) =>
      createHash("sha256").update(text).digest("hex"),
  }
})

jest.mock("react-native-mmkv", () => ({
  createMMKV: () => {
    // A store for each call, so two instances don't see each other's keys.
    const items = mockStore<string | boolean>()
    return {
      getString: (key: string) => items.get(key)?.toString(),
      // Tells a missing key (undefined) from a stored false. A string reads as false too: after
      // `set("a", "true")`, `getBoolean("a")` is false, while `getString("a")` is "true".
      getBoolean: (key: string) => (items.has(key) ? items.get(key) === true : undefined),
      set: (key: string, value: string | boolean) => void items.set(key, value),
      remove: (key: string) => items.delete(key),
      clearAll: () => items.clear(),
    }
  },
}))

// The listener is never called, so no change of the connection is reported; the returned function
// is the unsubscribe that callers expect.
jest.mock("@react-native-community/netinfo", () => ({ addEventListener: () => () => {} }))

jest.mock("expo-constants", () => {
  const constants = jest.requireActual("expo-constants")
  const expoConfig = { value: jest.requireActual("../app.config").default }
  // `Object.create` takes property descriptors, hence the `value` wrapper above. The own
  // `expoConfig` hides the inherited one, and every other constant is still read from the real
  // object through the prototype.
  return { ...constants, __esModule: true, default: Object.create(constants.default, { expoConfig }) }
})

jest.mock("expo-device", () => ({ isDevice: true }))

// The members made with `jest.fn` can be given another answer by a test, or asked for their calls;
// the plain functions can't.
jest.mock("expo-notifications", () => ({
  AndroidImportance: { DEFAULT: 5 },
  setNotificationHandler: () => {},
  setNotificationChannelAsync: async () => null,
  getPermissionsAsync: jest.fn(async () => ({ granted: true })),
  requestPermissionsAsync: jest.fn(async () => ({ granted: true })),
  getExpoPushTokenAsync: jest.fn(async () => ({ data: "ExponentPushToken[device]" })),
  getLastNotificationResponse: jest.fn(() => null),
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove: () => {} })),
}))

jest.mock("expo-location", () => ({
  Accuracy: { Low: 2, High: 4 },
  getForegroundPermissionsAsync: jest.fn(async () => ({ status: "granted", granted: true })),
  requestForegroundPermissionsAsync: jest.fn(async () => ({ status: "granted", granted: true })),
  getCurrentPositionAsync: jest.fn(async () => ({ coords: { latitude: 39.99, longitude: 116.31 } })),
  watchPositionAsync: jest.fn(async () => ({ remove: () => {} })),
}))

// Without its native half, which a test may put in place, the app does as if it had no such client.
jest.mock("jpush-react-native", () => ({
  __esModule: true,
  default: {
    setLoggerEnable: () => {},
    init: jest.fn(),
    getRegistrationID: jest.fn((callback) => callback({ registerID: "jpush-device" })),
    addNotificationListener: jest.fn(),
  },
}))

jest.mock("expo-media-library/legacy", () => ({
  requestPermissionsAsync: jest.fn(async () => ({ status: "granted", granted: true })),
  saveToLibraryAsync: jest.fn(async () => {}),
}))

jest.mock("expo-clipboard", () => ({
  setStringAsync: jest.fn(async () => true),
  setImageAsync: jest.fn(async () => {}),
}))

// So that a test can put in place, or take away, a native module that the app does without.
jest.mock("expo", () => {
  const expo = jest.requireActual("expo")
  // The mock calls the real function until a test gives it another implementation. The spread
  // makes a copy, so the real module's exports are not changed.
  return { ...expo, __esModule: true, requireOptionalNativeModule: jest.fn(expo.requireOptionalNativeModule) }
})

jest.mock("expo-video", () => {
  // One player for every caller: it stays the same object from one drawing to the next, and `play`
  // and `pause` count the calls of all videos together.
  const player = { play: jest.fn(), pause: jest.fn() }
  return { useVideoPlayer: () => player, VideoView: "VideoView" }
})

// Only its native half: the library's own rules for navigation and errors still run.
jest.mock("react-native-webview/lib/NativeRNCWebViewModule", () => ({
  __esModule: true,
  default: { shouldStartLoadWithLockIdentifier: jest.fn() },
}))
jest.mock("react-native-webview/lib/RNCWebViewNativeComponent", () => ({
  __esModule: true,
  default: class extends jest.requireActual("react").Component {
    /**
     * Passes all props on to a host element, so that a test can find "RNCWebView" in the drawn
     * tree and read what it was given.
     */
    render = () => jest.requireActual("react").createElement("RNCWebView", this.props)
  },
  Commands: { injectJavaScript: jest.fn(), reload: jest.fn(), goBack: jest.fn() },
}))
