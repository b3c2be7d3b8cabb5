import { getDocumentAsync } from "expo-document-picker"
import { blobAsBase64 } from "./blobAsBase64"
import type { DocumentPicker } from "./types"
import { untilChosen } from "./untilChosen"

const SLICE_BYTES = 2_000_000

/** Slice by slice: a browser copies a whole file in one task, during which the page stands still. */
async function bytesOf(file: Blob): Promise<Uint8Array> {
  const bytes = new Uint8Array(file.size)
  for (let at = 0; at < file.size; at += SLICE_BYTES) {
    bytes.set(new Uint8Array(await file.slice(at, at + SLICE_BYTES).arrayBuffer()), at)
  }
  return bytes
}

export const documentPicker: DocumentPicker = {
  pick: async (type) => {
    // With `base64` the picker would read the whole file before anybody has seen its size.
    const { assets } = await untilChosen(getDocumentAsync({ type, base64: false }))
    if (!assets?.[0]?.file) return "cancelled"
    const { file, uri } = assets[0]
    return {
      size: file.size,
      base64: () => blobAsBase64(file),
      bytes: () => bytesOf(file),
      discard: () => URL.revokeObjectURL(uri),
    }
  },
}
