import type { ImageCodec } from "./types"

export const imageCodec: ImageCodec = {
  name: "ImageManipulator",
  toJpeg: async (uri, scaleTo, quality) => {
    const { ImageManipulator, SaveFormat } = await import("expo-image-manipulator")
    const picture = await ImageManipulator.manipulate(uri).resize(scaleTo).renderAsync()
    const { base64, width, height } = await picture.saveAsync({
      format: SaveFormat.JPEG,
      compress: quality,
      base64: true,
    })
    return { base64, width, height }
  },
}
