import type { Page } from "@playwright/test"
import { testById } from "../../features/persona/personaTests"

/** Picks the same option in every question, and returns the result that this must give. */
export async function answerAll(page: Page, testId: string, option: number) {
  const { probes, build } = testById(testId)!
  for (const { opts } of probes) await page.getByRole("button", { name: opts[option]!.t }).click()
  return build(probes.map(({ opts }) => opts[option]!.tag))
}
