/*
 * Keeps key-value text in memory, behind the same shape as browser storage, so it is gone when the
 * program ends.
 */
import type { WebStorage } from "./types"

/**
 * Each call makes its own map, so stores share no keys. A missing key reads as null, while a
 * stored empty string comes back as it is.
 */
export function createMemoryStore(): WebStorage["perTab"] {
  const items = new Map<string, string>()
  return {
    getItem: (key) => items.get(key) ?? null,
    setItem: (key, value) => void items.set(key, value),
    removeItem: (key) => void items.delete(key),
    clear: () => items.clear(),
  }
}

export const webStorage: WebStorage = { lasting: createMemoryStore(), perTab: createMemoryStore() }
