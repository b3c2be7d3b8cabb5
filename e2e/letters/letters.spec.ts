/*
 * Takes a signed-off pair of messages through to their end: a letter that is answered, and a
 * whisper that is refused twice before it goes out. Lost answers and refusals are set just before
 * the press that meets them, and the text field is read after each, since the words may be emptied
 * only on success. In the letter test both members keep their pages open and refresh to see each
 * other's step.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"

const LETTER = "想找一位拍纪录片的同学聊聊"

test("a letter travels once and unsigned, and its answer gives both a thread", { tag: "@road" }, async ({
  openApp,
  service,
}) => {
  const lin = await openApp({ as: LIN, path: "bottle" })
  const draft = lin.getByRole("textbox", { name: "写一封漾信" })
  const cast = lin.getByRole("button", { name: "投出漾信 →" })
  await draft.fill(`${LETTER}，电话 138 0013 8000`)
  await cast.click()
  await expect(lin.getByText(/不能留联系方式/)).toBeVisible()
  // The refused text stays to its last digit, so that the writer can change it.
  await expect(draft).toHaveValue(/8000$/)

  await service.fail({ path: "/api/bottle/send", drop: "after" })
  await draft.fill(LETTER)
  await cast.click()
  await expect(lin.getByText("投递中 · 等 TA 回应")).toHaveCount(1)
  await expect(draft).toHaveValue("")
  // One was refused for the phone number, one lost its answer, and one repeated it: three
  // requests, yet a single letter on the page.
  expect(await service.requests("/api/bottle/send")).toHaveLength(3)
  const clip = lin.getByTestId("bottle-home-motion-scene").locator("video")
  // A time above 0 shows that the clip is really playing and not just present.
  await expect.poll(() => clip.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0)

  const xu = await openApp({ as: XU, path: "bottle" })
  await expect(xu.getByText(LETTER)).toBeVisible()
  const [inbox] = await Promise.all([
    xu.waitForResponse(/bottle\/inbox/),
    xu.getByRole("button", { name: /刷新/ }).click(),
  ])
  // The raw answer is searched, because a name that the page merely leaves out would still have
  // been sent.
  expect(await inbox.text()).not.toMatch(/林舟|u-lin/)
  await xu.getByRole("button", { name: /^回应 TA/ }).click()
  await expect(xu.getByRole("textbox").last()).toBeFocused()
  // The text goes to whatever has the focus, so the check before it is needed.
  await xu.keyboard.insertText("我在拍，周四有空")
  await expectAccessible(xu, "bottle letters", { spokenNames: /^举报并屏蔽/ })
  await service.fail({ path: "/api/bottle/reply", drop: "after" })
  await xu.getByRole("button", { name: "发送回应" }).click()
  await expect(xu.getByText("已回应 · 互相可见啦")).toBeVisible()
  await expect(xu.getByText(/^林舟 · /)).toBeVisible()

  await lin.getByRole("button", { name: /刷新/ }).click()
  await expect(lin.getByText("许念安 回应了你")).toBeVisible()
  for (const [page, peer] of [
    [lin, "许念安"],
    [xu, "林舟"],
  ] as const) {
    await page.goto(`${service.url}/web/dm`)
    await page.getByRole("button", { name: new RegExp(peer) }).click()
    await expect(page.getByText("因「漾信」开始")).toBeVisible()
  }
})

test("a refused whisper keeps its recipient and its words, and then goes out", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "whisper-compose" })
  const message = page.getByPlaceholder(/^想匿名说的话/)
  await page.getByPlaceholder(/^搜同学/).fill("纪录片")
  await message.fill("片子看了三遍。  ")
  await expectAccessible(page, "whisper")
  await page.getByRole("button", { name: /^许念安/ }).click()
  await page.getByRole("button", { name: /。$/ }).first().click()
  // The two spaces at the end have become one before the added phrase. Which phrase comes first
  // isn't fixed here, so the whole text is read back for the comparisons below.
  await expect(message).toHaveValue(/^片子看了三遍。 \S+$/)
  const words = await message.inputValue()

  const send = page.getByRole("button", { name: "匿名发给 许念安" })
  // A refusal may come as an error status or as a 200 whose body says no. The page must show the
  // reason and keep the words in both cases.
  for (const [status, reason] of [
    [403, "现在还不能发悄悄话"],
    [200, "今天发得够多了"],
  ] as const) {
    await service.fail({ path: "/api/whisper", status, body: { ok: false, reason } })
    await send.click()
    await expect(page.getByText(reason)).toBeVisible()
    await expect(message).toHaveValue(words)
  }
  await send.click()
  await expect(page.getByText("已匿名发出 · 对方看到的是「匿名」")).toBeVisible()
  await expect(page).toHaveURL(/\/chat$/)
})
