import type { BrowserContext } from "@playwright/test"

/** Reports, a line each, what goes wrong in any page of the browser without a test's assertions noticing. */
export function watchForProblems(context: BrowserContext, report: (problem: string) => void): void {
  context.on("weberror", (thrown) =>
    report(`uncaught error: ${thrown.error().stack || thrown.error().message}`),
  )
  context.on("console", (message) => {
    if (message.text().startsWith("[error boundary]")) report(message.text())
    if (message.text().includes("Content Security Policy")) report(message.text())
  })
  context.on("response", (response) => {
    if (!response.headers()["x-no-handler"]) return
    report(`no handler: ${response.request().method()} ${new URL(response.url()).pathname}`)
  })
}
