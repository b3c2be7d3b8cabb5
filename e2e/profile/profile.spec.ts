/*
 * Tests what members see and do on one another's profiles: poking, inviting for coffee, hiding,
 * blocking, and opening a profile without being signed in. Where an action concerns two people, a
 * second page or a direct call to the service shows the other side. Several tests reload or count
 * requests, to tell a stored result from one that is merely on the screen, and a single action
 * from a repeated one.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { confirmByTap } from "../support/confirmByTap"
import { followToast } from "../support/followToast"
import { signInByPhone } from "../support/signInByPhone"

/**
 * A string matches any part of a name. Where one label lies within another, the tests ask for an
 * exact match instead.
 */
const button = (page: Page, name: string) => page.getByRole("button", { name })

async function openFromSearch(page: Page, name: string): Promise<void> {
  await page.getByRole("button", { name: "搜索", exact: true }).click()
  // The name may be on several buttons, and a click on more than one match would fail.
  await button(page, name).first().click()
}

test("a poke is answered by a wave to a masked visitor, and both have the thread", { tag: "@road" }, async ({
  openApp,
}) => {
  const lin = await openApp({ as: LIN, path: `profile/${XU}`, textSize: "xl" })
  await button(lin, "👋 戳一下").waitFor()
  await expectAccessible(lin, "profile")
  await button(lin, "👋 戳一下").click()
  await expect(button(lin, "已戳 ✓")).toBeVisible()

  const xu = await openApp({ as: XU, path: "echo", textSize: "xl" })
  await expect(xu.getByText("戳了你一下")).toBeVisible()
  await expectAccessible(xu, "echo")
  await button(xu, "1 位新访客").click()
  await expect(xu.getByText("1 位同学看过你的画像")).toBeVisible()
  // The visitor is counted but not named: Lin's name must not appear anywhere in the list.
  await expect(xu.getByTestId("visitors")).not.toContainText("林舟")
  await expectAccessible(xu, "visitors")
  await button(xu, "回个招呼").click()
  await expect(xu).toHaveURL(/\/web\/dm\/./)

  await button(lin, "✨ 共鸣").click()
  await button(lin, "你们互相有回应 · 直接私信").click()
  // Both end on the same address, so poke and wave opened one thread and not one for each side.
  await expect(lin).toHaveURL(xu.url())
})

test("coffee asked for offline arrives once, and its toast leads to the one inbox", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "chat" })
  await openFromSearch(page, "许念安")
  const coffee = page.getByRole("button", { name: /直接约咖啡|直接发出/ })
  await coffee.waitFor()
  // The first three sends are lost, which makes the page keep the invitation and promise to send
  // it later.
  await service.fail({ path: "/api/meetup", drop: "before", times: 3 })
  await coffee.click()
  await followToast(page, "暂时离线 · 联网后自动补发给 许念安")
  await expect(page).toHaveURL(/\/web\/inbox\?tab=out$/)
  // Hidden tabs are counted too, so a second inbox left behind the visible one would make this 2.
  await expect(page.getByRole("tab", { name: "我", exact: true, includeHidden: true })).toHaveCount(1)

  await page.reload()
  const xu = await openApp({ as: XU, path: "inbox" })
  // Exactly one: the reload neither lost the waiting invitation nor sent it twice.
  await expect(xu.getByText(/^念安你好，我是林舟/)).toHaveCount(1)
})

test("the invitation is in reach from the start, and a second tap on a picture sends none", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: `profile/${XU}` })
  const coffee = page.getByRole("button", { name: /直接约咖啡|直接发出/ })
  await expect(coffee).toBeInViewport({ ratio: 1 })
  await button(page, "查看 许念安 的头像").click()
  await page.getByText("点击空白处关闭").waitFor()
  const { x, y } = (await coffee.boundingBox()) ?? { x: 0, y: 0 }
  // The enlarged picture lies over the coffee button here. The first click closes it and the
  // second lands where the button is, yet must not press it.
  await page.mouse.dblclick(x + 20, y + 20, { delay: 60 })
  await expect(page.getByText("点击空白处关闭")).toHaveCount(0)
  await coffee.click()
  await expect(page.getByText(/^已送达 许念安/)).toBeVisible()
  // The one request comes from the deliberate click above. A leak from the double click would make
  // it two.
  expect(await service.requests("/api/meetup", "POST")).toHaveLength(1)

  await page.getByText("⊘ 拉黑此用户").scrollIntoViewIfNeeded()
  await expect(button(page, "✓ 已送达")).toHaveCount(1)
})

test("shadow hides a member from another's search, and still shows on reopening", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "profile/me", textSize: "xl" })
  await button(page, "开启影子模式").waitFor()
  await expectAccessible(page, "own profile")
  await button(page, "开启影子模式").click()
  await expect(page.getByText("潜水中")).toBeVisible()

  const { token } = await service.token(XU)
  // Search is asked as the other member, since shadow mode is about what others can find.
  const found = await fetch(`${service.url}/api/search?q=林舟`, {
    headers: { Authorization: `Bearer ${token}` },
  })
  expect((await found.json()).results).toEqual([])

  await button(page, "关闭 ✕").click()
  await expect(page).toHaveURL(/\/web\/me$/)
  // The switch is on another screen than the button that was pressed, so both must show the same
  // state.
  await expect(page.getByRole("switch", { name: /影子模式/ })).toBeChecked()
})

test("a block shows in the blocklist at once, and two taps lift it", async ({ openApp }) => {
  const page = await openApp({ as: LIN, path: "blocklist", textSize: "xl" })
  await expect(page.getByText("你还没有拉黑任何人")).toBeVisible()
  await openFromSearch(page, "许念安")
  await button(page, "拉黑此用户").click()
  // Without the exact match, "拉黑" would also find "拉黑此用户".
  await page.getByRole("button", { name: "拉黑", exact: true }).click()

  // The blocklist was opened while empty and isn't reloaded here, so it has to take in the new
  // block by itself.
  await expect(page.getByText("你拉黑了 1 位同学")).toBeVisible()
  await button(page, "解除拉黑").click()
  await expectAccessible(page, "blocklist")
  await page.reload()
  // A quick double tap may only bring up the question. The confirming button must still be there
  // for the next line.
  await button(page, "解除拉黑").dblclick()
  await confirmByTap(button(page, "再点一次确认解除"))
  await expect(page.getByText("你还没有拉黑任何人")).toBeVisible()
})

test("a visitor sees a sample in place of their own card, and signs in for the lists", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ path: "profile/me" })
  await expect(page.getByText("示例画像 · 登录后自动显示真实资料")).toBeVisible()
  await page.goto(`${service.url}/web/visitors`)
  await expect(page).toHaveURL(/\/web\/sign-in/)
})

test("a stranger with a member's link sees a sample, and after signing in the member", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ path: `profile/${XU}` })
  await expect(page.getByText("示例画像 · 登录后自动显示真实资料")).toBeVisible()
  await expect(page.getByTestId("profile")).not.toContainText("许念安")
  // A stranger must not be offered actions that need an account.
  for (const name of ["记下来", "👋 戳一下", "⊘ 拉黑此用户"]) await expect(button(page, name)).toHaveCount(0)
  await expectAccessible(page, "a stranger's profile")

  await button(page, "登录后认识这位同学 →").click()
  await signInByPhone(page, service, LIN)
  // Signing in leads back to the profile that the link named, not to a general start page.
  await expect(page).toHaveURL(new RegExp(`/web/profile/${XU}$`))
  await expect(page.getByRole("heading", { name: "许念安" })).toBeVisible()
  await expect(button(page, "👋 戳一下")).toBeVisible()
})
