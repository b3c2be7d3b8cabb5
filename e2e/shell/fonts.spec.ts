/*
 * Checks that web fonts may come late without shifting the first screen, and that characters found
 * in names are covered by a font that really loads. The first test holds the font files back,
 * notes where the texts stand, lets the files through and compares. The second asks the browser's
 * font set directly, one character at a time.
 */
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expect, LIN, test } from "../support/app"

test("the app's fonts arrive after the first screen and move nothing on it", async ({ openApp }) => {
  const page = await openApp({ as: LIN, language: "en" })
  const asked: string[] = []
  // The promise runs its function at once, so letThrough is the real resolver before any route can
  // wait on it.
  let letThrough = () => {}
  const isStanding = new Promise<void>((resolve) => {
    letThrough = resolve
  })
  await page.route("**/*.woff2", async (route) => {
    asked.push(route.request().url())
    await isStanding
    await route.continue()
  })
  await page.reload()
  await page.getByText("DAILY BRIEF").waitFor()
  await expect.poll(() => asked.length).toBeGreaterThan(0)
  await page.waitForTimeout(500)
  await waitUntilSettled(page)
  // All but the captain's saying, which changes every few seconds and stands in the middle of its lines.
  const texts = page.getByText(/\w/).and(page.locator(":not([aria-label^=Meet] *)"))
  // Only texts that begin above the lower edge of the window count, and rounding hides shifts of
  // less than a pixel.
  const places = () =>
    texts.evaluateAll((found) =>
      found.map((text) => Math.round(text.getBoundingClientRect().top)).filter((top) => top < innerHeight),
    )
  const before = await places()

  letThrough()
  const arrived = () =>
    [...document.fonts].filter((face) => face.display === "swap" && face.status === "loaded")
  // The function travels as source text and runs in the page. Waiting for loaded faces keeps the
  // comparison from passing merely because nothing has arrived yet.
  await expect.poll(() => page.evaluate(`(${arrived})().length`)).toBeGreaterThan(1)
  await page.evaluate(() => document.fonts.ready)
  expect(await places()).toEqual(before)
})

test("every character of a name has its font", async ({ openApp }) => {
  const page = await openApp()
  await page.evaluate("loadFontSheet()")
  // Fonts of the system stand in for the app's until those have come. A machine may lack them.
  await page.evaluate(() => {
    for (const style of document.querySelectorAll("style"))
      if (style.textContent?.includes("local(")) style.remove()
  })
  for (const character of ["张", "陳", "喆", "翀", "䶮", "𬭎", "é"]) {
    const fonts = await page.evaluate(async (text) => {
      // load resolves to the faces whose range covers the text, and to an empty list when there
      // are none, which gives 0.
      const found = await document.fonts.load("800 20px NotoSerifSC", text)
      return found.filter(({ display, status }) => display === "swap" && status === "loaded").length
    }, character)
    expect(fonts, character).toBeGreaterThan(0)
  }
})
