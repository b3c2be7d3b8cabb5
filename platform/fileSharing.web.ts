/*
 * Downloads the JSON text as a file; `true` means only that the download was begun.
 */
import { download } from "./download"
import type { ShareJsonFile } from "./types"

export const shareJsonFile: ShareJsonFile = async ({ name, text }) => {
  download({ name, text, type: "application/json" })
  return true
}
