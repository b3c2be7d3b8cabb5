import { expect, type Locator } from "@playwright/test"

/** Taps a control that goes away by that, and then once more in the same place. */
export async function tapTwice(control: Locator): Promise<void> {
  await control.scrollIntoViewIfNeeded()
  const box = await control.boundingBox()
  if (!box) throw new Error("The control has no place on the page.")
  await control.click()
  await expect(control).toHaveCount(0)
  await control.page().mouse.click(box.x + box.width / 2, box.y + box.height / 2)
}
