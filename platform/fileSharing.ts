import { requireOptionalNativeModule } from "expo"
import { File, Paths } from "expo-file-system"
import type { ShareJsonFile } from "./types"

type SharingModule = {
  shareAsync(uri: string, options: { mimeType: string; UTI: string; dialogTitle: string }): Promise<void>
}

/** Absent where the app was built without it. */
const sharing = requireOptionalNativeModule<SharingModule>("ExpoSharing")

export const shareJsonFile: ShareJsonFile = async ({ name, text, title }) => {
  if (!sharing) return false
  const file = new File(Paths.cache, name)
  try {
    file.create({ overwrite: true })
    file.write(text)
    await sharing.shareAsync(file.uri, {
      mimeType: "application/json",
      UTI: "public.json",
      dialogTitle: title,
    })
    return true
  } finally {
    if (file.exists) file.delete()
  }
}
