/*
 * Follows a question carried in a link's parameters into the chat composer. It must join what the
 * member has typed, survive sign-in and a reload, and go out only when the member sends it. A link
 * from a group also leaves a receipt, which stays until a new chat is begun.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"
import { signInByPhone } from "../support/signInByPhone"

const HANDOFF = "3f2b8c1e-7a4d-4e9b-9c55-0d1e2f3a4b5c"
const REQUEST = "想找一位修过计量经济学的同学"

test("a link's question leaves what the member was writing, and gives way to the next one", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "chat" })
  const composer = page.getByLabel(/想找懂跨境电商/)
  await composer.fill("只要海淀的")
  // The second link replaces the first one's question but not the typed words: the field ends as
  // REQUEST followed by "只要海淀的", without "想找人一起上课".
  for (const seed of ["想找人一起上课", REQUEST]) {
    await page.goto(`${service.url}/web/chat?${new URLSearchParams({ seed })}`)
    await expect(composer).toHaveValue(`${seed} 只要海淀的`)
  }
})

test("a group's request waits for sign-in, lands in the composer once, and keeps its receipt over a reload until a new chat", async ({
  openApp,
  service,
}) => {
  const link = new URLSearchParams({
    seed: REQUEST,
    matrixSource: "rureza-zevuver",
    matrixHandoff: HANDOFF,
    matrixReturn: `https://rureza-zevuver.example/space/?handoff=${HANDOFF}`,
  })
  // Opened without a member, so the link's parameters have to outlast the sign-in that follows.
  const page = await openApp({ path: `chat?${link}` })
  await signInByPhone(page, service, LIN)

  const receipt = page.getByRole("group", { name: `来自旁听船友的定向求助：${REQUEST}` })
  await expect(receipt).toBeVisible()
  const composer = page.getByLabel(/想找懂跨境电商/)
  await expect(composer).toHaveValue(REQUEST)
  await page.reload()
  await expect(receipt).toBeVisible()
  await expect(composer).toHaveValue(REQUEST)
  // Neither landing nor reloading may send the question by itself.
  expect(await service.requests("/api/chat")).toEqual([])

  await page.getByRole("button", { name: "发送", exact: true }).click()
  await expect(page.getByTestId("conversation").filter({ has: receipt })).toBeVisible()
  await expect(page.getByRole("button", { name: "发送", exact: true })).toBeEnabled()
  await page.reload()
  await expect(page.getByTestId("conversation").filter({ has: receipt })).toBeVisible()
  await expect(composer).toHaveValue("")
  await expectAccessible(page, "arrival", { spokenNames: /^回旁听船友/ })
  await page.getByRole("button", { name: /新对话/ }).click()
  await expect(page.getByTestId("chat-home")).toBeVisible()
  await expect(receipt).toHaveCount(0)

  const tracked = async () => JSON.stringify(await service.requests("/api/track"))
  // Waiting for the later chat_message event gives the landing event time to be recorded. The
  // count then shows that two reloads didn't report the landing again.
  await expect.poll(tracked, { timeout: 20_000 }).toContain("chat_message")
  expect((await tracked()).match(/group_handoff_land/g)).toHaveLength(1)
})
