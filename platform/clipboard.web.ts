import type { Clipboard } from "./types"

/** For Android's web views, which refuse the clipboard to their pages: copies by way of a selected text. */
function copySelected(text: string): void {
  const before = document.activeElement
  const field = document.createElement("textarea")
  field.value = text
  field.readOnly = true // Or the keyboard opens.
  field.style.position = "fixed"
  field.style.opacity = "0"
  // Beside what has the focus: an open dialog takes it back from anywhere outside.
  const place = (before !== document.body && before?.parentElement) || document.body
  place.append(field)
  field.select()
  const isCopied = document.execCommand("copy")
  field.remove()
  if (before instanceof HTMLElement) before.focus({ preventScroll: true })
  if (!isCopied) throw new Error("The browser did not copy the text")
}

export const clipboard: Clipboard = {
  write: async (text) => {
    try {
      await navigator.clipboard.writeText(text)
    } catch {
      copySelected(text)
    }
  },
}
