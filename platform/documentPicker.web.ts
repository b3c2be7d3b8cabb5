import { getDocumentAsync } from "expo-document-picker"
import { blobAsBase64 } from "./blobAsBase64"
import type { DocumentPicker } from "./types"

export const documentPicker: DocumentPicker = {
  pick: async (type) => {
    // With `base64` the picker would read the whole file before anybody has seen its size.
    const { assets } = await getDocumentAsync({ type, base64: false })
    if (!assets?.[0]?.file) return "cancelled"
    const { file, uri } = assets[0]
    return {
      size: file.size,
      base64: () => blobAsBase64(file),
      bytes: async () => new Uint8Array(await file.arrayBuffer()),
      discard: () => URL.revokeObjectURL(uri),
    }
  },
}
