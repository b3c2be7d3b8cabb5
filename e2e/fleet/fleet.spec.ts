/*
 * Fills in a class, makes its invitation poster, and submits a finished application. The first
 * test goes back and forth between form and poster, to show that typed text survives and that a
 * saved class is used at once. The second starts from a sample draft, loses the answer to its
 * submission, and checks after a reload what the service has kept.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { savePoster } from "../support/posterFile"

test("a class that is saved reaches the poster at once, whose code leads to the invitation", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: XU, path: "fleet-invite" })
  await expect(page.getByText("先保存班级信息")).toBeVisible()
  await page.getByRole("button", { name: "返回填写班级信息" }).click()
  await page.getByLabel("学校 *").fill("zu大学")
  await page.getByLabel("学院 / 项目 *").fill("建筑学院")
  await page.getByLabel("班级 *").fill("2024 级 1 班")

  // Asked for too early, the poster leads back to the same form, with what was typed.
  await page.getByRole("button", { name: "生成邀请卡，拉同班人" }).click()
  await page.getByRole("button", { name: "返回填写班级信息" }).click()
  await expect(page).toHaveURL(/\/fleet$/)
  await expect(page.getByLabel("班级 *")).toHaveValue("2024 级 1 班")
  await page.getByRole("button", { name: "保存班级信息" }).click()
  await expect(page.getByText("班级信息已保存为草稿。")).toBeVisible()
  // Saving a draft doesn't open the way to submission by itself.
  await expect(page.getByRole("button", { name: "正式提交申请" })).toBeDisabled()

  await page.getByRole("button", { name: "生成邀请卡，拉同班人" }).click()
  await expect(page.getByText("人数来自系统当前同届聚合，不补写门槛或虚构进度。")).toBeVisible()
  const poster = await savePoster(page.getByRole("button", { name: "保存班级邀请海报" }))
  // The file's name comes from the class, with hyphens for its spaces: "2024 级 1 班" becomes
  // "2024-级-1-班".
  expect(poster).toMatchObject({ name: "2024-级-1-班-集合邀请.png", width: 1620, height: 2160 })
  const headers = { Authorization: `Bearer ${(await service.token(XU)).token}` }
  const { code } = await (await page.request.get(`${service.url}/api/me/invite-code`, { headers })).json()
  expect(poster.link).toBe(`${service.url}/web/?invite=${code}`)
  await expectAccessible(page, "class invitation", { spokenNames: /班级邀请海报$/ })
})

test("a draft with a picture is submitted despite a lost answer, and is read-only after a reload", {
  tag: "@road",
}, async ({ openApp, service }) => {
  await service.reset("fleet")
  const page = await openApp({ as: LIN, path: "fleet" })
  // The natural width is known only once the image has loaded, so a broken picture with the right
  // text would fail.
  await expect(page.getByAltText("已上传的吉祥物图片")).toHaveJSProperty("naturalWidth", 1204)
  await expectAccessible(page, "fleet application")

  // The answer is dropped after the service has taken the application. The page reports a failure,
  // and the second press has to end in success although the application is already in.
  await service.fail({ method: "POST", path: "/api/fleet", drop: "after" })
  const submit = page.getByRole("button", { name: "正式提交申请" })
  await submit.click()
  await expect(page.getByText(/^正式提交失败，请重试 · /)).toBeInViewport()
  await submit.click()
  await expect(page.getByText("申请已正式提交，资料现已只读。")).toBeInViewport()

  await page.reload()
  await expect(page.getByText("申请状态 · 已提交")).toBeVisible()
  await expect(page.getByText("阿稳", { exact: true })).toBeVisible()
  // After the reload the data is there as plain text, with no field left to edit it.
  await expect(page.getByRole("textbox")).toHaveCount(0)
  await expect(submit).toBeHidden()
})
