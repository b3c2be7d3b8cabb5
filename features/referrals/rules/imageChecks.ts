// What a picker has to check. No screen has one while new pictures are paused.

import { processImageForVision, type VisionPicture } from "@/features/signin/processImageForVision"
import { MAX_REFERRAL_IMAGE_BASE64_LENGTH, MAX_REFERRAL_IMAGES } from "./imageUrls"

/**
 * 10,485,760 bytes; a file of exactly this size still passes.
 */
const MAX_REFERRAL_IMAGE_BYTES = 10 * 1024 * 1024

const FORMATS = ["jpg", "jpeg", "png", "webp", "heic", "heif"]
const UNTYPED = ["", "application/octet-stream"]
const STILL_TOO_LARGE = "图片处理后仍然太大"
const WORDED_FAILURES = ["浏览器无法解析这张图片", STILL_TOO_LARGE]

/**
 * Returns a new array and keeps the order of the others: index 2 of [a, b, c] gives [c, a, b]. An
 * index outside the list changes nothing.
 */
export function moveReferralImageToCover<Image>(images: readonly Image[], index: number): Image[] {
  const isCover = (_image: Image, at: number) => at === index
  return [...images.filter(isCover), ...images.filter((image, at) => !isCover(image, at))]
}

/**
 * Null means that all chosen pictures fit. With 2 present and 2 chosen, the room is 1, so the text
 * allows 1 more and names the 2 chosen.
 */
export function referralImageLimitMessage(current: number, adding: number): string | null {
  const room = Math.max(0, MAX_REFERRAL_IMAGES - Math.max(0, Math.floor(current)))
  const chosen = Math.floor(adding)
  if (chosen <= room) return null
  const advice = room === 0 ? "请先删除一张再添加" : `还能添加 ${room} 张，本次选择了 ${chosen} 张`
  return `最多上传 ${MAX_REFERRAL_IMAGES} 张图片 · ${advice}`
}

function validateReferralImageSize(size: number | null | undefined): string | null {
  // An unknown size passes, while a size of 0 is refused as an empty file.
  if (size == null) return null
  if (!size) return "这张图片是空文件 · 请重新选择"
  return size > MAX_REFERRAL_IMAGE_BYTES ? "原图不能超过 10MB · 请先压缩或截图后再上传" : null
}

type PickedFile = { size?: number | null; type?: string; name?: string }

export function validateReferralImageFile({ size, type = "", name = "" }: PickedFile): string | null {
  const mime = type.toLowerCase()
  // The name's ending decides only where the type says nothing: "IMG.HEIC" without a type gives
  // "heic". A type such as "application/pdf" gives undefined, whatever the name.
  const format = UNTYPED.includes(mime)
    ? name.toLowerCase().split(".").at(-1)
    : /^image\/(.*)/.exec(mime)?.[1]
  const isSupported = FORMATS.includes(format ?? "")
  return validateReferralImageSize(size) ?? (isSupported ? null : "仅支持 JPG / PNG / WebP / HEIC 图片")
}

/** @public No screen calls this yet. */
export async function processReferralImage(
  uri: string,
  size?: { width: number; height: number },
): Promise<VisionPicture> {
  const picture = await processImageForVision(uri, size)
  // Counted in base64 characters: 280,000 of them hold about 210,000 bytes of picture.
  if (picture.base64.length <= MAX_REFERRAL_IMAGE_BASE64_LENGTH) return picture
  throw new Error(`${STILL_TOO_LARGE} · 请裁剪内容或换一张更清晰简洁的截图`)
}

/** @public No screen calls this yet. */
export function referralImageFailureMessage(error: unknown): string {
  const message = error instanceof Error ? error.message : ""
  // Matched by a part of the text, so the advice added in `processReferralImage` is shown as well.
  // Rewording either phrase where it is thrown would bring the general text instead.
  const isWorded = WORDED_FAILURES.some((words) => message.includes(words))
  return isWorded ? message : "图片处理失败 · 请换用 JPG / PNG / WebP 图片"
}
