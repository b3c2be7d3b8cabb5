import { requireOptionalNativeModule } from "expo"

type SharingModule = {
  shareAsync(uri: string, options: { mimeType: string; UTI: string; dialogTitle: string }): Promise<void>
}

/** The phone's share sheet for files. Absent where the app was built without it. */
export const findShareSheet = () => requireOptionalNativeModule<SharingModule>("ExpoSharing")
