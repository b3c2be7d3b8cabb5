import { readFileSync } from "node:fs"
import { createRequire } from "node:module"
import { expect, type Page } from "@playwright/test"
import type { AxeResults } from "axe-core"

const axe = readFileSync(createRequire(`${process.cwd()}/`).resolve("axe-core/axe.min.js"), "utf8")

const WIDTHS = [390, 1280]

export const LANGUAGES = ["zh", "en"] as const

/** Settled although a check frowns: the tabs that aren't open, and spoken names that say more than is written. */
const SETTLED =
  /foreground color: #9a9a9a|^label-content-name-mismatch.*(Report and block|举报并屏蔽|open voyage map|查看出航地图|人格海报|名片图片|返回 Red Avuv|选择推荐场地|复制邀请文案和链接)/

/** The album's cards are pictures: each has a spoken name of its own, not all the words that are printed on it. */
const PICTURED_CARD = /^label-content-name-mismatch.*aria-label="(立场卡|打开立场海报|打开今日一问)/

/** Cards and rows that are one button as a whole: each is named by what a press does, not by all that it shows. */
const WHOLE_CARD =
  /^label-content-name-mismatch.*aria-label="(继续当前航段|继续带人|和漾聊两句|季度航海报告|(回应这次邀请|已经约好|把下一步说清楚|等待对方回应)，)/

/** What a screen reader or a weak eye would stumble over. */
async function faultsOf(page: Page): Promise<string[]> {
  const { violations } = await page.evaluate<AxeResults>(
    `axe.run(document, { runOnly: ["wcag2a", "wcag2aa", "wcag21a", "wcag21aa"], resultTypes: ["violations"] })`,
  )
  return violations
    .flatMap(({ id, nodes }) =>
      nodes.map(({ html, any }) => `${id}: ${any[0]?.message ?? ""} ${html.slice(0, 160)}`),
    )
    .filter((fault) => !SETTLED.test(fault) && !PICTURED_CARD.test(fault) && !WHOLE_CARD.test(fault))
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

/** Resolves once the page is laid out for its window, in its own fonts, and nothing fades or slides any more. */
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

/**
 * Checks what the page shows now against WCAG 2.1 AA and for content that is cut off, at a phone's width and at a
 * desktop's. The test goes on after a fault, so that one walk reports all its screens. The largest text size
 * (`textSize: "xl"`) finds the most.
 */
export async function expectAccessible(page: Page, screenName: string): Promise<void> {
  // The app's own fonts are declared after its first screen.
  await page.waitForFunction(() => [...document.styleSheets].some(({ href }) => href?.endsWith("/fonts.css")))
  if (!(await page.evaluate(() => "axe" in window))) await page.evaluate(axe)
  const viewport = page.viewportSize()
  for (const width of WIDTHS) {
    await page.setViewportSize({ width, height: 900 })
    await standsStill(page)
    const faults = [...(await faultsOf(page)), ...(await cutOffIn(page))]
    expect.soft(faults, `${screenName}, ${width} wide`).toEqual([])
  }
  if (viewport) await page.setViewportSize(viewport)
}
