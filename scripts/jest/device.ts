// The device's own facilities, replaced by stores in memory. No module of this project is replaced.

jest.mock("expo-secure-store", () => {
  // Lives as long as the mocked module does, so what one test stores the next one in the same file
  // still finds, unless modules are reset.
  const items = new Map<string, string>()
  return {
    getItemAsync: async (key: string) => items.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void items.set(key, value),
    deleteItemAsync: async (key: string) => void items.delete(key),
  }
})

jest.mock("@react-native-async-storage/async-storage", () =>
  jest.requireActual("@react-native-async-storage/async-storage/jest/async-storage-mock"),
)

jest.mock("expo-crypto", () => {
  const { createHash, randomUUID } = jest.requireActual("node:crypto")
  return {
    CryptoDigestAlgorithm: { SHA256: "SHA-256" },
    randomUUID,
    digestStringAsync: async (_algorithm: string, text: string) =>
      createHash("sha256").update(text).digest("hex"),
  }
})

jest.mock("react-native-mmkv", () => ({
  createMMKV: () => {
    // Belongs to this one call: a second store, whatever id it asks for, starts empty.
    const items = new Map<string, string | boolean>()
    return {
      getString: (key: string) => items.get(key)?.toString(),
      // A missing key gives undefined, but a key that holds text gives false; getString, for its
      // part, turns a stored true into "true".
      getBoolean: (key: string) => (items.has(key) ? items.get(key) === true : undefined),
      set: (key: string, value: string | boolean) => void items.set(key, value),
      remove: (key: string) => items.delete(key),
      clearAll: () => items.clear(),
    }
  },
}))
