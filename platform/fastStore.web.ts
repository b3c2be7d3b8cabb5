/*
 * Keeps small values in localStorage, where each id has its own key prefix. They are stored as
 * text, so a boolean is read back by comparison.
 */
import { removeKeysWithPrefix } from "./browserStorage"
import type { FastStore } from "./types"

export function openFastStore(id: string): FastStore {
  // The colon keeps the clearing of id "a" from reaching the keys of id "ab".
  const prefix = `kq_fast_${id}:`
  const getString = (key: string) => localStorage.getItem(prefix + key) ?? undefined
  return {
    getString,
    getBoolean: (key) => {
      const text = getString(key)
      return text === undefined ? undefined : text === "true"
    },
    set: (key, value) => localStorage.setItem(prefix + key, String(value)),
    delete: (key) => localStorage.removeItem(prefix + key),
    clearAll: () => removeKeysWithPrefix(localStorage, prefix),
  }
}
