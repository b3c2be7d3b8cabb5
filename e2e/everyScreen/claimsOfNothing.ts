import type { Page } from "@playwright/test"

/** How the app says that there is nothing, or that something is gone. */
const EMPTINESS =
  /(?:^|[。·] ?|这.{1,3})还没[有人写填记站]|暂无|空空|暂时安静|刚开张|接入中|已下架|打不开了|^EMPTY/

/** A count, a share or a progress of 0; the counter of a text field runs to hundreds. */
const ZERO = /(?:^|\s)0(?:$| ?[%个人条门张次位]| ?\/ ?\d\d?\b)/

/** As in "这不代表名单是空的". */
const DENIAL = /不代表|不是|不等于|不能据此|不会/

/** The lines in which the page says that there is nothing: by the kit's empty state, in words or by a zero. */
export async function claimsOfNothingIn(page: Page): Promise<string[]> {
  const emptyStates = await page.getByTestId("empty-title").filter({ visible: true }).allInnerTexts()
  const lines = (await page.locator("body").innerText()).split("\n")
  const worded = lines.filter((line) => (EMPTINESS.test(line) || ZERO.test(line)) && !DENIAL.test(line))
  return [...new Set([...emptyStates, ...worded])]
}
