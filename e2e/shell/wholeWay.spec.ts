/*
 * Follows one account from sign-up to deletion, with XU as the other member in a second page. The
 * steps share both pages and the state of the service, so each needs those before it: the card
 * leads to a match, the invitation to a thread, the thread to a meetup, and the meetup to notes.
 * Before the deletion XU's exported data must hold traces of the newcomer, and afterwards neither
 * the export nor XU's screens may show any.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expect, test, XU } from "../support/app"
import { confirmByTap } from "../support/confirmByTap"
import { followToast } from "../support/followToast"
import { answerAll } from "../support/personaTest"
import { signUp } from "../support/signUp"

const NAME = "江望舒"
const FILM_ROW = "activity-row-tolva:activity:ferry-film"
/**
 * This place and the message below, like the name, are searched for after the deletion, so they
 * must not come into XU's data from any other source.
 */
const PLACE = "大讲堂东侧窗口"
const MESSAGE = "我带两张票，门口见。"
const FIRST_QUESTION = "帮我在圈子里找几个值得认识的人"
/**
 * 259,200,000 ms, which carries the clock past a meetup set for 14:30 tomorrow.
 */
const THREE_DAYS_MS = 3 * 24 * 3_600_000

/**
 * Playwright applies exact to names given as strings and ignores it for patterns, so "发送" has to
 * be the whole name while /刷新/ may match a part of it.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true })
const press = (page: Page, name: string | RegExp) => button(page, name).click()
const refresh = (page: Page) => press(page, /刷新/)
const composer = (page: Page) => page.getByRole("textbox").last()
const badge = (page: Page) => page.getByRole("link", { name: `见过面 ${NAME}` })
const newVisitor = (page: Page) => page.getByText("1 位新访客看过你")

async function openTab(page: Page, name: RegExp): Promise<void> {
  await page.getByRole("tab", { name }).click()
  // What is still being read and drawn would move a button away under the next press.
  await waitUntilSettled(page)
}

async function askForCompany(page: Page): Promise<void> {
  await openTab(page, /^逛$/)
  await page.getByTestId(FILM_ROW).getByRole("button", { name: "找同行" }).click()
  await page.getByRole("checkbox", { name: "我确认已满18周岁" }).click()
  await press(page, "开始找同行的人 · 14天")
  await expect(page.getByText("已开启 · 正在匹配")).toBeVisible()
}

test("a new member's whole way, from the landing page to an account that leaves nothing behind", async ({
  openApp,
  service,
}) => {
  // Triples the time limit, as this one test does the work of several.
  test.slow()
  const newcomer = await openApp({ isFirstRun: true })
  const xu = await openApp({ as: XU })

  await test.step("sign-up and card", async () => {
    await signUp(newcomer, service, "wangshu@zur.example")
    await expect(composer(newcomer)).toHaveValue(FIRST_QUESTION)
    await openTab(newcomer, /^我$/)
    await press(newcomer, "改名片资料")
    await newcomer.getByLabel("姓名 *").fill(NAME)
    await newcomer.getByLabel("公司 / 机构").fill("潮汐实验室")
    await newcomer.getByLabel("方向 / 角色").fill("海洋观测")
    // The tag 纪录片 matters later: the card that answers the first question must say that both
    // members have it.
    await newcomer.getByLabel("方向标签（空格分隔）").fill("海洋 纪录片")
    await press(newcomer, "只存")
    await expect(button(newcomer, `${NAME} · 改名片资料`)).toBeVisible()
  })

  await test.step("a persona test", async () => {
    await openTab(newcomer, /^聊$/)
    await newcomer.getByText("ATLAS CARD · PORTRAIT").click()
    await newcomer.getByTestId("atlas-mode-pending").click()
    await newcomer.getByTestId("result-wall-card-02").click()
    const { title } = await answerAll(newcomer, "dinner", 0)
    await expect(newcomer.getByText(`${title} · 人格航图`)).toBeVisible()
    await press(newcomer, "完成 ✓")
    await press(newcomer, "返回")
    await expect(newcomer.getByText("画像 46% · 约 90 秒")).toBeVisible()
  })

  await test.step("the question that waits in the composer brings people", async () => {
    // The question has been waiting since sign-up. It must have survived the card and the persona
    // test unchanged, as it is now sent without being typed again.
    await expect(composer(newcomer)).toHaveValue(FIRST_QUESTION)
    await press(newcomer, "发送")
    await expect(newcomer.getByTestId("intent-card")).toContainText("你们的名片上都有「纪录片」")
  })

  await test.step("an invitation to a film that both want company for", async () => {
    // XU asks first, so that there is already a candidate when the newcomer opens the list.
    await askForCompany(xu)
    await press(xu, /^关闭/)
    await askForCompany(newcomer)
    await press(newcomer, /^查看候选/)
    await press(newcomer, "🎟 发同行邀请")

    await openTab(xu, /收件/)
    await expect(xu.getByText(NAME).first()).toBeVisible()
    await press(xu, /^接受/)
    await followToast(xu, "已接受 · 开始私聊 →")
  })

  await test.step("they agree on a meetup", async () => {
    await press(newcomer, "关闭 ✕")
    await openTab(newcomer, /私信/)
    await newcomer.getByTestId("dm-list").getByText("许念安").click()
    await newcomer.getByPlaceholder("写一条消息…").fill(MESSAGE)
    await press(newcomer, "发送")
    // XU's page has been in this thread since the toast, so the message has to appear there
    // without a reload.
    await expect(xu.getByTestId("dm-messages").getByText(MESSAGE)).toBeVisible()
    await newcomer.getByRole("radio", { name: "明天 14:30" }).click()
    await newcomer.getByPlaceholder(/^地点/).fill(PLACE)
    // Here the newcomer only proposes, and the meetup is agreed once XU confirms it on the other
    // page.
    await press(newcomer, "发出提议 · 等对方确认")
    await press(xu, "确认 · 到时见")
    await expect(newcomer.getByText(/^✓ 已约定/)).toBeVisible()
  })

  await test.step("three days later both note how it went, and the newcomer reflects", async () => {
    await service.setClock(Date.now() + THREE_DAYS_MS)
    for (const page of [xu, newcomer]) {
      await page.reload() // A page takes the service's time as it loads.
      await waitUntilSettled(page)
      await page.getByRole("radio", { name: "🙌 很棒" }).click()
      await press(page, "存这一笔")
      await expect(page.getByText(/^✓ 你已记/)).toBeVisible()
    }
    await newcomer.getByText("给自己留一句回声 →").click()
    await newcomer.getByRole("radio", { name: "这次我发现了什么：比预想更喜欢" }).click()
    await newcomer.getByRole("radio", { name: "接下来想怎么走：再来一次" }).click()
    await press(newcomer, "保存经历回声")
    await expect(newcomer.getByText("回声已保存")).toBeVisible()
    await press(newcomer, "完成经历回声")

    await press(xu, /返回/)
    await openTab(xu, /^我$/)
    // The badge and the visitor line are seen here first, so that their absence after the deletion
    // means something.
    await expect(badge(xu)).toBeVisible()
    await expect(newVisitor(xu)).toBeVisible()
  })

  // Asks the service afresh at each call, so the same function gives the state before and after
  // the deletion.
  const exportOfXu = async () => {
    const headers = { Authorization: `Bearer ${(await service.token(XU)).token}` }
    return (await fetch(`${service.url}/api/me/export`, { headers })).text()
  }
  // The id has to be looked up now, while the member can still be found by name.
  const { id } = (await service.members()).find(({ name }) => name === NAME)!
  // The four texts are joined with | and not escaped, so a special character such as ? in one of
  // them would change the pattern. One hit is enough for the check before the deletion, while the
  // check after it fails on any hit.
  const traces = new RegExp([NAME, id, PLACE, MESSAGE].join("|"))
  expect(await exportOfXu()).toMatch(traces)

  await test.step("the newcomer deletes the account", async () => {
    await press(newcomer, /返回/)
    await openTab(newcomer, /^我$/)
    await newcomer.getByRole("link", { name: /设置/ }).click()
    await press(newcomer, /^删除账号/)
    await confirmByTap(button(newcomer, /^再点一次确认/))
    await expect(newcomer.getByText(/^删除请求已受理/)).toBeVisible()
  })

  await test.step("the other member keeps nothing of them", async () => {
    expect(await exportOfXu()).not.toMatch(traces)
    // The page still shows what it read before the deletion, so it has to read again before
    // anything can be missing.
    await refresh(xu)
    await expect(badge(xu)).toBeHidden()
    await expect(newVisitor(xu)).toBeHidden()

    await openTab(xu, /私信/)
    await refresh(xu)
    await expect(xu.getByText(MESSAGE)).toHaveCount(0)
    await openTab(xu, /收件/)
    await refresh(xu)
    // An inbox that is still empty would also contain no traces, so the test first waits until a
    // part of it is drawn.
    await expect(xu.getByRole("tab", { name: /通知/ })).toBeVisible()
    await expect(xu.getByText(traces)).toHaveCount(0)
  })
})
