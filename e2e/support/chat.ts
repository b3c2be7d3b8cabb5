import type { Page, Request } from "@playwright/test"
import { expect } from "./app"

/** Types a question into the chat's composer, and waits until the reply is whole. Answers that turn. */
export async function askCaptain(page: Page, question: string) {
  // The app closes the stream after its last event, which the browser may report as a failed request.
  const replied = new Promise<void>((resolve) => {
    const onEnd = (request: Request) => void (request.url().endsWith("/api/chat") && resolve())
    page.on("requestfinished", onEnd).on("requestfailed", onEnd)
  })
  // The cards above it have fields too.
  const composer = page.locator("input").last()
  await composer.fill(question)
  await composer.press("Enter")
  await replied
  const reply = page.getByTestId("reply").last()
  await expect(reply).toBeVisible()
  return { words: reply.locator("> *").first(), card: reply.getByTestId("intent-card") }
}
