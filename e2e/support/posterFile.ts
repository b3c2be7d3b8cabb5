import { readFile } from "node:fs/promises"
import type { Locator } from "@playwright/test"
import jsQR from "jsqr"
import sharp from "sharp"

/** A picture as a classmate's phone would see it: its size, and the link in its QR code, if one can be read. */
export async function readPoster(bytes: Buffer) {
  const { data, info } = await sharp(bytes).ensureAlpha().raw().toBuffer({ resolveWithObject: true })
  const { width, height } = info
  return { bytes, width, height, link: jsQR(new Uint8ClampedArray(data), width, height)?.data }
}

/** Presses a button that saves a poster, and reads the downloaded file. */
export async function savePoster(button: Locator) {
  const [download] = await Promise.all([button.page().waitForEvent("download"), button.click()])
  return { name: download.suggestedFilename(), ...(await readPoster(await readFile(await download.path()))) }
}
