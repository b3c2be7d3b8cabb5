import { webStorage } from "@/platform/webStorage"

function attempt<Result>(work: () => Result): Result | undefined {
  try {
    return work()
  } catch {
    return undefined
  }
}

/** A text in the browser's local storage. Where that is full or switched off, it reads as empty and keeps nothing. */
export const pageRecord = (key: string) => ({
  read: (): string => attempt(() => webStorage.lasting.getItem(key)) ?? "",
  write: (text: string): void => attempt(() => webStorage.lasting.setItem(key, text)),
  clear: (): void => attempt(() => webStorage.lasting.removeItem(key)),
})
