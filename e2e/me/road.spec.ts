/*
 * Follows one acquaintance between two members in a single long test: sign-up, a card filled from
 * pasted text, a poke, a conversation, a past meetup and the badge it leaves. The steps share two
 * browsers and the service's state, so each builds on what came before and their order matters.
 * The name pasted in the first step must stay out of the other member's visitor list, yet show on
 * her badge once they have met.
 */
import type { Page } from "@playwright/test"
import { expect, test, XU } from "../support/app"
import { signUp } from "../support/signUp"

const NAME = "江望舒"

const press = (page: Page, name: string | RegExp) => page.getByRole("button", { name }).first().click()
const follow = (page: Page, name: string | RegExp) => page.getByRole("link", { name }).click()
const openTab = (page: Page, name: RegExp) => page.getByRole("tab", { name }).click()

test("from a newcomer's blank card to a memory that two members share", { tag: "@road" }, async ({
  openApp,
  service,
}) => {
  // Triples the time limit, since the whole road runs as one test.
  test.slow()
  const newcomer = await openApp()

  await test.step("the newcomer signs in and fills the card from a pasted text", async () => {
    await signUp(newcomer, service, "wangshu@zur.example")
    await openTab(newcomer, /^我$/)
    await expect(newcomer.getByText("一步即达")).toBeVisible()

    await openTab(newcomer, /^聊$/)
    await press(newcomer, "上传资料让 AI 帮你填个人介绍")
    await press(newcomer, /粘一段文字/)
    await newcomer
      .getByPlaceholder(/^例如：我在字节/)
      .fill(`姓名：${NAME}\n公司：潮汐实验室\n标签：海洋，纪录片`)
    await press(newcomer, "让 AI 读这段")
    await press(newcomer, "写入我的个人介绍")
    await expect(newcomer.getByText("已写入你的个人介绍 ✓")).toBeVisible()
  })

  await test.step("the voyage's first stage is done", async () => {
    await openTab(newcomer, /^我$/)
    await expect(newcomer.getByRole("link", { name: "打开出航地图" }).getByText("AI 替你开口")).toBeVisible()
    await follow(newcomer, "打开出航地图")
    // The exact match keeps longer texts that contain the same word out of the count, so one
    // reached stage means one element.
    await expect(newcomer.getByText("已抵达", { exact: true })).toHaveCount(1)
    await newcomer.goBack()
  })

  await test.step("they find another member and poke her", async () => {
    await press(newcomer, /^搜索$/)
    await press(newcomer, "许念安")
    await press(newcomer, "👋 戳一下")
    await expect(newcomer.getByRole("button", { name: "已戳 ✓" })).toBeVisible()
  })

  const xu = await openApp({ as: XU, path: "me" })

  await test.step("she sees a visitor without a name, and waves back", async () => {
    // Listening starts before the click, or a quick answer could pass unnoticed and the wait below
    // would hang.
    const list = xu.waitForResponse(/\/api\/profile\/visitors$/)
    await follow(xu, "1 位新访客看过你")
    // Looks at the raw answer rather than the page: a name that is sent but not drawn would still
    // give the visitor away.
    expect(await (await list).text()).not.toContain(NAME)
    await press(xu, "回个招呼")
    await expect(xu).toHaveURL(/\/web\/dm\/./)
    await newcomer.goto(`${service.url}/web/dm`)
    await newcomer.getByTestId("dm-list").getByText("许念安").click()
    // Equal addresses show that both sides landed in one thread, not in two parallel ones.
    await expect(newcomer).toHaveURL(xu.url())
  })

  await test.step("they meet, and she notes how it went", async () => {
    await xu.getByRole("radio", { name: "✎ 自定义" }).click()
    // A date in the past brings up the question of how it went without any waiting.
    await xu.getByPlaceholder("2026-07-05 14:30").fill("2024-01-13 14:30")
    await xu.getByPlaceholder(/^地点/).fill("荷塘边")
    await press(xu, "约定 · 让对方也看到")
    await xu.getByRole("radio", { name: "🙌 很棒" }).click()
    await press(xu, "存这一笔")
    await expect(xu.getByText("已记下 · 共同回忆 +1 ⚓")).toBeVisible()
  })

  await test.step("both have the badge, and timeline and report tell of it", async () => {
    await xu.goto(`${service.url}/web/me`)
    await expect(xu.getByRole("link", { name: `见过面 ${NAME} 荷塘边` })).toBeVisible()
    await expect(xu.getByText("新访客看过你")).toBeHidden()
    await follow(xu, /^个人航迹/)
    await expect(xu.getByText(`和${NAME}留下一枚徽章`)).toBeVisible()

    await newcomer.goBack()
    await openTab(newcomer, /^我$/)
    await newcomer.getByRole("button", { name: "刷新" }).click()
    await expect(newcomer.getByRole("link", { name: "见过面 许念安 荷塘边" })).toBeVisible()
    await follow(newcomer, /^季度航海报告/)
    await expect(newcomer.getByText(/你和许念安真的见了面，1 枚徽章/)).toBeVisible()
  })
})
