/*
 * Turns a picture into a JPEG in base64 with expo-image-manipulator, which is loaded at the first
 * call.
 */
import type { ImageCodec } from "./types"

export const imageCodec: ImageCodec = {
  name: "ImageManipulator",
  toJpeg: async (uri, scaleTo, quality, crop) => {
    const { ImageManipulator, SaveFormat } = await import("expo-image-manipulator")
    const whole = ImageManipulator.manipulate(uri)
    // The crop comes first, so `scaleTo` measures the cropped area and not the whole picture.
    const picture = await (crop ? whole.crop(crop) : whole).resize(scaleTo).renderAsync()
    const { base64, width, height } = await picture.saveAsync({
      format: SaveFormat.JPEG,
      compress: quality,
      base64: true,
    })
    return { base64, width, height }
  },
}
