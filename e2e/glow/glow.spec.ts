/*
 * Follows a light from 林舟's pool to the member who receives it, and checks what the pool shows
 * when its read fails or the baseline is missing. The page doesn't tell who is a stranger or who
 * got the light, so two helpers ask the service directly. One has to run before the light is sent
 * and the other after it.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import type { ServiceControls } from "../support/controls"

const path = "glow-bottle"

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true })

/** The place in 林舟's pool of somebody who has yet to light them. */
async function placeOfStranger(service: ServiceControls): Promise<number> {
  // The inbox lists those whose light 林舟 has received, and the first pool member not in it is
  // taken. The place counts from 0 and is used with nth, so the page must list the pool in the
  // service's order. With nobody left it would be -1.
  const { token } = await service.token(LIN)
  const headers = { authorization: `Bearer ${token}` }
  const read = async (list: string) => (await fetch(`${service.url}/api/glow/${list}`, { headers })).json()
  const [{ pool }, { items }] = [await read("pool"), await read("inbox")]
  const lit = items.map(({ id }: { id: string }) => id)
  return pool.findIndex(({ id }: { id: string }) => !lit.includes(id))
}

/** Whose signature 林舟 has lit: nothing on the page tells. */
async function receiverOfLight(service: ServiceControls): Promise<string> {
  // The records are searched as text, so the two ids must stand side by side in this order. The
  // first match wins, and without one the result is empty.
  const records = JSON.stringify(await service.call("GET", "records"))
  return records.match(`"fromUserId":"${LIN}","toUserId":"([^"]+)"`)?.[1] ?? ""
}

test.beforeEach(({ service }) => service.reset("glow-pool"))

test("a light is returned from the drawer, and both members reach one thread", { tag: "@road" }, async ({
  openApp,
  service,
}) => {
  const lin = await openApp({ as: LIN, path })
  await expect(lin.getByText("3 收到亮灯 · 0 双向")).toBeVisible()
  await expectAccessible(lin, "glow pool")
  const place = await placeOfStranger(service)
  await lin.getByTestId("glow-candidate").nth(place).getByRole("button", { name: "亮灯" }).click()
  // Eight are left, at places 0 to 7. Whoever stood at place 8 before has no such place now, so
  // the check below takes 7 instead.
  await expect(lin.getByText("8 位候选")).toBeAttached()
  // The list was read again, and the page has kept its place.
  await expect(lin.getByTestId("glow-candidate").nth(Math.min(place, 7))).toBeInViewport()

  const receiver = await openApp({ as: await receiverOfLight(service), path })
  // The second tap lands where the drawer has a button that unlocks both members' names.
  await button(receiver, /^亮灯查阅/).dblclick({ delay: 60 })
  await expectAccessible(receiver, "glow drawer")
  // Had the second tap been taken by the drawer's button, the name would stand here already.
  await expect(receiver.locator("body")).not.toContainText("林舟")
  await button(receiver, /我也对 ta 亮灯/).click()
  await expect(receiver.getByText("名片已解锁")).toBeVisible()
  await expectAccessible(receiver, "glow celebration")
  await button(receiver, "进私聊 →").click()
  await expect(receiver.getByRole("heading", { name: "林舟" })).toBeVisible()
  await receiver.getByPlaceholder("写一条消息…").fill("原来是你")
  await button(receiver, "发送").click()

  // Only the last part of the address changes, so the page stays on the same service and signed in
  // as 林舟.
  await lin.goto(lin.url().replace(path, "dm"))
  await lin.getByText("原来是你").click()
  await expect(lin).toHaveURL(receiver.url())
})

test("a failed read never shows an empty pool, and without the baseline no light is sent", async ({
  openApp,
  service,
}) => {
  // The status is 200 and only the body says no, so the page has to look at ok as well.
  await service.fail({ path: "/api/glow/pool", delayMs: 300, status: 200, body: { ok: false } })
  const xu = await openApp({ as: XU, path })
  await expect(xu.getByText("候选池暂时没读出来；这不代表池里没有人。")).toBeVisible()
  // This rules out any count, a "0 位" as much as the "10 位围观" that follows the second read.
  await expect(xu.locator("body")).not.toContainText(/\d 位/)
  await button(xu, "重新读取").click()
  await expect(xu.getByText("10 位围观")).toBeVisible()
  await button(xu, "基线后亮").first().click()
  await expect(xu.getByText("先完成 5 套基线测评 · 才能亮灯")).toBeVisible()
  expect(await service.requests("/api/glow/light")).toEqual([])
})
