/*
 * Times the page while it prepares a photo and a slide deck for upload. Both files are made in a
 * temporary folder, chosen through the page's own buttons, and watched until the matching request
 * leaves. The photo goes first, then the deck, in the same page.
 */
import { randomBytes } from "node:crypto"
import { mkdtempSync, rmSync, writeFileSync } from "node:fs"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { strToU8, zipSync } from "fflate"
import sharp from "sharp"
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

/** On disk: handing the browser a buffer would itself be the page's longest task. */
async function writeFiles(folder) {
  const [photo, deck] = [join(folder, "photo.jpg"), join(folder, "deck.pptx")]
  // Noise hardly compresses, so the photo stays large as a JPEG too.
  const noise = { type: "gaussian", mean: 128, sigma: 30 }
  await sharp({ create: { width: 4_000, height: 3_000, channels: 3, noise } })
    .jpeg()
    .toFile(photo)
  const slide = strToU8("<a:t>公司：远帆科技</a:t>".repeat(200))
  const slides = Array.from({ length: 40 }, (_, index) => [`ppt/slides/slide${index + 1}.xml`, slide])
  // The 50,000,000 random bytes are stored at level 0, without compression, so the clip makes up
  // nearly all of the deck; the text is in the 40 small slides.
  writeFileSync(
    deck,
    zipSync({ ...Object.fromEntries(slides), "ppt/media/clip.mp4": [randomBytes(50_000_000), { level: 0 }] }),
  )
  return { photo, deck }
}

/** The longest task while a large photo, and a large deck, are made ready to be sent. */
export async function reportCardEditor(browser, service) {
  await service.control("POST", "reset", { scene: "quiet" })
  const folder = mkdtempSync(join(tmpdir(), "siltpath-bench-"))
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  const tap = (name) => page.getByRole("button", { name }).click()
  const pick = async (name, file) => {
    // The wait is set up before the tap, or the chooser could open unnoticed.
    const [chooser] = await Promise.all([page.waitForEvent("filechooser"), tap(name)])
    await chooser.setFiles(file)
  }
  const report = async (name, path, start) => {
    await page.waitForTimeout(1_000)
    // Listens for the request before starting, and stops watching once it is sent and the action
    // is done, so the reply is not waited for.
    const { longestTaskMs } = await watchPage(page, () =>
      Promise.all([page.waitForRequest(`**${path}`), start()]),
    )
    console.log(`${name.padEnd(28)}longest task ${longestTaskMs.toFixed(0)} ms`)
  }
  try {
    const { photo, deck } = await writeFiles(folder)
    console.log("\nThe card editor's files, up to their request")
    await page.goto(`${service.url}/web/card-edit`)
    await tap("从相册上传照片")
    await pick("从相册选择照片", photo)
    await page.getByTestId("crop-stage").waitFor()
    await report("photo of 4000 × 3000", "/api/me/avatar", () => tap("确认上传"))
    await tap("AI 自动填")
    await report("deck of 50 MB", "/api/profile-extract", () => pick("传 PPT", deck))
  } finally {
    await context.close()
    rmSync(folder, { recursive: true })
  }
}
