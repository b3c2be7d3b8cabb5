import type { Page } from "@playwright/test"

/** Types as a Chinese keyboard does: `compose` shows letters that are not chosen yet, `choose` puts words in their place. */
export async function inputMethodOf(page: Page) {
  const devTools = await page.context().newCDPSession(page)
  return {
    compose: (text: string) =>
      devTools.send("Input.imeSetComposition", {
        text,
        selectionStart: text.length,
        selectionEnd: text.length,
      }),
    choose: (text: string) => devTools.send("Input.insertText", { text }),
  }
}
