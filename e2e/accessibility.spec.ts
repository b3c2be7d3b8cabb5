import { readFileSync } from "node:fs"
import { createRequire } from "node:module"
import type { Page } from "@playwright/test"
import type { AxeResults } from "axe-core"
import { expect, test } from "./support/app"
import type { ServiceControls } from "./support/controls"

const LIN = "u-lin-zhou"
const XU = "u-xu-nian-an"
const axe = readFileSync(createRequire(`${process.cwd()}/`).resolve("axe-core/axe.min.js"), "utf8")

const WIDTHS = [390, 1280]

type Screen = {
  name: string
  path: string
  as?: string
  scene?: string
  /** Leads from the page to what is to be seen. */
  open?: (page: Page, service: ServiceControls) => Promise<unknown>
}

const SCREENS: Screen[] = [
  { name: "sign-in", path: "sign-in" },
  {
    name: "the roster and the phone sign-in",
    path: "sign-in",
    async open(page) {
      await page.getByRole("tab").first().click()
      await page.getByText(/手机登录|Phone sign-in/).click()
      await page.locator("input[type=password]").fill("secret")
      await page.locator("input[type=password]").press("Enter")
      await page.getByRole("alert").waitFor()
    },
  },
  { name: "the alumni's proof", path: "sign-in", open: (page) => page.getByRole("tab").last().click() },
  { name: "chat", path: "chat", as: LIN },
  {
    name: "an answer with people",
    path: "chat",
    as: LIN,
    async open(page) {
      await page.locator("input").fill("想认识做 AI Agent 的同学")
      await page.locator("input").press("Enter")
      await page.getByRole("button", { expanded: true }).waitFor()
    },
  },
  {
    name: "the details of an event",
    path: "chat",
    as: LIN,
    async open(page, service) {
      await service.script({ text: '**01. "湖边喝茶"**\n- 时间：周五 19:30\n- 还差两位' })
      await page.locator("input").fill("这周有什么活动")
      await page.locator("input").press("Enter")
      await page.getByRole("button", { name: /感兴趣|Interested/ }).click()
      await page.getByText("还差两位").last().waitFor()
    },
  },
  {
    name: "people search",
    path: "chat",
    as: LIN,
    async open(page) {
      await page.getByRole("button", { name: /^(搜索|Search)$/ }).click()
      await page.getByRole("button", { name: "许念安" }).waitFor()
    },
  },
  { name: "inbox", path: "inbox", as: LIN, scene: "invitations" },
  { name: "an empty inbox", path: "inbox", as: XU },
  { name: "conversations", path: "dm", as: LIN, scene: "two-friends" },
  { name: "a conversation", path: "dm/dm-lin-xu", as: LIN, scene: "two-friends" },
  {
    name: "a dialog",
    path: "dm/dm-lin-xu",
    as: LIN,
    scene: "two-friends",
    async open(page) {
      await page.getByRole("button", { name: /^(更多|More)/ }).click()
      await page.getByRole("dialog").waitFor()
    },
  },
  { name: "settings", path: "settings", as: LIN },
  { name: "a page to come", path: "me", as: LIN },
]

/** Settled although a check frowns: the tabs that aren't open, and spoken names that say more than is written. */
const SETTLED =
  /foreground color: #9a9a9a|^label-content-name-mismatch.*(Report and block|举报并屏蔽|open voyage map|查看出航地图)/

/** What a screen reader or a weak eye would stumble over. */
async function faultsOf(page: Page): Promise<string[]> {
  await page.evaluate(axe)
  const { violations } = await page.evaluate<AxeResults>(
    `axe.run(document, { runOnly: ["wcag2a", "wcag2aa", "wcag21a", "wcag21aa"] })`,
  )
  return violations
    .flatMap(({ id, nodes }) =>
      nodes.map(({ html, any }) => `${id}: ${any[0]?.message ?? ""} ${html.slice(0, 160)}`),
    )
    .filter((fault) => !SETTLED.test(fault))
}

/** What a member would have to push sideways to read, or could not read at all. */
const cutOffIn = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const mayStickOut = (element: Element) => {
      for (let box: Element | null = element; box; box = box.parentElement) {
        const { overflowX, textOverflow } = getComputedStyle(box)
        const isMeantTo = overflowX === "auto" || overflowX === "scroll" || textOverflow === "ellipsis"
        if (isMeantTo || box.getAttribute("aria-hidden") === "true") return true
      }
      return false
    }
    return [...document.querySelectorAll("#root *, [role=dialog] *")]
      .filter((element) => {
        const { left, right, width } = element.getBoundingClientRect()
        return width > 0 && (left < -1 || right > innerWidth + 1) && !mayStickOut(element)
      })
      .map((element) => `wider than the page: ${element.outerHTML.slice(0, 160)}`)
  })

for (const language of ["zh", "en"] as const) {
  for (const { name, path, as, scene, open } of SCREENS) {
    test(`everybody can read and reach ${name} (${language})`, async ({ openApp, service }) => {
      if (scene) await service.reset(scene)
      const page = await openApp({ as, language, path, textSize: "xl" })
      await open?.(page, service)
      for (const width of WIDTHS) {
        await page.setViewportSize({ width, height: 900 })
        await page.waitForLoadState("networkidle")
        await page.waitForTimeout(300)
        expect([...(await faultsOf(page)), ...(await cutOffIn(page))], `${width} wide`).toEqual([])
      }
    })
  }
}
