/** Touches within this time don't count: a second tap still meets the page, before the chooser covers it. */
const OPENING_MS = 1_000

/**
 * For a browser's file chooser. Chromium before 113 and Safari before 16.4 don't tell when it is closed
 * without a choice, and the picker would wait for ever. The chooser covers the page, so the next touch there
 * tells.
 */
export async function untilChosen<Picked>(picking: Promise<Picked>): Promise<Picked> {
  const openedAt = Date.now()
  function cancel(): void {
    if (Date.now() - openedAt < OPENING_MS) return
    for (const input of document.querySelectorAll<HTMLInputElement>("body > input[type=file]"))
      if (!input.files?.length) input.dispatchEvent(new Event("cancel"))
  }
  const touches = ["pointerdown", "keydown"]
  for (const touch of touches) window.addEventListener(touch, cancel, true)
  try {
    return await picking
  } finally {
    for (const touch of touches) window.removeEventListener(touch, cancel, true)
  }
}
