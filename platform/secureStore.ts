/*
 * Passes each call on to expo-secure-store with no options. A phone's app has no other tabs, so
 * `watchOtherTabs` never calls back.
 */
import * as store from "expo-secure-store"
import type { SecureStore, WatchOtherTabs } from "./types"

export const secureStore: SecureStore = {
  getItemAsync: (key) => store.getItemAsync(key),
  setItemAsync: (key, value) => store.setItemAsync(key, value),
  deleteItemAsync: (key) => store.deleteItemAsync(key),
}

export const watchOtherTabs: WatchOtherTabs = () => {}
