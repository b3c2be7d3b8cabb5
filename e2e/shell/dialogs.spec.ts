/*
 * Follows the keyboard and the mouse through the dialog of a thread and the confirmation that
 * comes after it. Closing by Escape, by a click outside and by the cancel button are tried in
 * turn, and at the end no request to block may have been made.
 */
import { expect, LIN, test } from "../support/app"

test("a dialog takes the focus, gives it back, and closes by every way out", async ({ openApp, service }) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "dm" })
  await page.getByText("许念安").click()
  const more = page.getByRole("button", { name: "更多 · 举报或拉黑" })
  const dialog = page.getByRole("dialog", { name: "对这位船员" })

  await expect(more).toBeEnabled()
  await more.focus()
  await page.keyboard.press("Enter")
  await expect(dialog.getByRole("button")).toHaveCount(5)
  await expect(dialog.getByRole("button").first()).toBeFocused()
  // Going back from the first button must come round to the last, so the focus stays inside the
  // dialog.
  await page.keyboard.press("Shift+Tab")
  await expect(dialog.getByRole("button").last()).toBeFocused()
  await page.keyboard.press("Escape")
  await expect(dialog).toHaveCount(0)
  await expect(more).toBeFocused()

  await more.click()
  await expect(dialog).toBeVisible()
  // A point in the corner of the page, outside the dialog.
  await page.mouse.click(5, 5)
  await expect(dialog).toHaveCount(0)

  await more.click()
  await dialog.getByRole("button", { name: "拉黑 TA" }).click()
  const confirmation = page.getByRole("dialog", { name: "确认拉黑？" })
  // The harmless button has the focus, so an Enter pressed too soon blocks nobody.
  await expect(confirmation.getByRole("button", { name: "取消" })).toBeFocused()
  await page.keyboard.press("Enter")
  await expect(confirmation).toHaveCount(0)
  expect(await service.requests("/api/block")).toEqual([])
})
