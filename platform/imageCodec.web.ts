import { blobAsBase64 } from "./blobAsBase64"
import type { CropArea, ImageCodec } from "./types"

function drawScaled(source: CanvasImageSource, area: CropArea, scale: number): HTMLCanvasElement {
  const width = Math.max(1, Math.round(area.width * scale))
  const height = Math.max(1, Math.round(area.height * scale))
  const canvas = Object.assign(document.createElement("canvas"), { width, height })
  const pen = canvas.getContext("2d")
  if (!pen) throw new Error("No canvas to draw on")
  // JPEG knows no transparency, and would make it black.
  pen.fillStyle = "white"
  pen.fillRect(0, 0, width, height)
  pen.drawImage(source, area.originX, area.originY, area.width, area.height, 0, 0, width, height)
  return canvas
}

const wholeOf = ({ width, height }: { width: number; height: number }): CropArea => ({
  originX: 0,
  originY: 0,
  width,
  height,
})

/** The picture, turned as its EXIF data say. */
async function decode(uri: string): Promise<ImageBitmap | HTMLImageElement> {
  const file = await (await fetch(uri)).blob()
  try {
    // Decodes off the script's thread.
    return await createImageBitmap(file, { imageOrientation: "from-image" })
  } catch (error) {
    // Older engines refuse the option. Without it Chromium before 84 leaves a bitmap on its side, not an
    // image.
    if (!(error instanceof TypeError)) throw error
    const image = Object.assign(new Image(), { src: uri })
    await image.decode()
    return image
  }
}

/** Not expo-image-manipulator, which in a browser resizes pixel by pixel in script. */
export const imageCodec: ImageCodec = {
  name: "Canvas",
  toJpeg: async (uri, scaleTo, quality, crop) => {
    const picture = await decode(uri)
    const area = crop ?? wholeOf(picture)
    const scale = "width" in scaleTo ? scaleTo.width / area.width : scaleTo.height / area.height
    // In two steps, by way of twice the size: one long step leaves jagged edges, and high smoothing stalls
    // the page on a large photo.
    const isLongStep = scale < 0.5
    const between = drawScaled(picture, area, isLongStep ? scale * 2 : scale)
    const canvas = isLongStep ? drawScaled(between, wholeOf(between), 0.5) : between
    if ("close" in picture) picture.close()

    const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, "image/jpeg", quality))
    return { base64: jpeg ? await blobAsBase64(jpeg) : undefined, width: canvas.width, height: canvas.height }
  },
}
