import type { Page } from "@playwright/test"
import { GALA_PASS } from "../../service/features/gala/pass"

export const nameOnWall = (page: Page, name: string) =>
  page.getByRole("button", { name: new RegExp(`^${name} [已未]点亮`) })

export async function passGate(page: Page): Promise<void> {
  await page.getByLabel("活动口令").fill(GALA_PASS)
  await page.getByRole("button", { name: "进入专场" }).click()
}

/** The buttons of the own card, the match, the ledger and the star map that by design say more than they show. */
export const SPOKEN_IN_SECTIONS = [
  /^(编辑系统名片|去补充|进入现有|打开系统|给 |翻开 |换今日|悄悄给|看看 |回应 |和 |邀请 |接受 |婉拒 |去会前匹配|查看与)|；筛选我与/,
  /^(Edit your card|Add: |Open |Say hello to|Show the next|Quietly light|See who |Wave back|Trade a|Invite |Accept |Decline |See my matches|View your)|Show only my/,
]

/** For `expectAccessible`: those, and the ones that a test's own screen adds. */
export const spokenAlso = (own: RegExp) => ({
  spokenNames: new RegExp([own, ...SPOKEN_IN_SECTIONS].map(({ source }) => source).join("|")),
})
