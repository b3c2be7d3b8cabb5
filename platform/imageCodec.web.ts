import { blobAsBase64 } from "./blobAsBase64"
import type { ImageCodec } from "./types"

/** Not expo-image-manipulator, which in a browser resizes pixel by pixel in script. */
export const imageCodec: ImageCodec = {
  name: "Canvas",
  toJpeg: async (uri, scaleTo, quality, crop) => {
    // Decodes off the script's thread, and turns the picture as its EXIF data say.
    const picture = await createImageBitmap(await (await fetch(uri)).blob())
    const area = crop ?? { originX: 0, originY: 0, width: picture.width, height: picture.height }
    const scale = "width" in scaleTo ? scaleTo.width / area.width : scaleTo.height / area.height
    const width = Math.max(1, Math.round(area.width * scale))
    const height = Math.max(1, Math.round(area.height * scale))

    const canvas = Object.assign(document.createElement("canvas"), { width, height })
    const pen = canvas.getContext("2d")
    if (!pen) throw new Error("No canvas to draw on")
    // JPEG knows no transparency, and would make it black.
    pen.fillStyle = "white"
    pen.fillRect(0, 0, width, height)
    pen.imageSmoothingQuality = "high"
    pen.drawImage(picture, area.originX, area.originY, area.width, area.height, 0, 0, width, height)
    picture.close()

    const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, "image/jpeg", quality))
    return { base64: jpeg ? await blobAsBase64(jpeg) : undefined, width, height }
  },
}
