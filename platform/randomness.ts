/*
 * Takes random ids and SHA-256 digests from expo-crypto, which answers in hexadecimal by default.
 */
import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from "expo-crypto"
import type { Randomness } from "./types"

export const randomness: Randomness = {
  randomUUID,
  sha256Hex: (text) => digestStringAsync(CryptoDigestAlgorithm.SHA256, text),
}
