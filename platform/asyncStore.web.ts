/*
 * Keeps the store's texts in the page's localStorage under a prefix of their own, so that clearing
 * spares other keys.
 */
import { removeKeysWithPrefix } from "./browserStorage"
import type { AsyncStore } from "./types"

const PREFIX = "kq_async_"

export const asyncStore: AsyncStore = {
  getItem: async (key) => localStorage.getItem(PREFIX + key),
  // Async, so that a full localStorage rejects the promise instead of throwing at the caller.
  setItem: async (key, value) => localStorage.setItem(PREFIX + key, value),
  removeItem: async (key) => localStorage.removeItem(PREFIX + key),
  clear: async () => removeKeysWithPrefix(localStorage, PREFIX),
}
