/*
 * Measures the time from one member's tap on an invitation to its appearance in another member's
 * inbox. Both members are signed in on pages of their own in the same browser, and the service is
 * reset for each round, so an earlier invitation cannot end the wait. The result is the median and
 * the worst of the rounds.
 */
import { ms } from "./figures.mjs"
import { median, openPage } from "./page.mjs"

const SENT = 8
const XU = "u-xu-nian-an"

async function signedIn(browser, service, memberId) {
  const records = await service.sessionRecords(memberId)
  const { page } = await openPage(browser, { records, slowdown: 1 })
  return page
}

/** How long an invitation takes from the sender's tap to the receiver's open inbox. */
async function measureInvitation(browser, service) {
  const times = []
  for (let round = 0; round < SENT; round++) {
    await service.control("POST", "reset", { scene: "quiet" })
    const person = { id: XU, name: "许念安", initials: "许", school: "北大", score: 90, reasons: [] }
    // Two scripted steps, a text and then the person, give the sender a card with the button to
    // tap.
    await service.control("POST", "chat", { steps: [{ text: "许念安。" }, { people: [person] }] })
    const [from, to] = [await signedIn(browser, service), await signedIn(browser, service, XU)]
    await to.goto(`${service.url}/web/inbox`)
    await from.goto(`${service.url}/web/`)
    const field = from.locator("textarea").last()
    await field.fill("想认识许念安")
    await field.press("Enter")
    const button = from.getByRole("button", { name: "☕ 约咖啡" })
    await button.waitFor()
    await to.waitForTimeout(2_000) // The realtime connection stands by then.
    // Started before the tap and not awaited yet, so that a quick arrival is not missed. The check
    // runs on every frame and gives the time once the text is there.
    const arrived = to.waitForFunction(
      () => document.querySelector("[data-testid=inbox-list]")?.textContent.includes("想约你") && Date.now(),
      null,
      { polling: "raf" },
    )
    // Date.now() serves both ends because performance.now() counts from a different origin in each
    // page. The time is taken after click() returns, so the tap's synchronous handlers are not
    // counted.
    const tappedAt = await button.evaluate((element) => {
      element.click()
      return Date.now()
    })
    times.push((await (await arrived).jsonValue()) - tappedAt)
    await Promise.all([from.context().close(), to.context().close()])
  }
  return { medianMs: median(times), worstMs: Math.max(...times) }
}

export async function reportInvitation(browser, app) {
  const { medianMs, worstMs } = await measureInvitation(browser, app)
  console.log(`\nFrom a tap on "约咖啡" to the other member's inbox: ${ms(medianMs)} (worst ${ms(worstMs)})`)
}
