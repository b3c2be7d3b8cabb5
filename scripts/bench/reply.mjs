/*
 * Measures how the page copes with a reply that arrives in small pieces, once for each slowdown.
 * The conversation is put into local storage before the page loads, and the service is told
 * beforehand which pieces to send and how long to wait between them. Each run has a browser
 * context of its own, so none inherits the turns of the one before.
 */
import { ms, percent, SLOWDOWNS } from "./figures.mjs"
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const TURNS = 200
const PIECES = 1_000

const REPLY = "顺着你说的方向，我在圈子里看了一圈：有人刚从硬件创业回到学校，也有人在找一起做产品的人。"

/**
 * Even indexes are the user's, odd ones the assistant's, whose replies vary in length: indexes 1,
 * 3, 5, 7 and 9 repeat the text 2, 4, 1, 3 and 5 times.
 */
function conversationOf(turns) {
  return Array.from({ length: turns }, (_, index) => ({
    id: String(index + 1),
    role: index % 2 ? "assistant" : "user",
    content: index % 2 ? REPLY.repeat(1 + (index % 5)) : "想认识做硬件的同学",
  }))
}

/** Asks one question under a long conversation and watches the page until the reply is whole. */
async function measureReply(browser, service, { slowdown }) {
  // The id is taken out because all that is left becomes local storage entries; it names the
  // transcript's owner instead.
  const { userId, ...session } = await service.sessionRecords()
  const transcript = { v: 1, ownerUserId: userId, messages: conversationOf(TURNS) }
  const records = { ...session, kq_chat_session_v1_web: JSON.stringify(transcript) }
  const { context, page } = await openPage(browser, { records, slowdown })
  const text = REPLY.repeat(Math.ceil((PIECES * 4) / REPLY.length)).slice(0, PIECES * 4)
  const steps = Array.from({ length: PIECES }, (_, index) => ({
    text: text.slice(index * 4, index * 4 + 4),
    waitMs: 8,
  }))
  // The closing piece occurs nowhere else in the conversation, so its appearance marks the end of
  // the reply.
  await service.control("POST", "chat", { steps: [...steps, { text: "完。" }] })

  await page.goto(`${service.url}/web/`)
  const field = page.locator("textarea").last()
  await field.fill("说一个长的")
  await page.waitForTimeout(1_500)
  const startedAt = Date.now()
  const smoothness = await watchPage(page, async () => {
    await field.press("Enter")
    await page.getByText("完。").waitFor({ timeout: 120_000 })
  })
  await context.close()
  return { ...smoothness, seconds: (Date.now() - startedAt) / 1_000 }
}

export async function reportReply(browser, app) {
  console.log("\nA reply of 4,000 characters in 1,000 pieces under 200 turns")
  for (const slowdown of SLOWDOWNS) {
    const { longestTaskMs, framesOnTime, seconds } = await measureReply(browser, app, { slowdown })
    console.log(
      `slowed ${slowdown}x: longest task ${ms(longestTaskMs)}, frames on time ${percent(framesOnTime)}, ${seconds.toFixed(1)} s`,
    )
  }
}
