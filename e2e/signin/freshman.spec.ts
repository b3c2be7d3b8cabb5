/*
 * Follows a new student who isn't on the roster: in with a photo of the letter, on to binding a
 * phone and password, out, and in again with these. The account made in the first part is the one
 * that the last part signs in to, so the order matters.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, test } from "../support/app"
import { photoOf } from "../support/photo"
import { leaveLanding, signInByPhone } from "../support/signInByPhone"

test("a new student comes in by the admission letter, binds a phone and comes back with it", {
  tag: "@road",
}, async ({ openApp, service }) => {
  const page = await openApp()
  const press = (name: string | RegExp) => page.getByRole("button", { name, exact: true }).click()
  const chatTab = page.getByRole("tab", { name: "聊", exact: true })
  await leaveLanding(page)
  await page.getByRole("tab", { name: "新生" }).click()
  await press(/^名册找不到/)
  await page.getByLabel("常用邮箱（不限域名）").fill("Xin@Mail.example")
  // The wait starts before the press, as the chooser could otherwise open before anyone listens
  // for it.
  const chooser = page.waitForEvent("filechooser")
  await press(/点击上传/)
  await (await chooser).setFiles({ name: "letter.png", mimeType: "image/png", buffer: await photoOf(page) })
  await page.getByRole("checkbox").check()
  await press("提交审核")
  await expect(chatTab).toBeVisible()

  await page.goto(`${service.url}/web/settings`)
  await page.getByRole("link", { name: /^手机号与密码/ }).click()
  const [somebodyElse] = await service.members()
  // A number that another account holds must be refused, and the form must then still accept a
  // free one.
  await page.getByLabel("手机号", { exact: true }).fill(somebodyElse!.phone)
  await page.getByLabel("设置密码").fill("first-harbour")
  await page.getByLabel("再输一次").fill("first-harbour")
  await press("保存")
  await expect(page.getByRole("alert")).toHaveText("这个手机号已经绑定了别的账号")
  // The blanks are dropped on saving, so this is shown and stored as 13900001111.
  await page.getByLabel("手机号", { exact: true }).fill("139 0000 1111")
  await press("保存")
  await expect(page.getByText(/^当前已绑定 13900001111/)).toBeVisible()
  await expect(page.getByLabel("设置密码")).toHaveValue("")
  await expectAccessible(page, "phone and password")
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain("first-harbour")

  await press("← 返回")
  await press(/^退出登录/)
  const newcomer = (await service.members()).find(({ email }) => email === "xin@mail.example")
  expect(newcomer).toMatchObject({ phone: "13900001111", password: "first-harbour" })
  await signInByPhone(page, service, newcomer!.id)
  await expect(chatTab).toBeVisible()
})
