/*
 * Measures the chat's home in three parts: the wait for its greeting, a scroll to its end, and
 * typing in the composer. A short conversation with a scripted reply comes first, because the
 * greeting is timed from the button that leaves it. The processor is slowed for the typing alone,
 * so the order of the parts must stay.
 */
import { tapAndTime } from "./lists.mjs"
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const TYPING_SLOWDOWN = 4

/** From a conversation to the home's greeting, down to its end with the clip playing, and a question typed below it. */
export async function reportHome(browser, service) {
  await service.control("POST", "reset", { scene: "default" })
  // Sets the reply in advance; the same words are awaited below before anything is timed.
  await service.control("POST", "chat", { steps: [{ text: "风平浪静。" }] })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.goto(`${service.url}/web/chat`)
  await page.getByText("BRIDGE LOG").waitFor()
  const composer = page.locator("textarea").last()
  await composer.fill("今天海上怎么样")
  await composer.press("Enter")
  await page.getByText("风平浪静。").waitFor()
  await page.waitForTimeout(2_000)

  const greetingMs = await tapAndTime(page, {
    tap: () => page.getByRole("button", { name: "开始新对话" }),
    entry: "[data-testid=chat-home] [role=heading]",
  })
  await page.waitForTimeout(2_000)

  const home = page.getByTestId("chat-home")
  await home.hover()
  const scrolling = await watchPage(page, async () => {
    // The spare pixel allows for fractional positions: 1,199.5 + 800 against a height of 2,000
    // counts as the end, where an exact comparison would go on forever.
    while (await home.evaluate((box) => box.scrollTop + box.clientHeight < box.scrollHeight - 1)) {
      await page.mouse.wheel(0, 80)
      await page.waitForTimeout(30)
    }
  })

  const tools = await context.newCDPSession(page)
  // Sent after the scroll, so that the greeting and the scroll run at full speed.
  await tools.send("Emulation.setCPUThrottlingRate", { rate: TYPING_SLOWDOWN })
  const typing = await watchPage(page, () =>
    composer.pressSequentially("who hikes on Sundays", { delay: 120 }),
  )
  await context.close()
  console.log(
    `\nThe home: its greeting ${greetingMs.toFixed(0)} ms after "new chat"; scrolled to its end: longest task ` +
      `${scrolling.longestTaskMs.toFixed(0)} ms, ${(scrolling.framesOnTime * 100).toFixed(0)} % of frames on time; ` +
      `typing, slowed ${TYPING_SLOWDOWN}×: longest task ${typing.longestTaskMs.toFixed(0)} ms`,
  )
}
