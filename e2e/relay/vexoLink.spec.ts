/*
 * Opens course links that arrive from another product and follows the handoff they carry through
 * sign-in, search and return. linkTo builds the address, the page turns it into relay writes, and
 * relayWrites shows which of them reached the service. Both tests count the previews, since a link
 * must not be previewed again on a later render or after signing in.
 */
import { expect, LIN, test } from "../support/app"
import { confirmByTap } from "../support/confirmByTap"
import { signInByPhone } from "../support/signInByPhone"
import { press, relayWrites, sheetOf } from "./sheet"

const HANDOFF = "3f2b8c1e-7a4d-4e9b-8c55-0d6f1a2b3c4d"
/**
 * It has a query of its own, which must survive the way back; the receipt is added behind it as a
 * fragment.
 */
const PLANNER = "https://vexo.example/schedules/?semester=spring"
const GOAL = "ask_course_experience"

/**
 * The item and the goal each appear under two names. URLSearchParams encodes the return address,
 * so its own question mark and equals sign stay inside one value.
 */
const linkTo = (item: string) =>
  `courses?${new URLSearchParams({
    from: "vexo",
    c: "relay",
    item,
    relayGoal: GOAL,
    handoff: HANDOFF,
    entity: item,
    intent: GOAL,
    sourceProduct: "vexo",
    returnUrl: PLANNER,
  })}`

test("a link opened before signing in previews its course once, and leads back with a receipt", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ path: linkTo("vexo:course:econ") })
  await press(page, /^问真实修课经验/)
  await signInByPhone(page, service, LIN)
  await press(page, "开始找修课前辈 · 30天")
  // It comes up where the first press was.
  await confirmByTap(sheetOf(page).getByRole("button", { name: "暂停这次寻找" }))
  await expect(page.getByText("已暂停 · 不再匹配")).toBeVisible()
  expect((await relayWrites(service)).map(({ mode, handoff }) => [mode, handoff.id])).toEqual([
    ["preview", HANDOFF],
    ["activate", HANDOFF],
    ["pause", HANDOFF],
  ])

  // The link opens a new tab, which a route on the page alone would not cover, so the context
  // answers for the planner.
  await page.context().route("https://vexo.example/**", (route) => route.fulfill({ body: "" }))
  // Listening starts before the click, or a quickly opened tab could be missed.
  const opened = page.context().waitForEvent("page")
  await sheetOf(page).getByRole("link", { name: "回到 Vexo.|闸 继续排课" }).click()
  await expect(await opened).toHaveURL(/\/schedules\/\?semester=spring#relayReceipt=mr1\.[\w-]+\.[\w-]+$/)

  await press(page, "关闭")
  await expect(sheetOf(page)).toHaveCount(0)
  await expect(page.getByText("先确认双方都想做同一件事，再认识")).toHaveCount(1)
})

test("a member's link previews once; one to an unknown course opens nothing", async ({
  openApp,
  service,
}) => {
  const known = await openApp({ as: LIN, path: linkTo("vexo:course:econ") })
  await expect(known.getByText("预览 · 尚未发布")).toBeVisible()

  const unknown = await openApp({ as: LIN, path: linkTo("vexo:course:nowhere") })
  await expect(unknown.getByText(/^系统不会用课程名猜 ID/)).toBeVisible()
  await expect(sheetOf(unknown)).toHaveCount(0)
  // The writes of both pages are counted together, so a single entry proves that the unknown
  // course wrote nothing.
  expect(await relayWrites(service)).toMatchObject([{ itemId: "vexo:course:econ", mode: "preview" }])
})
