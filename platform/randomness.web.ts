/*
 * Takes random ids and SHA-256 digests from the browser's Web Crypto.
 */
import type { Randomness } from "./types"

export const randomness: Randomness = {
  randomUUID: () => crypto.randomUUID(),
  sha256Hex: async (text) => {
    const digest = await crypto.subtle.digest("SHA-256", new TextEncoder().encode(text))
    // Padding keeps two digits for each byte: 10 becomes "0a", not "a".
    return Array.from(new Uint8Array(digest), (byte) => byte.toString(16).padStart(2, "0")).join("")
  },
}
