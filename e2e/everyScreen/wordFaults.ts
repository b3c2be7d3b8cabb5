import type { Page } from "@playwright/test"

/** What a program writes where it has lost a value or a text. */
const SLIPS = {
  "a lost value": /\b(?:undefined|null|Invalid Date)\b|NaN|Infinity|\[object \w+\]/,
  "an unfilled placeholder": /\{\{\w+\}\}/,
  // Such as "tabs.me.section_bio". A host's name begins otherwise, or follows a slash, a dot or an @.
  "a dictionary key": /(?<![\w/.@-])(?:activities|auth|bottle|captain|common|search|settings|tabs)\.[a-z]\w+/,
}

/** Each line that the page shows, and each name that it gives to a screen reader. */
const wordsOf = (page: Page): Promise<{ shown: string[]; spoken: string[] }> =>
  page.evaluate(() => {
    const attributes = ["aria-label", "aria-valuetext", "aria-valuenow", "placeholder", "alt", "title"]
    const spoken = [...document.querySelectorAll(attributes.map((name) => `body [${name}]`).join())]
      .filter((element) => element.checkVisibility())
      .flatMap((element) => attributes.map((name) => element.getAttribute(name) ?? ""))
    const typed = [...document.querySelectorAll<HTMLInputElement>("input, textarea")].map(
      ({ value }) => value,
    )
    // biome-ignore lint/performance/useDomNodeTextContent: the hidden pages below must not count.
    const shown = document.body.innerText.split("\n").filter((line) => line.trim())
    return { shown, spoken: [...spoken, ...typed] }
  })

/** A line for each slip in the page's words, or for a page without any. */
export async function wordFaultsIn(page: Page): Promise<string[]> {
  const { shown, spoken } = await wordsOf(page)
  if (shown.length === 0) return ["a blank page"]
  return [...new Set([...shown, ...spoken])].flatMap((line) =>
    Object.entries(SLIPS)
      .filter(([, pattern]) => pattern.test(line))
      .map(([slip]) => `${slip}: ${line.slice(0, 160)}`),
  )
}
