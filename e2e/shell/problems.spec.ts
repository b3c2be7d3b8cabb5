import { expect, LIN, test } from "../support/app"

// Every other test relies on this watch, and would pass if it were blind.
test("an uncaught error and a request without a handler are noticed", async ({
  openApp,
  problems,
  expectProblem,
}) => {
  expectProblem(/^uncaught error: .*on purpose/)
  expectProblem(/^no handler: GET \/api\/nothing-here$/)
  const page = await openApp({ as: LIN })
  await page.evaluate(async () => {
    await fetch("/api/nothing-here")
    void Promise.reject(new Error("on purpose"))
  })
  await expect.poll(() => problems.found).toHaveLength(2)
})
