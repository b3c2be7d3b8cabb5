/*
 * Measures the cards that chat replies raise: the wait for each, the longest task while the
 * conversation scrolls, and the longest while text is typed into the last card. The sentences to
 * send are read from a table in docs/cards.md when the module loads, by a path relative to the
 * working directory. All steps share one page and must keep their order, because the scroll needs
 * the cards raised before it and the typing needs the idea card to be the newest.
 */
import { readFileSync } from "node:fs"
import { median, openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const CARDS = 20
const MEMBERS = 2_000
/**
 * The sentence has 45 characters, so five copies give 225, and the slice cuts them to 200.
 */
const IDEA = "想给实验室的机器人做一个会认错的表情，让它在抓空的时候先道歉再重来，看看人会不会更有耐心。"
  .repeat(5)
  .slice(0, 200)

/**
 * Takes the rows whose second column is 林舟 and maps the first column to the third; slice(1) drops
 * the full match and leaves the pair that Map expects.
 */
const SENTENCES = new Map(
  [...readFileSync("docs/cards.md", "utf8").matchAll(/^\| `(\w+)` \| 林舟 \| (.+?) \|/gm)].map((row) =>
    row.slice(1),
  ),
)

/** Fills the directory up with copies of its members. */
async function withLargeDirectory(route) {
  const response = await route.fetch()
  const { items: few } = await response.json()
  const copy = (member, index) => ({ ...member, id: `copy-${index}`, name: `同学${index}号` })
  // The copies top the list up to MEMBERS: 30 real members would get 1,970 copies, taken in
  // rotation, each with an id of its own.
  const copies = Array.from({ length: MEMBERS - few.length }, (_, index) =>
    copy(few[index % few.length], index),
  )
  await route.fulfill({ response, json: { items: [...few, ...copies] } })
}

/** Runs inside the page: the time from the next reply's last word until its card holds something. */
function timeNextCard() {
  const lastReply = () => [...document.querySelectorAll('[data-testid="reply"]')].at(-1)
  // Noted before the message is sent, so that an older reply and its card are not taken for the
  // new ones.
  const before = lastReply()
  let last = { words: "", at: performance.now() }
  // The promise is stored, not returned, because evaluate would wait for a returned one and the
  // message could never be sent.
  globalThis.__cardMs = new Promise((resolve) => {
    const look = () => {
      const reply = lastReply() === before ? undefined : lastReply()
      const words = reply?.firstChild.textContent
      // Each change of the text restarts the clock, so the wait counts from the last change seen
      // in a frame.
      if (words !== last.words) last = { words, at: performance.now() }
      // The trailing * asks for an element within the card, so an empty card does not end the
      // wait.
      if (reply?.querySelector('[data-testid="intent-card"] *')) resolve(performance.now() - last.at)
      else requestAnimationFrame(look)
    }
    look()
  })
}

async function raiseCard(page, sentence) {
  await page.evaluate(timeNextCard)
  const composer = page.locator("textarea").last()
  await composer.fill(sentence)
  await composer.press("Enter")
  return page.evaluate(() => globalThis.__cardMs)
}

async function scrollUpAndDown(page) {
  const list = page.getByTestId("conversation")
  // A list 4,000 pixels high gives 10 steps, so the loop wheels 10 times up and 10 times down.
  const steps = Math.ceil((await list.evaluate(({ scrollHeight }) => scrollHeight)) / 400)
  await list.hover()
  for (let step = 0; step < 2 * steps; step++) {
    await page.mouse.wheel(0, step < steps ? -400 : 400)
    await page.waitForTimeout(40)
  }
}

/** How soon a card follows its reply, how a conversation of them scrolls, and how the idea card takes typing. */
export async function reportCards(browser, service) {
  await service.control("POST", "reset", { scene: "default" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.route("**/api/members", withLargeDirectory)
  await page.goto(`${service.url}/web/`)
  const waits = []
  // The idea sentence is left out here and sent last, so that last() finds its card for the
  // typing.
  const others = [...SENTENCES].filter(([intent]) => intent !== "idea").slice(0, CARDS - 1)
  for (const [, sentence] of others) waits.push(await raiseCard(page, sentence))
  waits.push(await raiseCard(page, SENTENCES.get("idea")))
  const scrolling = await watchPage(page, () => scrollUpAndDown(page))
  const field = page.getByTestId("intent-card").last().getByRole("textbox")
  await field.fill("")
  const typing = await watchPage(page, () => field.pressSequentially(IDEA, { delay: 20 }))
  await context.close()
  console.log(
    `\n${CARDS} different cards: drawn ${median(waits).toFixed(0)} ms after their reply` +
      ` (at most ${Math.max(...waits).toFixed(0)} ms); scrolled from end to end: longest task` +
      ` ${scrolling.longestTaskMs.toFixed(0)} ms; ${IDEA.length} characters into the idea card over ${MEMBERS}` +
      ` members: longest task ${typing.longestTaskMs.toFixed(0)} ms`,
  )
}
