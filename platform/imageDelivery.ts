/*
 * Saves, copies or shares a PNG on the phone, and turns failures of the native calls into outcomes
 * instead of rejections. Saving and sharing go by way of a file that the temporary-file helpers
 * provide; copying hands over the base64 itself.
 */
import { setImageAsync } from "expo-clipboard"
// The main entry's `saveToLibraryAsync` only throws.
import { requestPermissionsAsync, saveToLibraryAsync } from "expo-media-library/legacy"
import { base64Of, temporaryPngName } from "./pngFile"
import { findShareSheet } from "./shareSheet"
import { withSharedFile, withTemporaryFile } from "./temporaryFile"
import type { DeliveryOutcome, ImageDelivery, OutgoingImage } from "./types"

/**
 * Asks for leave to add to the photos, not to read them.
 */
const WRITE_ONLY = true

const outcomeOf = (work: Promise<unknown>): Promise<DeliveryOutcome> =>
  work.then(
    () => "done",
    () => "failed",
  )

const fileOf = ({ name, png }: OutgoingImage) =>
  ({ name: temporaryPngName(name), data: base64Of(png), encoding: "base64" }) as const

export const imageDelivery: ImageDelivery = {
  savesTo: "photos",
  save: async (image) => {
    // A request that throws counts as "failed", which keeps it apart from the member's own no.
    const permission = await requestPermissionsAsync(WRITE_ONLY).catch(() => undefined)
    if (!permission) return "failed"
    if (permission.status !== "granted") return "refused"
    // Asked only now, since the picture may have become unwanted while the permission dialog stood
    // open.
    return image.isWanted() ? outcomeOf(withTemporaryFile(fileOf(image), saveToLibraryAsync)) : "dismissed"
  },
  copy: ({ png }) => outcomeOf(setImageAsync(base64Of(png))),
  // Android does not tell whether the member sent the file or closed the sheet: both are "done".
  share: async (image, dialogTitle) => {
    const sheet = findShareSheet()
    if (!sheet) return "unavailable"
    return outcomeOf(
      withSharedFile(fileOf(image), (uri) =>
        sheet.shareAsync(uri, { mimeType: "image/png", UTI: "public.png", dialogTitle }),
      ),
    )
  },
}
