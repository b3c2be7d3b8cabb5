import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

/** Runs inside the page: counts the changes to an element from now on. */
function countChanges(element) {
  globalThis.__changes = 0
  new MutationObserver((changes) => {
    globalThis.__changes += changes.length
  }).observe(element, { subtree: true, childList: true, attributes: true, characterData: true })
}

async function typeAcrossPoll(page) {
  let isPolled = false
  const poll = page.waitForResponse(/\/api\/pod\/crowded\/messages/).finally(() => {
    isPolled = true
  })
  const type = () => page.keyboard.type("see you there ", { delay: 60 })
  while (!isPolled) await type()
  await poll
  await type()
}

/** How smoothly a member types in a pod of 30 members and 50 messages, while a poll brings nothing new. */
export async function reportPod(browser, service) {
  await service.control("POST", "reset", { scene: "crowded-pod" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.goto(`${service.url}/web/pod/crowded`)
  await page.getByTestId("pod-messages").waitFor()
  await page.getByRole("textbox").click()
  // At its full height, so that the list keeps its size.
  await page.getByRole("textbox").fill("\n".repeat(6))
  await page.waitForTimeout(3_000)
  await page.getByTestId("pod-messages").evaluate(countChanges)
  const { longestTaskMs } = await watchPage(page, () => typeAcrossPoll(page))
  const changes = await page.evaluate(() => globalThis.__changes)
  await context.close()
  console.log(
    `\nTyping in a pod of 30 members and 50 messages, across a poll: longest task ${longestTaskMs.toFixed(0)} ms,` +
      ` ${changes} changes to the bubbles`,
  )
}
