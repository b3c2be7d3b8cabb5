/*
 * Covers the deletion of an account and the export of its data from the settings. pressDelete
 * carries out both presses, and the tests then look at three places: the page, the device's
 * storage and the service's own list of members and requests. Faults and a held reply create the
 * moments in which these disagree, such as an account that is gone while its page still waits.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expect, LIN, test } from "../support/app"
import { confirmByTap } from "../support/confirmByTap"

/**
 * Merges both storages into one object, so a leftover in either is found. If a key is in both, the
 * session's value wins.
 */
const stored = (page: Page): Promise<Record<string, string>> =>
  page.evaluate(() => ({ ...localStorage, ...sessionStorage }))
const storedKeys = async (page: Page) => Object.keys(await stored(page))

/**
 * Returns after the second press without waiting for the outcome, so callers can look at the time
 * in between.
 */
async function pressDelete(page: Page): Promise<void> {
  await page.getByRole("button", { name: /^删除账号/ }).click()
  await confirmByTap(page.getByRole("button", { name: /^再点一次确认/ }))
}

/** The receipt as the device keeps it. */
const keptReceipt = (page: Page): Promise<string> =>
  page.evaluate(() => JSON.parse(localStorage.getItem("kq_ss_kq_account_deletion_progress_v1")!)[0].receipt)

test("a deleted account leaves nothing but its receipt, which tells how far the deletion is", {
  tag: "@road",
}, async ({ openApp, service }) => {
  await service.reset("invitations")
  // The draft contains the member's id, so if it were left behind, the search through the storage
  // at the end would find it.
  const messageDraft = JSON.stringify({ text: "祝大家同舟共济", memberId: LIN })
  const page = await openApp({
    as: LIN,
    path: "settings",
    stored: { kq_gala_message_draft_v1: messageDraft },
  })
  await expect(page.getByRole("heading", { name: "设置" })).toBeVisible()
  // Read before the deletion, because afterwards it serves to prove that the device no longer uses
  // this visitor.
  const visitor = JSON.parse((await stored(page)).kq_telemetry_visitor_v1!).id
  await pressDelete(page)

  await expect(page).toHaveURL(/\/sign-in$/)
  const outcome = page.getByText(/^删除请求已受理 · 账号数据与公开引用已清除/)
  await expect(outcome).toBeVisible()
  const receipt = await keptReceipt(page)
  const end = page.getByText(`回执 · …${receipt.slice(-10)}`)
  await expect(end).toBeVisible()
  const notice = page.getByRole("region", { name: "账号删除正在处理" })
  // The gap between the lower edge of the notice and the outcome below it. A notice at 100 with a
  // height of 50 and an outcome at 160 give 10; zero or less would mean that they touch or
  // overlap.
  const spaceBetween = async () => {
    const [above, below] = await Promise.all([notice.boundingBox(), outcome.boundingBox()])
    return below!.y - above!.y - above!.height
  }
  await expect.poll(spaceBetween).toBeGreaterThan(0)
  const left = await stored(page)
  // Telemetry keys may exist again on the sign-in page, so they are left out of the list of keys
  // and judged by their content further down.
  const ownKeys = Object.keys(left).filter((key) => !/telemetry|track/.test(key))
  expect(ownKeys.sort()).toEqual(["kq_ss_kq_account_deletion_progress_v1", "kq_ss_kq_session_auth_v2"])
  expect(JSON.parse(left.kq_ss_kq_session_auth_v2!)).toEqual({
    v: 2,
    state: "signed-out",
    signedOutAt: expect.any(Number),
  })
  // What the sign-in page counts from now on is a stranger's.
  expect(JSON.stringify(left)).not.toMatch(new RegExp(`${LIN}|${visitor}|auth:`))

  // The page asks once by itself, and would otherwise use up what is prepared for the presses.
  await page.reload({ waitUntil: "commit" })
  // The reload returns as soon as the navigation is committed, which leaves time to start waiting
  // here before the page's own question is answered.
  await page.waitForResponse("**/api/me/delete/status")
  await expect(end).toBeVisible()
  await service.moveDeletions("delayed")
  await page.getByRole("button", { name: "核验账号删除进度" }).click()
  await expect(page.getByText("账号删除进度延迟")).toBeVisible()
  await expect(page.getByRole("button", { name: "打开 SilTPath 支持页面" })).toBeVisible()

  // A failed check is reported as such, and the button remains so that the member can ask again.
  await service.fail({ path: "/api/me/delete/status", status: 503 })
  await page.getByRole("button", { name: "核验账号删除进度" }).click()
  await expect(page.getByText(/^刚才未能核验进度/)).toBeVisible()
  await service.moveDeletions("completed")
  await page.getByRole("button", { name: "核验账号删除进度" }).click()
  await expect(page.getByText("账号、身份及关联媒体已删除")).toBeVisible()
  // Once the deletion is complete there is nothing left to ask, so the button goes away.
  await expect(page.getByRole("button", { name: "核验账号删除进度" })).toHaveCount(0)
})

test("the outcome reaches a member whose dead token has signed them out before it", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "settings" })
  // With all that a start asks for behind it, only the press below can meet the dead token.
  await service.untilListening(LIN)
  await waitUntilSettled(page)
  // Replaced at once, since a promise runs its executor immediately; the empty function merely
  // satisfies the type until then.
  let answer = () => {}
  const isDue = new Promise<void>((resolve) => {
    answer = resolve
  })
  await page.route("**/api/me/delete", async (route) => {
    // The request goes through first and the reply waits. The service has thus deleted the member
    // while the page still shows the deletion as pending.
    const response = await route.fetch()
    await isDue
    await route.fulfill({ response })
  })
  await pressDelete(page)
  await expect.poll(async () => (await service.members()).map(({ id }) => id)).not.toContain(LIN)
  await expect(page.getByText("正在受理删除…")).toBeVisible()
  // Changing a setting sends a request with the token of the deleted account, and its refusal
  // leads to the sign-in page before the outcome is known.
  await page.getByRole("radio", { name: "每月" }).click()
  await expect(page).toHaveURL(/\/sign-in$/)

  answer()
  await expect(page.getByText(/^删除请求已受理/)).toBeVisible()
  await expect(page.getByText(/^回执 · …/)).toBeVisible()
  // Being signed out early must not keep the late outcome from clearing the device.
  expect(await storedKeys(page)).not.toContain("kq_fast_siltpath:kq_welcomed_v2")
})

test("a deletion needs two presses, and one that fails changes nothing", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN, path: "settings" })
  await page.clock.install()
  await page.getByRole("button", { name: /^删除账号/ }).click()
  // The page's clock is under the test's control, so five seconds pass at once. The request for
  // confirmation lapses and the button returns to its first state, with nothing sent.
  await page.clock.runFor(5_000)
  await expect(page.getByRole("button", { name: /^删除账号/ })).toBeVisible()
  expect(await service.requests("/api/me/delete")).toHaveLength(0)

  // Three failures with three messages: one that may be retried for the same receipt, a plain
  // failure, and a service that was never reached.
  for (const [answer, text] of [
    [{ status: 503, body: { retryable: true } }, "暂时无法确认删除结果 · 请重试以恢复同一回执"],
    [{ status: 500 }, "账号删除失败 · 请重试"],
    [{ drop: "before" }, "无法连接删除服务 · 未确认删除任何数据"],
  ] as const) {
    await service.fail({ path: "/api/me/delete", ...answer })
    // Begins with the first of the two presses again, so the button must have returned to its
    // starting state after the previous failure.
    await pressDelete(page)
    await expect(page.getByText(text)).toBeVisible()
  }
  await expect(page).toHaveURL(/\/settings$/)
})

test("members can take their data along, and a refusal is not saved as their data", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "settings" })
  // The status says success but the body says no, so the page has to read the answer before it
  // offers a file.
  await service.fail({ path: "/api/me/export", status: 200, body: { ok: false } })
  await page.getByRole("button", { name: /^导出我的数据/ }).click()
  await expect(page.getByText("导出失败 · 稍后再试")).toBeVisible()

  // Waiting begins before the press, so that a quick download is not missed.
  const downloading = page.waitForEvent("download")
  await page.getByRole("button", { name: /^导出我的数据/ }).click()
  const download = await downloading
  expect(download.suggestedFilename()).toMatch(/^siltpath-data-\d{4}-\d\d-\d\d\.json$/)
  await expect(page.getByRole("button", { name: /^导出我的数据/ })).toBeEnabled()
})
