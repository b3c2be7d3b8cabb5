import type { SecureStore } from "./types"

const PREFIX = "kq_ss_"

export const secureStore: SecureStore = {
  getItemAsync: async (key) => localStorage.getItem(PREFIX + key),
  setItemAsync: async (key, value) => localStorage.setItem(PREFIX + key, value),
  deleteItemAsync: async (key) => localStorage.removeItem(PREFIX + key),
}
