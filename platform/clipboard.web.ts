import type { Clipboard } from "./types"

export const clipboard: Clipboard = { write: async (text) => navigator.clipboard.writeText(text) }
