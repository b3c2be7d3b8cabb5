import { imageCodec } from "@/platform/imageCodec"

const LONGEST_SIDE = 1280
const JPEG_QUALITY = 0.85

export type VisionPicture = { base64: string; mediaType: "image/jpeg"; width: number; height: number }

type Size = { width: number; height: number }

/** Without a size the width alone is bound, so a portrait photo ends up taller and a small one is enlarged. */
function scalingFor(size: Size | undefined): { width: number } | { height: number } {
  if (!size || !(size.width > 0 && size.height > 0)) return { width: LONGEST_SIDE }
  const { width, height } = size
  return width >= height
    ? { width: Math.min(LONGEST_SIDE, Math.round(width)) }
    : { height: Math.min(LONGEST_SIDE, Math.round(height)) }
}

/** Makes a photo fit to be reviewed by the service. */
export async function processImageForVision(uri: string, size?: Size): Promise<VisionPicture> {
  const { base64, width, height } = await imageCodec.toJpeg(uri, scalingFor(size), JPEG_QUALITY)
  if (!base64) throw new Error(`${imageCodec.name} 没返回 base64`)
  return { base64, mediaType: "image/jpeg", width, height }
}
