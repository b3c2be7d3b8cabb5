import type { Announce } from "./types"

/** How long a text stays in the page: a screen reader has taken it up long before. */
const STANDS_MS = 10_000

/**
 * The one place whose changes a screen reader reads out; it must be there before its first text. Its texts
 * lie in a shadow tree, so that whatever else reads the page, such as a translation, doesn't find them twice.
 */
const region = document.createElement("div")
region.style.cssText = "position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)"
const texts = region.attachShadow({ mode: "closed" }).appendChild(document.createElement("div"))
texts.setAttribute("aria-live", "polite")
document.body.append(region)

export const announce: Announce = (text) => {
  const line = document.createElement("p")
  line.textContent = text
  texts.append(line)
  setTimeout(() => line.remove(), STANDS_MS)
}
