import { unlessRefused } from "@/core/stores/unlessRefused"
import { webStorage } from "@/platform/webStorage"

/** A text in one of the browser's storages. Where that is full or switched off, it reads as empty and keeps nothing. */
export const pageRecord = (key: string, store: keyof typeof webStorage = "lasting") => ({
  read: (): string => unlessRefused(() => webStorage[store].getItem(key)) ?? "",
  write: (text: string): void => unlessRefused(() => webStorage[store].setItem(key, text)),
  clear: (): void => unlessRefused(() => webStorage[store].removeItem(key)),
})
