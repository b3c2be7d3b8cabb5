/*
 * Gets one photo from the phone's library or its camera. Either way loads the picker's code when
 * called, asks for its own permission and ends with "refused" unless that is granted; after that
 * `firstPhoto` turns the picker's result into an outcome.
 */
import type { ImagePickerOptions, ImagePickerResult } from "expo-image-picker"
import type { PhotoLibrary, PickedPhoto } from "./types"

const ONE_PHOTO: ImagePickerOptions = { mediaTypes: ["images"], quality: 1, base64: false }

function firstPhoto({ canceled, assets }: ImagePickerResult): PickedPhoto {
  const photo = assets?.[0]
  // An empty list, or a photo without an address, counts as cancelled too.
  if (canceled || !photo?.uri) return { outcome: "cancelled" }
  return { outcome: "picked", uri: photo.uri, width: photo.width, height: photo.height }
}

export const photoLibrary: PhotoLibrary = {
  pickPhoto: async () => {
    const picker = await import("expo-image-picker")
    const permission = await picker.requestMediaLibraryPermissionsAsync()
    if (permission.status !== "granted") return { outcome: "refused" }
    return firstPhoto(await picker.launchImageLibraryAsync(ONE_PHOTO))
  },
  takePhoto: async () => {
    const picker = await import("expo-image-picker")
    const permission = await picker.requestCameraPermissionsAsync()
    if (permission.status !== "granted") return { outcome: "refused" }
    return firstPhoto(await picker.launchCameraAsync(ONE_PHOTO))
  },
}
