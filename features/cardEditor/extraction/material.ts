import { WordedError } from "@/core/api/errors"
import type { ExtractionSource } from "@/core/extractedFields"
import { parseUrl } from "@/core/parseUrl"
import { documentPicker } from "@/platform/documentPicker"
import { imageCodec } from "@/platform/imageCodec"
import { photoLibrary } from "@/platform/photoLibrary"
import type { PickedDocument, PickedPhoto } from "@/platform/types"
import { firstThatFits } from "../parts/firstThatFits"
import type { Obstacle } from "./obstacles"
import { pptxBytesToText } from "./pptxBytesToText"

export type Material = { source: ExtractionSource; data: string; mime?: string }

/** Brings what the service is to read; undefined when the member has cancelled. */
export type Gather = () => Promise<Material | undefined>

const UNKNOWN_SIDE = 1_600
const MOST_IMAGE_CHARACTERS = 1_400_000
const IMAGE_LADDER = [
  { longSide: 1_600, quality: 0.7 },
  { longSide: 1_400, quality: 0.66 },
  { longSide: 1_200, quality: 0.62 },
  { longSide: 1_000, quality: 0.56 },
  { longSide: 860, quality: 0.5 },
]

const PDF_TYPE = "application/pdf"
/** 6,000,000 characters of Base64. */
const MOST_PDF_BYTES = 4_500_000
const DECK_TYPES = [
  "application/vnd.openxmlformats-officedocument.presentationml.presentation",
  "application/vnd.ms-powerpoint",
]
const LEAST_LENGTH = { deck: 5, address: 4, text: 6 }

/**
 * How many pixels long a picture may be whose sides are as `ratio` to 1. A photo is as long as its rung says. A long
 * screenshot would then be too narrow to be read: it keeps 0.45 of the rung in width, 720 pixels at first, up to 4
 * million pixels in all. For more than that, or for a ratio over 64, some browsers have no canvas, since the codec first
 * draws at twice the size.
 */
function longerSide(ratio: number, rung: number): number {
  const bound = Math.min(ratio, 64)
  return Math.round(rung * Math.max(1, Math.min(0.45 * bound, 1.25 * Math.sqrt(bound))))
}

const stopAt = (obstacle: Obstacle) => new WordedError(obstacle)

async function imageMaterial(photo: PickedPhoto, whenRefused: Obstacle): ReturnType<Gather> {
  if (photo.outcome === "refused") throw stopAt(whenRefused)
  if (photo.outcome === "cancelled") return undefined
  const width = photo.width || UNKNOWN_SIDE
  const height = photo.height || UNKNOWN_SIDE
  const ratio = Math.max(width, height) / Math.min(width, height)
  const data = await firstThatFits(IMAGE_LADDER, MOST_IMAGE_CHARACTERS, ({ longSide, quality }) => {
    const side = longerSide(ratio, longSide)
    const scaleTo = width >= height ? { width: Math.min(width, side) } : { height: Math.min(height, side) }
    return imageCodec.toJpeg(photo.uri, scaleTo, quality)
  })
  if (!data) throw stopAt("image-process-failed")
  return { source: "image", data, mime: "image/jpeg" }
}

export const pickImageForExtract: Gather = async () =>
  imageMaterial(await photoLibrary.pickPhoto(), "media-denied")

export const shootImageForExtract: Gather = async () =>
  imageMaterial(await photoLibrary.takePhoto(), "camera-denied")

async function documentMaterial(
  types: string[],
  whenUnavailable: Obstacle,
  read: (document: PickedDocument) => Promise<Material>,
): ReturnType<Gather> {
  const picked = await documentPicker.pick(types)
  if (picked === "unavailable") throw stopAt(whenUnavailable)
  return picked === "cancelled" ? undefined : read(picked).finally(picked.discard)
}

export const pickPdfForExtract: Gather = () =>
  documentMaterial([PDF_TYPE], "pdf-unavailable", async (pdf) => {
    if (pdf.size > MOST_PDF_BYTES) throw stopAt("pdf-too-large")
    const data = await pdf.base64().catch(() => "")
    if (!data) throw stopAt("pdf-read-failed")
    return { source: "pdf", data, mime: PDF_TYPE }
  })

/** The deck itself never leaves the device. */
export const pickPptForExtract: Gather = () =>
  documentMaterial(DECK_TYPES, "ppt-unavailable", async (deck) => {
    const data = await deck
      .bytes()
      .then(pptxBytesToText)
      .catch(() => undefined)
    if (data === undefined || deck.size === 0) throw stopAt("ppt-read-failed")
    if (data.length < LEAST_LENGTH.deck) throw stopAt("ppt-no-text")
    return { source: "ppt", data }
  })

export async function addressMaterial(typed: string): Promise<Material> {
  const address = typed.trim()
  if (address.length < LEAST_LENGTH.address) throw stopAt("url-missing")
  const url = parseUrl(/^https?:\/\//i.test(address) ? address : `https://${address}`)
  if (!url?.hostname) throw stopAt("url-invalid")
  return { source: "url", data: url.href }
}

export async function textMaterial(typed: string): Promise<Material> {
  const data = typed.trim()
  if (data.length < LEAST_LENGTH.text) throw stopAt("text-too-short")
  return { source: "text", data }
}
