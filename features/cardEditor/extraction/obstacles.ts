/*
 * Turns whatever an extraction attempt threw into a short text for the member. The error is first
 * reduced to a message; if that equals one of the codes in the table, its wording in the current
 * language is shown, and otherwise the message itself, cut to a fixed length. A code therefore has
 * to arrive letter for letter as it is keyed here.
 */
import { cutText } from "@/core/cutText"
import { failureText } from "@/core/failureText"
import { ownValue } from "@/core/ownValue"
import { ownTexts } from "@/ui/texts/locale"

/** By their codes, with which the service may answer too. */
const OBSTACLES = {
  "media-denied": ["请在设置里允许相册权限", "Allow photo-library access in Settings"],
  "camera-denied": ["请在设置里允许相机权限", "Allow camera access in Settings"],
  "image-process-failed": ["图片处理失败 · 换一张", "Image processing failed · try another image"],
  "pdf-unavailable": [
    "PDF 上传需更新到新版 App · 可先截图成图片传",
    "PDF upload requires the latest app · upload screenshots for now",
  ],
  "pdf-too-large": [
    "PDF 太大了（>4MB）· 可截关键页成图片传",
    "PDF is over 4 MB · upload screenshots of key pages",
  ],
  "pdf-read-failed": [
    "这份 PDF 没读出来 · 换一份或贴文字",
    "That PDF could not be read · try another or paste the text",
  ],
  "ppt-unavailable": [
    "PPT 上传需更新到新版 App · 可先导出 PDF 或截图传",
    "Presentation upload requires the latest app · export a PDF or screenshots",
  ],
  "ppt-no-text": [
    "PPT 里没读到文字（可能整页是图片）· 导出 PDF 或贴文字",
    "No text found in the presentation · export a PDF or paste the text",
  ],
  "ppt-read-failed": [
    "这份 PPT 没读出来 · 导出 PDF 或贴文字",
    "That presentation could not be read · export a PDF or paste the text",
  ],
  "url-missing": ["贴一个个人主站地址", "Paste your personal website address"],
  "url-invalid": ["主站地址格式不对", "The website address is invalid"],
  "text-too-short": ["多写几个字 AI 才好读", "Add a little more text for AI to read"],
  unknown: ["解析失败 · 重试", "Extraction failed · try again"],
} as const

export type Obstacle = keyof typeof OBSTACLES

const SHOWN_LENGTH = 50

export function extractionFailureText(error: unknown): string {
  // The fallback is itself a key of the table, so an error that yields no message ends as the
  // general retry text.
  const message = failureText(error, "unknown")
  // The cut applies to messages outside the table: "pdf-too-large" gives its full sentence,
  // however long that is.
  return ownValue(ownTexts(OBSTACLES), message) ?? cutText(message, SHOWN_LENGTH)
}
