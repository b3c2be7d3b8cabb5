/*
 * Writes a text to the phone's clipboard, and turns the answer `false` into a rejection.
 */
import { setStringAsync } from "expo-clipboard"
import type { Clipboard } from "./types"

export const clipboard: Clipboard = {
  write: async (text) => {
    if ((await setStringAsync(text)) === false) throw new Error("The clipboard did not take the text")
  },
}
