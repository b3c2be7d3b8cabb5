import type { Page, Request } from "@playwright/test"
import { expect } from "./app"

/** Where members write to the assistant. */
export const composerOf = (page: Page) =>
  page.getByLabel(/^(想找懂跨境电商|Looking for someone in cross-border)/)

/** Types a question into the chat's composer and sends it, once the reply before it is whole: none is taken earlier. */
export async function sendQuestion(page: Page, question: string): Promise<void> {
  const composer = composerOf(page)
  await composer.fill(question)
  await expect(page.getByRole("button", { name: /^(发送|Send)$/ }).last()).toBeEnabled()
  await composer.press("Enter")
}

/** The same, and waits until its reply is whole. Answers that turn. */
export async function askCaptain(page: Page, question: string) {
  // The app closes the stream after its last event, which the browser may report as a failed request.
  const replied = new Promise<void>((resolve) => {
    const onEnd = (request: Request) => void (request.url().endsWith("/api/chat") && resolve())
    page.on("requestfinished", onEnd).on("requestfailed", onEnd)
  })
  await sendQuestion(page, question)
  await replied
  const reply = page.getByTestId("reply").last()
  await expect(reply).toBeVisible()
  return { words: reply.locator("> *").first(), card: reply.getByTestId("intent-card") }
}
