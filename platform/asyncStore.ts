/*
 * Keeps texts on the phone by handing each call straight to AsyncStorage; `clear` empties all of
 * it, not one prefix.
 */
import AsyncStorage from "@react-native-async-storage/async-storage"
import type { AsyncStore } from "./types"

export const asyncStore: AsyncStore = {
  getItem: (key) => AsyncStorage.getItem(key),
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  removeItem: (key) => AsyncStorage.removeItem(key),
  clear: () => AsyncStorage.clear(),
}
