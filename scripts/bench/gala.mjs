import { ms } from "./figures.mjs"
import { measureLoads } from "./loads.mjs"
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const NAME = '[aria-label*=" 已点亮"]'
const TICKET = '[aria-label$="电子票"]'

async function scrollThrough(page) {
  await page.mouse.move(195, 420)
  for (let step = 0; step < 60; step++) {
    await page.mouse.wheel(0, 400)
    await page.waitForTimeout(40)
  }
}

async function switchTabs(page) {
  for (const place of [0, 2, 1]) {
    await page.locator("[role=tab]").nth(place).click()
    await page.waitForTimeout(600)
  }
}

async function tick(page) {
  await page.locator('[aria-label^="霍启帆 已点亮"]').click()
  await page.locator('[aria-label="只记花瓣，稍后再说"]').click()
  await page.locator('[aria-label^="霍启帆"][aria-label$="已勾选换过花瓣"]').waitFor()
}

/** The gala on its night, with 176 names, 150 cards and 60 petals: how soon it is there, and how smoothly it runs. */
export async function reportGala(browser, service) {
  await service.control("POST", "reset", { scene: "gala-full" })
  const records = { ...(await service.sessionRecords()), kq_gala_pass_v1: "同舟共济" }
  const url = `${service.url}/web/gala`
  const [chat, gala] = await measureLoads(
    browser,
    [
      { name: "chat", url: `${service.url}/web/`, selector: "textarea:not([readonly])", records },
      // A guest with a ticket finds the wall at the page's foot.
      { name: "gala", url: `${url}?focus=wall`, selector: NAME, records },
    ],
    { slowdown: 1, runs: 5 },
  )
  console.log(
    `\nThe gala, cold, to a name that can be tapped:${ms(gala.usableMs)}, ${(gala.usableMs / chat.usableMs).toFixed(2)} times the chat`,
  )

  const { context, page } = await openPage(browser, { records, slowdown: 1 })
  let releaseTemplate
  const isReleased = new Promise((resolve) => (releaseTemplate = resolve))
  // Holds the ticket back until the page rests, so that its tasks can be told from the page's.
  await page.route("**/ticket-template*", (route) => isReleased.then(() => route.continue()))
  await page.goto(url, { waitUntil: "domcontentloaded" })
  await page.locator(NAME).first().waitFor()
  await page.waitForTimeout(2_000)

  async function paintTicket() {
    releaseTemplate()
    await page.locator(`${TICKET} img`).waitFor()
    await page.waitForTimeout(500)
  }
  const works = {
    "the ticket": paintTicket,
    scrolling: scrollThrough,
    "switching tabs": switchTabs,
    ticking: tick,
    "a minute of the clock": () => page.waitForTimeout(61_000),
  }
  for (const [name, work] of Object.entries(works)) {
    const { longestTaskMs } = await watchPage(page, () => work(page))
    console.log(`${name.padEnd(24)} longest task${ms(longestTaskMs)}`)
  }
  await context.close()
}
