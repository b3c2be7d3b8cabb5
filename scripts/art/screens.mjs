// The README's picture: a few screens of the built app, as the first member of the sample community sees them.
import { chromium } from "@playwright/test"
import sharp from "sharp"
import { openPage } from "../bench/page.mjs"
import { serve } from "../bench/serve.mjs"
import { buildWebApp, findChromium } from "../tools.mjs"

const FILE = "docs/screens.webp"
/** The README shows them at half their size, where small type must still be read. */
const DENSITY = 2
const PHONE = { width: 390 * DENSITY, height: 844 * DENSITY, corner: 28 * DENSITY }
const GAP = 28 * DENSITY
const GROUND = "#1f1b16"
/** The home greets by the hour. */
const AFTERNOON = new Date().setHours(15, 0, 0, 0)

async function askForPeople(page) {
  await page.getByRole("textbox").fill("想认识做 AI Agent 的同学")
  await page.keyboard.press("Enter")
  await page.getByText("AI 撮合简报").waitFor()
}

const SCREENS = [{ path: "chat" }, { path: "chat", act: askForPeople }, { path: "collection" }]

const roundCorners = Buffer.from(
  `<svg width="${PHONE.width}" height="${PHONE.height}"><rect width="100%" height="100%" rx="${PHONE.corner}"/></svg>`,
)

async function photograph(browser, app, { path, act }) {
  const { context, page } = await openPage(browser, {
    records: await app.sessionRecords(),
    slowdown: 1,
    deviceScaleFactor: DENSITY,
  })
  await page.goto(`${app.url}/web/${path}`, { waitUntil: "networkidle" })
  await act?.(page)
  await page.waitForTimeout(2_000) // Fonts, pictures and fades.
  const shot = await page.screenshot()
  await context.close()
  return sharp(shot)
    .composite([{ input: roundCorners, blend: "dest-in" }])
    .toBuffer()
}

await buildWebApp()
const app = await serve("dist")
const browser = await chromium.launch({ executablePath: await findChromium() })
try {
  await app.control("POST", "reset", { scene: "default" })
  await app.control("POST", "clock", { now: AFTERNOON })
  const layers = []
  for (const screen of SCREENS) {
    const left = GAP + layers.length * (PHONE.width + GAP)
    layers.push({ input: await photograph(browser, app, screen), left, top: GAP })
  }
  const size = { width: GAP + layers.length * (PHONE.width + GAP), height: PHONE.height + 2 * GAP }
  await sharp({ create: { ...size, channels: 3, background: GROUND } })
    .composite(layers)
    .webp({ quality: 88 })
    .toFile(FILE)
  console.log(FILE)
} finally {
  await browser.close()
  app.close()
}
