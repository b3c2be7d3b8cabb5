import type { Announce } from "./types"

/** Long after it was taken up to be read out. */
const STANDS_MS = 10_000

/**
 * The one place whose changes a screen reader reads out; it must be there before its first text. That lies in a shadow
 * tree: for whatever else reads the page, such as a translation, each text stands in it once.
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
