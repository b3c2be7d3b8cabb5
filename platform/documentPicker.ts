import { File } from "expo-file-system"
import type { DocumentPicker } from "./types"

/** Expo tells of a missing native module only within the message of its error. */
const MODULE_MISSING = /native module|not available|cannot (be )?f(ou|i)nd|does ?n[o']t exist/i

export const documentPicker: DocumentPicker = {
  pick: async (type) => {
    const picker = await import("expo-document-picker").catch(() => undefined)
    if (!picker) return "unavailable"
    try {
      const { assets } = await picker.getDocumentAsync({ type, copyToCacheDirectory: true })
      if (!assets?.[0]) return "cancelled"
      const copy = new File(assets[0].uri)
      return {
        size: assets[0].size ?? copy.size,
        base64: () => copy.base64(),
        bytes: () => copy.bytes(),
        discard() {
          try {
            copy.delete()
          } catch {
            // The system empties the cache in time.
          }
        },
      }
    } catch (error) {
      if (MODULE_MISSING.test(String(error))) return "unavailable"
      throw error
    }
  },
}
