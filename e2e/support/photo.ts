import type { Page } from "@playwright/test"

/** A picture with some detail, drawn by the browser under test. */
export async function photoOf(page: Page): Promise<Buffer> {
  const base64 = await page.evaluate(() => {
    const canvas = document.createElement("canvas")
    canvas.width = 400
    canvas.height = 300
    const pen = canvas.getContext("2d")
    for (let x = 0; pen && x < 400; x += 10) {
      pen.fillStyle = `hsl(${x} 60% 50%)`
      pen.fillRect(x, x / 2, 30, 120)
    }
    return canvas.toDataURL("image/png").split(",")[1] ?? ""
  })
  return Buffer.from(base64, "base64")
}
