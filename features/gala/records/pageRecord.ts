import { webStorage } from "@/platform/webStorage"

function attempt<Result>(work: () => Result): Result | undefined {
  try {
    return work()
  } catch {
    return undefined
  }
}

/** A text in one of the browser's storages. Where that is full or switched off, it reads as empty and keeps nothing. */
export const pageRecord = (key: string, store: keyof typeof webStorage = "lasting") => ({
  read: (): string => attempt(() => webStorage[store].getItem(key)) ?? "",
  write: (text: string): void => attempt(() => webStorage[store].setItem(key, text)),
  clear: (): void => attempt(() => webStorage[store].removeItem(key)),
})
