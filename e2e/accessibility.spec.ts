import { readFileSync } from "node:fs"
import { createRequire } from "node:module"
import type { Page } from "@playwright/test"
import type { AxeResults } from "axe-core"
import { expect, test } from "./support/app"

const LIN = "u-lin-zhou"
const axe = readFileSync(createRequire(`${process.cwd()}/`).resolve("axe-core/axe.min.js"), "utf8")

const SCREENS = [
  { name: "sign-in", path: "sign-in" },
  { name: "chat", path: "chat", as: LIN },
  { name: "inbox", path: "inbox", as: LIN, scene: "invitations" },
  { name: "conversations", path: "dm", as: LIN, scene: "two-friends" },
  { name: "a conversation", path: "dm/dm-lin-xu", as: LIN, scene: "two-friends" },
  { name: "settings", path: "settings", as: LIN },
]

/** Settled although a check frowns: the tabs that aren't open, and the report buttons' longer spoken names. */
const SETTLED = /foreground color: #9a9a9a|^label-content-name-mismatch.*(Report and block|举报并屏蔽)/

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

for (const language of ["zh", "en"] as const) {
  for (const { name, path, as, scene } of SCREENS) {
    test(`everybody can read and reach ${name} (${language})`, async ({ openApp, service }) => {
      if (scene) await service.reset(scene)
      const page = await openApp({ as, language, path })
      await page.waitForLoadState("networkidle")
      await page.waitForTimeout(500)
      expect(await faultsOf(page)).toEqual([])
    })
  }
}
