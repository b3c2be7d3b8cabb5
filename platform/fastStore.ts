/*
 * Opens the MMKV store of the given id and passes reads and writes on to it; another id has its
 * own store.
 */
import { createMMKV } from "react-native-mmkv"
import type { FastStore } from "./types"

export function openFastStore(id: string): FastStore {
  const store = createMMKV({ id })
  return {
    getString: (key) => store.getString(key),
    getBoolean: (key) => store.getBoolean(key),
    set: (key, value) => store.set(key, value),
    delete: (key) => {
      store.remove(key)
    },
    clearAll: () => store.clearAll(),
  }
}
