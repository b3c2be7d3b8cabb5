/*
 * Plays with the captain's clip and then sends a ready-made question, reading the chat request to
 * see in which language it was asked.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"

test("the captain answers high fives in a round, and a command asks him in the member's language", {
  tag: "@road",
}, async ({ openApp, service }) => {
  const page = await openApp({ as: LIN, path: "captain", language: "en" })
  await page.getByRole("button", { name: "Tap for a high five 🐾 →" }).click()
  await expect(page.getByText("🐾 Smack! →")).toBeVisible()
  await expectAccessible(page, "captain")
  const clip = page.getByRole("button", { name: "dodi，点一下打个招呼" })
  await clip.click()
  await expect(page.getByText("Awoo~ great chemistry! →")).toBeVisible()
  // The first button and one click on the clip make two high fives, and this adds seven. The ninth
  // shows the first phrase again, so the phrases have come round by then.
  for (let five = 3; five <= 9; five++) await clip.click()
  await expect(page.getByText("🐾 Smack! →")).toBeVisible()

  await page.getByRole("button", { name: "Read what kind of personality you are" }).click()
  await expect(page.getByTestId("reply")).toBeVisible()
  await expect(page.getByText("Meet the Captain", { exact: true })).toBeHidden()
  const asked = await service.requests("/api/chat")
  // Checked after the reply is visible, so one press stands for one request.
  expect(asked).toHaveLength(1)
  expect(JSON.stringify(asked[0]?.body)).toContain("Help me see what kind of personality I am")
})
