import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

/** An album of 200 stance cards as it opens, and its poster from the tap on a card to the download. */
export async function reportAlbum(browser, service) {
  await service.control("POST", "reset", { scene: "many-stances" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  // CSS, since a search by role would itself keep the page busy for longer than anything that is measured.
  const stanceCard = (serial) => page.locator(`[aria-label^="立场卡 ${serial}，"]`)

  // The album's script is held back until the app has started, so that only the album's own work is counted.
  const { promise: appHasStarted, release } = gate()
  await page.route("**/CardAlbumScreen-*.js", (route) => appHasStarted.then(() => route.continue()))
  await page.goto(`${service.url}/web/collection`, { waitUntil: "domcontentloaded" })
  await page.waitForTimeout(2_000)
  const opening = await watchPage(page, async () => {
    release()
    await stanceCard("01").waitFor()
    await page.waitForTimeout(1_000)
  })

  await stanceCard(200).scrollIntoViewIfNeeded()
  const saving = await watchPage(page, async () => {
    await stanceCard(200).click()
    await Promise.all([page.waitForEvent("download"), page.locator('[aria-label="保存人格海报"]').click()])
  })
  await context.close()
  console.log(
    `\nThe album with 200 stance cards: longest task ${opening.longestTaskMs.toFixed(0)} ms as it opens,` +
      ` ${saving.longestTaskMs.toFixed(0)} ms from the tap on a card to its poster's download`,
  )
}

function gate() {
  let release
  const promise = new Promise((resolve) => {
    release = resolve
  })
  return { promise, release }
}
