import { readFileSync } from "node:fs"
import { createRequire } from "node:module"
import type { Page } from "@playwright/test"
import type { AxeResults } from "axe-core"
import { expect, LIN, test } from "./support/app"
import type { ServiceControls } from "./support/controls"

const axe = readFileSync(createRequire(`${process.cwd()}/`).resolve("axe-core/axe.min.js"), "utf8")

const WIDTHS = [390, 1280]

type Walk = {
  name: string
  path: string
  as?: string
  scene?: string
  /** What is looked at on the way, each with the step that leads there and ends once it stands there. */
  stops: Record<string, (page: Page, service: ServiceControls) => Promise<unknown>>
}

const showsText = (page: Page, words: string | RegExp) => page.getByText(words).first().waitFor()
const openTab = (page: Page, name: RegExp) => page.getByRole("tab", { name }).click()
async function ask(page: Page, question: string) {
  await page.locator("input").fill(question)
  await page.locator("input").press("Enter")
}

/** Opening the app takes far longer than a look at a screen, so each walk passes many. */
const WALKS: Walk[] = [
  {
    name: "a visitor's ways in",
    path: "sign-in",
    stops: {
      "sign-in": (page) => showsText(page, /校友|Alumni/),
      async "the roster and the phone sign-in"(page) {
        await page.getByRole("tab").first().click()
        await page.getByText(/手机登录|Phone sign-in/).click()
        await page.locator("input[type=password]").fill("secret")
        await page.locator("input[type=password]").press("Enter")
        await page.getByRole("alert").waitFor()
      },
      "the alumni's proof": (page) => page.getByRole("tab").last().click(),
    },
  },
  {
    name: "the chat, invitations and settings",
    path: "chat",
    as: LIN,
    scene: "invitations",
    stops: {
      chat: (page) => showsText(page, "RED AVUV"),
      async "an answer with people"(page) {
        await ask(page, "想认识做 AI Agent 的同学")
        await page.getByRole("button", { expanded: true }).waitFor()
      },
      async "the details of an event"(page, service) {
        await service.script({ text: '**01. "湖边喝茶"**\n- 时间：周五 19:30\n- 还差两位' })
        await ask(page, "这周有什么活动")
        await page.getByRole("button", { name: /感兴趣|Interested/ }).click()
        await page.getByText("还差两位").last().waitFor()
      },
      async "people search"(page) {
        await page.keyboard.press("Escape")
        await page.getByRole("button", { name: /^(搜索|Search)$/ }).click()
        await page.getByRole("button", { name: "许念安" }).waitFor()
      },
      async inbox(page) {
        await page.keyboard.press("Escape")
        await openTab(page, /收件|Inbox/)
        await showsText(page, "陆一帆")
      },
      "a page to come": (page) => openTab(page, /^(我|Me)$/),
      async settings(page) {
        await page.getByRole("link", { name: /设置与退出登录|Settings and sign-out/ }).click()
        await page.getByRole("switch").first().waitFor()
      },
    },
  },
  {
    name: "an empty inbox and a conversation",
    path: "inbox",
    as: LIN,
    scene: "two-friends",
    stops: {
      "an empty inbox": (page) => showsText(page, /还没有人找你|No one has reached out/),
      async conversations(page) {
        await openTab(page, /私信|DM/)
        await showsText(page, "你哪天在？")
      },
      async "a conversation"(page) {
        await page.getByText("你哪天在？").click()
        await page.getByTestId("dm-messages").getByText("你哪天在？").waitFor()
      },
      async "a dialog"(page) {
        await page.getByRole("button", { name: /^(更多|More)/ }).click()
        await page.getByRole("dialog").waitFor()
      },
    },
  },
]

/** Settled although a check frowns: the tabs that aren't open, and spoken names that say more than is written. */
const SETTLED =
  /foreground color: #9a9a9a|^label-content-name-mismatch.*(Report and block|举报并屏蔽|open voyage map|查看出航地图)/

/** What a screen reader or a weak eye would stumble over. */
async function faultsOf(page: Page): Promise<string[]> {
  const { violations } = await page.evaluate<AxeResults>(
    `axe.run(document, { runOnly: ["wcag2a", "wcag2aa", "wcag21a", "wcag21aa"], resultTypes: ["violations"] })`,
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

/** Resolves once the page is laid out for its window, in its own faces, and nothing fades or slides any more. */
const standsStill = (page: Page) =>
  page.evaluate(async () => {
    // Two whole frames: the app measures in the first, and draws what follows from it in the second.
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
    await document.fonts.ready
    const passing = document
      .getAnimations()
      .filter(({ effect }) => effect?.getComputedTiming().iterations !== Number.POSITIVE_INFINITY)
    await Promise.allSettled(passing.map(({ finished }) => finished))
  })

for (const language of ["zh", "en"] as const) {
  for (const { name, path, as, scene, stops } of WALKS) {
    test(`everybody can read and reach ${name} (${language})`, async ({ openApp, service }) => {
      if (scene) await service.reset(scene)
      const page = await openApp({ as, language, path, textSize: "xl" })
      // The app's own faces are declared after its first screen.
      await page.waitForFunction(() => document.fonts.size > 100)
      await page.evaluate(axe)
      for (const [stop, lead] of Object.entries(stops)) {
        await lead(page, service)
        for (const width of WIDTHS) {
          await page.setViewportSize({ width, height: 900 })
          await standsStill(page)
          const faults = [...(await faultsOf(page)), ...(await cutOffIn(page))]
          expect.soft(faults, `${stop}, ${width} wide`).toEqual([])
        }
      }
    })
  }
}
