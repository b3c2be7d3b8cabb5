/*
 * Checks that the keyboard and the mouse scroll what they should and nothing else, and that a
 * sheet's field survives a shrinking window. The tests send real key and mouse input, then judge
 * by scroll offsets, by what is in the viewport and by which chip is pressed. The computer tests
 * run in a wide, low window, while the last one changes its window size midway.
 */
import type { Locator, Page } from "@playwright/test"
import { expect, LIN, test } from "../support/app"

test.use({
  // While a scroll glides to its end, Chromium drops the next key.
  launchOptions: ({ launchOptions }, use) =>
    use({ ...launchOptions, args: [...(launchOptions.args ?? []), "--disable-smooth-scrolling"] }),
})

/**
 * Rounded because scrollTop may be a fraction, while the tests compare offsets exactly.
 */
const offsetOf = (list: Locator) => list.evaluate(({ scrollTop }) => Math.round(scrollTop))

/**
 * Presses 20 px inside the element's top left corner and moves sideways in five steps, so the page
 * sees a movement and not one jump. A negative distance goes left. The element must be visible and
 * within the window, since the mouse works in window coordinates.
 */
async function drag(page: Page, from: Locator, across: number) {
  const { x, y } = (await from.boundingBox())!
  await page.mouse.move(x + 20, y + 20)
  await page.mouse.down()
  await page.mouse.move(x + 20 + across, y + 20, { steps: 5 })
  await page.mouse.up()
}

test.describe("on a computer", () => {
  test.use({ viewport: { width: 1280, height: 620 } })

  test("the keyboard scrolls a page that has just opened, and none behind a sheet", async ({
    openApp,
    service,
  }) => {
    await service.reset("default")
    const page = await openApp({ as: LIN, path: "inbox" })
    const inbox = page.getByTestId("inbox-list")
    await expect(inbox.getByRole("button", { name: "接受" }).first()).toBeVisible()
    // No click or focus goes before this key, so the list has to take it right after opening.
    await page.keyboard.press("PageDown")
    await expect.poll(() => offsetOf(inbox)).toBeGreaterThan(100)
    await page.keyboard.press("Home")
    await expect.poll(() => offsetOf(inbox)).toBe(0)

    await page.getByRole("tab", { name: "聊", exact: true }).click()
    const home = page.getByTestId("chat-home")
    const bounty = page.getByRole("button", { name: /悬赏/ }).first()
    await bounty.click()
    const sheet = page.getByRole("dialog")
    await sheet.getByText("悬赏额度").click()
    // Read with the sheet already open, so that anything the opening itself does to the page
    // behind isn't counted.
    const before = await offsetOf(home)
    await page.keyboard.press("PageDown")
    // There is no change to poll for when nothing should move, so a fixed wait gives a wrong
    // scroll time to show.
    await page.waitForTimeout(300)
    expect(await offsetOf(home)).toBe(before)
  })

  test("a mouse drags a strip of chips, and presses none by that", async ({ openApp }) => {
    const page = await openApp({ as: LIN, path: "walk-spots" })
    const picks = page.getByTestId(/^walk-route-picker/)
    await picks.nth(3).scrollIntoViewIfNeeded()
    await expect(picks.last()).not.toBeInViewport()
    await drag(page, picks.nth(3), -900)
    await expect(picks.last()).toBeInViewport({ ratio: 0.9 })
    // The drag began on the fourth chip, yet the first is still the chosen one. The plain click
    // that follows shows that chips still react after a drag.
    await expect(picks.first()).toHaveAttribute("aria-pressed", "true")
    await picks.last().click()
    await expect(picks.last()).toHaveAttribute("aria-pressed", "true")

    const search = await openApp({ as: LIN, path: "search" })
    const topic = search.getByRole("button", { name: "AI", exact: true })
    // Moving 8 px still counts as a press here, because the row has nothing to scroll.
    await drag(search, topic, 8)
    await expect(topic, "a press in a row that has nowhere to go").toHaveAttribute("aria-pressed", "true")
  })
})

test("a keyboard that leaves a sheet little room takes neither the field nor its words", async ({
  openApp,
}) => {
  const page = await openApp({ as: LIN, path: "chat" })
  await page.setViewportSize({ width: 844, height: 390 })
  await page
    .getByRole("button", { name: /漂流瓶/ })
    .first()
    .click()
  const field = page.getByRole("dialog").getByRole("textbox")
  await field.click()
  await page.keyboard.type("昨天")
  // Taking 200 px off the height plays the keyboard that opens. The words typed before and after
  // must join up, which they do only if the field keeps both its focus and its text.
  await page.setViewportSize({ width: 844, height: 190 })
  await expect(field).toBeInViewport({ ratio: 0.5 })
  await page.keyboard.type("的晚霞")
  await expect(field).toHaveValue("昨天的晚霞")
})
