/*
 * Exercises the people search: the directory shown for an empty field, the answers to a query, the
 * filters, the member's own entry and the ways out. Tests open it through one helper that returns
 * the focused field, and build made-up answers from another. Faults on the service hold, delay or
 * replace an answer, so a test decides what arrives and when. One test also calls the service
 * directly as another member, to compare what the page claims with what that member finds.
 */
import type { Page } from "@playwright/test"
import { expect, LIN, test } from "../support/app"
import { closeByEscape } from "../support/closeByEscape"

/**
 * The given fields are spread last and so win over the defaults: found("远校", { school: "北大" }) is
 * at 北大, not zu. Without a tier given, the entry has none.
 */
const found = (name: string, fields: object = {}) => ({
  id: `u-${name}`,
  name,
  school: "zu",
  tags: [],
  ...fields,
})
const person = (page: Page, name: string) => page.getByRole("button", { name })

async function openSearch(page: Page) {
  await page.getByRole("button", { name: "搜索", exact: true }).click()
  const field = page.getByPlaceholder("搜圈子里的人 · 名字 / 公司 / 方向")
  // Focus shows that the search is open and ready for typing, so callers can go on at once.
  await expect(field).toBeFocused()
  return field
}

test("a member finds somebody, and leaves by keyboard to where they were", { tag: "@road" }, async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  const field = await openSearch(page)
  await expect(person(page, "许念安")).toBeVisible()
  await expect(page.getByText("你 · 已露面")).toBeVisible()

  // While the answer is held, the list already leaves out one person and keeps another, so what it
  // shows cannot have come from that answer.
  await service.fail({ path: "/api/search", isHeld: true })
  await field.fill("纪录片")
  await expect(person(page, "沈知夏")).toHaveCount(0)
  await expect(person(page, "许念安")).toBeVisible()
  await expect(page.getByText("搜索中…")).toBeVisible()
  await service.endFaults()
  await expect(page.getByText("搜索中…")).toHaveCount(0)
  await expect(person(page, "许念安")).toBeVisible()

  await closeByEscape(page)
  await expect(field).toHaveCount(0)
  // Focus must be back on the button that opened the search, because the Enter below relies on it
  // to open the search again.
  await expect(page.getByRole("button", { name: "搜索", exact: true })).toBeFocused()

  await page.keyboard.press("Enter")
  // The earlier query is gone, so a reopened search starts from the directory.
  await expect(field).toHaveValue("")
  await person(page, "许念安").click()
  await expect(page).toHaveURL(/\/profile\/u-xu-nian-an\?from=search$/)
  await expect(field).toHaveCount(0)
})

test("a member who can't be found yet is led to what is missing", async ({ openApp }) => {
  const page = await openApp({ as: "u-he-xiao-man" })
  await openSearch(page)
  await expect(page.getByRole("group", { name: "你暂未露面，画像 14%，差 1 项" })).toBeVisible()
  await page.getByRole("button", { name: "填基础名片 →" }).click()
  await expect(page).toHaveURL(/\/card-edit\?section=basics$/)
})

test("the member's own entry says what the others find, also in shadow", async ({ openApp, service }) => {
  const HAN = "u-han-mu-yang"
  // Calls the service from the test itself with a fresh token for the given member, apart from any
  // page's session. It returns the parsed JSON.
  const callAs = async (memberId: string, path: string, body?: object) => {
    const headers = {
      Authorization: `Bearer ${(await service.token(memberId)).token}`,
      "Content-Type": "application/json",
    }
    // Without a body this is undefined, and spreading undefined adds nothing, so fetch sends a
    // GET. With one it becomes a POST of that JSON.
    const write = body && { method: "POST", body: JSON.stringify(body) }
    return (await fetch(service.url + path, { headers, ...write })).json()
  }
  const whatLinFinds = async () => (await callAs(LIN, "/api/search?q=韩沐阳")).results

  const page = await openApp({ as: HAN })
  await openSearch(page)
  await expect(page.getByText("画像 42% · 船长在这张列表里能搜到你")).toBeVisible()
  expect(await whatLinFinds()).toMatchObject([{ id: HAN }])

  await callAs(HAN, "/api/me/shadow", { enable: true, days: 30 })
  // Shadow mode was switched on outside this page, so the page is loaded again to learn of it.
  await page.reload()
  await openSearch(page)
  await expect(page.getByText("影子模式开着 · 谁也搜不到你")).toBeVisible()
  expect(await whatLinFinds()).toEqual([])
  await page.getByRole("button", { name: "影子模式 →" }).click()
  await expect(page).toHaveURL(/\/profile\/me$/)
})

test("only the latest search tells who was found", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  const field = await openSearch(page)
  const asked = () => service.requests("/api/search")
  const results = (name: string) => ({ status: 200, body: { results: [found(name)] } })
  // The first query's answer names 张早 and is held, so that it can be released after the second
  // query's.
  await service.fail({ path: "/api/search", isHeld: true, ...results("张早") })
  const lateAnswer = page.waitForResponse(
    // Other answers may have no body to read.
    async (answer) => answer.url().includes("/api/search") && (await answer.text()).includes("张早"),
  )
  await field.fill("张")
  // The first query must have reached the service before the next fault is set, or it could be
  // given the answer meant for the second.
  await expect.poll(async () => (await asked()).length).toBe(1)
  await service.fail({ path: "/api/search", delayMs: 50, ...results("张三") })
  await field.fill("张三")
  await expect(person(page, "张三")).toBeVisible()
  // This lets the outdated answer go while the newer one is already on screen.
  await service.endFaults()
  await lateAnswer
  // The page gets a moment to act on the late answer. Checked at once, the list could pass before
  // a wrong update was drawn.
  await page.waitForTimeout(300)
  await expect(person(page, "张三")).toBeVisible()
  await expect(person(page, "张早")).toHaveCount(0)
  // One request for 张 and one for 张三: the outdated query was not asked again.
  expect(await asked()).toHaveLength(2)
})

test("filters narrow the answer, thin profiles stand apart, and nobody is said in words", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  const field = await openSearch(page)
  const results = [
    found("周全", { tier: "A" }),
    found("薄片", { tier: "B" }),
    found("远校", { school: "北大" }),
  ]
  // The answer contains someone from another school although a school filter is set, so the page
  // has to drop that entry itself.
  await service.fail({ path: "/api/search", status: 200, body: { results } })
  await page.getByRole("button", { name: "按zu筛选" }).click()
  await expect(person(page, "薄片")).toContainText("档案待完善")
  await expect(page.getByRole("heading", { name: "圈子里还在熟悉 · 档案待完善" })).toBeVisible()
  await expect(person(page, "远校")).toHaveCount(0)
  // Choosing a filter asks the service even with nothing typed, so q is sent empty.
  expect((await service.requests("/api/search")).at(-1)?.path).toBe("/api/search?q=&school=zu")

  await field.fill("没有 这个人")
  await expect(page.getByText("没找到「没有 这个人」")).toBeVisible()
  await page.getByRole("button", { name: "清除筛选" }).click()
  await field.fill("")
  await expect(person(page, "许念安")).toBeVisible()
})

test("a failed directory and a failed search say so and can be tried again", async ({ openApp, service }) => {
  await service.fail({ path: "/api/members", status: 400 })
  const page = await openApp({ as: LIN })
  const field = await openSearch(page)
  // Locators look the page up at each use, so this notice and its retry button serve for the
  // directory's failure and later for the search's.
  const notice = page
    .getByRole("alert")
    .filter({ hasText: "没搜出来 · 这不代表圈子里没有人 · 只是这次没读到" })
  const retry = notice.getByRole("button", { name: "重试" })
  await expect(notice).toBeVisible()

  // An answer with no results is not a failure: it gets its own words and no alert is expected.
  await service.fail({ path: "/api/search", status: 200, body: { results: [] } })
  await field.fill("许念安")
  await expect(page.getByText("没找到「许念安」")).toBeVisible()
  // Emptying the field returns to the directory, which has not loaded yet, so this retry has to
  // fetch the members.
  await field.fill("")
  await retry.click()
  await expect(person(page, "许念安")).toBeVisible()

  await service.fail({ path: "/api/search", status: 400 })
  await field.fill("许念")
  await expect(notice).toBeVisible()
  await retry.click()
  await expect(person(page, "许念安")).toBeVisible()
})
