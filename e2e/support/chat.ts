import type { Page } from "@playwright/test"
import { expect } from "./app"

/** Types a question into the chat's composer, and waits until the reply is whole. Answers that turn. */
export async function askCaptain(page: Page, question: string) {
  const replied = page.waitForEvent("requestfinished", (request) => request.url().endsWith("/api/chat"))
  // The cards above it have fields too.
  const composer = page.locator("input").last()
  await composer.fill(question)
  await composer.press("Enter")
  await replied
  const reply = page.getByTestId("reply").last()
  await expect(reply).toBeVisible()
  return { words: reply.locator("> *").first(), card: reply.getByTestId("intent-card") }
}
