/*
 * Speaks into Chromium's fake microphone by holding the voice button, and checks where the
 * recognised words land. The page's getUserMedia is wrapped, so that the test can read the state
 * of each track opened and delay the moment it is handed over. The three presses share one page,
 * so tracks and requests add up.
 */
import type { Page } from "@playwright/test"
import config from "../../playwright.config"
import { expect, LIN, test } from "../support/app"
import { inputMethodOf } from "../support/inputMethod"

const launchOptions = config.use?.launchOptions
const FAKE_MICROPHONE = ["--use-fake-device-for-media-stream", "--use-fake-ui-for-media-stream"]
// The object given here replaces the configured launchOptions, so those and their args are spread
// in again.
test.use({ launchOptions: { ...launchOptions, args: [...(launchOptions?.args ?? []), ...FAKE_MICROPHONE] } })

/** Notes every track that the page opens, and hands it over only as late as a permission dialog would. */
const watchMicrophone = (page: Page) =>
  page.evaluateHandle(() => {
    const watch = { tracks: [] as MediaStreamTrack[], dialogMs: 0 }
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices)
    navigator.mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted)
      await new Promise((resolve) => setTimeout(resolve, watch.dialogMs))
      watch.tracks.push(...stream.getTracks())
      return stream
    }
    return watch
  })

test("speech follows what stands in the composer, unsent, and the microphone never stays on", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "chat" })
  const button = page.getByRole("button", { name: "语音输入" })
  const composer = page.getByLabel(/想找懂跨境电商/)
  await composer.fill("打了一半")
  const microphone = await watchMicrophone(page)
  const tracks = () => microphone.evaluate((watch) => watch.tracks.map(({ readyState }) => readyState))

  async function speak() {
    await button.hover()
    await page.mouse.down()
    await expect(composer).toHaveAttribute("placeholder", "🎙 聆听中…")
    // Tracks of earlier presses stay in the list as ended, so a live one belongs to this press.
    await expect.poll(tracks).toContain("live")
    await page.waitForTimeout(700)
    await page.mouse.up()
  }

  await speak()
  await expect(page.getByText("语音服务未配置（需要 GROQ_API_KEY）")).toBeVisible()
  await expect(composer).toHaveValue("打了一半")

  await service.call("POST", "transcript", { text: "想认识做投资的同学" })
  await service.fail({ path: "/api/transcribe", isHeld: true })
  await speak()
  await composer.press("End")
  const keyboard = await inputMethodOf(page)
  // The composition is still open when the transcript is let go. The transcript must not break it,
  // and must end up behind the chosen words.
  await keyboard.compose("， zhou mo")
  await service.endFaults()
  await expect(button).not.toHaveAttribute("aria-busy", "true")
  await keyboard.choose("，周末")
  await expect(composer).toHaveValue("打了一半，周末想认识做投资的同学")

  await microphone.evaluate((watch) => Object.assign(watch, { dialogMs: 1_500 }))
  // Released after 400 ms, while the stream takes at least 1500: it arrives when nobody is
  // speaking any more and has to be stopped, and no third recording is sent.
  await button.click({ delay: 400 })
  await expect(page.getByText("没有识别到内容，请重试")).toBeVisible()
  await expect.poll(tracks).toEqual(["ended", "ended", "ended"])
  expect(await service.requests("/api/transcribe")).toHaveLength(2)
  expect(await service.requests("/api/chat")).toEqual([])
})
