/*
 * Offers a JSON text to the phone's share sheet as a file. Without a sheet it answers `false`
 * before any file is asked for; an error while sharing rejects.
 */
import { findShareSheet } from "./shareSheet"
import { withSharedFile } from "./temporaryFile"
import type { ShareJsonFile } from "./types"

export const shareJsonFile: ShareJsonFile = async ({ name, text, title }) => {
  const sheet = findShareSheet()
  if (!sheet) return false
  await withSharedFile({ name, data: text }, (uri) =>
    sheet.shareAsync(uri, { mimeType: "application/json", UTI: "public.json", dialogTitle: title }),
  )
  return true
}
