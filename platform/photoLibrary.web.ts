import { type ImagePickerResult, launchCameraAsync, launchImageLibraryAsync } from "expo-image-picker"
import type { PhotoLibrary, PickedPhoto } from "./types"
import { untilChosen } from "./untilChosen"

function photoIn({ assets }: ImagePickerResult): PickedPhoto {
  const photo = assets?.[0]
  return photo
    ? { outcome: "picked", uri: photo.uri, width: photo.width, height: photo.height }
    : { outcome: "cancelled" }
}

/** The picker's code is at hand: WebKit opens a chooser only within a second of the tap. */
export const photoLibrary: PhotoLibrary = {
  pickPhoto: async () => photoIn(await untilChosen(launchImageLibraryAsync({ mediaTypes: ["images"] }))),
  takePhoto: async () => photoIn(await untilChosen(launchCameraAsync({ mediaTypes: ["images"] }))),
}
