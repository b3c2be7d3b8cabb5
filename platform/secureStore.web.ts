/*
 * Keeps the items in the browser's `localStorage` under a prefix, and tells of changes from other
 * tabs. The browser sends `storage` events only to the tabs that did not write, so a tab's own
 * writes don't call back.
 */
import type { SecureStore, WatchOtherTabs } from "./types"

const PREFIX = "kq_ss_"

export const secureStore: SecureStore = {
  getItemAsync: async (key) => localStorage.getItem(PREFIX + key),
  setItemAsync: async (key, value) => localStorage.setItem(PREFIX + key, value),
  deleteItemAsync: async (key) => localStorage.removeItem(PREFIX + key),
}

export const watchOtherTabs: WatchOtherTabs = (key, onChange) => {
  const isInView = () => document.visibilityState === "visible"
  window.addEventListener("storage", (event) => {
    // Without a key the whole storage was emptied.
    if (event.key === null || event.key === PREFIX + key) onChange(isInView())
  })
  document.addEventListener("visibilitychange", () => isInView() && onChange(true))
}
